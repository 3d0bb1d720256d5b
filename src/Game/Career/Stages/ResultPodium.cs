/*
 * Stages the player's reaction to a result. OnCreate builds the character and a trophy attached to
 * it, Show picks gesture, sound, trophy and hall lighting for each result, and LateUpdate sets the
 * camera from the config again and again.
 */
namespace Vantaro;

/// <summary>The player close up in the scene's hall, glad or sad. It holds the camera for as long as it is active.</summary>
public sealed class ResultPodium(CareerWinConfig config) : GameComponent
{
    private StandingCharacter character = null!;
    private MeshRenderer trophy = null!;

    public bool ShowsCharacter
    {
        get => character.IsEnabled;
        set => character.IsEnabled = value;
    }

    protected override int Order => FrameOrder.Cameras;

    public void Show(bool isWon, bool hasTrophy)
    {
        // Tasks of an earlier Show end before the new pose is set.
        StopTasks();
        ShowsCharacter = true;
        trophy.IsEnabled = hasTrophy;
        character.Motion.Act(isWon ? Gesture.Cheer : Gesture.Sad);
        Game.Audio.Play(isWon ? "win" : "lose");
        // The sad gesture gives way to hands on hips after SadSeconds; a win gets no such
        // follow-up.
        if (!isWon)
            this.WaitAndExecute(config.SadSeconds, () => character.Motion.Act(Gesture.HandsOnHips));

        // Without a hall in the scene, pose and sound still work, and only lighting, umpire and
        // celebration are left out.
        if (Scene.Find<Hall>() is not { } hall)
            return;
        hall.Preset = Game.Config.Get<LightingPresets>().Menu;
        hall.Umpire.IsEnabled = false;
        if (isWon)
            hall.Celebrate(config.CharacterPosition);
    }

    protected override void OnCreate()
    {
        character = Add(new StandingCharacter(Game, Game.Outfits.Player, Gesture.Stand));
        character.Transform.LocalPosition = config.CharacterPosition;
        character.Transform.LocalRotation = QuaternionEx.AngleAxis(config.CharacterTurnDegrees, Vector3.UnitY);
        trophy = character.Add(new MeshRenderer(() => TrophyMesh.Build(config.PlinthHeight), new Material("metal")));
        // Relative to the character, so the trophy follows its position and turn.
        trophy.Transform.LocalPosition = config.TrophyOffset;
        trophy.Transform.LocalScale = new Vector3(config.TrophyScale);
    }

    protected override void LateUpdate() => Scene.Camera.Place(config.Camera, config.LooksAt, config.FieldOfViewDegrees);
}
