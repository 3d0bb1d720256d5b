namespace Vantaro;

/// <summary>
/// All that the person is shown about their own play: where to hit, how well it was timed, and why a ball was lost.
/// Word, number, meter and trail share one colour. The rules never read any of it.
/// </summary>
public sealed class HitFeedback(TableTennisHumanPlayer player) : GameComponent
{
    private const string OutOfReach = "Out of reach";
    private const string NoSwing = "No swing";
    private const string LetGoFirst = "Lift, then swipe";
    private const string SwipeToHit = "Swipe to hit";
    private const string IntoNet = "Net";
    private const string Wide = "Wide";
    private const string TooShort = "Too short";
    private const float MissMarkSeconds = 0.9f;

    /// <summary>So long after its bounce or its contact point a ball has plainly gone by.</summary>
    private const float PassingSeconds = 0.15f;

    private const float HeightOfWords = 0.25f;

    private const int LoopTrail = 1;

    private static readonly Color LoopColor = Color.Hex(0x00D1FF);

    /// <summary>From where the player stands at the hit. Seen over the floor on his right, clear of him and of the table.</summary>
    private static readonly Vector3 OffsetOfWords = new(1.25f, 0, 0.5f);

    private ResumableTask? passing;

    /// <summary>Why the ball that is to be played has not been, if the player did try.</summary>
    private string? reason;

    public HitRing MarkerSphere { get; } = new();
    public FingerTrail FingerTrail { get; } = new(player.Tuning.FingerTrailRendererTime);
    public Arrow Arrow => Ui.Arrow;
    public BallMarker Marker => Ui.Marker;

    private MatchUI Ui => player.Match.Ui;
    private PhysicsBall Ball => player.Match.Ball;
    private FlightSequence Flight => Ball.FlightSequence;

    private Vector3 PlaceOfWords
    {
        get
        {
            var feet = player.BallFlyingTowardsMe ? player.PlayerPositionWhenHit : player.PlayerPosition;
            return feet.OnGround(HeightOfWords) - OffsetOfWords * player.TableSide;
        }
    }

    public void NoteDragWithoutPress() => reason ??= LetGoFirst;

    public void NotePressWithoutDrag() => reason ??= SwipeToHit;

    public void ShowOwnServe()
    {
        reason = null;
        Ui.QualityDisplay.SetRanges(0, 0, QualityDisplay.AmpleTime, showThumb: false);
    }

    public void ShowServeTiming(in SwipeTiming timing)
    {
        ShowTiming(timing);
        ShowArrow(player.ServePosition, timing.Band.Color);
    }

    public void ShowUntimedServe(in SwipeTiming timing) => Say(reason ?? timing.Band.Message, timing.Band.Color);

    public void ShowBallComing(float skillDifference)
    {
        reason = null;
        HideMarks();
        Ui.QualityLabel.Hide();
        Ui.GetPointsLabel(player).Hide();
        Ui.QualityDisplay.SetRanges(skillDifference, 0, QualityDisplay.AmpleTime, showThumb: false);
    }

    public void ShowWalk(HitPlan plan)
    {
        MarkerSphere.ShowAt(plan.HitPoint.MaxPosition);
        SayWhenPassed(plan.HitFlightTime);
    }

    public void ShowOutOfReach(FlightSequence.FlightPlanStage bounce)
    {
        reason = OutOfReach;
        SayWhenPassed(bounce.StartTime + PassingSeconds);
    }

    public void ShowSwing(in SwipeTiming timing)
    {
        passing?.Stop();
        ShowTiming(timing);
        if (player.Tuning.ControlWithDirection && Ball.IsBallInGame)
            ShowArrow(player.HitPosition, timing.Band.Color);
    }

    /// <summary>A ball within reach, and a swing that doesn't get to it: too late, or of a kind that doesn't reach so far.</summary>
    public void ShowMissedSwing(in SwipeTiming timing)
    {
        HideMarks();
        var bands = Game.Config.Get<HitParamsDB>().Timing;
        if (timing is { Seconds: > 0, IsGreat: false })
            ShowTiming(timing with { Seconds = bands.TimingInSecs.Max, Band = bands.Ranges[^1] });
        else
            Say(OutOfReach, Palette.Pale);
    }

    public void ShowAim(Vector3 swipe)
    {
        if (Arrow.IsEnabled)
            Arrow.PointTo(swipe != Vector3.Zero ? swipe : -Vector3Ex.Forward * player.TableSide - Arrow.Transform.Position);
    }

    public void ShowShot(in HumanShot shot, in SwipeTiming timing, bool showsPoints = true)
    {
        HideMarks();
        Ui.QualityDisplay.SetRanges(timing.SkillDifference, timing.Seconds, timing.MaxTiming, showThumb: true);
        Ui.BallFollower.SetColor(timing.Band.Color);

        var judged = new ShotParams(shot.IsServe, player.TableSide);
        judged.Foresee(Flight);
        var calledAtOnce = judged.Fault switch
        {
            ShotFault.WrongHalf => TooShort,
            ShotFault.Out when shot.Outcome == AimOutcome.Wide || !shot.Drawn.ShouldMissShot => Wide,
            _ => null,
        };
        if (calledAtOnce is not null)
            Call(calledAtOnce, Palette.Red);
        else if (shot.Outcome == AimOutcome.Lucky)
            Call("Lucky", Palette.Blue);
        else if (shot.IsLoop)
            Call("LOOP", LoopColor, LoopTrail);

        var points = shot.Drawn.PointsFor(shot.AttackPoints);
        if (calledAtOnce is null && showsPoints && player.Tuning.ShowPoints)
            Ui.GetPointsLabel(player).SetPoints(points, PointsLabel.PlaceBeside(shot.Contact, player), timing.Band.Color);
        if (judged.Fault == ShotFault.Net)
            AtFlightTime(Flight.Stages[shot.IsServe ? 1 : 0].EndTime, () => CallFault(IntoNet));
        else if (judged.Fault == ShotFault.Out)
            MarkMiss(shot.SimDeltaTime, isCalled: calledAtOnce is not null);
    }

    public void HideMarks()
    {
        passing?.Stop();
        MarkerSphere.IsVisible = Arrow.IsEnabled = false;
        Marker.Hide();
    }

    protected override void OnCreate()
    {
        Add(new WidgetView(new Widget { MarkerSphere, FingerTrail }, UiDepth.World));
        Add(new BallSpotlight(player));
        Add(new RingCountdown(player, MarkerSphere));
    }

    private void ShowTiming(in SwipeTiming timing)
    {
        Ui.QualityDisplay.SetRanges(timing.SkillDifference, timing.Seconds, timing.MaxTiming, showThumb: true);
        Ui.QualityDisplay.StartThumbAnimation();
        if (player.Tuning.ShowQuality)
            Say(timing.Band.Message, timing.Band.Color);
    }

    private void Say(string word, Color color) => Ui.QualityLabel.SetQuality(word, color, PlaceOfWords);

    private void Call(string word, Color color, int trail = 0)
    {
        Say(word, color);
        Ui.BallFollower.SetColor(color, trail);
    }

    /// <summary>The word tells what became of a shot that was aimed well, and the meter why.</summary>
    private void CallFault(string word)
    {
        Call(word, Palette.Red);
        Ui.QualityDisplay.StartThumbAnimation();
    }

    private void ShowArrow(Vector3 position, Color color)
    {
        Arrow.IsEnabled = player.Tuning.ShowArrow;
        Arrow.Transform.Position = position;
        Arrow.SetColor(color);
        Arrow.AnimateSelection();
    }

    private void SayWhenPassed(float flightTime)
    {
        passing?.Stop();
        passing = AtFlightTime(flightTime + PassingSeconds, () =>
        {
            MarkerSphere.IsVisible = false;
            if (Ball.IsBallInGame)
                Say(reason ?? NoSwing, Palette.Pale);
        });
    }

    /// <summary>A red ring shows where the ball falls past the table. A shot that looked good until then gets its word there.</summary>
    private void MarkMiss(float simDeltaTime, bool isCalled)
    {
        var stage = Flight.LastStage()!;
        var crossing = stage.Flight.GetMaxTimeWhenCrossesPlane(Table.TabletopY, stage.Duration, simDeltaTime);
        if (crossing < 0)
            return;
        var place = stage.Flight.PositionAt(crossing);
        AtFlightTime(stage.StartTime + crossing, () =>
        {
            Ui.BallMarker.ShowOnPos(place, Palette.Red, MissMarkSeconds);
            if (!isCalled)
                CallFault(Wide);
        });
    }

    /// <summary>By the ball's clock, which a slow machine or an online match stretches; never if the flight is replaced.</summary>
    private ResumableTask AtFlightTime(float flightTime, Action act)
    {
        return StartTask(Steps(Flight.Revision));

        IEnumerator<Wait> Steps(int revision)
        {
            yield return Wait.Until(() => Flight.Revision != revision || Flight.FlightTime >= MathF.Min(flightTime, Flight.FlightDuration));
            if (Flight.Revision == revision)
                act();
        }
    }
}
