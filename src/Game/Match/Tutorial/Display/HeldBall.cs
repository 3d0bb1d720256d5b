/*
 * Enabling it fades in a dark sheet with a ring on top, and the ring's place and size are worked
 * out from the ball and the camera at each draw.
 */
namespace Vantaro;

/// <summary>While a lesson holds the world still: the hall goes darker, and a white ring marks the waiting ball.</summary>
public sealed class HeldBall : UiComponent
{
    private const float Darkness = 0.22f;
    private const float FadeSeconds = 0.15f;
    private const float RingRadius = 0.075f;

    private readonly PhysicsBall ball;

    public HeldBall(PhysicsBall ball) : base(UiDepth.World)
    {
        this.ball = ball;
        IsEnabled = false;
    }

    protected override Widget Build() => new Widget { new Box(new BoxStyle(Color.Hex(0x05062A, Darkness))), new Drawing(DrawRing) };

    protected override void OnEnable()
    {
        // Without this, a second showing would start from the alpha that the last fade left.
        Root.Alpha = 0;
        Root.FadeTo(1, FadeSeconds);
    }

    private void DrawRing(Canvas canvas, Rect area)
    {
        var seen = Scene.Camera.WorldToScreen(ball.Position, area.Size);
        // Dividing by the unit at the ball's depth turns a world length into a screen length, so
        // the ring shrinks with distance.
        var radius = RingRadius / Scene.Camera.UnitAt(seen.Z, area.Size);
        canvas.Box(Rect.Around(seen.AsVector2(), new Vector2(2 * radius)), BoxStyle.Ring(Color.White, 3, radius));
    }
}
