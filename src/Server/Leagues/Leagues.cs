/*
 * Answers the calls about the weekly competition: which week is running, how its boards look,
 * where given players stand and which prize is due. Show builds the boards for one week and serves
 * both the plain lookup and the prize calls. Prizes take two steps: GetPrizes shows an unpaid week
 * and notes it on the install as offered, then AckPrizes moves the player's prize_week up to it.
 * Until that happens, GetPrizes keeps offering the same week while it is kept.
 */
namespace Vantaro.Server;

/// <summary>The weekly leaderboards, of the world and of each country, and their prizes.</summary>
public sealed class Leagues(Database database, ServerConfig config)
{
    /// <summary>So long after its end a week pays nothing yet: reports that were on their way still land.</summary>
    private const int SettlingSeconds = 60;

    /// <summary>
    /// Every id costs a search and a count of the rows ahead, so this bounds the work of one call.
    /// </summary>
    private const int MaxPositions = 20;

    public Endpoint[] Endpoints =>
    [
        new(ServerPaths.ActiveCompetition, Needs.Signature, Active),
        new(ServerPaths.Lead, Needs.Player, call => ShowChosenWeek(call, isSegmented: false)),
        new(ServerPaths.SegmentedLead, Needs.Player, call => ShowChosenWeek(call, isSegmented: true)),
        new(ServerPaths.GetPositions, Needs.Player, GetPositions) { MaxBody = Endpoint.SmallBody },
        new(ServerPaths.GetPrizes, Needs.Player, GetPrizes),
        new(ServerPaths.AckPrizes, Needs.Player, AckPrizes),
    ];

    private static Task<Reply> Active(Call call)
    {
        var week = Week.At(call.Now);
        var competition = new CompetitionMessage { CompetitionIndex = week.Number, CompEndTimestamp = week.SecondsLeft(call.Now) };
        return Task.FromResult(Reply.Record(competition));
    }

    private Task<Reply> ShowChosenWeek(Call call, bool isSegmented)
    {
        var running = Week.At(call.Now);
        var chosen = call.Number("comp", otherwise: -1, -1, int.MaxValue);
        // A missing "comp" arrives as -1 and means the running week.
        var week = chosen < 0 ? running : new Week(chosen);
        // With week 30 running, weeks 18 to 30 can be shown.
        return week.Number >= running.OldestKept.Number && week.Number <= running.Number
            ? Show(call, week, week.SecondsLeft(call.Now), isSegmented)
            : throw new RefusalException(Status404NotFound, "There is no such week.");
    }

    private Task<Reply> Show(Call call, Week week, long secondsLeft, bool isSegmented) => database.Read(sql =>
    {
        var view = new LeagueView(config, call);
        var world = new Board(sql, week, Board.World);
        // The country's board is plain in both kinds of reply; segments exist for the world's
        // alone.
        Lead.Leaderboard[] country = CountryBoard(sql, call, week) is { } board ? [view.Plain(board)] : [];
        return Reply.Record(isSegmented
            ? new CombinationLeads
            {
                CompetitionIndex = week.Number,
                CompEndTimestamp = secondsLeft,
                SegmentedLeaderboards = [view.Segmented(world)],
                NonSegmentedLeaderboards = [.. country],
            }
            : new Lead { CompetitionIndex = week.Number, CompEndTimestamp = secondsLeft, Leaderboards = [view.Plain(world), .. country] });
    });

    /// <summary>The one on which the player stands in that week, whatever the flag is now.</summary>
    private Board? CountryBoard(Sql sql, Call call, Week week)
    {
        // Matches exactly two rows. They come sorted by board number and the world's is 0, so the
        // second is the country's.
        if (Board.Of(sql, call.Player, week) is [_, var own])
            return new(sql, week, own.Board);
        // Without a country row in that week the flag named in the call decides, and a negative
        // one means that there is no country board to show.
        return config.FlagOf(call.Text("country")) is >= 0 and var flag ? new(sql, week, Board.OfFlag(flag)) : null;
    }

    private Task<Reply> GetPositions(Call call)
    {
        // The limit applies before duplicates are dropped, so a repeated id uses up one of the 20
        // entries.
        var ids = call.Record<PlayerPositions>().Players.Take(MaxPositions).Select(player => player.PlayerId).Distinct().ToList();
        return database.Read(sql =>
        {
            var view = new LeagueView(config, call);
            var world = new Board(sql, Week.At(call.Now), Board.World);
            // Counted once here and handed to each position, as it is the same for them all.
            var total = world.CountPlayers();
            return Reply.Record(new PlayerPositions { Players = [.. ids.Select(id => view.Position(world, total, id))] });
        });
    }

    private async Task<Reply> GetPrizes(Call call)
    {
        var isSegmented = call.Text("leadType") == "segmented";
        var running = Week.At(call.Now);
        // Twenty seconds into a week this shows the running week with 40 seconds left, and no
        // prize is offered or noted.
        if (running.Start + SettlingSeconds - call.Now is > 0 and var settling)
            return await Show(call, running, settling, isSegmented);

        // The oldest unpaid week goes first. With prize_week 7, scores in weeks 8 and 10 and week
        // 11 running, it offers 8, after the acknowledgement 10, and then nothing, so the running
        // week is shown.
        var unpaid = await database.Read(sql => sql.One<long?>("""
            select min(week) from scores join players on id = player
            where player = @Player and week > prize_week and week >= @oldest and week < @Number
            """, new { call.Player, oldest = running.OldestKept.Number, running.Number }));
        var week = unpaid is { } number ? new Week((int)number) : running;
        // An ended week passes a negative number of seconds here, the running one at least 1.
        var reply = await Show(call, week, week.SecondsLeft(call.Now), isSegmented);
        if (unpaid is not null)
        {
            // Noted after the reply has been built, so a week that could not be shown is not
            // marked as offered.
            await database.Write([call.Player], sql => sql.Run(
                "update installs set offered_week = @unpaid where key_hash = @KeyHash and player = @Player",
                new { unpaid, call.KeyHash, call.Player }));
        }
        return reply;
    }

    /// <summary>It names no week, so it counts for the one last offered to this install: a repeated one swallows no other.</summary>
    private Task<Reply> AckPrizes(Call call) => database.Write([call.Player], sql =>
    {
        var offered = sql.One<long?>(
            "select offered_week from installs where key_hash = @KeyHash and player = @Player", new { call.KeyHash, call.Player });
        sql.Run("update players set prize_week = @offered where id = @Player and prize_week < @offered", new { offered, call.Player });
        return Reply.Outcome(true);
    });
}
