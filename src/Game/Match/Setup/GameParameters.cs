namespace Vantaro;

/// <summary>The set-up of one match or drill, with what it costs, how it is graded and what it pays.</summary>
public sealed record GameParameters
{
    /// <summary>The opponent's place in the <see cref="PlayerDB"/>.</summary>
    public int Opponent { get; init; }

    public MatchType MatchType { get; init; }
    public PlayerType P1Type { get; init; } = PlayerType.Avatar;
    public PlayerType P2Type { get; init; } = PlayerType.Avatar;
    public PlayerEquipmentOverride RacketOverride { get; init; }
    public PlayerEquipmentOverride ShoeOverride { get; init; }

    public int PointsToWinGame { get; init; } = 11;
    public int GamesToWinMatch { get; init; } = 1;
    public HitTargetsDefinition? HitTargetsDefinition { get; init; }
    public int BallsAvailable { get; init; } = 1;

    // The result that these grade is the lead in points, the targets hit, the longest rally, or the stars of a cup's matches.
    public int PointDifferenceOneStars { get; init; }
    public int PointDifferenceTwoStars { get; init; } = 1;
    public int PointDifferenceTreeStars { get; init; } = 2;

    public int Coins1Star { get; init; } = 10;
    public int Coins2Star { get; init; } = 15;
    public int Coins3Star { get; init; } = 20;

    public int EnergyRequired { get; init; } = 10;

    /// <summary>Only skill challenges charge it.</summary>
    public int CoinsRequired { get; init; }

    public int TimeoutMinutes { get; init; }
    public int TimeoutSeconds { get; init; }

    /// <summary>The wait between two starts of a stage that has no star yet.</summary>
    public TimeSpan Timeout => new(0, TimeoutMinutes, TimeoutSeconds);

    /// <summary>For a won match, which earns a star whatever its result.</summary>
    public int GetStarCount(int result) => Math.Max(1, GetStarCountWithZero(result));

    /// <summary>For a drill, which can be failed.</summary>
    public int GetStarCountWithZero(int result)
    {
        if (result >= PointDifferenceTreeStars)
            return 3;
        if (result >= PointDifferenceTwoStars)
            return 2;
        return result >= PointDifferenceOneStars ? 1 : 0;
    }

    /// <summary>The stars earned plus the part of the way to the next, from 0 to 3.</summary>
    public float GetStarCountProgress(int result) => GetStarCountWithZero(result) switch
    {
        0 => new FloatRange(0, PointDifferenceOneStars).InverseLerp(result),
        1 => 1 + new FloatRange(PointDifferenceOneStars, PointDifferenceTwoStars).InverseLerp(result),
        2 => 2 + new FloatRange(PointDifferenceTwoStars, PointDifferenceTreeStars).InverseLerp(result),
        _ => 3,
    };

    public int GetCoinsForStars(int stars) => stars switch
    {
        < 1 => 0,
        1 => Coins1Star,
        2 => Coins2Star,
        _ => Coins3Star,
    };

    public TournamentPlayer GetOpponent(Game game) => game.Config.Get<PlayerDB>().GetPlayer(Opponent);

    public MatchParams GetMatchParameters(Game game)
    {
        var match = MatchParams.CreateAgainst(game, Opponent);
        match.GameParams = this;
        match.MatchType = MatchType;
        match.PointsToWinGame = PointsToWinGame;
        match.GamesToWinMatch = GamesToWinMatch;
        match.P1Type = P1Type;
        match.P2Type = P2Type;
        match.HitTargetsDefinition = HitTargetsDefinition;
        match.BallsAvailable = BallsAvailable;
        match.RacketOverride = RacketOverride;
        match.ShoeOverride = ShoeOverride;
        return match;
    }
}
