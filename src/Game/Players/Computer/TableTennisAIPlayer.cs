namespace Vantaro;

/// <summary>A computer player. This half gets it to the ball and through its serve; the other half chooses its shots.</summary>
/// <param name="opponent">Who it is. Without anybody from the roster it plays as the first, weakest definition.</param>
public partial class TableTennisAIPlayer(PlayerCharacter character, TournamentPlayer? opponent) : TableTennisAvatarPlayer(character)
{
    private SkillProvider? skills;
    private StoreItem? racket;
    private StoreItem? shoe;
    private HitPlan? chosenHitPlan;

    public TournamentPlayer? Opponent => opponent;

    /// <summary>It times every shot perfectly, as a drill's partner must, whose faults would cost the player a ball.</summary>
    public bool IsSteady { get; set; }

    /// <summary>With it each shot hurries the game, as an online match does to make up for <see cref="PingTime"/> milliseconds.</summary>
    public bool TestPing { get; set; }

    public float PingTime { get; set; }

    private TTAiPlayerDefinition Definition
        => Game.Config.Get<TTAiPlayerDefinitions>().GetDefinition(opponent?.AiPlalyerDefinition ?? 0);
    private PhysicsBall Ball => Match.Ball;
    private int ShotsInPoint => Match.GameType.NumShotsInPoint;

    public override float GetSkillPoints(SkillType skillType)
    {
        var points = skills?.GetSkillValue(skillType) ?? base.GetSkillPoints(skillType);
        return points * Match.Params.SkillPointsScale + Match.Params.SkillPointsOffset;
    }

    /// <summary>The fastest run; it falls as the rally gets long.</summary>
    public virtual float GetSpeed(int numShotsInPoint) => opponent is null
        ? Definition.GetSpeed(numShotsInPoint)
        : shoe!.GetSpeed(numShotsInPoint / opponent.EnduranceMult) * opponent.SpeedMult;

    public float GetJumpSpeed(int numShotsInPoint) => shoe?.GetJumpSpeed(numShotsInPoint) ?? Definition.GetJumpSpeed(numShotsInPoint);

    public override void AwaitServe()
    {
        BallRemovedFromGame();
        PlayerPosition = ServeCentralPosition;
    }

    public override void StartServe(PhysicsBall ball)
    {
        BallRemovedFromGame();
        PlayerPosition = ServeCentralPosition;
        IsInServe = true;
        TakeBallInHand(ball);
        AnimController.TossBallInAir(Config.ServeTossAnimSpeed, _ => ReleaseToss(ball, _ => OnContact(hit: null)));
    }

    public override void ReceiveBall(PhysicsBall ball)
    {
        BallFlyingTowardsMe = true;
        GoToHit(comeClose: true);
    }

    /// <summary>Backs away from the table when it sees a smash coming.</summary>
    public override void OpponentChosenHitPlan(TableTennisPlayerBase opponent, HitPlan hitPlan)
    {
        if (Ball.IsBallInGame && hitPlan.HitParams.Type == HitParamsDB.HitType.Smash)
            WalkTo(new Vector3(0, 0, Table.Length * TableSide), GetSpeed(ShotsInPoint));
    }

    public override void BallRemovedFromGame()
    {
        (IsInServe, BallFlyingTowardsMe) = (false, false);
        Reset();
    }

    protected override void OnCreate()
    {
        var catalogue = Game.Store.Catalogue;
        skills = opponent?.GetSkills(catalogue);
        racket = opponent?.GetRacket(catalogue);
        shoe = opponent?.GetShoe(catalogue);
    }

    protected override void Update()
    {
        if (!Match.IsMatchReady)
            return;
        if (KineticPlan.GetFirstElementOfType<KineticElementHit>() is { } swing)
        {
            if (swing.TrackFlight is not null)
                CancelMovePlan();
            return;
        }

        // A lesson has just allowed the hit.
        if (BallFlyingTowardsMe && !CanAlwaysHit && CanHitNow)
            GoToHit(comeClose: false);
        StepMovePlan();
    }

    private void GoToHit(bool comeClose)
    {
        KineticPlan.CancelAll();
        var strokes = AnimController.GetHitList(isBackHit: !ShouldAttack());
        AnimController.MaxMoveSpeed = GetSpeed(ShotsInPoint);
        AnimController.MaxJumpSpeed = GetJumpSpeed(ShotsInPoint);
        var plans = AnimController.CreateHitPlans(strokes, Ball.FlightSequence, Config.SymDeltaTime, comeClose);
        chosenHitPlan = AnimController.ChooseHitPlan(plans);
        if (chosenHitPlan is not { } plan)
        {
            BallFlyingTowardsMe = false;
            Match.PlayerWillMissShot(this);
            return;
        }

        (HitPosition, PlayerPositionWhenHit) = (plan.HitPoint.MaxPosition, plan.EndPosition);
        if (CanAlwaysHit || CanHitNow)
        {
            AnimController.AddHitAnimation(plan, Ball.FlightSequence, OnContact);
            Match.OnPlayerChosenHitPlan(this, plan);
        }
        else
        {
            var seconds = plan.HitFlightTime - Ball.FlightSequence.FlightTime;
            MovePlan.MoveToPosition(PlayerPosition, plan.EndPosition, seconds, plan.HitInfo, plan.HitFlightTime);
            Body.Prepare(plan);
        }
        SqueakOnTheWayTo(plan);
    }

    private void OnContact(KineticElementHit? hit)
    {
        ShootBall(hit);
        if (!TestPing)
            return;
        var seconds = Ball.FlightSequence.GetTimeToStage(Ball.FlightSequence.LastStage());
        Game.GameTime.GameTimescale = seconds > 0 ? 1 + PingTime / 1000 / Game.Clock.TimeScale.Value / seconds : 1;
    }

    /// <summary>Attacks when it stands at least as well as its rival.</summary>
    private bool ShouldAttack()
    {
        var (definition, gauss) = (Definition, Match.Gauss);
        var rival = GetDefensePositionQuality(
            Match.Other(this)!.PlayerPosition, definition.AttackXWeight.Random(gauss), definition.AttackZWeight.Random(gauss));
        var own = GetDefensePositionQuality(
            PlayerPosition, definition.DefenseXWeight.Random(gauss), definition.DefenseZWeight.Random(gauss));
        return rival * definition.DefenseWeight.Random(gauss) <= own * definition.AttackWeight.Random(gauss);
    }

    /// <summary>A player stands the better, the nearer to the middle and the farther behind the table.</summary>
    private static float GetDefensePositionQuality(Vector3 position, float sideWeight, float depthWeight)
    {
        const float farAside = 1.5f;
        var side = 1 - MathF.Min(MathF.Abs(position.X) / farAside, 1);
        var depth = (MathF.Abs(position.Z) - Table.HalfLength) / Table.Length;
        return (side * sideWeight + depth * depthWeight) / (sideWeight + depthWeight);
    }
}
