namespace Vantaro;

/// <summary>Every touch that began on the open screen and not on a widget, for whoever needs more than one finger.</summary>
public sealed class InputControl : GameComponent
{
    /// <param name="Pos">In pixels.</param>
    /// <param name="Id">The pointer; -1 for no touch.</param>
    /// <param name="IsDown">It began in this frame, and is still held.</param>
    /// <param name="IsUp">It ended in this frame.</param>
    public readonly record struct Touch(Vector2 Pos, int Id, bool IsDown, bool IsUp);

    private const int NoTouch = -1;

    private readonly List<Touch> trackedTouches = [];

    /// <summary>In the order in which they began. Each stays until the end of the frame of its release.</summary>
    public IReadOnlyList<Touch> TrackedTouches => trackedTouches;

    /// <summary>A touch began in this frame.</summary>
    public bool ButtonDown { get; private set; }

    /// <summary>The oldest touch ended in this frame.</summary>
    public bool ButtonUp { get; private set; }

    /// <summary>From a press until the oldest touch ends.</summary>
    public bool MouseButton { get; private set; }

    public bool IsTrackedTouchDown => FirstDownTouch.IsDown;

    public Touch FirstDownTouch => trackedTouches.FindIndex(static touch => touch.IsDown) is var index and >= 0
        ? trackedTouches[index]
        : new(default, NoTouch, IsDown: false, IsUp: false);

    protected override int Order => FrameOrder.Input;

    /// <summary>A touch that isn't tracked reads as released.</summary>
    public Touch GetTouch(int id)
        => IndexOf(id) is var index and >= 0 ? trackedTouches[index] : new(default, NoTouch, IsDown: false, IsUp: true);

    public void ClearTrackedTouches()
    {
        trackedTouches.Clear();
        ButtonDown = false;
        ButtonUp = false;
        MouseButton = false;
    }

    protected override void OnDisable() => ClearTrackedTouches();

    protected override void Update()
    {
        ForgetLastFrame();
        foreach (ref readonly var input in Game.Input.Events)
        {
            if (input is { Kind: InputKind.PointerDown, IsClaimed: false })
                Press(input);
            else if (input.IsPointer && IndexOf(input.Pointer) is var index and >= 0 && !trackedTouches[index].IsUp)
                Follow(index, input);
        }
    }

    private void ForgetLastFrame()
    {
        (ButtonDown, ButtonUp) = (false, false);
        trackedTouches.RemoveAll(static touch => touch.IsUp);
        for (var i = 0; i < trackedTouches.Count; i++)
            trackedTouches[i] = trackedTouches[i] with { IsDown = false };
    }

    private void Press(in InputEvent press)
    {
        (ButtonDown, MouseButton) = (true, true);
        var touch = new Touch(press.Position, press.Pointer, IsDown: true, IsUp: false);
        if (IndexOf(press.Pointer) is var index and >= 0)
            trackedTouches[index] = touch;
        else
            trackedTouches.Add(touch);
    }

    private void Follow(int index, in InputEvent input)
    {
        trackedTouches[index] = new(input.Position, input.Pointer, trackedTouches[index].IsDown && !input.EndsPress, input.EndsPress);
        if (input.EndsPress && trackedTouches.FindIndex(0, index, static older => !older.IsUp) < 0)
            (ButtonUp, MouseButton) = (true, false);
    }

    private int IndexOf(int id)
    {
        for (var i = 0; i < trackedTouches.Count; i++)
        {
            if (trackedTouches[i].Id == id)
                return i;
        }
        return -1;
    }
}
