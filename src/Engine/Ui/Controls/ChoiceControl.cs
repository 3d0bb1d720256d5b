namespace Vantaro.Engine;

/// <summary>What a strip of tabs does: one of some parts of equal width is chosen, and left and right switch at once.</summary>
public abstract class ChoiceControl : Control
{
    private int touched;

    /// <summary>Setting it tells nobody.</summary>
    public int Selected { get; set; }

    /// <summary>Told each time the player chooses another part.</summary>
    public Action<int>? OnChange { get; set; }

    public abstract int Count { get; }

    protected internal override void OnPointerDown(Vector2 point) => OnPointerMove(point);

    protected internal override void OnPointerMove(Vector2 point)
        => touched = Math.Clamp((int)(point.X / Bounds.Width * Count), 0, Count - 1);

    protected internal override void OnPointerUp(bool isClick)
    {
        if (isClick)
            Choose(touched);
    }

    protected internal override bool OnKey(Key key) => key switch
    {
        Key.Left => Choose(Selected - 1),
        Key.Right => Choose(Selected + 1),
        Key.Enter or Key.Space => Choose((Selected + 1) % Count),
        _ => false,
    };

    private bool Choose(int index)
    {
        if (index < 0 || index >= Count || index == Selected)
            return false;
        Selected = index;
        PlaySound("tab");
        OnChange?.Invoke(index);
        return true;
    }
}
