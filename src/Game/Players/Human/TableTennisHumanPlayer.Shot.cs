using HitType = Vantaro.HitParamsDB.HitType;

namespace Vantaro;

public sealed partial class TableTennisHumanPlayer
{
    private const float ServeSideSpin = 30;

    /// <summary>The sine of the angle by which a swipe must bend to give side spin.</summary>
    private const float LeastCurve = 0.3f;

    private int greatShotsInARow;

    /// <summary>Raised when the ball has left the racket, before the match hears of it.</summary>
    public event Action<HitBallParamsPhysicsFlight>? OnHit;

    /// <summary>Of the last hit or timed serve.</summary>
    public SwipeTiming? LastTiming { get; private set; }

    /// <summary>Collects the timing of every hit while it is set.</summary>
    public TimingLog? HitValues { get; set; }

    /// <summary>Hits go through <see cref="TableTennisBehaviourModelOriginal"/>, for a tool that holds it against the own.</summary>
    public bool HitsWithBehaviour { get; set; }

    /// <summary>Of the shot that has just been made. From the far corner even an aim beside the table can come down on it.</summary>
    internal bool IsShotOnTable => Match.Ball.FlightSequence.BouncesOnTableSide(-TableSide);

    private float SwipeCurve => swipe.Tracker.CalculateMaxOrtogonalDistanceXZPlane().Distance;

    private void OnContact(KineticElementHit hit)
    {
        MoveToPosition = null;
        if (Ball is not { } ball || chosenHitPlan is not { } plan || !(ball.FlightSequence.IsActive || ball.IsBallInGame))
            return;
        HitBall(ball, plan.HitParams.Type, plan.HitFlightTime, hit);
    }

    /// <param name="maxTiming">The seconds that the ball took to get to the racket.</param>
    /// <param name="swing">None for a serve.</param>
    private void HitBall(PhysicsBall ball, HitType type, float maxTiming, KineticElementHit? swing)
    {
        var (contact, tableValue) = (ContactOf(ball, swing), power.TableValue(Tuning.Power, GetTiming()));
        if (HitsWithBehaviour)
        {
            HitBallWithBehaviour(new(this, ball, swing, type, contact) { TimeTillHit = maxTiming, Power = tableValue });
            return;
        }

        var timing = JudgeHit(ball, type, tableValue, GetTiming(), maxTiming);
        var shot = Aim(DrawShot(type, contact, tableValue, timing));
        var report = Send(ball, swing, shot, timing) with { HitType = type, Power = tableValue };
        LastTiming = timing;
        if (shot.Drawn.ShouldMissShot)
            Match.PlayerWillMissShot(this);
        Feedback.ShowShot(shot, timing);
        Report(report);
    }

    private void HitBallWithBehaviour(in TableTennisBehaviourModelOriginal.HitBallInput input)
    {
        var hit = TableTennisBehaviourModelOriginal.HitBall(input with { Timing = GetTiming(), OrtogonalDistance = SwipeCurve });
        if (hit.Success)
            LastTiming = hit.Timing;
    }

    internal SwipeTiming JudgeHit(PhysicsBall ball, HitType type, float tableValue, float seconds, float maxTiming)
        => Judge(IsInServe ? 0 : GetSkillDifference(ball, tableValue, type, SkillType.防守), maxTiming, seconds);

    /// <summary>Launches the ball, lets go of it and sets out for the way back.</summary>
    internal HitBallParamsPhysicsFlight Send(PhysicsBall ball, KineticElementHit? swing, in HumanShot shot, in SwipeTiming timing)
    {
        var launch = shot.FindLaunch(Game.ShotSearch);
        ball.HitParams = shot.Drawn.ForBall(shot.AttackPoints, timing.Quality);
        Strike(ball, swing, launch, shot.Drawn.Range);

        Ball = null;
        BallFlyingTowardsMe = false;
        IsInServe = false;
        HasWalkedByKeys = false;
        swipe.DropUnlessWaiting();
        HitValues?.Add(timing.Seconds);
        WalkBack(shot.Drawn, MoveSpeed);
        return new()
        {
            InitFlightParams = launch,
            HitParams = ball.HitParams,
            HitTiming = timing.Seconds,
            MaxTiming = timing.MaxTiming,
            MovePlan = MovePlan.IsActive
                ? new(PlayerPosition, MovePlan.DesiredPosition, MovePlan.TimeToGetToPosition)
                : new(PlayerPosition, PlayerPosition, 0),
            SimDeltaTime = shot.SimDeltaTime,
            IsServe = shot.IsServe,
            MissWide = shot.Outcome == AimOutcome.Wide && !IsShotOnTable,
            SkillDifference = timing.SkillDifference,
        };
    }

    internal HumanShot DrawShot(HitType type, Vector3 contact, float tableValue, in SwipeTiming timing)
    {
        var table = HitTables.GetHit(type);
        var drawn = table.GetHitParams(tableValue, timing.Quality, Match.GameType.NumShotsInPoint, Match.Gauss);
        greatShotsInARow = timing.IsGreat && !IsInServe ? greatShotsInARow + 1 : 0;
        var isLoopDue = (LoopParams.GreatShotsTillLoop > 0 && greatShotsInARow > LoopParams.GreatShotsTillLoop)
            || LoopParams.ChanceToUse > Match.Random.Next(100);

        var shot = new HumanShot(drawn, contact, GetSkillPoints(table.SkillType), IsInServe).With(Racket, isLoopDue ? LoopParams : null);
        if (shot.IsLoop)
            greatShotsInARow = 0;
        return shot;
    }

    private HumanShot Aim(in HumanShot shot)
    {
        var aim = new ShotAim(Tuning, TableSide, Racket.XTableRangeMult);
        var target = aim.GetPositionToAimFor(shot.Contact, shot.Drawn, swipe.Tracker, keys.Aim);
        var (x, outcome) = ShotAim.WithSideError(target.X, shot.Drawn, Tuning.LuckShotPercent, Match.Random);
        if (shot.IsServe && outcome != AimOutcome.Wide)
            x = ShotAim.WithRoomToServe(x, shot.Contact.X);
        return shot with { Target = target with { X = x }, Outcome = outcome, SideSpin = SideSpinOf(shot, SwipeCurve) };
    }

    internal float SideSpinOf(in HumanShot shot, float curve)
        => shot.IsServe && Tuning.Serve.CanHaveSpinShotsInServe && MathF.Abs(curve) > LeastCurve ? MathEx.Sign(curve) * ServeSideSpin : 0;

    internal void Report(in HitBallParamsPhysicsFlight hit)
    {
        OnHit?.Invoke(hit);
        Match.OnPlayerHitBall(this, hit);
        if (Tuning.TestPing && Match.Params.MatchType != MatchType.MultiPlayer)
            SimulatePing();
    }

    /// <summary>Stretches the flight by the delay, as an online match does to hide it.</summary>
    private void SimulatePing()
    {
        var flight = Match.Ball.FlightSequence;
        var seconds = flight.GetTimeToStage(flight.LastStage());
        Game.GameTime.GameTimescale = seconds > 0 ? seconds / (seconds + Tuning.PingTime / 1000 / Game.Clock.TimeScale.Value) : 1;
    }
}
