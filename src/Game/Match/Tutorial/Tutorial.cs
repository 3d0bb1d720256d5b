namespace Vantaro;

public enum TutorialStep { None, Learning, StepSuccess, StepFailed }

/// <summary>One lesson. It starts its own serves, says who may hit, and judges the hits and points that it is told of.</summary>
public abstract class Tutorial : GameComponent
{
    protected const float NotificationSeconds = 2;

    private const float UntilHidden = 9999;

    private bool hasSwiped;

    protected Tutorial() => IsEnabled = false;

    /// <summary>In a word, for the board.</summary>
    public abstract string Title { get; }

    /// <summary>What to do with mouse and keys, in one line.</summary>
    public abstract string Advice { get; }

    /// <summary>From 0 to 1, for a lesson that takes more than one good ball.</summary>
    public virtual float Progress => 0;

    public bool IsPassed { get; private set; }

    protected TutorialStep Step { get; set; }
    protected TutorialGameType GameType { get; private set; } = null!;
    protected TableTennisHumanPlayer HumanPlayer => GameType.HumanPlayer;
    protected TutorialPlayer TutorialPlayer => GameType.TutorialPlayer;
    protected PhysicsBall Ball => GameType.Match.Ball;
    protected MatchUI Ui => GameType.Match.Ui;

    public virtual void Init(TutorialGameType gameType) => GameType = gameType;

    public void RunTutorial()
    {
        IsEnabled = true;
        StartTask(DoRunTutorial());
    }

    /// <summary>Comes before the other player sets out for the ball.</summary>
    public virtual void OnPlayerHitBall(TableTennisPlayerBase player) { }

    /// <summary>Comes before the rules judge the touch.</summary>
    public virtual void OnBallHitObject(Vector3 position, HitObjectTag hitObject) { }

    public virtual void AwardPointTo(TableTennisPlayerBase player) => EndAttempt(isSuccess: false);

    public virtual void ShouldRepeatServe() => EndAttempt(isSuccess: false);

    protected abstract IEnumerator<Wait> DoRunTutorial();

    /// <summary>The first verdict on an attempt stays.</summary>
    protected void EndAttempt(bool isSuccess)
    {
        if (Step == TutorialStep.Learning)
            Step = isSuccess ? TutorialStep.StepSuccess : TutorialStep.StepFailed;
    }

    protected Wait UntilAttemptEnds() => Wait.Until(() => Step != TutorialStep.Learning);

    /// <summary>The coach says it at once. A lesson may wait for the end of it.</summary>
    protected Wait ShowTutorialNotification(string text, float seconds = NotificationSeconds) => Wait.For(GameType.Say(text, seconds));

    /// <param name="pointHand">Called anew for each sweep.</param>
    protected void ShowPrompt(string title, string text, Action pointHand)
    {
        ShowInstructionBubble(title, text);
        Ui.SwipePointer.OnComplete = pointHand;
        pointHand();
    }

    protected void HidePrompt()
    {
        Ui.SwipePointer.Hide(true);
        Ui.InstructionsBubble.Hide();
    }

    /// <summary>Stops the world and explains, until the player swipes. The caller lets it go on.</summary>
    /// <param name="deafSeconds">So long no swipe is taken, so that one that was meant for the flying ball doesn't skip the words.</param>
    protected IEnumerator<Wait> HoldUntilSwipe(string title, string text, Action pointHand, float deafSeconds)
    {
        GameType.Hold();
        ShowPrompt(title, text, pointHand);
        yield return Wait.RealSeconds(deafSeconds);

        Game.Debug.Log("Wait for player swipe");
        hasSwiped = false;
        HumanPlayer.OnSwipeToHit += OnSwipe;
        HumanPlayer.CanHitNow = true;
        yield return Wait.Until(() => hasSwiped);
        HumanPlayer.OnSwipeToHit -= OnSwipe;
        Game.Debug.Log("Player swiped");
    }

    protected virtual void OnSwipe(GestureTracker swipe) => hasSwiped = true;

    /// <summary>Both are glad, the coach says so, and the next lesson begins.</summary>
    protected IEnumerator<Wait> Pass(string praise, float seconds = NotificationSeconds)
    {
        IsPassed = true;
        Ui.QualityLabel.Hide();
        Game.Audio.Play("unlock");
        HumanPlayer.Body.React(Reaction.GreatPointWon, HumanPlayer.ServeCentralPosition);
        TutorialPlayer.Body.React(Reaction.PointWon, TutorialPlayer.ServeCentralPosition);
        GameType.Match.CameraCues?.OnPoint();
        yield return ShowTutorialNotification(praise, seconds);
        GameType.Match.CameraCues?.OnServe(TutorialPlayer);
        GameType.AdvanceTutorial();
    }

    private void ShowInstructionBubble(string title, string text)
        => Ui.InstructionsBubble.Show(title, text, Color.White, null, GameType.Config.InstructionBubbleOffset, null, UntilHidden);
}
