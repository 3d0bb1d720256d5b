namespace Vantaro.Engine;

/// <summary>
/// Shows a widget of a lower layer at this one's depth, where it also takes input. The widget never leaves its parent,
/// so it is back in its place whenever the lift is not shown.
/// </summary>
public sealed class Lift(Widget? target = null) : Widget
{
    public Widget? Target { get; set; } = target;

    protected override void ArrangeChildren() => Target?.LiftedBy = this;

    protected override void Draw(Canvas canvas)
    {
        if (Target is { IsShown: true })
            Target.DrawTree(canvas, Color.White, this);
    }
}
