/*
 * Shows the results and holds the player until they have been told. ShowAnim and ShowDrawAnim both
 * go through Show, which resets the widgets to the state before the match and starts PlayAll. That
 * task plays the steps one after another, then sets AnimFinished and brings up the continue
 * button. Only from then on does OnContinue close the screen and run OnDone. The rematch and
 * message buttons are steered from outside and don't depend on the steps.
 */
namespace Vantaro;

public enum RematchStatus { None, Unknown, Accepted, Declined }

/// <summary>The results of a match: who has won and what it has brought, told step by step, and then the way on.</summary>
public sealed partial class MultiplayerGameDone : UiComponent
{
    /// <summary>
    /// Indexed by team tag, with the local player at 0 on the left.
    /// </summary>
    private readonly ResultsCard[] cards = [new(isLeft: true), new(isLeft: false)];
    private readonly Label headline = new("", TextStyles.Outlined(76));
    private readonly Box headlinePlate = new(Boxes.Glass.Rounded(30));
    private readonly ProgressPanel level = new(Boxes.GoldFill);
    private readonly ProgressPanel mission = new(Boxes.GreenFill);
    private readonly Widget progress = new();
    /// <summary>
    /// Parent of the flying tokens, which start from its middle.
    /// </summary>
    private readonly Widget pots = new();
    private readonly Row buttons = new(12);
    private readonly Button rematchButton;
    private readonly Button messageButton;
    private readonly ContinueButton touchToContinue;
    /// <summary>
    /// Never null, so the steps and OnContinue can read it without a check.
    /// </summary>
    private GameParams shown = new();

    public MultiplayerGameDone(Action onRematch)
    {
        IsEnabled = false;
        rematchButton = new Button("Rematch", onRematch, ButtonKind.Green) { IsGuarded = true };
        // The event is read at the press, so handlers added after the constructor are called too.
        messageButton = Button.WithIcon("chat", () => OnMessagesOpen?.Invoke());
        touchToContinue = new ContinueButton("Touch to continue", OnContinue) { TextSize = 28 };
    }

    public event Action? OnMessagesOpen;

    /// <summary>
    /// True from the end of the last step until OnContinue or the next Show.
    /// </summary>
    public bool AnimFinished { get; private set; }
    public bool OffersMessages => buttons.IsVisible;

    /// <summary>The second line of a button that would start another match.</summary>
    public string RematchCost { get; set; } = "";

    public void ShowAnim(GameParams results) => Show(results, results.Score, results.Cutscenes());

    /// <summary>
    /// Without steps PlayAll reaches its end at once, and the player can go on straight away.
    /// </summary>
    public void ShowDrawAnim(GameParams results) => Show(results, "Draw", []);

    public void OnContinue()
    {
        // Touches and the back button both end up here, and both are ignored while steps are
        // playing.
        if (!AnimFinished)
            return;
        (AnimFinished, IsEnabled) = (false, false);
        // Runs last: the flags are already down, so a second call does nothing, and a handler that
        // shows new results doesn't have them closed again.
        shown.OnDone?.Invoke();
    }

    public void SetPicture(int teamTag, Texture? picture) => cards[teamTag].SetPicture(picture);

    public void AddToCard(int teamTag, Widget line) => cards[teamTag].AddLine(line);

    /// <summary>
    /// Hides the whole row, which also turns OffersMessages false.
    /// </summary>
    public void DisableButtons() => buttons.IsVisible = false;

    /// <summary>
    /// Leaves the message button in place.
    /// </summary>
    public void DisableRematchOnly() => rematchButton.IsVisible = false;

    public void RematchSent()
    {
        (rematchButton.Text, rematchButton.Detail) = ("Sent", "");
        rematchButton.Kind = ButtonKind.Blue;
        // Keeps the request from being sent twice; UpdateButtons enables the button again.
        rematchButton.IsEnabled = false;
    }

    /// <summary>
    /// RematchCost is read here, so it has to be set before the call to appear on the button.
    /// </summary>
    public void UpdateButtons(RematchStatus status)
    {
        (rematchButton.Text, rematchButton.Detail, rematchButton.Kind) = status switch
        {
            RematchStatus.Unknown => ("Rematch", RematchCost, ButtonKind.Green),
            RematchStatus.Accepted => ("Accept Rematch", RematchCost, ButtonKind.Blue),
            _ => ("Rematch Declined", "", ButtonKind.Red),
        };
        rematchButton.IsEnabled = true;
    }

    protected override Widget Build() => new Widget
    {
        Veil.FromTop(220),
        new Veil(new BoxStyle(Color.Clear, Palette.Night.Faded(0.94f))).At(0, 420, 1280, 300, Hang.Bottom | Hang.Wide),
        headlinePlate.Around(640, 84, 300, 104, Hang.Top).With(headline),
        cards[0].At(24, 696 - ResultsCard.Height, ResultsCard.Width, ResultsCard.Height, Hang.Bottom),
        cards[1].At(876, 696 - ResultsCard.Height, ResultsCard.Width, ResultsCard.Height, Hang.Bottom),
        new Column(18, Align.End)
        {
            progress.Sized(408, 88).With(level, mission),
            buttons.Sized(408, 72).With(rematchButton.Sized(324, 72), messageButton.Sized(72)),
        }.At(436, 404, 408, 200, Hang.Bottom),
        touchToContinue.Around(640, 658, 320, 60, Hang.Bottom),
        pots,
    };

    protected override void Update()
    {
        if (Game.Navigation.ShouldGoBack)
            OnContinue();
    }

    /// <summary>
    /// The cast drops the progress, so 4.7 is shown as the level with index 4.
    /// </summary>
    private static string LevelText(float level) => $"Level {LevelSystem.DisplayLevel((int)level)}";

    private void Show(GameParams results, string title, IEnumerable<ResultsCutscene> cutscenes)
    {
        // Ends a run that is still going; otherwise its remaining steps would play over the new
        // results.
        StopTasks();
        // Must be set before PlayAll starts, since the steps read their values from it.
        shown = results;
        IsEnabled = true;
        AnimFinished = false;
        touchToContinue.IsVisible = false;
        (headline.Text, headlinePlate.IsVisible) = (title, title.Length > 0);
        cards[0].Fill(results.Name1, results.Flag1, results.Elo1, results.Level1, results.HideStars);
        cards[1].Fill(results.Name2, results.Flag2, results.Elo2, results.Level2, results.HideStars);
        // Starts at the old level, for example 0.4 of the bar for 3.4, so that AddSkill has
        // something to fill.
        level.Fill(results.PrevLevelName, LevelText(results.PrevLevel), results.PrevLevel % 1);
        mission.Fill(results.MissionName, "", results.PrevMissionProgress);
        (mission.IsVisible, level.IsVisible) = (results.IsMissionProgressed, !results.IsMissionProgressed);
        // Removes tokens that were still in flight from an earlier run.
        pots.Clear();

        headlinePlate.Pop(from: 0.4f, 0.4f);
        cards[0].SlideIn(new Vector2(-80, 0), 0.3f);
        cards[1].SlideIn(new Vector2(80, 0), 0.3f);
        progress.SlideIn(new Vector2(0, 40), 0.3f, delay: 0.1f);
        StartTask(PlayAll(cutscenes));
    }

    /// <summary>
    /// Waits for each step before it asks for the next. CutsceneSeconds needs an entry for each
    /// step that is played, or the lookup throws and the continue button doesn't appear.
    /// </summary>
    private IEnumerator<Wait> PlayAll(IEnumerable<ResultsCutscene> cutscenes)
    {
        foreach (var cutscene in cutscenes)
            yield return Wait.For(Play(cutscene, Game.Config.Get<MatchResultsConfig>().CutsceneSeconds[cutscene]));

        // The star changes only after all steps, so it doesn't give the new level away early.
        if (shown.IsNextLevelReached)
        {
            cards[0].Star.Text = $"{LevelSystem.DisplayLevel((int)shown.CurrentLevel)}";
            cards[0].Star.Pop(from: 1.6f, 0.4f);
        }
        AnimFinished = true;
        touchToContinue.Appear();
    }
}
