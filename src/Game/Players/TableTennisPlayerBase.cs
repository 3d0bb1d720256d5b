namespace Vantaro;

/// <summary>Whoever plays in a match: a person, the computer, a rival far away. The controller drives them all through this.</summary>
public abstract partial class TableTennisPlayerBase(PlayerCharacter character) : GameComponent, IBallHitter
{
    public PlayerCharacter Character => character;
    public KineticPlan KineticPlan => character.KineticPlan;
    public PlayerAnimationsController AnimController => character.AnimController;
    public PlayerBody Body => character.Body;
    public MoveToPositionPlan MovePlan { get; } = new();

    public TableTennisMatchController Match { get; private set; } = null!;

    /// <summary>The place among the match's players; the local player has 0.</summary>
    public int TeamTag { get; private set; }

    /// <summary>The sign of z on this player's half.</summary>
    public float TableSide { get; private set; }

    /// <summary>A lesson takes this away, and then allows single hits with <see cref="CanHitNow"/>.</summary>
    public bool CanAlwaysHit { get; set; }

    public bool CanHitNow { get; set; }
    public LoopParams LoopParams { get; set; } = new();

    public Vector3 PlayerPosition
    {
        get => KineticPlan.Transform.Position;
        set => KineticPlan.Transform.Position = value;
    }

    /// <summary>Where others see this player. One who is only a racket tells the racket's place.</summary>
    public virtual Vector3 PlayerPos => PlayerPosition;

    public bool IsInServe { get; protected set; }
    public bool BallFlyingTowardsMe { get; protected set; }

    /// <summary>Where racket and ball will meet, and where the player will stand then.</summary>
    public Vector3 HitPosition { get; protected set; }

    public Vector3 PlayerPositionWhenHit { get; protected set; }

    public Vector3 ServeCentralPosition => Config.ServeCentralPosition with { Z = Config.ServeCentralPosition.Z * TableSide };

    protected override int Order => FrameOrder.Players;

    protected PlayersConfig Config => Game.Config.Get<PlayersConfig>();
    protected HitParamsDB HitTables => Game.Config.Get<HitParamsDB>();

    public virtual void Init(int teamTag, int tableSide, TableTennisMatchController match, bool canAlwaysHit)
    {
        TeamTag = teamTag;
        TableSide = tableSide;
        Match = match;
        CanAlwaysHit = canAlwaysHit;
        CanHitNow = false;
        KineticPlan.Transform.Rotation = KineticPlan.FacingNet(tableSide);
        PlayerPosition = ServeCentralPosition;
        Body.Ball = match.Ball;
    }

    public virtual float GetSkillPoints(SkillType skillType) => Config.SkillPoints;

    /// <summary>Drops every walk and stroke that was planned.</summary>
    public virtual void Reset()
    {
        CancelMovePlan();
        KineticPlan.CancelAll();
    }

    public virtual void StartServe(PhysicsBall ball) { }

    public virtual void AwaitServe() { }

    public virtual void ReceiveBall(PhysicsBall ball) { }

    public virtual void OpponentChosenHitPlan(TableTennisPlayerBase opponent, HitPlan hitPlan) { }

    public virtual void OpponentWillMissShot(TableTennisPlayerBase opponent) { }

    public virtual void BallRemovedFromGame() { }

    /// <summary>How much stronger this player is than the shot to be answered. It widens or narrows the good bands of timing.</summary>
    /// <param name="power">The timing value that selects the hit's range.</param>
    public float GetSkillDifference(PhysicsBall ball, float power, HitParamsDB.HitType hitType, SkillType skillType)
    {
        var difference = GetSkillPoints(skillType) - ball.HitParams.AttackPoints;
        if (difference < 0)
            difference *= ball.HitParams.ReductionFactor;
        var defense = ball.HitParams.OpponentDefensePoints + HitTables.GetHit(hitType).GetRange(power).AddDefenseSkillPoints;
        var setUp = Match.Params;
        return setUp.MaxSkillPointsDifference.Clamp(setUp.SkillPointsOffset + (difference + defense) * setUp.SkillPointsScale);
    }

    public void CancelMovePlan()
    {
        MovePlan.Cancel();
        KineticPlan.SetWalkVelocity(Vector3.Zero);
    }

    protected void StepMovePlan()
    {
        var seconds = Game.GameTime.DeltaTime;
        if (!MovePlan.IsActive || seconds <= 0)
            return;

        if (MovePlan.EllapsedTime == 0)
            Body.WalkTo(MovePlan.DesiredPosition);
        var next = MovePlan.Advance(seconds);
        KineticPlan.Animator.SetBool(AnimatorNames.ServeCrouch, false);
        KineticPlan.SetWalkVelocity((next - PlayerPosition) / seconds);
        PlayerPosition = next;
        if (!MovePlan.HasArrived)
            return;
        CancelMovePlan();
        MovePlan.OnMoveDone?.Invoke();
    }

    protected void WalkTo(Vector3 goal, float speed)
        => MovePlan.MoveToPosition(PlayerPosition, goal, Vector3Ex.HorizontalDistance(PlayerPosition, goal) / speed);

    /// <summary>After a shot: part of the way back to the middle, and a little back from the table.</summary>
    protected void WalkBack(in HitParams shot, float runSpeed)
    {
        if (shot.ReturnSpeed <= 0)
            return;
        var depth = MathF.Min(MathF.Abs(shot.ReturnZAdjust + MathF.Abs(PlayerPosition.Z)), Table.Length);
        WalkTo(new Vector3(shot.ReturnXAdjust * PlayerPosition.X, 0, depth * TableSide), shot.ReturnSpeed * runSpeed);
        KineticPlan.GetFirstElementOfType<KineticServeHitElement>()?.CanMove = false;
    }
}
