namespace Vantaro;

/// <summary>All that the person is shown about their own play. The rules never read it.</summary>
public sealed class HitFeedback(TableTennisHumanPlayer player) : GameComponent
{
    private const float MissMarkSeconds = 0.9f;

    public HitRing MarkerSphere { get; } = new();
    public FingerTrail FingerTrail { get; } = new(player.Tuning.FingerTrailRendererTime);
    public Arrow Arrow { get; } = new();

    /// <summary>On the floor, where the player was asked to go.</summary>
    public BallMarker Marker { get; } = new();

    /// <summary>Where a shot comes down.</summary>
    public BallMarker BallMarker { get; } = new();

    public PlayHint Hint { get; private set; } = null!;

    private FlightSequence Flight => player.Match.Ball.FlightSequence;

    public void ShowOwnServe() => Hint.Teach(PlayHint.Lesson.Serve);

    public void ShowRivalsServe() => Hint.Teach(PlayHint.Lesson.Return);

    public void ShowServeTiming(in SwipeTiming timing, bool wasTouched)
    {
        if (wasTouched)
            ShowArrow(player.ServePosition, timing.Band.Color);
    }

    public void ShowBallComing(float skillDifference) => HideAids();

    public void ShowHitPosition() => MarkerSphere.ShowAt(player.HitPosition);

    public void ShowOutOfReach(FlightSequence.FlightPlanStage bounce)
    {
    }

    public void ShowSwing(in SwipeTiming timing)
    {
        ShowHitPosition();
        if (player.Tuning.ControlWithDirection && player.Match.Ball.IsBallInGame)
            ShowArrow(player.HitPosition, timing.Band.Color);
    }

    /// <param name="timing">None when no timing would have reached the ball.</param>
    public void ShowMissedSwing(SwipeTiming? timing) => HideAids();

    public void ShowAim(Vector3 swipe)
    {
        if (Arrow.IsEnabled)
            Arrow.PointTo(swipe != Vector3.Zero ? swipe : -Vector3Ex.Forward * player.TableSide - Arrow.Transform.Position);
    }

    public void ShowShot(in HumanShot shot, in SwipeTiming timing, bool lands)
    {
        HideAids();
        Hint.Count(timing);
        Hint.Teach(PlayHint.Lesson.Return);
        if (!lands)
            MarkMiss(shot);
    }

    public void HideMarks()
    {
        HideAids();
        Hint.Teach(null);
    }

    protected override void OnCreate()
    {
        Add(new WidgetView(new Widget { MarkerSphere, FingerTrail }, UiDepth.World));
        Add(Arrow);
        Add(Marker);
        Add(BallMarker);
        Hint = Add(new PlayHint(player, MarkerSphere));
    }

    private void HideAids()
    {
        MarkerSphere.IsVisible = Arrow.IsEnabled = false;
        Marker.Hide();
    }

    private void ShowArrow(Vector3 position, Color color)
    {
        Arrow.IsEnabled = player.Tuning.ShowArrow;
        Arrow.Transform.Position = position;
        Arrow.SetColor(color);
        Arrow.AnimateSelection();
    }

    /// <summary>A red ring shows where the ball falls past the table.</summary>
    private void MarkMiss(in HumanShot shot)
    {
        var stage = Flight.LastStage()!;
        var crossing = stage.Flight.GetMaxTimeWhenCrossesPlane(Table.TabletopY, stage.Duration, shot.SimDeltaTime);
        if (crossing < 0)
            return;
        var place = stage.Flight.PositionAt(crossing);
        this.WaitAndExecute(stage.StartTime + crossing - Flight.FlightTime, () => BallMarker.ShowOnPos(place, Palette.Red, MissMarkSeconds));
    }
}
