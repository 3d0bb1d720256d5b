/*
 * Lays the online extras over a running match and over its results, in two groups of widgets that
 * LateUpdate shows or hides. Callers only leave state here, such as the waiting time and
 * IsConnecting, and LateUpdate turns it into one label each frame. Update deals with the keys of
 * the message list. A message picked there goes out through the match UI, while the bubbles appear
 * only through MessageToOpponent and MessageFromOpponent.
 */
namespace Vantaro;

/// <summary>What an online match adds to display and results: connection bars, countdown, chat and the players' pictures.</summary>
public sealed class OnlineDisplay(MatchUI ui, MultiplayerParams online) : UiComponent
{
    private const Key ChatKey = Key.C;

    private readonly ConnectionSpeedIndicatorController connectionSpeedDisplay = new();
    private readonly DisconnectLabel disconnectLabel = new();
    private readonly Widget overMatch = new();
    private readonly Widget overResults = new();

    // By team tag.
    private readonly MessageDisplay[] bubbles = [new(pointsUp: true), new(pointsUp: true)];
    private readonly MessageDisplay[] rematchBubbles = [new(pointsUp: false), new(pointsUp: false)];

    private Button chatButton = null!;
    private MessageMenu msgMenu = null!;
    /// <summary>
    /// Null means that no countdown runs; otherwise the seconds last handed in, which stay on show
    /// until HideWaitingTime.
    /// </summary>
    private float? waitingTime;

    /// <summary>This device is on its way back to the relay.</summary>
    public bool IsConnecting { get; set; }

    /// <summary>Before the display and the results, which would take the back key for themselves.</summary>
    protected override int Order => FrameOrder.Input;

    /// <summary>The chat keeps to the side on which the timing meter isn't.</summary>
    private bool IsChatOnLeft => Game.PlayerSettings.Model.Handedness == HandednessSettings.LeftHand;

    private Hang ChatCorner => IsChatOnLeft ? Hang.BottomLeft : Hang.BottomRight;
    private bool IsOnResults => ui.GameDone.IsEnabled;
    /// <summary>
    /// Update closes the list in any frame in which this is false, so opening the pause dialog also
    /// ends the chat.
    /// </summary>
    private bool CanChat => IsOnResults ? ui.GameDone.OffersMessages : ui.IsShown && !ui.IsPauseDialogOpen;

    public void ShowWaitingTime(float timeRemaining) => waitingTime = timeRemaining;

    /// <summary>
    /// Also blanks the connection bars, which stay faint and without a word until the next
    /// ShowConnection.
    /// </summary>
    public void HideWaitingTime()
    {
        waitingTime = null;
        connectionSpeedDisplay.SetSpeedDisplay(null);
    }

    public void ShowConnection(float connectionPing, float framerateDifference) => connectionSpeedDisplay.SetSpeedDisplay(
        Game.Config.Get<ConnectionSpeedIndicatorConfig>().GetRangeForScale(connectionPing, framerateDifference));

    public void MessageFromOpponent(string message) => Say(teamTag: 1, message);

    public void MessageToOpponent(string message)
    {
        Game.Analytics.ReportMessageSent(message, rematch: IsOnResults);
        Say(teamTag: 0, message);
    }

    protected override Widget Build()
    {
        chatButton = new Button("", () => ToggleMenu(takesKeys: false), ButtonKind.Navy, "chat") { Name = "chat", IsFocusable = false };
        // The list is put together once, here, so favourites changed later don't appear in it
        // until the view is built again.
        msgMenu = new MessageMenu(Game.PlayerSettings.Model.MultiplayerMessages, Game.Config.Get<PredefinedMessages>(), Send);
        return new Widget
        {
            overMatch.With(
                connectionSpeedDisplay.At(1200, 20, 56, 56, Hang.TopRight),
                chatButton.At(IsChatOnLeft ? 24 : 1200, 640, 56, 54, ChatCorner),
                disconnectLabel.Around(640, 610, 440, 84, Hang.Bottom),
                bubbles[0].Around(370, 144, MessageDisplay.Width, MessageDisplay.Height, Hang.Top),
                bubbles[1].Around(1060, 144, MessageDisplay.Width, MessageDisplay.Height, Hang.Top)),
            overResults.With(
                rematchBubbles[0].Around(214, 440, MessageDisplay.Width, MessageDisplay.Height, Hang.Bottom),
                rematchBubbles[1].Around(1066, 440, MessageDisplay.Width, MessageDisplay.Height, Hang.Bottom)),
            msgMenu,
        };
    }

    protected override void OnCreate()
    {
        FetchPicture(teamTag: 0, Game.FriendProfiles.OnlinePictureUrl);
        FetchPicture(teamTag: 1, online.OpponentImageUrl);
    }

    protected override void OnEnable() => ui.GameDone.OnMessagesOpen += OpenOnResults;
    protected override void OnDisable() => ui.GameDone.OnMessagesOpen -= OpenOnResults;

    protected override void Update()
    {
        // Only an open list uses up the back key. With the list closed the flag is left standing
        // for the components that run later in the frame.
        if (msgMenu.IsVisible && Game.Navigation.ShouldGoBack)
        {
            Game.Navigation.ShouldGoBack = false;
            msgMenu.OnClose();
        }
        else if (!CanChat)
            msgMenu.OnClose();
        else if (Game.Input.WasPressed(ChatKey))
        {
            ToggleMenu(takesKeys: true);
            Game.Ui.Focus.ShowRing();
        }
    }

    protected override void LateUpdate()
    {
        overMatch.IsVisible = ui.IsShown;
        // A list that was opened over the match would cover a card of the results.
        if (overResults.IsVisible != IsOnResults)
            msgMenu.OnClose();
        // Must follow the comparison above, which needs the previous frame's value to notice the
        // change, be it to the results or back to a match.
        overResults.IsVisible = IsOnResults;
        View.Depth = IsOnResults ? UiDepth.Overlay : UiDepth.Screen;
        chatButton.Kind = msgMenu.IsVisible ? ButtonKind.Blue : ButtonKind.Navy;
        // Reconnecting goes before the countdown, but gives way while the match UI shows a text of
        // its own; a countdown still set then appears instead. With 3.2 seconds left it reads 4,
        // as the label rounds up.
        if (IsConnecting && !ui.TextMessagesDisplay.IsShowing)
            disconnectLabel.ShowReconnecting();
        else if (waitingTime is { } seconds)
            disconnectLabel.Show(seconds);
        else
            disconnectLabel.Hide();
    }

    private void OpenOnResults() => ToggleMenu(takesKeys: true);

    /// <summary>
    /// The place is set anew at each opening, since match and results put the list elsewhere. Over
    /// the match it ends at 188 + 440 = 628, just above the chat button at 640, and on the right
    /// both end at 1256.
    /// </summary>
    private void ToggleMenu(bool takesKeys)
    {
        if (msgMenu.IsVisible)
            msgMenu.OnClose();
        else if (IsOnResults)
            msgMenu.At(480, 150, 320, 370, Hang.Bottom).OnOpen(takesKeys);
        else
            msgMenu.At(IsChatOnLeft ? 24 : 936, 188, 320, 440, ChatCorner).OnOpen(takesKeys);
    }

    private void Send(string message)
    {
        msgMenu.OnClose();
        ui.OnSendMessage(message);
    }

    /// <summary>
    /// The tag is the index into the pair: 0 is the own player, 1 the rival.
    /// </summary>
    private void Say(int teamTag, string message) => (IsOnResults ? rematchBubbles : bubbles)[teamTag].TweenMessage(message);

    /// <summary>Until it has come, and if it fails, the flag stays.</summary>
    private void FetchPicture(int teamTag, string url)
    {
        // With the setting off neither picture is requested, the own one included.
        if (url.Length == 0 || !Game.PlayerSettings.UseProfilePictureInMultiplayer)
            return;
        Game.RequestLimitter.Add(TextureRequest.DownloadImage(Game, url, request =>
        {
            // The answer may come after the match has been left, when its score boards and cards
            // must no longer be touched.
            if (IsDestroyed)
                return;
            ui.ScoreBoards[teamTag].SetPicture(request.Response);
            ui.GameDone.SetPicture(teamTag, request.Response);
        }));
    }
}
