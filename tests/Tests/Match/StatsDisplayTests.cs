/*
 * Plays a short match to its end in the constructor and then checks the statistics panel that
 * comes up over it. The class is its own events delegate: MatchComplete creates the panel, and the
 * constructor runs the game until that has happened. So each test starts with the panel freshly
 * opened, while completions counts how often it has been left.
 */
namespace Vantaro.Tests;

public sealed class StatsDisplayTests : MatchEventsDelegate, IDisposable
{
    private readonly TestGame game = new();
    private readonly TableTennisMatchController match;
    private StatsDisplay? summary;
    private int completions;

    public StatsDisplayTests()
    {
        var setUp = MatchParams.CreateAgainst(game, 0);
        setUp.Player1Name = "Maximilianus Wolkenstein";
        // Two points keep the match short, which matters because the constructor plays it anew for
        // each test case.
        setUp.PointsToWinGame = 2;
        setUp.EventsDelegate = this;
        match = game.OpenMatch(setUp);
        var script = game.Scene.Add(new ScriptedPlayer());
        Run.Until(() => summary is not null, game, limit: 600);
        // From here on the touches must come from the test alone.
        script.Destroy();
    }

    private TableTennisClassic Rules => (TableTennisClassic)match.GameType;

    public void Dispose() => game.Dispose();

    void MatchEventsDelegate.MatchComplete(TableTennisMatchController ended, MatchResult result)
    {
        summary = ended.Starter.CreateWorldObject(new StatsDisplay());
        summary.ShowMatchSummary(Rules, () => completions++);
    }

    [Fact]
    public void The_summary_lists_the_match_and_nothing_of_the_rally_behind_it()
    {
        string[] rows = ["扣球", "反扣球", "一般击球", "优秀击球", "总失误", "连胜球"];
        // Read before the long run below, so that it holds the state at the end of the match. Of
        // the long name only the first word is expected, in capitals.
        string[] expected =
            ["MAXIMILIANUS", Rules.ScoreString, match.Params.Player2Name.ToUpperInvariant(), .. rows.SelectMany(Row), "Tap to continue"];

        Run.For(20, game);

        Assert.Equal(expected, summary!.Root.Tree().OfType<Label>().Where(label => label.IsShown).Select(label => label.Text));
        // The slice leaves out both names, the score and the closing prompt. Reading the rows
        // again shows that the rally behind the panel has not changed the statistics.
        Assert.Equal(expected[3..^1], rows.SelectMany(Row));
        game.AssertTextsFit();
    }

    [Fact]
    public void The_players_rally_on_either_side_of_the_panel()
    {
        Run.For(2, game);

        // The heads are measured in a view 1280 wide, which keeps 310 to 970 free for the panel.
        Assert.InRange(Seen(0), 0, 310);
        Assert.InRange(Seen(1), 970, 1280);

        float Seen(int tag) => game.Scene.Camera.WorldToScreen(match.GetAvatar(tag).Body.Head, game.Ui.Size).X;
    }

    [Theory]
    [InlineData(640, 300)] // on the panel
    [InlineData(100, 500)]
    [InlineData(640, 660)] // on the button
    public void A_touch_anywhere_goes_on_once_but_only_when_the_button_has_come(float x, float y)
    {
        var swipes = 0;
        ((TableTennisHumanPlayer)match.GetPlayer(0)).OnSwipeToHit += _ => swipes++;

        // After 1.2 seconds the button has not come yet, so the drag must do nothing. One more
        // second is enough for it.
        Run.For(1.2f, game);
        game.Drag(new(x, y), new(x, y - 100));
        Assert.Equal(0, completions);

        Run.For(1, game);
        for (var tap = 0; tap < 2; tap++)
        {
            game.Input.PostTap(new(x, y));
            Run.Frames(2, game);
        }
        game.Drag(new(x, y), new(x, y - 100));

        // The second tap and the drag must neither complete the summary again nor reach the human
        // player underneath as a swipe.
        Assert.Equal((1, 0), (completions, swipes));
        Assert.False(game.Shows(Rules.ScoreString));
    }

    [Fact]
    public void The_back_key_goes_on_like_a_touch()
    {
        game.Press(Key.Escape);
        Run.For(2.2f, game);
        // The early key press is dropped, not kept until the button comes.
        Assert.Equal(0, completions);

        game.Press(Key.Escape);

        Assert.Equal(1, completions);
    }

    private string[] Row(string description)
    {
        // Single fails if a description is missing or appears twice. The values stand on either
        // side of the texts, in the order of the panel's labels.
        var stat = Rules.GameStats.Stats.Single(each => each.Description == description);
        return [stat.ValueOf(0), description, stat.Gloss, stat.ValueOf(1)];
    }
}
