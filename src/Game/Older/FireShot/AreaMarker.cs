/*
 * Runs a timed target lane on the table. While no lane is shown and the ball is in the game,
 * Update counts down and then places one at random. BallHit compares the planned landing place
 * with the lane and, if it lies inside, starts a task that waits for the landing, books the hit on
 * the owner's hand and plays the bonus animation. Hide ends the cycle by drawing the next waiting
 * time. State decides which step may run.
 */
namespace Vantaro;

/// <summary>
/// NotDisplaying lets the countdown run, Displaying lets a hit count, and Transitioning blocks both
/// while the bonus animation plays.
/// </summary>
public enum AreaMarkerStateType { NotDisplaying, Displaying, Transitioning }

/// <summary>A lane that lights up on the rival's half now and then. A shot that lands in it loads the fire shot.</summary>
public sealed class AreaMarker(HumanPlayer owningPlayer, FireShotUI fireUI) : GameComponent
{
    private const float Lift = 0.003f;
    private const float EdgeWidth = 0.015f;
    private const float BlinkSeconds = 0.1f;
    private const int BlinkTimes = 3;
    private const float BonusSeconds = 0.2f;
    private const float BonusRise = 0.16f;

    /// <summary>Seconds of play until it comes.</summary>
    private static readonly FloatRange TimeRange = new(4, 20);

    /// <summary>In half widths of the table.</summary>
    private static readonly FloatRange WidthRange = new(0.2f, 0.5f);

    private static readonly FloatRange BonusAlpha = new(0.2f, 1);
    private static readonly Color NormalColor = Color.Hex(0xFFA21E);
    private static readonly Color BlinkColor = Color.Hex(0xFFF2B0);

    private readonly Component marker = new() { IsEnabled = false };
    private readonly FlatMark lane = UnitSquare();
    private readonly FlatMark[] edges = [UnitSquare(), UnitSquare()];
    private readonly FlatMark bonus = UnitSquare();
    /// <summary>
    /// Falls only while the lane is hidden and the ball is in the game, so the remainder carries
    /// over from one point to the next.
    /// </summary>
    private float secondsTillShown;

    public AreaMarkerStateType State { get; private set; }
    public float Width { get; private set; }
    public float Length { get; private set; }

    /// <summary>
    /// OnCreate already draws from this through Hide, so the owner needs its match, and the match
    /// its Random, before this component is created.
    /// </summary>
    private Random Random => owningPlayer.Match.Random;

    public void Show(Vector3 center, float width, float length)
    {
        State = AreaMarkerStateType.Displaying;
        (Width, Length) = (width, length);
        Transform.Position = center;
        lane.Transform.LocalScale = bonus.Transform.LocalScale = new(width, 1, length);
        foreach (var (index, edge) in edges.Index())
        {
            edge.Transform.LocalScale = new(EdgeWidth, 1, length);
            // Index 0 gives -0.5 and index 1 gives 0.5. With a width of 0.4 the centers lie at
            // -0.1925 and 0.1925, so the outer borders end flush with the lane at 0.2.
            edge.Transform.LocalPosition = new((index - 0.5f) * (width - EdgeWidth), Lift, 0);
        }
        bonus.Alpha = 0;
        marker.IsEnabled = true;
        // Blink and CountHit both write the lane's color, so the old task has to end before a new
        // one starts.
        StopTasks();
        StartTask(Blink());
    }

    public void ShowOnRandomPos()
    {
        var width = WidthRange.Random(Random) * Table.HalfWidth;
        // Taking off half the lane's width keeps it on the table: at a width of 0.5 half widths
        // the center goes no further than 0.75, and the border reaches 1.
        var x = Random.Range(-1, 1) * (Table.HalfWidth - width / 2);
        Show(new(x, Table.TabletopY, -owningPlayer.TableSide * Table.HalfLength / 2), width, Table.HalfLength);
    }

    /// <summary>
    /// Compares X and Z only, so height doesn't matter, and a landing exactly on the border counts.
    /// </summary>
    public bool IsPositionInAreaMarker(Vector3 position)
        => Vector3.Abs(position - Transform.Position) is var offset && offset.X <= Width / 2 && offset.Z <= Length / 2;

    /// <summary>The owner has hit the ball.</summary>
    public void BallHit(Ball ball)
    {
        // Comes before the check of the state, so the meter follows MarkerHits even when no lane
        // is up.
        ShowCharge();
        if (State != AreaMarkerStateType.Displaying)
            return;
        // This also drops a CountHit that is still waiting for its landing, and the color is set
        // again because Blink may have been stopped in a bright phase.
        StopTasks();
        lane.Color = NormalColor;
        if (IsPositionInAreaMarker(ball.FlightPlan.LandingPos))
            StartTask(CountHit(ball.FlightPlan.TimeToLand / ball.FlightPlan.TotalTimeScale));
    }

    protected override void OnCreate()
    {
        Add(marker).Transform.LocalPosition = Vector3Ex.Up * Lift;
        marker.Add(lane).Alpha = 0.9f;
        marker.Add(bonus).Color = BlinkColor;
        foreach (var edge in edges)
            marker.Add(edge).Color = BlinkColor;
        Hide();
    }

    protected override void Update()
    {
        if (State != AreaMarkerStateType.NotDisplaying || !owningPlayer.Match.Ball.IsBallInGame)
            return;
        secondsTillShown -= Game.Clock.Delta;
        if (secondsTillShown <= 0)
            ShowOnRandomPos();
    }

    /// <summary>
    /// One unit on each side, so that LocalScale can be given directly as width and length.
    /// </summary>
    private static FlatMark UnitSquare() => FlatMark.Strip(z: new(-0.5f, 0.5f), width: new(1, 1));

    private void Hide()
    {
        marker.IsEnabled = false;
        State = AreaMarkerStateType.NotDisplaying;
        secondsTillShown = TimeRange.Random(Random);
    }

    /// <summary>
    /// The cast keeps the fraction: 1 hit of 4 gives 0.25, where whole numbers would give 0.
    /// </summary>
    private void ShowCharge() => fireUI.SetFireAmount((float)owningPlayer.Hand.MarkerHits / owningPlayer.Hand.RacketDef.AreaMarkerHits);

    private IEnumerator<Wait> Blink()
    {
        // Phases 0 to 6 make three bright ones between four normal ones, so the lane ends in its
        // normal color.
        for (var phase = 0; phase <= 2 * BlinkTimes; phase++)
        {
            lane.Color = phase % 2 == 0 ? NormalColor : BlinkColor;
            yield return Wait.Seconds(BlinkSeconds);
        }
    }

    private IEnumerator<Wait> CountHit(float secondsToLand)
    {
        yield return Wait.Seconds(secondsToLand);
        // Set only at the landing. From here BallHit returns before its StopTasks, so a new hit
        // can't cut the animation off before Hide.
        State = AreaMarkerStateType.Transitioning;
        owningPlayer.Hand.MarkerHits++;
        ShowCharge();
        Game.Audio.Play("energy");
        lane.Color = BlinkColor;
        for (var time = 0f; time < BonusSeconds; time += Game.Clock.Delta)
        {
            bonus.Alpha = BonusAlpha.Lerp(time / BonusSeconds);
            bonus.Transform.LocalPosition = Vector3Ex.Up * BonusRise * time / BonusSeconds;
            yield return Wait.NextFrame;
        }
        Hide();
    }
}
