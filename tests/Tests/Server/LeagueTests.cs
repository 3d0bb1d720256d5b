using System.Net;

namespace Vantaro.Tests;

public sealed class LeagueTests : ServerTests
{
    private const string Home = "勇士";
    private const string Abroad = "狼骑";

    [Theory, MemberData(nameof(Kinds))]
    public void Places_after_racing_reports_are_those_of_a_plain_count(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var players = AtOnce(_ => new TestPlayer(server));
        var totals = new int[players.Length];
        // Many ties, near ties and far ones, and each player reports from two callers at once.
        int[] gains = [0, 18, 18, 18, 45, 29000];
        for (var round = 0; round < 4; round++)
        {
            server.Clock.Advance(TimeSpan.FromMinutes(25));
            AtOnce(caller =>
            {
                var index = (caller / 2 + round * 11) % players.Length;
                var gain = gains[new Random(round * 100 + caller).Next(gains.Length)];
                Interlocked.Add(ref totals[index], gain);
                return players[index].Report(gain, country: index % 2 == 0 ? Home : Abroad);
            });
        }

        foreach (var (index, player) in players.Index())
        {
            var counted = server.Sql(sql => sql.All<(int Ahead, int All)>("""
                select count(case when (other.standing, other.player) > (own.standing, own.player) then 1 end), count(*)
                from scores own join scores other on other.board = own.board where own.player = cast(@Id as bigint)
                group by own.board order by own.board
                """, new { player.Id }));
            var boards = Boards(player).Leaderboards;
            Assert.Equal(counted, boards.Select(board => (board.Player!.LeaderboardIndex, board.TotalInLead)));
            Assert.All(boards, board => Assert.Equal($"{totals[index]}", board.Player!.Score));
        }
    }

    [Theory, MemberData(nameof(Kinds))]
    public void A_board_shows_the_top_and_the_neighbours_and_who_was_first_is_ahead(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var players = Fill(server, 14);
        // Nothing won moves nobody back, and the week's first report has fixed the country.
        players[8].Report(0, "P8", Abroad);

        var lead = Boards(players[8], $"topEntries=2&e=4&country={Abroad}");

        Assert.Equal(["World", Home], lead.Leaderboards.Select(board => board.Name));
        Assert.All(lead.Leaderboards, board => Assert.Equal("P0 P1 P6 P7 P8 P9 P10", Names(board.Rankings)));
        Assert.Equal([0, 1, 6, 7, 8, 9, 10], lead.Leaderboards[0].Rankings.Select(row => row.LeaderboardIndex));
        Assert.Equal([50, null], lead.Leaderboards.Select(board => board.Winnings?.PrizeCash));

        var ranges = players[13].Call(ServerPaths.SegmentedLead, "maxEntriesPerLead=2&e=0")
            .As<CombinationLeads>().SegmentedLeaderboards[0].RankRange;
        Assert.Equal(
            ["First Place: P0", "Second Place: P1", "Third Place: P2", "Top 10: P3 P4", "Top 50: P10 P11 P13", "Others: "],
            ranges.Select(range => $"{range.Name}: {Names(range.Players)}"));

        var asked = new PlayerPositions { Players = [new() { PlayerId = players[5].Id }, new() { PlayerId = "nobody" }] };
        var positions = players[0].Call(ServerPaths.GetPositions, body: Base64Records.Write(asked)).As<PlayerPositions>().Players;
        Assert.Equal([(5, 14)], positions.SelectMany(player => player.LeadPositions)
            .Select(place => (place.LeaderboardIndex, place.TotalInLead)));
    }

    [Theory, MemberData(nameof(Kinds))]
    public void A_report_is_brought_into_range(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var player = new TestPlayer(server).Report(int.MaxValue, "A\0B\n" + new string('x', 15) + "😀😀", "atlantis").Report(-500, "", Home);

        var row = Boards(player).Leaderboards.Single().Player!;

        Assert.Equal(("29000", "A B " + new string('x', 15) + "😀"), (row.Score, row.Name));
        Assert.True(Portraits.IsAddress(row.ImageUrl));
    }

    [Theory, MemberData(nameof(Kinds))]
    public void Each_ended_week_is_offered_until_it_is_acknowledged(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var player = Fill(server, 2)[1];
        var first = Prizes(player).CompetitionIndex;
        server.EndWeek(secondsAfter: -1);
        Assert.Equal((first, 1), Offer());
        server.EndWeek(secondsAfter: 0);
        Assert.Equal((first + 1, 60), Offer());
        Acknowledge();
        player.Report(10);
        server.EndWeek();

        Assert.Equal([(200, 0), (0, 300)],
            Prizes(player).Leaderboards.Select(board => (board.Winnings!.PrizeCash, board.Winnings.PrizeCoins)));
        Assert.Equal((first, -604_860), Offer());
        Assert.All(AtOnce(_ => Acknowledge()), Assert.True);
        Assert.Equal((first + 1, -60), Offer());
        Acknowledge();
        Assert.Equal((first + 2, 604_740), Offer());

        (int, long) Offer() => Prizes(player) is var lead ? (lead.CompetitionIndex, lead.CompEndTimestamp) : default;

        bool Acknowledge() => player.Call(ServerPaths.AckPrizes).IsSuccess;
    }

    [Fact]
    public void An_offer_to_the_former_player_of_an_install_costs_the_account_no_prize()
    {
        using var server = new TestServer();
        var players = Fill(server, 2);
        players[0].SignUp("Ada");
        server.EndWeek();
        Prizes(players[1]);

        players[1].LogIn("Ada").Call(ServerPaths.AckPrizes);

        Assert.Equal(300, Prizes(players[0]).Leaderboards[0].Winnings?.PrizeCash);
    }

    [Theory, MemberData(nameof(Kinds))]
    public void The_sweeper_takes_old_weeks_and_read_messages_and_nothing_else(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var players = Fill(server, 2);
        var first = Prizes(players[0]).CompetitionIndex;
        players[0].Call(ServerPaths.MarkAsRead, $"requestIds={players[0].Inbox()[0].RequestId}");
        server.EndWeek();
        players[0].Report(5);
        server.Clock.Advance(TimeSpan.FromDays(12 * 7));
        Assert.Equal(HttpStatusCode.NotFound, players[0].Call(ServerPaths.Lead, $"comp={first}").Status);

        server.Sweep();

        Assert.Equal([2, 4, 1], new[] { "scores", "tallies", "messages" }
            .Select(table => server.Sql(sql => sql.One<int>($"select count(*) from {table}"))));
        Assert.Equal("5", Boards(players[0], $"comp={first + 1}").Leaderboards[0].Player!.Score);
        Assert.Single(players[1].Inbox());
    }

    /// <summary>Players with equal scores, reached one after the other.</summary>
    private static TestPlayer[] Fill(TestServer server, int count) => [.. Enumerable.Range(0, count).Select(index =>
    {
        server.Clock.Advance(TimeSpan.FromSeconds(1));
        return new TestPlayer(server).Report(18, $"P{index}", Home);
    })];

    private static Lead Boards(TestPlayer player, string query = "") => player.Call(ServerPaths.Lead, query).As<Lead>();

    private static Lead Prizes(TestPlayer player) => player.Call(ServerPaths.GetPrizes, "leadType=nonsegmented").As<Lead>();

    private static string Names(List<Lead.Leaderboard.Ranking> rows) => string.Join(' ', rows.Select(row => row.Name));
}
