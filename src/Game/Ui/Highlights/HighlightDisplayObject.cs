namespace Vantaro;

/// <summary>
/// Darkens all but one widget, which alone can be pressed, while a ring grows out of it and a hand bobs below it.
/// Name the widget, then push this layer modally.
/// </summary>
public sealed class HighlightDisplayObject : UILayer
{
    private const float FrameMargin = 12;

    private readonly Lift lift = new();
    private readonly Sprite highlightCircle = new Sprite("ring").Sized(110);
    private readonly PointingHand pointer = new();
    private float time;

    public Widget? ItemToHighlight
    {
        get => lift.Target;
        set => lift.Target = value;
    }

    /// <summary>A part of the widget for ring and hand to point at, in place of the whole.</summary>
    public Widget? PointsAt { get; set; }

    /// <summary>The light behind the widget. It follows the widget's place and size.</summary>
    public Box HighlightElement { get; } = new(new BoxStyle(Color.White.Faded(0.16f), 34).Shadowed(Color.White.Faded(0.3f), 48, 0));

    public float MarkerDuration { get; init; } = 0.5f;
    public float MarkerDelay { get; init; } = 0.5f;
    public float MarkerScale { get; init; } = 4;

    /// <summary>In units a second.</summary>
    public float PointerSpeed { get; init; } = 90;

    public float MaxDistance { get; init; } = 50;

    protected override Widget Build() => new Widget { new Veil(0.7f), HighlightElement, highlightCircle, lift, pointer };

    protected internal override void PlayEntrance(Arrival arrival) => Root.SlideIn(Vector2.Zero, 0.2f);

    protected override void OnEnable()
    {
        time = 0;
        Root.IsVisible = ItemToHighlight is not null;
    }

    protected override void LateUpdate()
    {
        if (ItemToHighlight is not { ScreenRect: var rect })
            return;
        time += Game.Clock.RealDelta;
        var frame = rect.Grown(FrameMargin);
        HighlightElement.At(frame.X, frame.Y, frame.Width, frame.Height, Hang.TopLeft);

        var goal = PointsAt?.ScreenRect ?? rect;
        var growth = Math.Min(time % (MarkerDuration + MarkerDelay) / MarkerDuration, 1);
        (highlightCircle.Scale, highlightCircle.Alpha) = (growth * MarkerScale, 1 - growth);
        highlightCircle.MoveToScreenPoint(goal.Center);

        var bob = MaxDistance - Math.Abs(time * PointerSpeed % (2 * MaxDistance) - MaxDistance);
        // At the window's right edge the hand comes from the left.
        var side = goal.Center.X + pointer.Size.X * 1.5f > Root.Bounds.Width ? -1 : 1;
        pointer.Rotation = -side * PointingHand.Tilt;
        pointer.MoveToScreenPoint(goal.Center + new Vector2(side * goal.Width / 4, goal.Height / 4 + bob));
    }

    protected override void OnDisable() => ItemToHighlight = PointsAt = null;
}
