namespace Vantaro;

/// <summary>Whoever plays in a match: a person, the computer, a rival far away. The controller drives them all through this.</summary>
public abstract class TableTennisPlayerBase : GameComponent, IBallHitter
{
    public TableTennisMatchController Match { get; private set; } = null!;

    /// <summary>The place among the match's players; the local player has 0.</summary>
    public int TeamTag { get; private set; }

    /// <summary>The sign of z on this player's half.</summary>
    public float TableSide { get; private set; }

    /// <summary>A lesson takes this away, and then allows single hits with <see cref="CanHitNow"/>.</summary>
    public bool CanAlwaysHit { get; set; }

    public bool CanHitNow { get; set; }
    public LoopParams LoopParams { get; set; } = new();

    /// <summary>Where the player stands on the floor.</summary>
    public virtual Vector3 PlayerPosition { get; set; }

    /// <summary>Where others see this player. One who is only a racket tells the racket's place.</summary>
    public virtual Vector3 PlayerPos => PlayerPosition;

    /// <summary>How the player looks on the results screen.</summary>
    public abstract Outfit Outfit { get; }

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
        PlayerPosition = ServeCentralPosition;
    }

    public virtual float GetSkillPoints(SkillType skillType) => Config.SkillPoints;

    /// <summary>Drops every walk and stroke that was planned.</summary>
    public virtual void Reset() { }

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

    /// <summary>The nearest place at which this player could stand, for one that another device has named.</summary>
    public Vector3 OnOwnSide(Vector3 place) => new(
        Math.Clamp(place.X, -Table.Length, Table.Length),
        0,
        Math.Clamp(place.Z * TableSide, Table.HalfLength / 2, 2 * Table.Length) * TableSide);

    public void PlaySound(string? sound, float volume = 1)
    {
        if (sound is not null)
            Game.Audio.PlayAt(sound, Match.Ball.Position, volume);
    }
}
