namespace Vantaro.Workbench;

/// <summary>What has happened in the points of a person's classic match.</summary>
public sealed class TrialCount(TableTennisMatchController match) : GameComponent
{
    private bool hadSmashChance;

    public int Points { get; private set; }
    public int PointsWon { get; private set; }
    public int Shots { get; private set; }

    /// <summary>Of both players, serves included.</summary>
    public int Faults { get; private set; }

    /// <summary>The faults that ended in the net or short of it.</summary>
    public int NetFaults { get; private set; }

    /// <summary>The points in which the person walked to a ball to smash it.</summary>
    public int SmashChances { get; private set; }

    public double LastPointTime { get; private set; }

    public double PercentWon => 100.0 * PointsWon / Points;
    public double ShotsPerPoint => (double)Shots / Points;

    private TableTennisClassic Rules => (TableTennisClassic)match.GameType;

    protected override void OnCreate()
    {
        Rules.OnPoint += Count;
        var person = (TableTennisHumanPlayer)match.GetPlayer(0);
        person.OnWalkPlanned += plan => hadSmashChance |= plan.HitParams.Type == HitParamsDB.HitType.Smash;
    }

    private void Count(AwardPointParams point)
    {
        Points++;
        PointsWon += point.PlayerThatWonPoint?.TeamTag == 0 ? 1 : 0;
        Shots += Rules.NumShotsInPoint;
        SmashChances += hadSmashChance ? 1 : 0;
        (hadSmashChance, LastPointTime) = (false, Game.Clock.RealTime);
        if (match.Ball.PlayerThatHitBall == point.PlayerThatWonPoint)
            return;
        Faults++;
        NetFaults += Rules.Fault is ShotFault.Net or ShotFault.WrongHalf ? 1 : 0;
    }
}
