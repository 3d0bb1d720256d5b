namespace Vantaro;

/// <summary>Somebody who stands in one place and acts: the player in the menu, the coach, the umpire, a speaker. Faces +z.</summary>
public sealed class StandingCharacter : GameComponent
{
    /// <summary>People with different seeds blink and fidget out of step.</summary>
    public StandingCharacter(Game game, Outfit outfit, Gesture gesture, BodyDetail detail = BodyDetail.Menu, int seed = 0)
    {
        Motion = new StandingMotion(game.Motions, gesture, seed);
        Model = Add(new PersonaModel(detail));
        Model.Dress(outfit);
        TakePose();
    }

    public PersonaModel Model { get; }
    public StandingMotion Motion { get; }

    protected override int Order => FrameOrder.Bodies;

    /// <summary>In real time, so that a coach still breathes while the match is held.</summary>
    protected override void LateUpdate()
    {
        Motion.Update(Game.Clock.RealDelta);
        TakePose();
    }

    private void TakePose()
    {
        Motion.Bones.CopyTo(Model.Bones);
        Model.Face = Motion.Face;
    }
}
