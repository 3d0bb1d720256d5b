/*
 * Builds the match overlay once and lends it to one match after another. OnCreate makes the parts
 * that need configuration and adds them all as children; Init then binds a controller, a set-up
 * and a ball, and resets what the last match left behind. While bound, the match pushes scores,
 * server and serve time in, and the buttons call back through the controller. ShowResults swaps
 * the picture for the closing screen, and Unbind lets go of the match. The pause and racket parts
 * of the class share the bound match, its set-up and the view of the boards.
 */
namespace Vantaro;

/// <summary>Everything that lies over a match. It shows nothing until a match is bound to it.</summary>
public sealed partial class MatchUI : GameComponent
{
    private readonly PointsLabel[] pointsLabels = [new(), new()];
    private readonly Widget controls = new();
    /// <summary>
    /// Null between Unbind and the next Init, so each call through it is conditional.
    /// </summary>
    private MatchControllerUiInteface? match;
    /// <summary>
    /// Made in OnCreate. Pausing raises its depth above the dialog, and closing the dialog puts it
    /// back.
    /// </summary>
    private WidgetView boardsView = null!;

    public MatchUI()
    {
        IsEnabled = false;
        // Both callbacks look up the match when pressed, so the same buttons serve each match
        // bound later.
        PauseButton = new Button("", ShowPauseMenu, ButtonKind.Navy, "pause") { Name = "pause", IsFocusable = false };
        GameDone = new MultiplayerGameDone(onRematch: () => match?.OnRematch());
    }

    public QualityLabel QualityLabel { get; } = new();
    public PositionFollower BallFollower { get; } = new();
    public TextMessagesDisplay TextMessagesDisplay { get; } = new();
    public UmpireCall UmpireCall { get; } = new();
    public Arrow Arrow { get; } = new();

    /// <summary>On the floor, where the player was asked to go.</summary>
    public BallMarker Marker { get; } = new();

    /// <summary>Where a shot comes down.</summary>
    public BallMarker BallMarker { get; } = new();

    public MultiplayerGameDone GameDone { get; }
    public QualityDisplay QualityDisplay { get; private set; } = null!;

    /// <summary>While it is hidden, the back key doesn't pause either.</summary>
    public Button PauseButton { get; }

    /// <summary>Holds the two score boards.</summary>
    public Widget SinglePlayerUI { get; } = new();

    /// <summary>By team tag.</summary>
    public ImmutableArray<UIPlayerScoreBoard> ScoreBoards { get; private set; }

    /// <summary>
    /// False clears the picture for a screen before or after the match. Each part keeps its own visibility for afterwards.
    /// </summary>
    public bool IsShown
    {
        // The controls stand for the whole picture, as the setter switches them together with the
        // rest.
        get => controls.IsVisible;
        set
        {
            controls.IsVisible = value;
            boardsView.IsEnabled = value;
            QualityLabel.IsEnabled = value;
            foreach (var label in pointsLabels)
            {
                // Passing marks are wiped in both directions, so none from before reappears when
                // the picture comes back.
                label.Hide();
                label.IsEnabled = value;
            }
            racketParts?.IsEnabled = value;
            UmpireCall.Hide();
            Arrow.IsEnabled = false;
            Marker.Hide();
            BallMarker.Hide();
        }
    }

    public void Init(MatchControllerUiInteface controller, MatchParams setUp, BallLookBase ball)
    {
        // Clears the old match first: its pause dialog closes without an answer, and its racket
        // parts are gone before IsShown would switch them on.
        Unbind();
        match = controller;
        boundSetUp = setUp;
        IsEnabled = true;
        // ShowResults leaves the picture hidden, and EndPausing the pause button, so a new match
        // has to bring both back.
        IsShown = true;
        PauseButton.IsVisible = true;
        SinglePlayerUI.IsVisible = true;
        BallFollower.Init(ball);
        InitBoards(setUp);

        var isLeftHanded = Game.PlayerSettings.Model.Handedness == HandednessSettings.LeftHand;
        // The meter goes to the left edge, or to the right one for left-handed players.
        QualityDisplay.At(isLeftHanded ? 1212 : 24, 322, 44, 316, isLeftHanded ? Hang.Right : Hang.Left);
        // A neutral meter: no skill difference, no timing error and no thumb until the first hit
        // is reported.
        QualityDisplay.SetRanges(0, 0, QualityDisplay.AmpleTime, showThumb: false);
        QualityDisplay.IsVisible = setUp.StandIn is null;
    }

    /// <summary>Its match is gone: whatever still runs ends without a callback.</summary>
    public void Unbind()
    {
        // Touches the view of the boards, so OnCreate must have run before this or Init is called.
        ClosePauseDialog();
        RemoveRacketParts();
        HideLessonAids();
        match = null;
        IsEnabled = false;
        GameDone.IsEnabled = false;
    }

    public void ShowResults(MultiplayerGameDone.GameParams results, bool offersRematch)
    {
        IsShown = false;
        // Without a rematch the buttons are disabled before the results come in.
        if (!offersRematch)
            GameDone.DisableButtons();
        GameDone.ShowAnim(results);
    }

    public void OnSendMessage(string message) => match?.OnSendMessage(message);

    /// <summary>
    /// The remainder folds tags onto the two labels, so tag 2 would share the label of tag 0. The
    /// score boards take the tag as it is.
    /// </summary>
    public PointsLabel GetPointsLabel(IBallHitter player) => pointsLabels[player.TeamTag % pointsLabels.Length];

    public void SetScores(int player, string score) => ScoreBoards[player].SetScore(score);

    public void UpdateSets(int player, int opponent)
    {
        ScoreBoards[0].SetSets(player);
        ScoreBoards[1].SetSets(opponent);
    }

    public void SetServer(IBallHitter? player)
    {
        // Null matches no tag and so clears the mark on both boards. Tag 1 marks the right board
        // and clears the left.
        for (var tag = 0; tag < ScoreBoards.Length; tag++)
            ScoreBoards[tag].IsServing = tag == player?.TeamTag;
    }

    public void SetServeTime(IBallHitter player, float time, float totalTime)
    {
        // Clears both clocks first, so that after a change of server only the new one's board
        // shows the time.
        HideServeTime();
        ScoreBoards[player.TeamTag].SetTime(time, totalTime);
    }

    public void HideServeTime()
    {
        foreach (var board in ScoreBoards)
            board.HideTime();
    }

    protected override void OnCreate()
    {
        var config = Game.Config.Get<MatchDisplayConfig>();
        // The order matters: index 0 is the left board and player 1, index 1 the right board and
        // player 2.
        ScoreBoards = [new(isLeft: true, config), new(isLeft: false, config)];
        QualityDisplay = new QualityDisplay(Game.Config.Get<HitParamsDB>());

        Add(BallFollower);
        Add(Arrow);
        Add(Marker);
        Add(BallMarker);
        foreach (var label in pointsLabels)
            Add(label);
        Add(QualityLabel);
        Add(TextMessagesDisplay);
        Add(UmpireCall);
        Add(GameDone);
        Add(new WidgetView(controls.With(PauseButton.At(24, 20, 56, 54, Hang.TopLeft), QualityDisplay)));
        boardsView = Add(new WidgetView(SinglePlayerUI.With(ScoreBoards)));
    }

    /// <summary>
    /// Passed on each frame, so the quality word knows when a banner is up.
    /// </summary>
    protected override void LateUpdate() => QualityLabel.YieldsToBanner = TextMessagesDisplay.IsShowing;

    private void InitBoards(MatchParams setUp)
    {
        ScoreBoards[0].SetNameAndFlag(setUp.Player1Name, setUp.Player1Flag);
        ScoreBoards[1].SetNameAndFlag(setUp.Player2Name, setUp.Player2Flag);
        // The boards outlive a match, so whatever the last one could have set is put back. Sets
        // are shown only when more than one game is needed to win.
        foreach (var board in ScoreBoards)
        {
            board.SetScore("0");
            board.SetSets(0);
            board.HideStar();
            board.SetPicture(null);
            board.HideTime();
            (board.ShowsSets, board.IsServing) = (setUp.GamesToWinMatch > 1, false);
        }
        // Stars with levels belong to online matches. The others stop here with the stars hidden
        // above, before the multiplayer parameters are read.
        if (setUp.MatchType != MatchType.MultiPlayer)
            return;
        ScoreBoards[0].ShowStar(LevelSystem.DisplayLevel(Game.PlayerSettings.Level()));
        ScoreBoards[1].ShowStar(LevelSystem.DisplayLevel(setUp.MultiplayerParams.OpponentLevel));
    }
}
