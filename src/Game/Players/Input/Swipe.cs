namespace Vantaro;

/// <summary>
/// The stroke that a finger is drawing, as a trail on the table's plane. Every stroke is laid there as if it began at one place
/// of the screen: near the edges, perspective would turn a swipe straight up into a shot far wide.
/// </summary>
/// <param name="game">Its camera and screen turn pixels into places.</param>
/// <param name="deadZone">
/// In layout units. A finger rolls and a mouse twitches when it is pressed: that must neither start a swing nor choose its spin.
/// </param>
public sealed class Swipe(Game game, float deadZone)
{
    private const int MostSamples = 200;

    /// <summary>In layout units. A longer stroke keeps only its direction, or it would end above the horizon and be lost.</summary>
    private const float LongestStroke = 300;

    /// <summary>A hand starts slowly, so a swipe counts from its first move; but from no longer ago than this.</summary>
    private const float LongestRunUp = 0.06f;

    /// <summary>The view at the press. The real camera moves on, which would bend the stroke or even turn it round.</summary>
    private readonly Camera view = new();

    private Vector2 pressPosition;
    private Vector2 position;
    private double firstMoveTime;
    private double lastMoveTime;

    public GestureTracker Tracker { get; } = new() { MinDistance = 0, MinDistanceScreen = 0, MaxQueueSize = MostSamples };

    public bool IsInGesture { get; private set; }

    /// <summary>The finger has moved far enough to show a direction.</summary>
    public bool CanHit => Tracker.Count > 1;

    /// <summary>The real seconds that the stroke took to leave the dead zone.</summary>
    public float RunUp { get; private set; }

    /// <summary>From its first to its last point, in the world.</summary>
    public Vector3 Way => Tracker.CalculateFirstToLastPoint();

    /// <summary>Where every stroke is taken to begin, in pixels: where up on the screen is along the table, in any view.</summary>
    public static Vector2 Origin(Screen screen, Camera camera)
    {
        var vanishingPoint = camera.WorldToScreen(camera.Position + Vector3.UnitZ, screen.Size);
        return new(vanishingPoint.X, screen.Size.Y / 2 + 150 * screen.Scale);
    }

    /// <summary>Takes no more of the stroke until the next press.</summary>
    public void End() => IsInGesture = false;

    /// <summary>Ends the stroke and forgets it.</summary>
    public void Drop()
    {
        End();
        Tracker.Clear();
    }

    /// <summary>Drops a stroke that has begun. A finger that only lies ready may still swipe, from where it is now.</summary>
    public void DropUnlessWaiting()
    {
        if (!IsInGesture || CanHit)
        {
            Drop();
            return;
        }
        Begin();
        AddSample(Vector2.Zero, timeStamp: 0);
    }

    public void Follow(in InputEvent touch, float timeStamp)
    {
        var hasMoved = touch.Position != position;
        position = touch.Position;
        if (touch.Kind == InputKind.PointerDown)
            Begin();
        else if (hasMoved && !CanHit)
            NoteMove(touch.Time);

        var offset = position - pressPosition;
        var isTwitch = Tracker.Count == 1 && offset.Length() < deadZone * game.Screen.Scale;
        if (IsInGesture && touch.Kind != InputKind.PointerCancel && !isTwitch)
            AddSample(offset, timeStamp);
        IsInGesture &= !touch.EndsPress;
    }

    /// <summary>A finger that has come to rest after a twitch starts anew.</summary>
    private void NoteMove(double time)
    {
        if (time - lastMoveTime > LongestRunUp)
            firstMoveTime = time;
        lastMoveTime = time;
        RunUp = MathF.Min((float)(time - firstMoveTime), LongestRunUp);
    }

    private void Begin()
    {
        Tracker.Clear();
        lastMoveTime = double.NegativeInfinity;
        (IsInGesture, pressPosition) = (true, position);
        var camera = game.Scene.Camera;
        view.Position = camera.Position;
        view.Rotation = camera.Rotation;
        view.FieldOfViewDegrees = camera.FieldOfViewDegrees;
    }

    private void AddSample(Vector2 offset, float timeStamp)
    {
        var longest = LongestStroke * game.Screen.Scale;
        if (offset.Length() > longest)
            offset *= longest / offset.Length();
        Tracker.AddScreenPos(Origin(game.Screen, view) + offset, view, game.Screen, Table.TablePlane, timeStamp);
    }
}
