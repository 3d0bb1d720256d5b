/*
 * Builds the menu's 3D scene and bends it to the staging handed to Show. The constructor sets up
 * the character display, the hall and a studio, OnCreate adds the balls, and Show sets the view,
 * what is visible and the character's bearing. The last staging is kept, because Update reads from
 * it whether the eyes follow the pointer. Clothes are handled apart from this: TryOn and
 * ShowNameOnShirt change the model until Dress puts the saved outfit back.
 */
namespace Vantaro;

/// <summary>The hall behind the menus, with the player's character in it.</summary>
public sealed class MenuStage : GameComponent
{
    public const string ArenaName = "Menu";

    private const int BallCount = 12;

    /// <summary>The pointer is thought of as this far before the camera, so that the eyes follow it without rolling away.</summary>
    private const float PointerDepth = 1.2f;

    private readonly Component air = new();
    private Staging? staging;

    public MenuStage(Game game)
    {
        CharacterView = Add(new CharacterDisplayView(game));
        Hall = CharacterView.Environment.Add(new Hall { Preset = game.Config.Get<LightingPresets>().Menu });
        CharacterView.UiBackground.Add(new Studio()).Transform.LocalPosition = Character.Transform.LocalPosition;
    }

    public CharacterDisplayView CharacterView { get; }
    public Hall Hall { get; }
    /// <summary>
    /// Made on first use, so a menu that never asks for the table doesn't build one.
    /// </summary>
    public MenuTable Table => field ??= Add(new MenuTable(this, decoration: air));
    public StandingCharacter Character => CharacterView.Character;

    /// <summary>The camera glides to the view. To the scene's first one it jumps.</summary>
    public void Show(Staging next)
    {
        // Camera, hall and character stay untouched here. The staging is still recorded, so that
        // Update no longer goes by the previous screen's WatchesPointer.
        if (next.ShowsGame)
        {
            staging = next;
            return;
        }

        var view = next.View ?? CharacterView.GetView(next.SharedView)!;
        if (next.IsInStudio)
            CharacterView.ShowCharacter(1);
        else
            CharacterView.ShowAll(1);
        // Only the first view is also shown without rotation; the call below follows in both
        // cases.
        if (staging is null)
            CharacterView.ShowView(view, rotationEnabled: false);
        CharacterView.ShowView(view, rotationEnabled: true);
        CharacterView.Environment.IsEnabled = next is { ShowsHall: true, IsInStudio: false };
        Character.IsEnabled = next is { ShowsHall: true, ShowsCharacter: true };
        Character.Motion.Act(next.Gesture);
        // Clears what the previous screen left on the character, so that no mood or gaze carries
        // over.
        Character.Motion.Tempo = 1;
        Character.Motion.Mood = null;
        Character.Motion.LookAt = null;
        staging = next;
    }

    public void ShowNameOnShirt(string name) => Character.Model.Dress(Character.Model.Outfit with { Name = name });

    /// <summary>Puts the saved looks and the equipment in use back on.</summary>
    public void Dress() => Character.Model.Dress(Game.Outfits.Player);

    public void TryOn(Persona persona) => Character.Model.Dress(Outfits.Human(persona, Game.PlayerSettings.Model.Name));

    public void TryOn(StoreItem equipment)
    {
        var persona = Persona.FromProfile(Game);
        persona.Equip(equipment);
        TryOn(persona);
    }

    /// <summary>Turns the character's eyes a frame's worth towards a point of the screen, in pixels.</summary>
    public void Watch(Vector2 screenPoint)
    {
        var point = Character.Transform.ToLocal(Scene.Camera.ScreenToWorld(screenPoint, PointerDepth, Game.Screen.Size));
        // The share follows elapsed time, not the number of frames: towards a resting point, 0.1 s
        // closes about 55% of the gap, in one frame or in two of 0.05 s.
        var share = 1 - MathF.Exp(-8 * Game.Clock.RealDelta);
        Character.Motion.LookAt = Vector3.Lerp(Character.Motion.LookAt ?? point, point, share);
    }

    protected override void OnCreate()
    {
        Hall.ShowArena(ArenaName);
        Hall.Umpire.IsEnabled = false;
        AddDriftingBalls();
    }

    protected override void OnEnable() => Game.PlayerSettings.ModelReloaded += Dress;

    protected override void OnDisable() => Game.PlayerSettings.ModelReloaded -= Dress;

    protected override void Update()
    {
        if (staging is { WatchesPointer: true } && Game.Input.PointerPosition != Vector2.Zero)
            Watch(Game.Input.PointerPosition);
    }

    private void AddDriftingBalls()
    {
        var reach = new Vector2(4, 1.3f);
        CharacterView.Environment.Add(air);
        air.Transform.LocalPosition = new Vector3(0, 2.1f, 1.6f);
        for (var count = 0; count < BallCount; count++)
        {
            var drifter = air.Add(new Drifter { InitVelocityRange = 0.25f, Reach = reach });
            // Offsets from the parent, which sits at height 2.1, so the balls start between 0.8
            // and 3.4.
            drifter.Transform.LocalPosition = new Vector3(Spread(reach.X), Spread(reach.Y), Spread(0.7f));
            drifter.Add(new BallModel { HasShadow = false });
        }
    }

    private float Spread(float reach) => new FloatRange(-reach, reach).Random(Game.Random);
}
