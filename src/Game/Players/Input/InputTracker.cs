using System.Runtime.InteropServices;

namespace Vantaro;

/// <summary>Follows one finger, or the mouse, from a press that no widget has taken until it is lifted or lost.</summary>
/// <param name="viewportArea">Where a press may begin, in shares of the screen from its top left.</param>
public sealed class InputTracker(Rect viewportArea)
{
    private readonly List<InputEvent> followed = [];
    private Vector2 screenSize = Screen.Design.Size;

    public static Rect WholeScreen => new(0, 0, 1, 1);

    public int? TrackingFingerId { get; private set; }
    public bool TrackingTouch => TrackingFingerId is not null;

    /// <summary>All that the followed pointer did in this frame, in order.</summary>
    public ReadOnlySpan<InputEvent> Events => CollectionsMarshal.AsSpan(followed);

    /// <summary>In pixels.</summary>
    public Vector2 MousePosition { get; private set; }

    public Vector2 FirstTouchPosition { get; private set; }
    public Vector2 OffsetFromFirstTouch => MousePosition - FirstTouchPosition;

    /// <summary>From 0 to 1 inside the accepted area.</summary>
    public Vector2 ViewportPosition => (MousePosition / screenSize - viewportArea.Min) / viewportArea.Size;

    public bool IsInsideViewportArea(Vector2 share) => Vector2.Clamp(share, viewportArea.Min, viewportArea.Max) == share;

    /// <summary>Once in every frame.</summary>
    public void Poll(App app)
    {
        followed.Clear();
        screenSize = app.Screen.Size;
        if (TrackingFingerId is { } finger && IsLost(finger, app.Input))
            Follow(new(InputKind.PointerCancel) { Pointer = finger, Position = MousePosition, Time = app.Clock.RealTime });

        foreach (ref readonly var input in app.Input.Events)
        {
            if (input.Kind == InputKind.PointerDown)
                Press(input);
            else if (input.IsPointer && input.Pointer == TrackingFingerId)
                Follow(input);
        }
    }

    private static bool IsLost(int finger, Input input)
    {
        foreach (ref readonly var other in input.Events)
        {
            if (other.EndsPress && other.Pointer == finger)
                return false;
        }
        return !input.IsPressed(finger);
    }

    private void Press(in InputEvent press)
    {
        if (press.IsClaimed || !IsInsideViewportArea(press.Position / screenSize))
            return;

        // Of fingers that land together the last one counts. A pointer that comes down again has lost its release.
        if (TrackingTouch && followed is [.., { Kind: InputKind.PointerDown }])
            followed.RemoveAt(followed.Count - 1);
        else if (TrackingTouch && press.Pointer != TrackingFingerId)
            return;

        (TrackingFingerId, FirstTouchPosition) = (press.Pointer, press.Position);
        Follow(press);
    }

    private void Follow(in InputEvent input)
    {
        followed.Add(input);
        MousePosition = input.Position;
        if (input.EndsPress)
            TrackingFingerId = null;
    }
}
