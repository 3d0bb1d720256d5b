using static Vantaro.LeaderboardsAdapter;

namespace Vantaro;

/// <summary>The week's leagues, opened at the player's own row; or the final standings that it was handed.</summary>
public sealed class LeaderboardsLayer : LeagueScreen
{
    private const string Rules = "- Ranking is based on total weekly token winnings\n"
        + "- Rematch winnings do not count towards the total weekly token winnings\n"
        + "- Open the app at the end of the week to check if you won a prize!";

    private const string Offline = "You need to be connected to Internet for leaderboards. Please connect to internet and try again";

    private readonly WinningsDisplayLayer winningsDisplay = new();
    private DataProvider? dataProvider;
    private bool showsFinalStandings;

    /// <summary>That of the prizes, unless it is set.</summary>
    public DataProvider DataProvider
    {
        get => dataProvider ?? Game.ServerConstants.PrizeLeaderboardType;
        set => dataProvider = value;
    }

    /// <summary>The prizes of a second ended week wait until the standings of the first have been seen.</summary>
    public override bool CanBeInterrupted => base.CanBeInterrupted && !showsFinalStandings;

    /// <summary>Opens it in the present menu, after asking for a server if none is named.</summary>
    public static void Open(Game game) => ServerDialog.Require(game, () => game.Navigation.Push(game.Navigation.Layer<LeaderboardsLayer>()));

    /// <summary>Shown in the place of the server's running week, until the screen closes.</summary>
    public void LeaderboardSet(LeaderboardsAdapter lead)
    {
        showsFinalStandings = true;
        InitLeaderboards(lead);
    }

    public void ShowInfo() => Game.Dialog.ShowOk("Leaderboard Info", Rules, "Ok");

    protected override Widget Build() => base.Build().With(
        winningsDisplay.At(824, 624, 432, 64, Hang.BottomRight),
        Button.WithIcon("info", ShowInfo).At(728, 20, 56, 54, Hang.TopLeft));

    protected override void OnDisable()
    {
        base.OnDisable();
        StopWaiting();
        showsFinalStandings = false;
    }

    protected override void Fetch()
    {
        if (DataProvider == DataProvider.NonSegmented)
            FetchPlain();
        else if (DataProvider == DataProvider.Segmented)
            FetchSegmented();
        else
            InitLeaderboards(CreateTestSegmentedLeaderboard(Game.Random));
    }

    protected override void ShowNoConnection() => Game.Dialog.ShowOk("No Internet Connection", Offline, "Ok", _ =>
    {
        Game.Dialog.Close();
        Close();
    });

    protected override List<LeagueLine> LinesOf(SingleSegmentedLeaderboard board) => LeagueLine.OfPrizeRanges(board, Game.SettingsUI);

    protected override void OnBoardShown(SingleLeaderboardAdapter? board)
    {
        Podium.ShowPrizes(board is { IsEmpty: false } ? board.Prizes : []);
        winningsDisplay.IsVisible = board is not null;
        winningsDisplay.UpdateWinnings(board?.Winnings);
        if (board is { IsEmpty: true })
        {
            ShowLines([]);
            Notice.Show("podium", "Leaderboard Empty");
        }
        Table.Centre(Math.Max(OwnLine, 0));
    }
}
