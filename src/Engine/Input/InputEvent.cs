namespace Vantaro.Engine;

public enum InputKind
{
    PointerDown,
    PointerMove,
    PointerUp,

    /// <summary>The window has lost a pressed pointer: it counts as released, but presses nothing.</summary>
    PointerCancel,
    Wheel,
    KeyDown,

    /// <summary>A held key fires again.</summary>
    KeyRepeat,
    KeyUp,
    Text,
}

/// <summary>One thing that the player did. Mouse and finger are the same kind of pointer; the mouse also moves unpressed.</summary>
public readonly record struct InputEvent(InputKind Kind)
{
    /// <summary>When it happened, on the scale of <see cref="Clock.RealTime"/>.</summary>
    public double Time { get; init; }

    /// <summary>0 for the mouse, from 1 up for fingers.</summary>
    public int Pointer { get; init; }

    /// <summary>In pixels from the top left corner.</summary>
    public Vector2 Position { get; init; }

    /// <summary>Notches of the wheel; up and right are positive.</summary>
    public Vector2 Scroll { get; init; }

    public Key Key { get; init; }
    public string? Text { get; init; }

    /// <summary>A widget has taken it, so it means nothing to the world behind.</summary>
    public bool IsClaimed { get; init; }

    public bool IsPointer => Kind is InputKind.PointerDown or InputKind.PointerMove || EndsPress;
    public bool EndsPress => Kind is InputKind.PointerUp or InputKind.PointerCancel;

    public static InputEvent Down(Vector2 at, int pointer = 0) => new(InputKind.PointerDown) { Position = at, Pointer = pointer };
    public static InputEvent Move(Vector2 to, int pointer = 0) => new(InputKind.PointerMove) { Position = to, Pointer = pointer };
    public static InputEvent Up(Vector2 at, int pointer = 0) => new(InputKind.PointerUp) { Position = at, Pointer = pointer };
    public static InputEvent Wheel(Vector2 at, Vector2 notches) => new(InputKind.Wheel) { Position = at, Scroll = notches };
    public static InputEvent KeyDown(Key key) => new(InputKind.KeyDown) { Key = key };
    public static InputEvent KeyUp(Key key) => new(InputKind.KeyUp) { Key = key };
    public static InputEvent Typed(string text) => new(InputKind.Text) { Text = text };
}
