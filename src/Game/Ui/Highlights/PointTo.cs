namespace Vantaro;

/// <summary>A hand that swings to a widget and back, and sends a ring out of it each time it arrives.</summary>
/// <param name="depth">Below the dialogs unless it is to point into one.</param>
public sealed class PointTo(UiDepth depth = UiDepth.Header) : UiComponent(depth)
{
    private const float PulseSeconds = 0.5f;
    private const float PulseScale = 4;

    private readonly Sprite pulse = new Sprite("ring").Sized(40);
    private Widget? target;
    private Vector2 displace;
    private float time;
    private int direction;

    public PointingHand Hand { get; } = new();

    /// <param name="displace">From the widget's middle to where the swing begins, in interface units.</param>
    public void StartPointing(Widget pointTo, Vector2 displace)
    {
        target = pointTo;
        this.displace = displace;
        time = 0;
        direction = 1;
        pulse.StopTweens();
        pulse.Alpha = 0;
        PlaceHand();
    }

    public void Hide()
    {
        target = null;
        Root.IsVisible = false;
    }

    protected override Widget Build() => new Widget { pulse, Hand };

    protected override void OnCreate() => Root.IsVisible = target is not null;

    protected override void LateUpdate()
    {
        if (target is null)
            return;
        time += Game.Clock.RealDelta * direction;
        if (time > 1 && direction > 0)
            Pulse();
        direction = time > 1 ? -1 : time < 0 ? 1 : direction;
        time = MathEx.Clamp01(time);
        PlaceHand();
    }

    private void PlaceHand()
    {
        var point = target!.ScreenRect.Center;
        Root.IsVisible = target.IsShown;
        Hand.MoveToScreenPoint(point + displace * (1 - Ease.InOut.At(time)));
        pulse.MoveToScreenPoint(point);
    }

    private void Pulse()
    {
        (pulse.Alpha, pulse.Scale) = (0.5f, 1);
        pulse.ScaleTo(PulseScale, PulseSeconds, Ease.Linear);
        pulse.FadeTo(0, PulseSeconds);
    }
}
