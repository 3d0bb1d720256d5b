namespace Vantaro;

/// <summary>A platform's leaderboards. On a desktop the scores are kept until the game ends, and go nowhere.</summary>
public class QVGameCenter(Game game)
{
    private readonly List<(string Category, long Score)> scores = [];

    public IReadOnlyList<(string Category, long Score)> Scores => scores;

    public virtual void Authenticate() => game.Debug.Log("authenticate");
    public virtual void ReportScore(long score, string category) => scores.Add((category, score));
    public virtual void ShowLeaderboard(string category) => game.Debug.Log($"show leaderboard {category}");
}
