/*
 * Checks how a league board becomes a list of lines and what a ranked row, a prize row and the
 * place label show for it. The list tests build boards by hand from At, let LeagueLine make the
 * lines and compare them through Describe, which flattens a list into one readable string. The
 * widget tests put a widget into the scene of the shared game with Show and then read the texts
 * that the game shows. The last test needs real answers, so it leaves the shared game alone and
 * works with a League, its server and its game.
 */
using static Vantaro.LeaderboardsAdapter;
using static Vantaro.Records.Lead.Leaderboard;
using static Vantaro.Records.PlayerPositions;

namespace Vantaro.Tests;

public sealed class LeagueRowTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Indices count from zero. A jump such as 2 to 7 gives one "…", but a board that begins at 5
    /// has none in front. The count below is the total less the places up to the last row: 100 - 42
    /// = 58 after index 41, and 9 - 9 = 0 after index 8, which adds no line. A total of 2 with a
    /// row at index 5 would give -4 and adds none either. Without rows the player counts as
    /// unranked, even with an own index of 3.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 1, 2, 7, 8 }, 7, 9, "0 1 2 … [7] 8")]
    [InlineData(new[] { 0, 40, 41 }, 40, 100, "0 … [40] 41 +58")]
    [InlineData(new[] { 0, 1 }, -1, 100, "0 1 unranked")]
    [InlineData(new[] { 5 }, 5, 2, "[5]")] // a total that can't be
    [InlineData(new int[0], 3, 100, "unranked")]
    public void A_plain_board_has_gaps_and_counts_those_below(int[] indices, int own, int total, string expected)
    {
        // At makes the id from the index, so the player has the same id as the row at that index,
        // and -1 matches no row.
        var board = new Lead.Leaderboard { Rankings = [.. indices.Select(At)], Player = At(own), TotalInLead = total };
        Assert.Equal(expected, Describe(LeagueLine.OfPlain(new(board))));
    }

    /// <summary>
    /// The three ranges cover prizes without players, both, and players without prizes. In the
    /// prize view A disappears, and C loses its row while its player 2 stays in the list. The view
    /// of all ranges keeps the three names and ends with "unranked", as this board has no row of
    /// the player.
    /// </summary>
    [Fact]
    public void Empty_ranges_lose_their_prize_row_but_keep_their_header()
    {
        var board = new SingleSegmentedLeaderboard(new()
        {
            RankRange =
            [
                new() { Name = "A", Prizes = new() },
                new() { Name = "B", Prizes = new(), Players = [At(1)] },
                new() { Name = "C", Players = [At(2)] },
            ],
        });
        var lines = LeagueLine.OfPrizeRanges(board, game.SettingsUI);
        Assert.Equal("B 1 2", Describe(lines));
        // Both players have the colour of prize 0, though B is the second range and C has no
        // prizes. Assert.All would pass on an empty list, so it relies on the line before, which
        // proves that there are two rows.
        Assert.All(lines.OfType<LeagueLine.Ranked>(), line => Assert.Equal(game.SettingsUI.GetColorForPrize(0).ColorBck, line.Tint));
        Assert.Equal("A B 1 C 2 unranked", Describe(LeagueLine.OfAllRanges(board)));
    }

    [Fact]
    public void A_reused_row_keeps_nothing_of_the_player_before()
    {
        // One entry is filled twice, as a scrolling list would do. The first filling leaves the
        // index at 0, hence "1.", shows the first word of the name and groups the score, but not
        // the stars. The second has a score that is no whole number, which is shown unchanged.
        var entry = Show(new LeaderboardEntry(game).Sized(760, 64));
        entry.InitEntry(new() { Name = "Ada King", Stars = "1500", Score = "10000", Country = "勇士" }, false, Color.White);
        Assert.Equal(["1.", "Ada", "1500", "10 000"], game.ShownTexts);

        entry.InitEntry(new() { LeaderboardIndex = 4, Name = "Bo", Stars = "?", Score = "1.5", Country = "atlantis" }, false, Color.White);
        Assert.Equal(["5.", "Bo", "?", "1.5"], game.ShownTexts);
        // Single also fails if a sprite of the first country is still under the avatar.
        Assert.Equal("globe", entry.Avatar.Tree().OfType<Sprite>().Single().SpriteName);
    }

    /// <summary>
    /// The amounts come from the two fields and from the rewards text: 100 coins and "coins=50"
    /// make one 150. A short form, rounded down, stands before large amounts, as "2k" with 2500 and
    /// "2147M" with 2147483647. Zero and negative amounts show nothing. Nine more coins on top of
    /// int.MaxValue must stay there and not wrap round to a negative number.
    /// </summary>
    [Theory]
    [InlineData(20, 0, "", "20")]
    [InlineData(2500, 300, "", "2k 2500 300")]
    [InlineData(0, 100, "coins=50", "150")]
    [InlineData(0, 0, "tokens=5", "5")]
    [InlineData(0, 0, "", "")]
    [InlineData(-5, int.MaxValue, "coins=9", "2147M 2147483647")]
    public void A_prize_row_tells_every_amount_and_none_of_an_earlier_prize(int cash, int coins, string rewards, string expected)
    {
        var entry = Show(new WinningsEntry().Sized(600, 108));
        // The 77 of this first prize has to be gone from the texts after the second Init.
        entry.Init(new ClientPrize(new() { Name = "Earlier", PrizeCash = 77 }), "World", new());
        entry.Init(new ClientPrize(new() { Name = "Top", PrizeCash = cash, PrizeCoins = coins, Rewards = rewards }), "World", new());
        Assert.Equal($"Top World League {expected}".Trim(), string.Join(' ', game.ShownTexts));
    }

    /// <summary>
    /// Both indices count from zero, so 6 is shown as place 7, and the climb is before minus now: 9
    /// - 6 = 3. A fall from 4 to 6 shows the place alone. A newcomer is taken to climb from the
    /// last of the 50 places, so 50 - 40 = 10. The name of a prize takes the place of the number.
    /// </summary>
    [Theory]
    [InlineData(9, 6, "", "7 place 3")]
    [InlineData(4, 6, "", "7 place")]
    [InlineData(null, 39, "", "40 place 10")] // new to a league of 50
    [InlineData(6, 6, "Top 10", "Top 10")]
    [InlineData(6, null, "", "Not Ranked ")]
    public void The_place_label_shows_the_place_and_the_climb(int? before, int? now, string prize, string expected)
    {
        // Index 0 goes into the cache first, so the label would say place 1 if the second entry
        // for the same id didn't replace it, even where that one has no place.
        game.LeaderboardPositions.AddPlayerPositionFromExternalSource(PositionOf("1", 0));
        game.LeaderboardPositions.AddPlayerPositionFromExternalSource(PositionOf("1", now, prize));
        Show(new LeaderboardPositionDisplay(game)).FetchPlayerInfo("1", new(true, PositionOf("1", before)));
        Assert.Equal(expected, string.Join(' ', game.ShownTexts));
    }

    [Fact]
    public void The_place_label_takes_no_answer_for_an_earlier_player_or_after_it_was_closed()
    {
        using var league = new League().WithRivals(50);
        var rival = new TestPlayer(league.Server).Report(10).Id;
        var display = new LeaderboardPositionDisplay(league.Game);
        display.FetchPlayerInfo(rival);
        // The display is closed while its request is still under way. The answer must not reach
        // the display, but it does reach the cache, with index 1 for the 10 points below the
        // rival's 50.
        display.Forget();
        Run.For(0.5f, league.Game);
        Assert.Null(display.MyPosition);
        Assert.Equal(1, league.Game.LeaderboardPositions.TryGetPlayerFromCachedList(rival)!.LeadPositions[0].LeaderboardIndex);

        // Two requests overlap here, and the display has to end with the player it was asked for
        // last.
        display.FetchPlayerInfo("5");
        display.FetchPlayerInfo(rival);
        Run.For(0.5f, league.Game);
        Assert.Equal(rival, display.MyPosition!.PlayerId);
    }

    private static Ranking At(int index) => new() { LeaderboardIndex = index, PlayerId = $"{index}" };

    /// <summary>
    /// Without an index the list of positions stays empty, which is how a player without a place
    /// looks.
    /// </summary>
    private static PlayerPosition PositionOf(string pid, int? index, string prize = "") => new()
    {
        PlayerId = pid,
        LeadPositions = index is { } place ? [new() { LeaderboardIndex = place, TotalInLead = 50, Prize = new() { Name = prize } }] : [],
    };

    /// <summary>
    /// A kind of line that isn't named here also reads as "unranked", so a new kind needs its own
    /// arm to be told apart.
    /// </summary>
    private static string Describe(List<LeagueLine> lines) => string.Join(' ', lines.Select(line => line switch
    {
        LeagueLine.Ranked ranked => ranked.IsPlayer ? $"[{ranked.Ranking.PlayerId}]" : ranked.Ranking.PlayerId,
        LeagueLine.Behind behind => $"+{behind.Count}",
        LeagueLine.PrizeRange prize => prize.Range.Name,
        LeagueLine.Header header => header.Name,
        LeagueLine.Gap => "…",
        _ => "unranked",
    }));

    /// <summary>
    /// The widget has to be in the scene before its texts count among those the game shows. It is
    /// returned in its own type so that a test can create, show and use it in one expression.
    /// </summary>
    private T Show<T>(T widget) where T : Widget
    {
        game.Scene.Add(new WidgetView(widget));
        return widget;
    }
}
