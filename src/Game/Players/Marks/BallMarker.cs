/*
 * Marks a place on the table with a ring that shrinks from double size onto a faint disc of fixed
 * size. Each way of showing it goes through Place, which stops the running animation and resets
 * colour and position, and then starts a Fade. Only the ring is animated; the disc keeps its alpha
 * and shows where the ring will close.
 */
namespace Vantaro;

/// <summary>A ring on the table where a ball will land, or where it has.</summary>
public sealed class BallMarker : GameComponent
{
    private const float Radius = 0.11f;
    private const float Lift = 0.01f;
    private const float ScaleFrom = 2;
    private const float AlphaFrom = 0.3f;
    private const float AlphaTo = 0.81f;
    private const float FillAlpha = 0.25f;

    public BallMarker()
    {
        IsEnabled = false;
        Sprite = Add(FlatMark.Ring(0.72f * Radius, Radius));
        Fill = Add(FlatMark.Ring(0, 0.72f * Radius));
        SecondRebound = Add(FlatMark.Ring(0.35f * Radius, 0.5f * Radius));
        Fill.Alpha = SecondRebound.Alpha = FillAlpha;
    }

    public FlatMark Sprite { get; }
    public FlatMark Fill { get; }
    public FlatMark SecondRebound { get; }

    /// <summary>Closes in on the landing place until the ball is there, and shows where it would bounce again.</summary>
    public void Show(FlightSequence flight, FlightSequence.FlightPlanStage reboundStage)
    {
        // A flight is back at its starting height after twice the time to its apex: with an apex
        // at 0.2 s, the ball is down again at 0.4 s.
        var secondBounce = reboundStage.Flight.PositionAt(2 * reboundStage.Flight.ApexTime);
        Place(reboundStage.StartParams.Position + Vector3Ex.Up * Lift, Color.White);
        // Place has just switched this ring off, so it must be decided afterwards. A second bounce
        // beyond the table gets no ring.
        SecondRebound.IsEnabled = Table.IsPosOnTable(secondBounce);
        SecondRebound.Transform.Position = secondBounce + Vector3Ex.Up * Lift;
        AnimIn(flight.GetTimeToStage(reboundStage));
    }

    /// <summary>Flashes once and hides itself.</summary>
    public void ShowOnPos(Vector3 position, Color color, float duration)
    {
        // The position is used as given, without the lift that the other two ways of showing add.
        Place(position, color);
        StartTask(Flash(duration));
    }

    /// <summary>Closes in on a place and stays.</summary>
    public void ShowAt(Vector3 position, float seconds)
    {
        Place(position + Vector3Ex.Up * Lift, Color.White);
        AnimIn(seconds);
    }

    public void AnimIn(float timeTillHit, Action? onComplete = null)
    {
        StopTasks();
        StartTask(Fade(new(AlphaFrom, AlphaTo), new(ScaleFrom, 1), timeTillHit, onComplete));
    }

    public void Hide() => IsEnabled = false;

    private void Place(Vector3 position, Color color)
    {
        StopTasks();
        IsEnabled = true;
        Transform.Position = position;
        Sprite.Color = Fill.Color = color;
        SecondRebound.IsEnabled = false;
    }

    /// <summary>
    /// Half the time closes the ring and half fades it out at full size: 0.4 s gives 0.2 s each.
    /// The second fade starts when the first completes, and hides the marker at its end.
    /// </summary>
    private IEnumerator<Wait> Flash(float duration) => Fade(new(AlphaFrom, AlphaTo), new(ScaleFrom, 1), duration / 2,
        () => StartTask(Fade(new(AlphaTo, 0), new(1, 1), duration / 2, Hide)));

    private IEnumerator<Wait> Fade(FloatRange alpha, FloatRange scale, float duration, Action? onComplete)
    {
        for (var time = 0f; time < duration; time += Game.Clock.Delta)
        {
            Pose(time / duration);
            yield return Wait.NextFrame;
        }
        // Sets the exact end pose, which the loop stops short of. With a duration of zero the loop
        // is skipped, so nothing is divided by zero.
        Pose(1);
        onComplete?.Invoke();

        void Pose(float share) => (Sprite.Alpha, Sprite.Transform.LocalScale) = (alpha.Lerp(share), new Vector3(scale.Lerp(share)));
    }
}
