namespace Vantaro;

/// <summary>The coach as a ball feeder: he plays every ball slowly and high, to the middle or to where a lesson wants it.</summary>
public sealed class TutorialPlayer(PlayerCharacter character, FeederConfig config) : TableTennisAIPlayer(character, opponent: null)
{
    /// <param name="DesiredShootPosition">A point of the table; its height doesn't count.</param>
    /// <param name="Spin">Revolutions per second.</param>
    public readonly record struct DesiredAim(Vector3 DesiredShootPosition, float Spin = 0);

    private const int HeightRetries = 2;

    /// <summary>For the next shot alone.</summary>
    public DesiredAim? MyDesiredAim { get; set; }

    public override float GetSpeed(int numShotsInPoint) => config.FloorMoveSpeed;

    /// <summary>He plays no more balls, not even one that he has set out for, so that the rally ends.</summary>
    public void LetBallPass()
    {
        CanHitNow = false;
        CanAlwaysHit = false;
        if (BallFlyingTowardsMe)
            BallRemovedFromGame();
    }

    /// <summary>His bubble follows this. Between two rallies the body strolls on, away from where the rules have left him.</summary>
    protected override void LateUpdate() => Transform.Position = Body.Motion.Travel.Place;

    protected override void ShootBall(KineticElementHit? hit)
    {
        var aim = MyDesiredAim is { } desired && Table.IsPosOnTable(desired.DesiredShootPosition)
            ? desired
            : new(new Vector3(0, 0, -0.5f * Table.HalfLength * TableSide));
        MyDesiredAim = null;
        BallFlyingTowardsMe = false;
        IsInServe = false;

        var ball = Match.Ball;
        ball.HitParams = new(AttackPoints: -1, ReductionFactor: 0, OpponentDefensePoints: 0, Quality: 0);
        Strike(ball, hit, FindLaunch(ContactOf(ball, hit), aim, isServe: hit is null), config.HitSound);
        Match.Ui.BallFollower.SetColor(Palette.Yellow);
        Match.OnPlayerHitBall(this, default(HitBallParamsPhysicsFlight));
    }

    private FlightParams FindLaunch(Vector3 contact, DesiredAim aim, bool isServe)
    {
        var height = isServe ? config.ServeHeightAboveNet : config.HeightAboveNet;
        var shot = new ShotQuery(contact, aim.DesiredShootPosition - contact, height, aim.Spin, isServe);
        var slowest = Game.ShotSearch.FindSpeed(shot, OptimumSearchType.SearchMin);
        for (var retry = 0; retry < HeightRetries && !slowest.IsIn; retry++)
        {
            shot = shot with { HeightAboveNet = 2 * shot.HeightAboveNet };
            slowest = Game.ShotSearch.FindSpeed(shot, OptimumSearchType.SearchMin);
        }

        var fastest = Game.ShotSearch.FindSpeed(shot, OptimumSearchType.SearchMax);
        return shot.Launch(float.Lerp(slowest.Magnitude, fastest.Magnitude, config.Strength));
    }
}

public sealed class CoachLookInitialiser : LookInitialiserBase
{
    protected override Outfit ChooseOutfit() => Game.Outfits.Coach;
}
