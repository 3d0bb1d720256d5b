namespace Vantaro.Engine;

/// <summary>What a slider does: a value from 0 to 1 that follows the pointer and the left and right keys.</summary>
public abstract class RangeControl : Control
{
    /// <summary>Setting it tells nobody.</summary>
    public float Value
    {
        get;
        set => field = Math.Clamp(value, 0, 1);
    }

    public float KeyStep { get; set; } = 0.05f;

    /// <summary>Told each time the player changes the value.</summary>
    public Action<float>? OnChange { get; set; }

    /// <summary>Told when the player lets go, or after a key's step.</summary>
    public Action? OnSettle { get; set; }

    protected internal override bool KeepsDrags => true;

    /// <summary>The part of the area along which the value runs.</summary>
    protected abstract Rect Track { get; }

    protected internal override void OnPointerDown(Vector2 point) => OnPointerMove(point);

    protected internal override void OnPointerMove(Vector2 point) => Change((point.X - Track.X) / Math.Max(Track.Width, 1));

    protected internal override void OnPointerUp(bool isClick) => OnSettle?.Invoke();

    protected internal override bool OnKey(Key key)
    {
        if (key is not (Key.Left or Key.Right))
            return false;
        // Rounded, or steps there and back would leave a trace of sound where silence was meant.
        Change(MathF.Round(Value + (key == Key.Left ? -KeyStep : KeyStep), 4));
        OnSettle?.Invoke();
        return true;
    }

    private void Change(float value)
    {
        var before = Value;
        Value = value;
        if (Value != before)
            OnChange?.Invoke(Value);
    }
}
