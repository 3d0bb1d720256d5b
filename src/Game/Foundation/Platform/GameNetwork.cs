namespace Vantaro;

/// <summary>The game's own leaderboard in the platform's game centre.</summary>
public sealed class GameNetwork(Game game)
{
    public void Authenticate() => game.GameCenter.Authenticate();
    public void ShowLeaderboard() => game.GameCenter.ShowLeaderboard(game.ConfigBase.GameCenterCategory);
    public void ReportScore(int score) => game.GameCenter.ReportScore(score, game.ConfigBase.GameCenterCategory);
}
