/*
 * Runs one opening of the picker after another on the same widgets. Init sets the action and the
 * gift, OnEnable fills the texts from them and FetchFriends asks for the list. The reply passes
 * through FriendListRequestComplete and ends as cards in the table, as a notice, or as a dialog
 * that closes the picker. LateUpdate derives the look of both buttons from the table, so nothing
 * has to report a changed choice.
 */
namespace Vantaro;

/// <summary>The friend picker: choose friends, and invite them, send them a gift or ask them out.</summary>
public sealed partial class FriendsDisplay : UILayer
{
    /// <summary>The server takes no more in one call.</summary>
    private const int MaxRequestCount = 10;

    private const string OfflineText = "No internet connection! Please connect to internet and try again.";
    private const string LapsedText = "Vantaro friend list get request failed! Try re-signing into Vantaro.";

    private readonly Sprite icon = new();
    private readonly Label requestCount = new("", TextStyles.Display(26), Align.Start);
    private readonly Pill priceDisplay = new("coin", "", 56);
    private readonly Label gain = new("", TextStyles.Body(24));
    private readonly ShimmeringCards loadingLayer = new ShimmeringCards().Named("loading friends");
    private readonly ListNotice notice = new();
    private DialogFrame frame = null!;
    private FriendListTable table = null!;
    private Button selectAllButton = null!;
    private Button submitButton = null!;

    private FacebookFriendRequest friendRequestHandler = FacebookFriendRequest.For(FriendDisplayAction.Invite);
    private FbObjectType giftType = FbObjectType.None;
    /// <summary>
    /// What the next press of the select-all button will do, not whether all are chosen. Ticking
    /// cards by hand leaves it as it is.
    /// </summary>
    private bool shouldSelectAll = true;

    /// <summary>Tells the reply to this opening from that to an earlier one.</summary>
    private int fetchCount;

    /// <summary>The server lists those first who have waited longest.</summary>
    public int MaxFriendsToDisplay { get; set; } = 10;

    /// <summary>
    /// Looked up anew at each read, so it follows giftType. It is null when the catalogue has no
    /// entry for that type, and the price then counts as 0.
    /// </summary>
    private FacebookGiftObject? Gift => Game.Config.Get<QVMessageConfig>().GetGiftForType(giftType);

    /// <summary>Before each opening.</summary>
    public void Init(FriendDisplayAction action, FbObjectType gift)
    {
        friendRequestHandler = FacebookFriendRequest.For(action);
        giftType = gift;
    }

    public void SelectAll()
    {
        table.SelectAll(shouldSelectAll);
        shouldSelectAll = !shouldSelectAll;
    }

    protected override Widget Build()
    {
        table = new FriendListTable(Game);
        selectAllButton = new Button("", SelectAll);

        // The default from the start, or it would take the keys from the list when the first friend is chosen.
        submitButton = new Button("SEND", SendInvites) { IsDefault = true };
        frame = new DialogFrame(onClose: Close)
        {
            icon.At(30, 96, 40, 40),
            requestCount.At(78, 96, 400, 40),
            selectAllButton.At(628, 90, 200, 52),
            table.At(14, 152, 828, 362),
            loadingLayer.At(28, 164, 800, 288),
            notice.At(28, 152, 800, 362),
            new Row(16, Align.Start) { priceDisplay, gain }.At(28, 540, 464, 56),
            submitButton.At(508, 528, 320, 80),
        };
        return new Widget { new Veil(0.7f), frame.At(212, 48, 856, 632) };
    }

    protected override void OnEnable()
    {
        var price = Gift?.CoinCost ?? 0;
        frame.Title = friendRequestHandler.DisplayHeaderText;
        icon.SpriteName = friendRequestHandler.Icon;
        submitButton.Icon = friendRequestHandler.Icon;
        // The smaller limit is shown. The footer brings its own leading space, so 10 and " invites
        // left" become "10 invites left".
        requestCount.Text = $"{Math.Min(MaxRequestCount, MaxFriendsToDisplay)}{friendRequestHandler.DisplayFooterText}";
        priceDisplay.Label.Text = QVFormat.FormatPrice(price);
        priceDisplay.IsVisible = price > 0;
        // The pattern fails both for a missing gift and for an empty FriendGets, so neither leaves
        // half a sentence on the screen.
        gain.Text = Gift is { FriendGets: { Length: > 0 } gift } ? $"Each friend gets {gift}" : "";
        FetchFriends();
    }

    protected override void OnDisable() => FriendFace.StopDownloadsIn(table);

    protected override void LateUpdate()
    {
        // Grey is only a look: the button can still be pressed, and SendInvites then explains that
        // friends must be selected first.
        submitButton.Kind = table.SelectedCount > 0 ? ButtonKind.Orange : ButtonKind.Grey;
        selectAllButton.IsEnabled = table.Count > 0;
        selectAllButton.Text = shouldSelectAll ? "Check all" : "Uncheck all";
    }

    /// <summary>
    /// Serves as the retry of the failure notice too, so it first resets what an earlier attempt
    /// may have left: the choice, the cards, the notice and the select-all button.
    /// </summary>
    private void FetchFriends()
    {
        shouldSelectAll = true;
        table.ShowFriendsTable([]);
        notice.Hide();
        loadingLayer.IsVisible = true;
        // Each fetch keeps its own number. If the picker is closed and opened again while fetch 1
        // is under way, fetchCount becomes 2 and the reply to 1 is dropped, so it can't fill the
        // list of another action.
        var fetch = ++fetchCount;
        friendRequestHandler.GetFriendList(Game, request =>
        {
            if (IsActive && fetch == fetchCount)
                FriendListRequestComplete(request);
        });
    }

    /// <summary>
    /// The order of the tests matters: a response wins, then a missing connection is named before a
    /// lapsed login is considered. Those two failures end in a dialog that closes the picker, while
    /// the last one leaves it open with a way to retry.
    /// </summary>
    private void FriendListRequestComplete(ProtoRequest<InvitableFriends> request)
    {
        loadingLayer.IsVisible = false;
        if (request.Response is { Data: var friends })
            ShowFriends(friends);
        else if (!Game.SupportMenu.IsNetworkConnected())
            StartTask(GiveUp("No Internet Connection", OfflineText, logsOut: false));
        else if (Game.FriendProfiles.TellsOfLapsedLogin(request))
            StartTask(GiveUp("Vantaro request not available", LapsedText, logsOut: true));
        else
            notice.ShowFailure("Server currently unavailable", FetchFriends);
    }

    private void ShowFriends(List<InvitableFriends.InvitableFriend> friends)
    {
        Game.Debug.Log($"# of friends received: {friends.Count}");
        table.ShowFriendsTable(friends.Take(MaxFriendsToDisplay));
        if (table.Count == 0)
            notice.Show("friends", friendRequestHandler.NobodyToChoose);
    }

    /// <summary>
    /// Runs as a task because the reply may come before IsEntered holds, and the dialog has to wait
    /// for that. Its answer closes the dialog first and then the picker beneath it, after logging
    /// out if the login has lapsed.
    /// </summary>
    private IEnumerator<Wait> GiveUp(string header, string text, bool logsOut)
    {
        yield return Wait.Until(() => IsEntered);
        Game.Dialog.ShowOk(header, text, "Ok", _ =>
        {
            if (logsOut)
                Game.FriendProfiles.LogOut();
            Game.Dialog.Close();
            Close();
        });
    }
}
