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
        var tableValue = power.TableValue(Tuning.Power, GetTiming());
        var timing = Judge(IsInServe ? 0 : GetSkillDifference(ball, tableValue, type, SkillType.防守), maxTiming);
        var shot = Aim(DrawShot(type, ContactOf(ball, swing), tableValue, timing));
        var launch = shot.FindLaunch(Game.ShotSearch);
        ball.HitParams = shot.Drawn.ForBall(shot.AttackPoints, timing.Quality);
        Strike(ball, swing, launch, shot.Drawn.Range);

        Ball = null;
        BallFlyingTowardsMe = false;
        IsInServe = false;
        LastTiming = timing;
        swipe.DropUnlessWaiting();
        HitValues?.Add(timing.Seconds);
        if (shot.Drawn.ShouldMissShot)
            Match.PlayerWillMissShot(this);
        WalkBack(shot.Drawn, MoveSpeed);

        // From the far corner even an aim beside the table can come down on it.
        var lands = ball.FlightSequence.BouncesOnTableSide(-TableSide);
        Feedback.ShowShot(shot, timing, lands);
        Report(new()
        {
            InitFlightParams = launch,
            HitParams = ball.HitParams,
            HitTiming = timing.Seconds,
            MaxTiming = maxTiming,
            MovePlan = MovePlan.IsActive
                ? new(PlayerPosition, MovePlan.DesiredPosition, MovePlan.TimeToGetToPosition)
                : new(PlayerPosition, PlayerPosition, 0),
            SimDeltaTime = shot.SimDeltaTime,
            IsServe = shot.IsServe,
            HitType = type,
            Power = tableValue,
            MissWide = shot.Outcome == AimOutcome.Wide && !lands,
            SkillDifference = timing.SkillDifference,
        });
    }

    private HumanShot DrawShot(HitType type, Vector3 contact, float tableValue, in SwipeTiming timing)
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
        var curve = swipe.Tracker.CalculateMaxOrtogonalDistanceXZPlane().Distance;
        var hasSideSpin = shot.IsServe && Tuning.Serve.CanHaveSpinShotsInServe && MathF.Abs(curve) > LeastCurve;
        var sideSpin = hasSideSpin ? MathEx.Sign(curve) * ServeSideSpin : 0;
        return shot with { Target = target with { X = x }, Outcome = outcome, SideSpin = sideSpin };
    }

    private void Report(in HitBallParamsPhysicsFlight hit)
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
