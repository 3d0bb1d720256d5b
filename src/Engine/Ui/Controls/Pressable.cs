namespace Vantaro.Engine;

/// <summary>A button without a look of its own: whatever it holds can be pressed, and sinks while it is.</summary>
public class Pressable(Action? onPress = null) : Control
{
    private const float DownSeconds = 0.06f;
    private const float UpSeconds = 0.12f;

    private float down;
    private float hover;

    public Action? OnPress { get; set; } = onPress;

    /// <summary>Null for a press that makes its own sound.</summary>
    public string? Sound { get; set; } = "press";

    /// <summary>How far it sinks when pressed.</summary>
    public float Travel { get; set; } = 3;

    /// <summary>How far it is sunk now.</summary>
    protected float Sink => Travel * down;

    /// <summary>From 0 to 1 while the mouse comes to rest on it.</summary>
    protected float Hover => hover;

    protected override Vector2 ContentOffset => new(0, Sink);

    /// <summary>Does what a click does.</summary>
    public void Press()
    {
        if (!IsEnabled)
            return;
        down = 1;
        PlaySound(Sound);
        OnPressed();
    }

    protected virtual void OnPressed() => OnPress?.Invoke();

    protected internal override void OnPointerUp(bool isClick)
    {
        if (isClick)
            Press();
    }

    protected internal override bool OnKey(Key key)
    {
        if (key is not (Key.Enter or Key.Space))
            return false;
        Press();
        return true;
    }

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        down = Approach(down, IsPressed ? 1 : 0, seconds / (IsPressed ? DownSeconds : UpSeconds));
        hover = Approach(hover, IsHovered && IsEnabled ? 1 : 0, seconds / UpSeconds);
    }
}
