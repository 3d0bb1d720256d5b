namespace Vantaro;

/// <summary>A button of the pad on the screen: it steers while it is held, or it is the hit key.</summary>
public sealed class DirectionControl : Pressable
{
    private int? finger;

    public DirectionControl() => (IsFocusable, Sound) = (false, null);

    public Vector3 DesiredDirection { get; init; }
    public bool IsKey1 { get; init; }

    /// <summary>Widgets are worked by one pointer at a time, but one thumb steers while the other hits: so each follows its own.</summary>
    internal bool PollIsHeld(App app)
    {
        if (finger is { } last && !app.Input.IsPressed(last))
            finger = null;
        foreach (ref readonly var input in app.Input.Events)
        {
            if (input.Kind == InputKind.PointerDown && IsShown && ScreenRect.Contains(input.Position / app.Screen.Scale))
                finger = input.Pointer;
        }
        return finger is not null;
    }
}

/// <summary>What the buttons of a pad on the screen ask for in this frame.</summary>
public sealed class DirectionPad(params ImmutableArray<DirectionControl> buttons) : GameComponent
{
    /// <summary>The sum over all held buttons.</summary>
    public Vector3 Direction { get; private set; }

    public bool Key1Down { get; private set; }
    public bool Key1Pressed { get; private set; }
    public bool Key1Up { get; private set; }

    protected override int Order => FrameOrder.Input;

    protected override void Update()
    {
        var wasPressed = Key1Pressed;
        (Direction, Key1Pressed) = (Vector3.Zero, false);
        foreach (var button in buttons)
        {
            if (!button.PollIsHeld(Game))
                continue;
            Direction += button.DesiredDirection;
            Key1Pressed |= button.IsKey1;
        }
        (Key1Down, Key1Up) = (Key1Pressed && !wasPressed, wasPressed && !Key1Pressed);
    }
}
