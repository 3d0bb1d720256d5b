namespace Vantaro;

/// <summary>Keeps the see-through spot of the person's own body on the ball, for as long as that is in play.</summary>
public sealed class BallSpotlight(TableTennisAvatarPlayer player) : GameComponent
{
    protected override int Order => FrameOrder.Overlays;

    protected override void LateUpdate() => player.Character.Look.Model.Spot = player.Match.Ball.IsBallInGame
        ? BallSpot.Around(player.Match.BallLook.Transform.Position, Scene.Camera, Game.Screen)
        : default;
}
