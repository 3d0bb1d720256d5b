namespace Vantaro.Engine;

public enum ScrollAxis
{
    Horizontal,
    Vertical,
}

/// <summary>
/// A window on one child that is longer than itself. It follows drags and the wheel, glides on, and springs back from beyond its ends.
/// The child is as long as it measures: a row, column or grid, or a widget with a size.
/// </summary>
public class ScrollView : Widget
{
    private const float SpringStrength = 8;
    private const float Friction = 3.5f;
    private const float WheelStep = 96;
    private const float FlyingSpeed = 300;

    private readonly int axis;
    private float? target;
    private float velocity;
    private float draggedThisFrame;
    private bool isHeld;

    public ScrollView(Widget content, ScrollAxis axis = ScrollAxis.Vertical)
    {
        this.axis = (int)axis;
        Content = content;
        Clips = true;
        BlocksPointer = true;
        Add(content);
    }

    public Widget Content { get; }
    public ScrollAxis Axis => (ScrollAxis)axis;

    /// <summary>How far it is scrolled from its start.</summary>
    public float Position { get; private set; }

    public float MaxPosition { get; private set; }

    /// <summary>Where it will come to rest, as far as that is known.</summary>
    public float Destination => target ?? Position;

    /// <summary>Where more follows, the content melts away over this length.</summary>
    public float FadeLength { get; set; } = 56;

    /// <summary>Above 0 it comes to rest only on multiples of this, like a wheel.</summary>
    public float SnapStep { get; set; }

    public bool IsDragged { get; private set; }

    internal Vector2 Axes => axis == 0 ? Vector2.UnitX : Vector2.UnitY;

    protected override Vector2 ContentOffset => -Position * Axes;

    protected override Edges ClipFade
    {
        get
        {
            var (before, after) = (Math.Clamp(Position, 0, FadeLength), Math.Clamp(MaxPosition - Position, 0, FadeLength));
            return axis == 0 ? new Edges(before, 0, after, 0) : new Edges(0, before, 0, after);
        }
    }

    /// <summary>Never goes past an end.</summary>
    public void ScrollTo(float position, bool atOnce = false)
    {
        Ui?.Arrange();
        (target, velocity) = (Clamped(position), 0);
        if (atOnce)
            (Position, target) = (target.Value, null);
    }

    /// <summary>Lines a widget of the content up with the view's start, middle or end, as far as the content's ends allow.</summary>
    public void ScrollTo(Widget item, Align align, float padding = 0, bool atOnce = false)
    {
        var (start, length) = SpanOf(item);
        ScrollTo(start - padding - (Bounds.Size[axis] - length - 2 * padding) * align.Share(), atOnce);
    }

    /// <summary>Scrolls just far enough that a widget is clear of the melting edges.</summary>
    public void Reveal(Widget item)
    {
        var (start, length) = SpanOf(item);
        var margin = Math.Min(FadeLength + 12, (Bounds.Size[axis] - length) / 2);
        ScrollTo(Math.Min(Math.Max(Destination, start + length + margin - Bounds.Size[axis]), start - margin));
    }

    /// <returns>Whether it was flying.</returns>
    internal bool Grab()
    {
        var wasFlying = Math.Abs(velocity) > FlyingSpeed;
        isHeld = true;
        target = null;
        velocity = 0;
        return wasFlying;
    }

    internal void DragBy(Vector2 distance)
    {
        IsDragged = true;
        var move = -distance[axis] * (Position == Clamped(Position) ? 1 : 0.4f);
        Position += move;
        draggedThisFrame += move;
    }

    internal void Release()
    {
        isHeld = false;
        IsDragged = false;
        draggedThisFrame = 0;
        if (SnapStep > 0)
            (target, velocity) = (Snapped(Position + velocity / Friction), 0);
    }

    internal void TurnWheel(float notches)
    {
        target = SnapStep > 0 ? Snapped(Destination + Math.Sign(notches) * SnapStep) : Clamped(Destination + notches * WheelStep);
        velocity = 0;
    }

    protected override void Update(float seconds)
    {
        if (isHeld)
            FollowPointer(seconds);
        else if (target is not null || Position != Clamped(Position))
            Spring(seconds);
        else
            Glide(seconds);
    }

    protected override void ArrangeChildren()
    {
        var inner = Area.Inset(Padding);
        var size = Content.SizeOr(inner.Size);
        size[axis] = Content.Measure(inner.Width)[axis];
        MaxPosition = Math.Max(0, size[axis] - inner.Size[axis]);
        Content.Arrange(new Rect(inner.Min + (inner.Size - size) / 2 * (Vector2.One - Axes), size));
    }

    private void FollowPointer(float seconds)
    {
        if (seconds > 0)
            velocity = float.Lerp(velocity, draggedThisFrame / seconds, Math.Min(1, 20 * seconds));
        draggedThisFrame = 0;
    }

    private void Spring(float seconds)
    {
        var goal = Clamped(Destination);
        var strength = SnapStep > 0 ? 2 * SpringStrength : SpringStrength;
        Position = float.Lerp(goal, Position, MathF.Exp(-strength * seconds));
        (target, velocity) = (goal, 0);
        if (Math.Abs(Position - goal) < 0.3f)
            (Position, target) = (goal, null);
    }

    private void Glide(float seconds)
    {
        Position += velocity * seconds;
        velocity = Math.Abs(velocity) < 10 ? 0 : velocity * MathF.Exp(-Friction * seconds);
    }

    private (float Start, float Length) SpanOf(Widget item)
    {
        Ui?.Arrange();
        var start = item.Bounds.Min[axis];
        for (var parent = item.Parent; parent != this; parent = parent!.Parent)
            start += (parent ?? throw new ArgumentException($"{item} is not in this scroll view.")).Bounds.Min[axis];
        return (start, item.Bounds.Size[axis]);
    }

    private float Clamped(float position) => Math.Clamp(position, 0, MaxPosition);

    private float Snapped(float position) => Clamped(MathF.Round(position / SnapStep) * SnapStep);
}
