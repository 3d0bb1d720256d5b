namespace Vantaro.Tests;

public sealed partial class TestGame
{
    /// <summary>Ends a classic match with a score, as if its last point and banner were just over.</summary>
    public static void EndMatch(TableTennisMatchController match, int own, int other)
    {
        var rules = (TableTennisClassic)match.GameType;
        rules.Score[0] = new TableTennisScore(0, own, 0);
        rules.Score[1] = new TableTennisScore(0, other, 0);
        rules.OnGameWon(own > other);
    }
}
