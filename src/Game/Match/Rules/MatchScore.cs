namespace Vantaro;

/// <summary>One player's points in the running set, points in the whole match, and sets won.</summary>
public readonly record struct TableTennisScore(int Points, int TotalPoints, int Games);

/// <summary>The score of a match by team tag, and whose serve it is.</summary>
public sealed class MatchScore(int pointsToWin, int gamesToWin)
{
    private readonly TableTennisScore[] scores = new TableTennisScore[2];

    public int ServerTag { get; set; }

    public TableTennisScore this[int tag]
    {
        get => scores[tag];
        set => scores[tag] = value;
    }

    public int? WinnerTag => Math.Max(scores[0].Games, scores[1].Games) < gamesToWin ? null : scores[1].Games >= scores[0].Games ? 1 : 0;

    /// <summary>The next point would give the set to whoever leads.</summary>
    public bool IsGamePoint => WinsSet(LeadingPoints + 1);

    public int LeaderTag => scores[1].Points >= scores[0].Points ? 1 : 0;

    private bool IsDeuce => TrailingPoints >= pointsToWin - 1;
    private int LeadingPoints => scores[LeaderTag].Points;
    private int TrailingPoints => scores[1 - LeaderTag].Points;

    /// <summary>Counts a point and moves the serve on. True when the point has won a set.</summary>
    public bool AwardPoint(int tag)
    {
        scores[tag] = scores[tag] with { Points = scores[tag].Points + 1, TotalPoints = scores[tag].TotalPoints + 1 };
        if ((LeadingPoints + TrailingPoints) % 2 == 0 || IsDeuce)
            ServerTag = 1 - ServerTag;
        if (!WinsSet(LeadingPoints))
            return false;

        scores[tag] = scores[tag] with { Points = 0, Games = scores[tag].Games + 1 };
        scores[1 - tag] = scores[1 - tag] with { Points = 0 };
        return true;
    }

    /// <summary>A point that nobody has won counts for nothing, but from deuce on it still moves the serve.</summary>
    public void DropPoint()
    {
        if (IsDeuce)
            ServerTag = 1 - ServerTag;
    }

    /// <summary>Ends the match for a winner, whatever was played.</summary>
    public void Declare(int winnerTag)
    {
        scores[winnerTag] = scores[winnerTag] with { Games = gamesToWin };
        scores[1 - winnerTag] = scores[1 - winnerTag] with { Games = 0 };
    }

    private bool WinsSet(int points) => points >= pointsToWin && points - TrailingPoints >= 2;
}
