namespace Vantaro.Tests;

/// <summary>A real server and a game on it, for the tests of the leagues.</summary>
public sealed class League : IDisposable
{
    public League() => Game = TestGame.On(Server);

    public TestServer Server { get; } = new();
    public TestGame Game { get; }

    public static List<string> TextsOf(Widget row)
        => [.. row.Tree().OfType<Label>().Where(label => label.IsShown).Select(label => label.Text)];

    /// <summary>Rivals of another country, called "Rival" and their score.</summary>
    public League WithRivals(params IEnumerable<int> scores)
    {
        foreach (var score in scores)
            new TestPlayer(Server).Report(score, $"Rival{score}");
        return this;
    }

    public League WithOwnScore(int score)
    {
        var player = Game.PlayerSettings;
        var report = new UpdateRequest(Game, 1234, player.GetName(), player.LeagueCountry) { Score = score };
        Assert.True(Game.Finish(report).IsSuccess);
        return this;
    }

    public int CallsOf(string path) => Game.Http.Sent.Count(address => address.AbsolutePath.EndsWith(path));

    public void Dispose()
    {
        Game.Dispose();
        Server.Dispose();
    }
}
