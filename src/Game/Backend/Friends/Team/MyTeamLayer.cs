/*
 * Shows the team in one of four states, which DueState derives from the login and the profiles.
 * Refresh fills the whole screen for that state; it runs on opening, when profiles arrive, after a
 * resolved conflict, and from LateUpdate when the state has changed. The invite button and the
 * gift tiles open the friend picker, and its OnSent event comes back here to be celebrated.
 * Handlers are attached in OnEnable and detached in OnDisable, so the two must be changed
 * together.
 */
namespace Vantaro;

/// <summary>The player and the friends by their stars, with the ways to invite, send gifts and ask out.</summary>
public sealed class MyTeamLayer() : MenuScreen("Team")
{
    private const int FacePixels = 132;
    private const string LoginMessage = "Log in to build a team: send each other gifts, and see your friends on the career map.";
    private const string NoFriendsHint = "Invite players whom you have met online.\nThose who invite you back join your team.";

    private readonly ScreenHeader header = new();
    private readonly Sprite flag = new();
    private readonly Label headerLabel = new("", TextStyles.Outlined(28), Align.Start);
    private readonly Label hint = new(NoFriendsHint, TextStyles.Body(24)) { Wraps = true };
    private readonly ListNotice notice = new();
    private readonly ListNotice loginMessage = new();
    private RecyclingList<(int Index, FriendProfileWrapper Member), TeamMateTag> list = null!;
    private ImmutableArray<FriendMultiselectorInvokeButton> gifts = [];
    private CharacterPortrait ownFace = null!;
    private Widget hintPanel = null!;
    private Button invite = null!;
    private Button loginButton = null!;
    /// <summary>
    /// The widgets that are hidden together while the player is logged out. SetLoginActive switches
    /// them, so a new part that needs a login belongs in here.
    /// </summary>
    private Widget[] teamParts = [];
    /// <summary>
    /// The state that Refresh showed last, kept so that LateUpdate can tell when DueState has moved
    /// on.
    /// </summary>
    private ShownState state;

    private enum ShownState
    {
        NeedToLogin,
        Loading,
        Failed,
        ShowingFriends,
    }

    private FriendProfilesManager Profiles => Game.FriendProfiles;

    /// <summary>
    /// The first match wins. The login is tested first, so profiles still in memory don't show the
    /// team to a player who is logged out. A known own profile comes before IsLoading, so the list
    /// stays visible while it is being refreshed.
    /// </summary>
    private ShownState DueState => Profiles switch
    {
        _ when !Game.Server.IsLoggedIn => ShownState.NeedToLogin,
        { MyProfile: not null } => ShownState.ShowingFriends,
        { IsLoading: true } => ShownState.Loading,
        _ => ShownState.Failed,
    };

    protected override Widget Build()
    {
        // Stands outside the layout returned below; its texture is what FillRow hands to the
        // player's own row.
        ownFace = Add(new CharacterPortrait(Game, Game.Outfits.Player, PortraitFraming.Head, FacePixels, FacePixels));
        list = new(() => new TeamMateTag(Game), FillRow)
        {
            RowHeight = 88,
            Padding = new Edges(12, 12),
        };
        loginButton = new Button("LOG IN", () => Game.FacebookLogin.OnClickToLogin(), ButtonKind.Orange, "person");
        hintPanel = new Panel { hint }.Padded(40, 8).At(24, 252, 760, 104, Hang.TopLeft);
        teamParts =
        [
            new Row(12, Align.Start) { flag.Sized(45, 30), headerLabel }.At(28, 100, 600, 44, Hang.TopLeft),
            list.At(12, 140, 784, 444, Hang.Left | Hang.Tall),
            BuildActions().At(24, 604, 760, 88, Hang.BottomLeft),
        ];
        return new Widget { Veil.FromLeft(900), Veil.FromTop(), header }.With(teamParts).With(
            hintPanel,
            notice.At(24, 152, 760, 430, Hang.Left),
            loginMessage.At(24, 108, 760, 480, Hang.Left),
            loginButton.At(24, 604, 760, 84, Hang.BottomLeft),
            new SocialLeadButton(Game).At(728, 92, 56, 48, Hang.TopLeft),
            new MoodDisplayController(Game).At(836, 592, 202, 100, Hang.BottomRight),
            new AttributeInfo(Game, AttributeType.Popularity, _ => { }).At(1054, 592, 202, 100, Hang.BottomRight));
    }

    protected override void OnEnable()
    {
        // Should the profiles arrive during this very call, before the handler is attached, the
        // Refresh below still reads them.
        Profiles.RefreshFriendProfiles();
        Profiles.OnProfilesAvailable += Refresh;
        Game.NotificationCenter.OnMessage += OnMessageDelegate;
        Navigation.Layer<FriendsDisplay>().OnSent += OnSent;
        flag.SpriteName = GameConstants.CountryForFlag(Game.PlayerSettings.Model.Flag).SpriteName;
        Refresh();
        list.Centre(0);
    }

    protected override void OnDisable()
    {
        Profiles.OnProfilesAvailable -= Refresh;
        Game.NotificationCenter.OnMessage -= OnMessageDelegate;
        // Unlike Layer in OnEnable, this lookup may find no picker, and then there is nothing to
        // detach from.
        Navigation.GetObject<FriendsDisplay>()?.OnSent -= OnSent;
        FriendFace.StopDownloadsIn(list);
    }

    /// <summary>
    /// A login, or a load that starts or fails, is noticed here by comparison, so it needs no event
    /// of its own.
    /// </summary>
    protected override void LateUpdate()
    {
        if (state != DueState)
            Refresh();
    }

    private Row BuildActions()
    {
        invite = new Button("INVITE", () => Game.Menu?.ShowFriendPicker(FriendDisplayAction.Invite, FbObjectType.None), ButtonKind.Orange);
        invite.Icon = "friends";
        gifts =
        [
            new(Game, FriendDisplayAction.SendGifts, FbObjectType.EnergyGift, "Gift energy", "energy"),
            new(Game, FriendDisplayAction.SendGifts, FbObjectType.CoinGift, "Gift coins", "money-2"),
            new(Game, FriendDisplayAction.SendGifts, FbObjectType.DollarGift, "Gift QVDollar", "cash"),
            new(Game, FriendDisplayAction.SendSocialRequest, FbObjectType.CinemaTrip, "Hang out", "cinema"),
        ];
        return new Row(12) { invite.Sized(232, 84) }.With(gifts);
    }

    /// <summary>
    /// Only the player's own row gets a texture. TeamMateTag takes a texture as the sign of that
    /// row and colours it differently, so passing one for a friend would mark the wrong row.
    /// </summary>
    private void FillRow(TeamMateTag tag, (int Index, FriendProfileWrapper Member) row)
        => tag.Init(row.Index, row.Member, row.Member == Profiles.MyProfile ? ownFace.Texture : null);

    private void Refresh()
    {
        // Set first because the rest of the method reads it, and because LateUpdate would
        // otherwise refresh again on each frame.
        state = DueState;
        ownFace.Dress(Game.Outfits.Player);
        SetLoginActive(state == ShownState.NeedToLogin);
        // Never less than 1, so the player is counted even before a profile has been loaded.
        headerLabel.Text = $"Team Members: {Math.Max(1, Profiles.AllProfiles.Count)}";
        // Most stars first, and Index numbers the sorted rows from 0: members with 5, 9 and 7
        // stars become (0, 9), (1, 7) and (2, 5). Sorting after numbering would give wrong places.
        list.Show(Profiles.AllProfiles.OrderByDescending(member => member.StarsCollected).Index());
        hintPanel.IsVisible = state == ShownState.ShowingFriends && Profiles.TeamCount == 0;
        if (state == ShownState.Loading)
            notice.ShowLoading();
        else if (state == ShownState.Failed)
            notice.ShowFailure("Server currently unavailable", Profiles.RefreshFriendProfiles);
        else
            notice.Hide();
    }

    private void SetLoginActive(bool active)
    {
        header.Title = active ? "My Team (Requires Vantaro)" : "My Team";
        loginButton.IsVisible = active;
        // Show is called in both cases, and the visibility is set after it so that the flag has
        // the last word.
        loginMessage.Show("friends", LoginMessage);
        loginMessage.IsVisible = active;
        foreach (var part in teamParts)
            part.IsVisible = !active;
    }

    private void OnMessageDelegate(string message)
    {
        if (message == NotificationNames.ConflictResolved)
            Refresh();
    }

    private void OnSent(FbObjectType giftType)
    {
        Stage?.Character.Motion.ActOnce(Gesture.Cheer);
        Game.Audio.Play("unlock");
        // An invitation comes as None, which no tile has, so the invite button pops instead. The
        // same happens for a gift whose tile has a price of 0, as there are no coins to animate.
        if (gifts.FindBy(gift => gift.GiftType, giftType) is { Price: > 0 } paid)
            Game.Menu?.Header.Coins.AnimateSpendMoney(paid, paid.Price);
        else
            invite.Pop(1.15f);
    }
}
