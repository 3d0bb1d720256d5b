namespace Vantaro;

/// <summary>The tabs above a leaderboard's table. While they have the keys, up scrolls the table before it leaves them.</summary>
public sealed class LeaderboardsButton(IEnumerable<string> names, ScrollView table, Action<int> onChange)
    : Tabs(names.Select(name => new Tab(name)), onChange)
{
    private const float KeyStep = 96;

    protected override bool OnKey(Key key)
    {
        if (key != Key.Up || table.Destination <= 0)
            return base.OnKey(key);
        table.ScrollTo(table.Destination - KeyStep);
        return true;
    }
}
