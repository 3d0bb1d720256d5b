/*
 * Runs the ranked lobby's show beside the search for a rival. Present sets up a round and starts
 * Entertain, which waits out the opening, starts warm-up drills and watches Rival on each frame.
 * Once the connecting half has set Rival, Entertain plays the pot and starts the match. Present is
 * also the way back: it stops the old Entertain before a new round.
 */
namespace Vantaro;

// What the player sees and does meanwhile: the opening, the warm-up with its quiz, and the pot.
public sealed partial class MultiplayerLobbyLayer : MatchEventsDelegate
{
    private LobbyView view = null!;
    private OwnBoard ownBoard = null!;
    private RivalBoard rivalBoard = null!;
    private ScreenHeader header = null!;
    private TriviaController trivia = null!;
    private Button quiz = null!;
    private ResumableTask? show;
    private bool isWarmingUp;

    private LobbyConfig Config => Game.Config.Get<LobbyConfig>();

    /// <summary>
    /// Clearing the flag lets Entertain start another drill on a later frame, as long as there is
    /// still no rival.
    /// </summary>
    void MatchEventsDelegate.MatchComplete(TableTennisMatchController match, MatchResult result) => isWarmingUp = false;

    /// <summary>The opening is its entrance.</summary>
    protected internal override void PlayEntrance(Arrival arrival)
    {
    }

    protected override Widget Build()
    {
        ownBoard = Add(new OwnBoard(Game));
        rivalBoard = Add(new RivalBoard(Game));
        view = new LobbyView(ownBoard.Card, rivalBoard.Card);
        trivia = new TriviaController(Game).Around(640, 400, TriviaController.Width, TriviaController.Height);

        // The arrows and the space bar play the warm-up, so these two have keys of their own.
        header = new ScreenHeader(onBack: Quit) { Back = { IsFocusable = false } };
        quiz = new Button("Quiz", ToggleQuiz, ButtonKind.Violet, "help") { Detail = "key Q", IsFocusable = false, TextSize = 28 };
        return new Widget { view, header, quiz.At(926, 24, 148, 72, Hang.Top), trivia };
    }

    protected override void Update()
    {
        lobbyTimer += Game.Clock.Delta;
        // The reel is heard only until the boards move aside for the warm-up.
        rivalBoard.Ticks = !view.IsAside;
        quiz.IsVisible = Config.ShowTrivia && view.IsAside && Rival is null;
        // The key works only while the button can be seen, so it can't open the quiz during the
        // opening or the pot.
        if (quiz.IsVisible && IsEntered && Game.Input.WasPressed(Key.Q))
            quiz.Press();
        base.Update();
    }

    private void Present()
    {
        Stage!.Table.PrepareStage(room.ArenaName);
        (Navigation as MenuNavigation)?.OnGameShown(false);
        // A drill cut short may have left this set, and Entertain would then never start another
        // in the new round.
        isWarmingUp = false;
        header.IsVisible = true;
        trivia.HideAtOnce();
        rivalBoard.ShowSearch();
        view.PlayOpening(room);
        // If a rival leaves during the pot, the old task would otherwise run on and call
        // StartMatch with a Rival that has been cleared.
        show?.Stop();
        show = StartTask(Entertain());
    }

    /// <summary>
    /// The opening is waited out before Rival is looked at, so a rival found early is held back
    /// until the boards are in.
    /// </summary>
    private IEnumerator<Wait> Entertain()
    {
        yield return Wait.RealSeconds(Config.OpeningSeconds);
        var warmUpTime = Game.Clock.RealTime + Config.SecondsBeforeWarmUp;
        while (Rival is null)
        {
            // A rival who is in the room but hasn't introduced himself yet already holds back a
            // new drill. A drill that is running goes on until he is accepted.
            if (Game.Clock.RealTime >= warmUpTime && !IsConnected && !isWarmingUp)
                StartTraining();
            yield return Wait.NextFrame;
        }

        // The same length drives the pot's animation and the wait, so the match starts as the pot
        // ends.
        var seconds = room.Fee > 0 ? Config.PotSeconds : Config.FreePotSeconds;
        PlayPot(seconds);
        yield return Wait.RealSeconds(seconds);
        StartMatch(Rival);
    }

    private void StartTraining()
    {
        isWarmingUp = true;
        var setUp = MatchParams.CreateDefault(Game);
        setUp.MatchType = MatchType.HitTargets;
        setUp.ArenaName = room.ArenaName;
        setUp.HitTargetsDefinition = Config.WarmUp;
        // Brings the drill's end to MatchComplete, without which only one drill would be played in
        // a round.
        setUp.EventsDelegate = this;
        // Leaving the drill means leaving the lobby.
        setUp.WayOut = Quit;
        var drill = Stage!.Table.StartMatch(setUp);
        drill.Ui.SetPauseActive(false);
        // Score and timing meter would lie over the boards.
        drill.Ui.HitsDisplay.IsEnabled = false;
        drill.Ui.QualityDisplay.IsVisible = false;
        (Navigation as MenuNavigation)?.OnGameShown(true);
        view.ShowQuestions();
    }

    /// <summary>
    /// Clears away the header and the quiz, so neither lies over the pot in the seconds before the
    /// match.
    /// </summary>
    private void PlayPot(float seconds)
    {
        header.IsVisible = false;
        trivia.Hide();
        view.HideQuestions();
        view.PlayPot(seconds);
        ownBoard.Act(Gesture.Cheer);
        (Navigation as MenuNavigation)?.OnGameShown(true);
    }

    private void ToggleQuiz()
    {
        if (trivia.IsOpen)
            trivia.Hide();
        else
            trivia.Show();
    }
}
