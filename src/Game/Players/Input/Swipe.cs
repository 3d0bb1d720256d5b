namespace Vantaro;

/// <summary>The stroke that a finger is drawing, as a trail on the table's plane.</summary>
/// <param name="game">Its camera and screen turn pixels into places.</param>
/// <param name="deadZone">
/// In layout units. A finger rolls and a mouse twitches when it is pressed: that must neither start a swing nor choose its spin.
/// </param>
public sealed class Swipe(Game game, float deadZone)
{
    private const int MostSamples = 200;

    public GestureTracker Tracker { get; } = new() { MinDistance = 0, MinDistanceScreen = 0, MaxQueueSize = MostSamples };

    public bool IsInGesture { get; private set; }

    /// <summary>The finger has moved far enough to show a direction.</summary>
    public bool CanHit => Tracker.Count > 1;

    /// <summary>From its first to its last point, in the world.</summary>
    public Vector3 Way => Tracker.CalculateFirstToLastPoint();

    /// <summary>Forgets the stroke, and takes no more of it until the next press.</summary>
    public void Drop()
    {
        IsInGesture = false;
        Tracker.Clear();
    }

    public void Follow(in InputEvent touch, float timeStamp)
    {
        if (touch.Kind == InputKind.PointerDown)
        {
            Tracker.Clear();
            IsInGesture = true;
        }
        if (IsInGesture && touch.Kind != InputKind.PointerCancel && !IsInDeadZone(touch.Position))
            Tracker.AddScreenPos(touch.Position, game.Scene.Camera, game.Screen, Table.TablePlane, timeStamp);
        IsInGesture &= !touch.EndsPress;
    }

    private bool IsInDeadZone(Vector2 position)
        => Tracker.Count == 1 && Vector2.Distance(position, Tracker.Queue[0].ScreenPos) < deadZone * game.Screen.Scale;
}
