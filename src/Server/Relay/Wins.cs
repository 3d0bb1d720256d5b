namespace Vantaro.Server;

/// <summary>After a broken connection both games may think that they have won. Only the first to claim a match is paid.</summary>
public sealed class Wins(Database database)
{
    public const int KeptSeconds = 60 * 60;

    /// <summary>The winner may ask again, on any instance.</summary>
    public Task<bool> Claim(Seat seat, string match, long now) => database.Write(sql =>
    {
        var win = new { name = RoomDirectory.KeyOf(seat.Label, match), seat.Player, seat.Link, now };
        sql.Run("insert into wins values (@name, @Player, @Link, @now) on conflict do nothing", win);
        return sql.One<long>("select count(*) from wins where name = @name and player = @Player and link = @Link", win) == 1;
    });
}
