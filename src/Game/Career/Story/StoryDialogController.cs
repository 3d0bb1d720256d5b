/*
 * Stages one dialogue graph: ShowWithAchivement chooses it, OnEnable starts the runner, and the
 * runner's events drive the rest. Each speech goes to the actor of its speaker's place, who
 * continues the conversation when done; questions go to the choices. The end clears the stage and
 * leads to the goal's card or straight to OnDone. The graph must be chosen before the screen is
 * switched on, because OnEnable reads it.
 */
namespace Vantaro;

/// <summary>The screen of one conversation. It runs from its start each time that the screen is switched on.</summary>
public sealed class StoryDialogController() : MenuScreen("Story")
{
    private const string PlayerNameVariable = "PlayerName";

    private readonly DialogueRunner runner = new();
    private readonly Dictionary<StoryActorPlace, StoryActorBase> actors = [];
    private readonly ChoiceUI choiceUI = new ChoiceUI().Hidden();
    private readonly AchivementDialogUI achivementUI = new AchivementDialogUI().Hidden();
    private readonly Label title = new("", TextStyles.Title, Align.Start);
    private readonly Widget content = new();
    private Button skip = null!;
    private DialogueGraph? dialogue;
    private QVStoryAchivementBase? achivement;
    private StoryActorBase? storyActor;
    private string? talkingActor;
    private Action? onComplete;
    private bool reportAchivement;
    private bool isFirstView;
    private bool isSkipped;
    /// <summary>
    /// Counts the speeches begun since the screen was switched on, for the analytics; questions
    /// don't count.
    /// </summary>
    private int lookedAtParts;

    public override bool CanBeInterrupted => false;

    private Conversations Conversations => Game.Config.Get<Conversations>();

    /// <summary>
    /// The callback is kept after it has run, so each later ending calls it again until another
    /// one, or null, replaces it.
    /// </summary>
    public void SetOnComplete(Action? callback) => onComplete = callback;

    /// <summary>Opening it is what reports the goal, and pays for it the first time.</summary>
    /// <param name="reportAchivement">The goal's card follows the last line.</param>
    public void ShowWithAchivement(QVStoryAchivementBase achivement, bool reportAchivement, bool push)
    {
        // Read before ReportAll, which raises the reported steps to at least 1 and so makes
        // IsReported true.
        isFirstView = !achivement.IsReported;
        achivement.ReportAll();
        // A goal without a conversation has been reported and paid by now, but no screen opens for
        // it.
        if (Conversations.GetDialogueTreeForAchivement(achivement) is not { } graph)
            return;
        this.achivement = achivement;
        this.reportAchivement = reportAchivement;
        dialogue = graph;
        title.Text = achivement.Name;
        if (push)
            Navigation.Push(this);
    }

    public void OnClick() => storyActor?.OnClick();

    public void OnSkip()
    {
        // Set before the ending is set off, because OnDialogueFinished hands it to the analytics.
        // Without a graph there is nothing to stop, so the ending is called directly.
        isSkipped = true;
        if (dialogue is null)
            OnDialogueFinished();
        else
            runner.Stop();
    }

    protected override Widget Build()
    {
        skip = Button.WithIcon("skip", OnSkip).At(1184, 20, 72, 54, Hang.TopRight);
        content.With(new Veil(0.5f), Veil.FromTop(), new Pressable(OnClick) { IsFocusable = false, Sound = null });
        AddSpeaker(StoryActorPlace.LeftActor, side: -1);
        AddSpeaker(StoryActorPlace.RightActor, side: 1);
        AddSpeaker(StoryActorPlace.CenterActor, side: 0);
        // The actor calls this before it continues the speech, so the lines that follow already
        // find the new name on the blackboard.
        actors[StoryActorPlace.SelectName] = Add(new NameCountryActor(ReadPlayerName));
        return content.With(choiceUI, title.At(64, 20, 900, 58, Hang.TopLeft), skip, achivementUI);
    }

    protected override void OnCreate()
    {
        Add(new BannerHider());
        runner.Speaking += OnActorSpeaking;
        runner.Asking += OnDialogueOptions;
        runner.Finished += OnDialogueFinished;
    }

    protected override void OnEnable()
    {
        isSkipped = false;
        lookedAtParts = 0;
        ClearStage();
        skip.IsVisible = true;
        achivementUI.IsVisible = false;
        // The name may have changed since the last showing, so it is read before the first line
        // can ask for it.
        ReadPlayerName();
        if (dialogue is not null)
            runner.Start(dialogue);
    }

    /// <summary>
    /// Switching the screen on again without a new ShowWithAchivement replays the conversation, but
    /// then the card shows a reward of 0 and the analytics get no report.
    /// </summary>
    protected override void OnDisable() => isFirstView = false;

    // The name screen lies over a conversation that is still on, and needs the whole picture.
    protected override void OnEnter() => content.IsVisible = true;

    protected override void OnLeave() => content.IsVisible = storyActor is not NameCountryActor;

    protected override void OnBack()
    {
        if (achivementUI.IsVisible)
            achivementUI.OnButtonClick();
        else
            OnSkip();
    }

    private void AddSpeaker(StoryActorPlace place, int side)
    {
        var speaker = Add(new StoryActor(side));
        actors[place] = speaker;
        content.Add(speaker.View);
    }

    private void ReadPlayerName() => runner.Blackboard[PlayerNameVariable] = Game.PlayerSettings.GetName();

    private void OnActorSpeaking(DialogueSpeech speech)
    {
        lookedAtParts++;
        // A speaker who is not listed gives null here and speaks from the left place.
        var actor = Conversations.Actors.GetValueOrDefault(speech.Actor);
        var changeActor = speech.Actor != talkingActor;
        if (changeActor)
        {
            // Hidden before the new speaker begins: two names can share one place, and hiding
            // afterwards would blank the new speech.
            storyActor?.Hide();
            talkingActor = speech.Actor;
            storyActor = actors[actor?.Setup.Actor ?? StoryActorPlace.LeftActor];
        }
        storyActor?.OnActorSpeaking(speech, actor, changeActor);
    }

    /// <summary>The answers stand on the side where nobody does.</summary>
    private void OnDialogueOptions(DialogueOptions options)
    {
        // The answers are 480 wide, so they span 736 to 1216 beside a left speaker and 64 to 544
        // otherwise, also when nobody has spoken yet.
        choiceUI.At(storyActor == actors[StoryActorPlace.LeftActor] ? 736 : 64, 207, 480, 300, Hang.Bottom);
        choiceUI.ShowChoices(options);
    }

    private void OnDialogueFinished()
    {
        ClearStage();
        skip.IsVisible = false;
        if (isFirstView && achivement is not null)
            Game.Analytics.ReportStoryShow(achivement.Index, isSkipped, lookedAtParts);
        // The reward here is only for show; ReportAll has paid it already, so a repeat shows 0.
        if (reportAchivement && achivement is not null)
            achivementUI.ShowAchivement(achivement, isFirstView ? achivement.Reward : 0, OnDone);
        else
            OnDone();
    }

    private void ClearStage()
    {
        storyActor?.Hide();
        storyActor = null;
        talkingActor = null;
        choiceUI.IsVisible = false;
    }

    private void OnDone()
    {
        Close();
        onComplete?.Invoke();
    }
}
