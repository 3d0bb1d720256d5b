using System.Runtime.InteropServices;

namespace Vantaro.Engine;

/// <summary>What the player did since the last frame, in order. A press and its release may both be in one frame.</summary>
public sealed class Input
{
    private readonly List<(InputEvent Event, double Age)> posted = [];
    private readonly List<InputEvent> events = [];
    private readonly HashSet<Key> heldKeys = [];
    private readonly Dictionary<int, Vector2> pressedPointers = [];
    private readonly HashSet<int> claimedPointers = [];

    public ReadOnlySpan<InputEvent> Events => CollectionsMarshal.AsSpan(events);

    /// <summary>Where a pointer was last seen, in pixels.</summary>
    public Vector2 PointerPosition { get; private set; }

    /// <summary>A text field has the focus: the window then sends what is typed.</summary>
    public bool WantsText { get; set; }

    public bool WasBackPressed => WasPressed(Key.Escape);

    /// <summary>Hands in an event for the next frame. Its age tells how many seconds before that frame it happened.</summary>
    public void Post(InputEvent input, double age = 0) => posted.Add((input, age));

    public void PostKeyPress(Key key)
    {
        Post(InputEvent.KeyDown(key));
        Post(InputEvent.KeyUp(key));
    }

    public void PostTap(Vector2 at)
    {
        Post(InputEvent.Down(at));
        Post(InputEvent.Up(at));
    }

    /// <summary>The window has lost the focus, so the ends of presses will never come.</summary>
    public void PostReleaseOfAll()
    {
        var pressed = pressedPointers.Select(pointer => InputEvent.Down(pointer.Value, pointer.Key))
            .Concat(heldKeys.Select(InputEvent.KeyDown))
            .Concat(posted.Select(entry => entry.Event).Where(input => input.Kind is InputKind.PointerDown or InputKind.KeyDown));
        foreach (var press in pressed.ToArray())
            Post(press with { Kind = press.IsPointer ? InputKind.PointerCancel : InputKind.KeyUp });
    }

    public bool IsHeld(Key key) => heldKeys.Contains(key);

    public bool IsPressed(int pointer) => pressedPointers.ContainsKey(pointer);

    /// <summary>The key went down in this frame, and nobody has claimed it.</summary>
    public bool WasPressed(Key key) => IndexOfPress(key) >= 0;

    /// <summary>Like <see cref="WasPressed"/>, but nobody else sees this press afterwards.</summary>
    public bool TakePress(Key key)
    {
        var index = IndexOfPress(key);
        if (index >= 0)
            Claim(index);
        return index >= 0;
    }

    /// <summary>Claims one of this frame's events. With a pointer's press, all that it does until its release is claimed too.</summary>
    public void Claim(int index)
    {
        var claimed = events[index] = events[index] with { IsClaimed = true };
        if (claimed.Kind != InputKind.PointerDown)
            return;
        for (var i = index + 1; i < events.Count; i++)
        {
            if (!events[i].IsPointer || events[i].Pointer != claimed.Pointer)
                continue;
            events[i] = events[i] with { IsClaimed = true };
            if (events[i].EndsPress)
                return;
        }
        claimedPointers.Add(claimed.Pointer);
    }

    internal void BeginFrame(double now)
    {
        events.Clear();
        foreach (var (input, age) in posted)
        {
            events.Add(input with { Time = now - age, IsClaimed = input.IsPointer && claimedPointers.Contains(input.Pointer) });
            Track(input);
        }
        posted.Clear();
    }

    private void Track(InputEvent input)
    {
        if (input.Kind == InputKind.KeyDown)
            heldKeys.Add(input.Key);
        else if (input.Kind == InputKind.KeyUp)
            heldKeys.Remove(input.Key);
        if (!input.IsPointer)
            return;

        PointerPosition = input.Position;
        if (input.EndsPress)
        {
            pressedPointers.Remove(input.Pointer);
            claimedPointers.Remove(input.Pointer);
        }
        else if (input.Kind == InputKind.PointerDown || IsPressed(input.Pointer))
        {
            pressedPointers[input.Pointer] = input.Position;
        }
    }

    private int IndexOfPress(Key key)
    {
        for (var i = 0; i < events.Count; i++)
        {
            if (events[i] is { Kind: InputKind.KeyDown, IsClaimed: false } press && press.Key == key)
                return i;
        }
        return -1;
    }
}
