/*
 * Adds the gain of a match to the player's standing in the running week. Update reads the call,
 * then spends the nonce, refreshes the profile and moves the standing in a single write. Add picks
 * the boards and leaves rows and tallies to Board.Move.
 */
namespace Vantaro.Server;

/// <summary>What games report after an online match. A changed game can lie about its own score, never about another's.</summary>
public sealed class Scores(Database database, ServerConfig config)
{
    private const int MaxNameLength = 20;
    private const int MaxRating = 99_999;

    public Endpoint[] Endpoints => [new(ServerPaths.UpdateScore, Needs.Player, Update) { TakesTestPlayers = true }];

    private async Task<Reply> Update(Call call)
    {
        var gain = call.Number("s", otherwise: 0, 0, config.HighestScore);
        var flag = config.FlagOf(call.Text("c"));
        var profile = new
        {
            call.Player,
            name = PlainText.Line(call.Text("n"), MaxNameLength),
            rating = call.Number("sR", otherwise: 0, 0, MaxRating),
            flag,
            showsPicture = call.Text("image").Length > 0 ? 1 : 0,
        };

        // Comes first because the update below changes only a player's row that exists.
        if (Players.IsMadeUp(call.Player))
            await database.Write(sql => Players.TryCreate(sql, call.Player));
        return await database.Write([call.Player], sql =>
        {
            Nonces.Spend(sql, call);
            sql.Run("""
                update players
                set name = coalesce(nullif(@name, ''), name), rating = @rating, country = @flag, shows_picture = @showsPicture
                where id = @Player
                """, profile);
            Add(sql, call, gain, flag);
            return Reply.Outcome(true);
        });
    }

    /// <summary>The week's first report fixes the country's board.</summary>
    private static void Add(Sql sql, Call call, int gain, int flag)
    {
        var week = Week.At(call.Now);
        var held = Board.Of(sql, call.Player, week);
        // The loop below moves a player's boards to one common standing, so the first row speaks
        // for them all.
        long? before = held.Count > 0 ? held[0].Standing : null;
        // A first report without gain still puts the player on the boards; a later one would
        // change nothing but the time.
        if (before is not null && gain == 0)
            return;

        long[] chosen = flag < 0 ? [Board.World] : [Board.World, Board.OfFlag(flag)];
        var boards = before is null ? chosen : held.Select(row => row.Board);
        // The old seconds are dropped before adding: 100 points plus 20 with 3,000 seconds left
        // become 120 with 3,000 below it. At the score's upper limit a later time alone would
        // lower the standing, which Board.Move can't take, so the maximum holds it.
        var after = Math.Max(before ?? 0, Standing.Of(Standing.ScoreOf(before ?? 0) + gain, week.SecondsLeft(call.Now)));
        foreach (var board in boards)
            new Board(sql, week, board).Move(call.Player, before, after);
    }
}
