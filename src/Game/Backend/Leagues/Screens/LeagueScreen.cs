/*
 * Loads leaderboards and keeps one of them on show, leaving the choice of request and of table
 * lines to its subclasses. Enabling without cached data runs Load, which blanks the screen and
 * calls Fetch; the reply passes through LeaderboardReceived to InitLeaderboards, which builds the
 * tabs and calls ShowBoard. ShowNothing and ShowBoard set the screen's empty and filled states,
 * and both end in OnBoardShown so that a subclass can follow. Disabling drops the cached data, so
 * an ordinary reopening loads afresh.
 */
using static Vantaro.LeaderboardsAdapter;

namespace Vantaro;

/// <summary>What both leaderboard screens are made of: tabs, the table, the player's own row below it, and the podium.</summary>
public abstract class LeagueScreen() : MenuScreen("Backdrop")
{
    private const float TabWidth = 166;
    private const float TabsRoom = 468;

    private readonly Widget tabRoom = new Row(0, Align.Start).At(24, 100, TabsRoom, 56, Hang.TopLeft);
    private readonly LeagueTitle title = new();
    private readonly Panel unavailable = new(20)
    {
        new Row(12) { new Sprite("token").Sized(34), new Label("Win tokens online to get your place", TextStyles.Display(25)) },
    };

    private LeaderboardEntry playerEntry = null!;
    /// <summary>
    /// The request whose reply still counts. A newer one replaces it, so an older reply is dropped;
    /// disabling leaves it set, so a reply can still be taken in while the screen is closed.
    /// </summary>
    private ServerRequest? awaited;
    private DateTime compEnd;
    private int activeTabId;

    public RecyclingList<LeagueLine, LeagueRow> Table { get; private set; } = null!;
    public Podium Podium { get; private set; } = null!;

    protected LeaderboardsAdapter? CachedLead { get; private set; }
    protected ListNotice Notice { get; } = new();

    /// <summary>Below the table: the player's row, or a hint how to get one.</summary>
    protected Widget FixedPanel { get; } = new();

    /// <summary>The index of the player's line in the table, or -1.</summary>
    protected int OwnLine { get; private set; } = -1;

    /// <summary>
    /// Relies on CachedLead being set. That holds while there are tabs to press: they are added
    /// after it is assigned, and ShowNothing removes them before a reload.
    /// </summary>
    public void OnTabButtonClick(int newActiveTabId)
    {
        activeTabId = newActiveTabId;
        ShowBoard(CachedLead!.Leaderboards[activeTabId]);
    }

    protected abstract void Fetch();

    /// <summary>Beyond the notice in the place of the table.</summary>
    protected virtual void ShowNoConnection()
    {
    }

    protected abstract List<LeagueLine> LinesOf(SingleSegmentedLeaderboard board);

    /// <summary>Fills what only this screen has, and scrolls the table.</summary>
    /// <param name="board">None while there is nothing to show.</param>
    protected abstract void OnBoardShown(SingleLeaderboardAdapter? board);

    protected override Widget Build()
    {
        Add(new BannerHider());
        Podium = Add(new Podium(Game));
        playerEntry = new LeaderboardEntry(Game);
        Table = new(() => new LeagueRow(Game), (row, line) => row.Show(line)) { HeightOf = line => line.Height };
        return new Widget
        {
            new Veil(0.3f),
            Veil.FromLeft(1100),
            new ScreenHeader("LEADERBOARDS"),
            tabRoom,
            title.At(508, 100, 276, 62, Hang.TopLeft),
            Table.Padded(12, 4).At(12, 172, 784, 444, Hang.Left | Hang.Tall),
            Notice.At(24, 176, 760, 436, Hang.Left | Hang.Tall),
            FixedPanel.With(playerEntry, unavailable).At(24, 624, 760, 64, Hang.BottomLeft),
            Podium.Widget.At(800, 58, Podium.Width, Podium.Height, Hang.BottomRight),
        };
    }

    protected override void OnEnable()
    {
        Game.Debug.Log("enabling leaderboards");
        // Data is already there if a reply came in while the screen was closed; InitLeaderboards
        // has filled the widgets by then, so nothing needs fetching.
        if (CachedLead is null)
            Load();
    }

    protected override void OnDisable()
    {
        Game.Debug.Log(" Removing cached lead ");
        CachedLead = null;
    }

    protected void FetchPlain()
        => Game.Backend.GetCompetitionLeaderboards(
            Await(new LeaderboardsRequest(Game, Game.PlayerSettings.Level(), Game.PlayerSettings.LeagueCountry)),
            request => LeaderboardReceived(request, request.Response is { } lead ? new(lead) : null));

    protected void FetchSegmented()
        => Game.Backend.GetSegmentedCompetitionLeaderboards(
            Await(new SegmentedLeaderboardsRequest(Game, Game.PlayerSettings.Level(), Game.PlayerSettings.LeagueCountry)),
            request => LeaderboardReceived(request, request.Response is { } leads ? new(leads) : null));

    /// <summary>
    /// Makes a reply still under way be ignored, since no request equals null; the request itself
    /// is not cancelled.
    /// </summary>
    protected void StopWaiting() => awaited = null;

    /// <param name="lead">None when the server gave none.</param>
    protected void InitLeaderboards(LeaderboardsAdapter? lead)
    {
        StopWaiting();
        CachedLead = lead;
        if (lead is not { Leaderboards: { Count: > 0 } boards })
        {
            ShowNothing("League Unavailable");
            Notice.ShowFailure("The league could not be loaded", Load);
            return;
        }

        compEnd = QVServerRequestsBackend.GetDateTimeCompEnd(Game.Clock, lead.CompEndTimestamp);
        // The tab is remembered across loads, but a new reply can hold fewer boards: index 2 with
        // two boards falls back to 0.
        if (activeTabId >= boards.Count)
            activeTabId = 0;
        var tabs = new LeaderboardsButton(boards.Select(board => board.Name), Table, OnTabButtonClick) { Selected = activeTabId };
        tabs.IsDefault = true;
        tabRoom.Clear();
        // Two tabs take 2 × 166 = 332; three would need 498 and share the 468 there is.
        tabRoom.Add(tabs.Sized(Math.Min(TabsRoom, TabWidth * boards.Count), 56));
        ShowBoard(boards[activeTabId]);
    }

    protected void ShowLines(List<LeagueLine> lines)
    {
        Table.Show(lines);
        // Taken from the same list as the table, so that OwnLine stays a valid index into it;
        // FindIndex gives -1 without an own line.
        OwnLine = lines.FindIndex(line => line.IsOwn);
    }

    private void Load()
    {
        if (!Game.SupportMenu.IsNetworkConnected())
        {
            ShowNothing("League Unavailable");
            Notice.Show("wifi-off", "No Internet Connection");
            ShowNoConnection();
            return;
        }
        ShowNothing("League Loading");
        Notice.ShowLoading();
        Fetch();
    }

    private T Await<T>(T request) where T : ServerRequest
    {
        // Noted before the backend call starts, as arguments are evaluated first, so even an
        // immediate reply is recognised.
        awaited = request;
        return request;
    }

    private void LeaderboardReceived(ServerRequest request, LeaderboardsAdapter? lead)
    {
        if (request == awaited && !IsDestroyed)
            InitLeaderboards(lead);
    }

    private void ShowNothing(string leagueName)
    {
        title.Show(leagueName);
        tabRoom.Clear();
        ShowLines([]);
        playerEntry.IsVisible = false;
        unavailable.IsVisible = false;
        Podium.ShowWinners(null);
        OnBoardShown(null);
    }

    private void ShowBoard(SingleLeaderboardAdapter board)
    {
        title.Show($"{board.Name} League", compEnd);
        // A board that is not plain must be segmented, or the cast throws. The lines go in before
        // OnBoardShown, which may scroll to one of them.
        ShowLines(board is SingleNonSegmentedLeaderboard plain ? LeagueLine.OfPlain(plain) : LinesOf((SingleSegmentedLeaderboard)board));
        Notice.Hide();
        playerEntry.IsVisible = board.IsPlayerRanked;
        unavailable.IsVisible = !board.IsPlayerRanked;
        if (board.IsPlayerRanked)
            playerEntry.InitEntry(board.Player!, isPlayer: true, Color.White);
        Podium.ShowWinners(board);
        OnBoardShown(board);
    }
}
