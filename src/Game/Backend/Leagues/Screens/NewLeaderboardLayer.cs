using static Vantaro.LeaderboardsAdapter;

namespace Vantaro;

/// <summary>
/// The segmented leaderboards, from the top, with a header for every rank range. The player's row stands below the table only while
/// it is still to come. A reply that arrives after it was closed is kept for the next opening.
/// </summary>
public sealed class NewLeaderboardLayer : LeagueScreen
{
    protected override void Fetch()
    {
        Game.Debug.Log("Fetching leaderboard!");
        FetchSegmented();
    }

    protected override List<LeagueLine> LinesOf(SingleSegmentedLeaderboard board) => LeagueLine.OfAllRanges(board);

    protected override void OnBoardShown(SingleLeaderboardAdapter? board)
    {
        // This screen knows only the fixed amounts of a prize, not its further rewards.
        var prizes = (board as SingleNonSegmentedLeaderboard)?.Leaderboard.Prizes ?? [];
        Podium.ShowPrizes([.. prizes.Select(prize => new ClientPrize(prize) { Coins = prize.PrizeCoins, Cash = prize.PrizeCash })]);
        Table.Centre(0);
    }

    protected override void LateUpdate() => FixedPanel.IsVisible = OwnLine < 0 || Table.RectOf(OwnLine).Center.Y > Table.Bounds.Height;
}
