namespace Vantaro.Server;

/// <summary>
/// One league of one week, ordered by standing and then by player id. Counting the rows ahead of a player would take too long among
/// a million, so the table of tallies counts the players of each coarse and each fine <see cref="Cell"/>.
/// </summary>
public sealed class Board(Sql sql, Week week, long number)
{
    public const long World = 0;

    private const string Here = "week = @week and board = @board";

    private const string Rows = $"""
        select player, standing, name, rating, country, shows_picture as showsPicture
        from scores join players on id = player where {Here}
        """;

    public long Number => number;

    public static long OfFlag(int flag) => 1 + flag;

    /// <summary>The boards on which a player stands in a week, the world's first.</summary>
    public static List<(long Board, long Standing)> Of(Sql sql, long player, Week week) => sql.All<(long, long)>(
        "select board, standing from scores where player = @player and week = @Number order by board", new { player, week.Number });

    public int CountPlayers() => (int)sql.One<long>(
        $"select cast(coalesce(sum(players), 0) as bigint) from tallies where {Here} and bits = {Cell.CoarseBits}",
        new { week = week.Number, board = number });

    public PlacedRow? Find(long player)
    {
        var row = sql.One<BoardRow>($"{Rows} and player = @player", new { week = week.Number, board = number, player });
        return row is null ? null : new(PlaceOf(player, row.Standing), row);
    }

    /// <summary>The higher coarse cells, the higher fine cells in the own coarse one, and the rows ahead in the own fine one.</summary>
    public int PlaceOf(long player, long standing)
    {
        var coarse = Cell.Coarse(standing);
        var fine = Cell.Fine(standing);
        return (int)sql.One<long>($"""
            select cast(
                (select coalesce(sum(players), 0) from tallies where {Here} and bits = {Cell.CoarseBits} and cell >= @coarseEnd)
              + (select coalesce(sum(players), 0) from tallies
                 where {Here} and bits = {Cell.FineBits} and cell >= @fineEnd and cell < @coarseEnd)
              + (select count(*) from scores where {Here} and (standing, player) > (@standing, @player) and standing < @fineEnd)
            as bigint)
            """, new { week = week.Number, board = number, player, standing, coarseEnd = coarse.End, fineEnd = fine.End });
    }

    public IEnumerable<PlacedRow> Top(int count) => sql
        .All<BoardRow>($"{Rows} order by standing desc, player desc limit @count", new { week = week.Number, board = number, count })
        .Select((row, place) => new PlacedRow(place, row));

    /// <summary>A row and so many of its neighbours, half of them ahead where there are as many.</summary>
    public IEnumerable<PlacedRow> Around(PlacedRow own, int count)
    {
        var ahead = Walk(own.Row, ">", "asc", count / 2);
        var behind = Walk(own.Row, "<", "desc", count - ahead.Count);
        ahead.Reverse();
        return ahead.Append(own.Row).Concat(behind).Select((row, index) => new PlacedRow(own.Place - ahead.Count + index, row));
    }

    /// <summary>Tallies change in the order (board, bits, cell), so that two transactions never wait for each other.</summary>
    public void Move(long player, long? from, long to)
    {
        sql.Run(
            "insert into scores values (@player, @week, @board, @to) on conflict (player, week, board) do update set standing = @to",
            new { week = week.Number, board = number, player, to });
        Count(from is null ? null : Cell.Coarse(from.Value), Cell.Coarse(to));
        Count(from is null ? null : Cell.Fine(from.Value), Cell.Fine(to));
    }

    /// <summary>A standing only ever rises, so the cell that is left comes first.</summary>
    private void Count(Cell? left, Cell entered)
    {
        if (left == entered)
            return;
        if (left is { } cell)
            Add(cell, -1);
        Add(entered, 1);
    }

    private void Add(Cell cell, long players) => sql.Run("""
        insert into tallies values (@week, @board, @Bits, @First, @players)
        on conflict (week, board, bits, cell) do update set players = tallies.players + @players
        """, new { week = week.Number, board = number, cell.Bits, cell.First, players });

    private List<BoardRow> Walk(BoardRow from, string side, string order, int count) => sql.All<BoardRow>(
        $"{Rows} and (standing, player) {side} (@Standing, @Player) order by standing {order}, player {order} limit @count",
        new { week = week.Number, board = number, from.Standing, from.Player, count });
}

public sealed record BoardRow(long Player, long Standing, string Name, long Rating, long Country, long ShowsPicture);

/// <param name="Place">Counted from 0.</param>
public sealed record PlacedRow(int Place, BoardRow Row);
