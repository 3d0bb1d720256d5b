/*
 * Turns a contact into a finished shot. ShootBall draws power and timing, lets the timing's
 * quality pick a shot from the hit tables, and shapes rally shots to the character. DrawTarget
 * then places the landing point and FindLaunch searches for a speed that suits it. The order
 * matters: the timing is read from the incoming ball, before its hit parameters are replaced and
 * it is struck.
 */
using HitType = Vantaro.HitParamsDB.HitType;

namespace Vantaro;

// The computer errs as people do: it draws a timing instead of swiping, and reads its shot from the same tables as the player.
public partial class TableTennisAIPlayer
{
    private const int HeightRetries = 2;

    /// <summary>A miss flies this much faster than the slowest good shot, and at least so many good ranges beyond it.</summary>
    private const float MissSpeedFactor = 1.5f;

    private const float MissSpeedShare = 1.69f;

    /// <summary>
    /// Below zero, the extended settings drawn with it can lean to their best; above zero, to their
    /// worst.
    /// </summary>
    private int ScoreDifference => Match.GameType.GetScoreDifference(TeamTag);

    /// <summary>The racket meets the ball. A serve has no hit element.</summary>
    protected virtual void ShootBall(KineticElementHit? hit)
    {
        (BallFlyingTowardsMe, IsInServe) = (false, false);
        var isServe = hit is null;
        // A rally hit needs the plan that GoToHit stored when it started the swing.
        var table = HitTables.GetHit(isServe ? HitType.Serve : chosenHitPlan!.HitParams.Type);
        var power = IsSteady ? 0 : Definition.Power.Random(Match.Gauss);
        var timing = DrawTiming(power, table.Type);
        var drawn = table.GetHitParams(power, timing.Quality, ShotsInPoint, Match.Gauss);
        // A serve skips the character's style, carries no spin and is never meant to miss.
        var shot = isServe ? drawn with { Spin = 0, ShouldMissShot = false } : InOwnStyle(drawn);

        var contact = ContactOf(Ball, hit);
        var launch = FindLaunch(contact, DrawTarget(contact, shot, table.SkillType), shot, isServe);
        Ball.HitParams = shot.ForBall(GetSkillPoints(SkillType.进攻), timing.Quality);
        Strike(Ball, hit, launch, shot.Range);

        ShowShot(shot, timing.Band.Color);
        WalkBack(shot, GetSpeed(ShotsInPoint));
        Match.OnPlayerHitBall(this, new HitBallParamsPhysicsFlight { HitType = table.Type, MissWide = shot.ShouldMissShot });
    }

    private void ShowShot(in HitParams shot, Color color)
    {
        Match.Ui.BallFollower.SetColor(color);
        if (!Config.ShowComputerPoints)
            return;
        // Reads the attack points that ShootBall has just put on the ball, so it must run after
        // that assignment.
        var points = shot.PointsFor(Ball.HitParams.AttackPoints);
        Match.Ui.GetPointsLabel(this).SetPoints(points, PointsLabel.PlaceBeside(Ball.Position, this), color);
    }

    private JudgedTiming DrawTiming(float power, HitType type)
    {
        var definition = Definition;
        var flightTime = Ball.FlightSequence.FlightTime;
        var window = definition.RealTimeTiming ? HitTables.Timing.TimingInSecs : HitTables.Timing.GetRealRangeInSec(flightTime);
        // The draw is a share of the window's late end: 0.5 of a Max of 0.2 is 0.1 seconds late. A
        // steady player gets 0, the ideal moment.
        var seconds = IsSteady ? 0 : definition.Timing.Random(Match.Gauss, ScoreDifference) * window.Max;

        var skillDifference = GetSkillDifference(Ball, power, type, type == HitType.Serve ? SkillType.进攻 : SkillType.防守);
        // Only a disadvantage is softened. With a reduction of 0.5 and a maximum of 10, -8 becomes
        // -4 and -30 becomes -10.
        if (skillDifference < 0)
            skillDifference = -MathF.Min(definition.MaxSkillDifference, MathF.Abs(skillDifference * definition.SkillDifferenceReduction));
        return HitTables.Judge(seconds, skillDifference, flightTime);
    }

    /// <summary>A rally shot as this player's character and racket shape it.</summary>
    private HitParams InOwnStyle(in HitParams shot)
    {
        var definition = Definition;
        var spin = shot.Spin * definition.SpinMult + definition.SpinAdd;
        var height = shot.HeightAboveNet * definition.HeightAboveNetMult;
        // A shot meant to miss keeps its height free of these multipliers, though its spin is
        // already styled.
        if (!shot.ShouldMissShot)
        {
            height *= definition.ShotHeightMult;
            if (racket is not null && shot.RacketInfluenceGreen > 0)
                (height, spin) = (height * racket.HeightMult, spin > 0 ? spin * racket.TopspinMult : spin);
        }
        return shot with { Spin = spin, HeightAboveNet = height };
    }

    private Vector3 DrawTarget(Vector3 contact, in HitParams shot, SkillType skill)
    {
        var aim = (skill == SkillType.防守 ? Definition.XDefenseRange : Definition.XRange).Random(Match.Gauss, ScoreDifference);
        // The rival's side gives the sign: with the rival at positive X, an aim of -0.8 and an
        // XRange2 of 0.5 give -0.4, away from him.
        var x = Math.Clamp(aim, -1, 1) * shot.XRange2 * MathEx.Sign(Match.Other(this)!.PlayerPosition.X);
        // Here the scatter stays within the table's width. A shot that can miss sideways gets its
        // scatter in FindLaunch instead, without a clamp.
        if (!shot.CanMissSide)
            x = Math.Clamp(x + shot.XRandomRange, -1, 1);
        // Strength sets the depth on the far side from the contact: 0 is the middle of the table,
        // 1 its end.
        return new(x * Table.HalfWidth, 0, shot.Strength * Table.HalfLength * -MathEx.Sign(contact.Z));
    }

    private FlightParams FindLaunch(Vector3 contact, Vector3 target, in HitParams shot, bool isServe)
    {
        // An aim that is too low for any speed is raised: to three and then six times its height.
        var query = new ShotQuery(contact, target - contact, shot.HeightAboveNet, shot.Spin, isServe);
        var slowest = Game.ShotSearch.FindSpeed(query, OptimumSearchType.SearchMin);
        // A shot meant to miss is not rescued. If both retries fail, the last result is used as it
        // is.
        for (var retry = 0; retry < HeightRetries && !slowest.IsIn && !shot.ShouldMissShot; retry++)
        {
            // Added to the height already raised: 0.1 grows by 0.2 to 0.3, then by 0.3 to 0.6.
            var raise = shot.HeightAboveNet + MathF.Abs(shot.HeightAboveNet) * (1 << retry);
            query = query with { HeightAboveNet = query.HeightAboveNet + raise };
            slowest = Game.ShotSearch.FindSpeed(query, OptimumSearchType.SearchMin);
        }

        var fastest = Game.ShotSearch.FindSpeed(query, OptimumSearchType.SearchMax);
        // A share above 1 runs past the fastest good speed. For a miss with good speeds from 5 to
        // 8, the factor gives 7.5 and the share 10.07, so 10.07 wins; from 5 to 6 the factor's 7.5
        // beats 6.69.
        var speed = shot.ShouldMissShot
            ? MathF.Max(MissSpeedFactor * slowest.Magnitude, float.Lerp(slowest.Magnitude, fastest.Magnitude, MissSpeedShare))
            : float.Lerp(slowest.Magnitude, fastest.Magnitude, shot.Strength);
        // Turned only after the search, so the speed still belongs to the straight aim and the
        // scatter can carry the ball past the side.
        if (shot.CanMissSide)
            query = query with { Way = query.Way + Vector3.UnitX * shot.XRandomRange * Table.HalfWidth };
        return query.Launch(speed);
    }
}
