/*
 * Makes the player hit a row of table zones in order, over as many rallies as it takes. The
 * DoRunTutorial coroutine serves and waits, while the hit and bounce callbacks count and judge in
 * between; they meet in Step, markerSetupIndex and missedTargets. A hit moves the index on, and
 * the last one ends the attempt as a success, which lets the coroutine leave its loop. After a
 * lost rally the index is kept, so zones already hit stay done.
 */
namespace Vantaro;

/// <summary>Targets on the coach's half, one after another. Who keeps missing a short one is shown the backspin again.</summary>
public sealed class DefenseAndAttackShotsAimTutorial : GuidedReturnTutorial
{
    /// <summary>A target that ends before this share of the half is hard to hit with topspin.</summary>
    private const float ShortDepth = 0.8f;

    private const float HitSeconds = 0.25f;
    private const float MissSeconds = 0.5f;
    private const float MarkerLift = 0.02f;

    /// <summary>After the last target, the rally goes on until it has so many hits.</summary>
    private const int ShotsInLastRally = 7;

    private int markerSetupIndex;

    /// <summary>The player's shots since the last target was hit, with the one that is flying.</summary>
    private int missedTargets;

    public override string Title => "Aim";

    public override string Advice => IsTargetShort
        ? "A short ball needs backspin: [FFDD66]drag down[-], or hold [FFDD66]Down[-] and press Space"
        : "Hit the yellow zone: [FFDD66]slant your drag[-], or hold [FFDD66]Left[-] or [FFDD66]Right[-] with Space";

    public override float Progress => (float)markerSetupIndex / MarkerSetups.Length;

    private ImmutableArray<HighlightDefinition> MarkerSetups => GameType.Config.MarkerSetups;
    /// <summary>
    /// Once the last zone is hit the index equals the length, and the clamp keeps later reads, such
    /// as the one in Advice, on the last zone.
    /// </summary>
    private HighlightDefinition Target => MarkerSetups.AtClamped(markerSetupIndex);
    /// <summary>
    /// The far edge decides: a zone centred at 0.5 with a height of 0.4 ends at 0.7 and is short,
    /// while one centred at 0.7 ends at 0.9 and is not.
    /// </summary>
    private bool IsTargetShort => Target.PositionOnTable.Y + Target.Height / 2 < ShortDepth;
    private bool ShouldShowBackSpinTutorial => IsTargetShort && missedTargets >= GameType.Config.MaxMissedTargets;

    public override void Init(TutorialGameType gameType)
    {
        base.Init(gameType);
        HumanPlayer.CanHitNow = true;
    }

    public override void OnPlayerHitBall(TableTennisPlayerBase player)
    {
        if (player == HumanPlayer)
            missedTargets++;
        if (Step == TutorialStep.StepSuccess && GameType.NumShotsInPoint >= ShotsInLastRally)
            TutorialPlayer.LetBallPass();
    }

    public override void OnBallHitObject(Vector3 position, HitObjectTag hitObject)
    {
        // Bounces of the coach's shots, and those after the verdict, neither score nor show a
        // marker.
        if (Step != TutorialStep.Learning || hitObject != HitObjectTag.Table || Ball.PlayerThatHitBall != HumanPlayer)
            return;
        var mark = position with { Y = Table.TabletopY + MarkerLift };
        if (Target.IsPositionInside(position))
        {
            Ui.BallMarker.ShowOnPos(mark, TabletopHighlight.Scored, HitSeconds);
            OnTargetHit();
            return;
        }

        Ui.BallMarker.ShowOnPos(mark, Palette.Red, MissSeconds);
        // Letting the ball pass brings the rally to its end, so that the loop in DoRunTutorial
        // comes round to the backspin guide.
        if (ShouldShowBackSpinTutorial)
            TutorialPlayer.LetBallPass();
    }

    protected override IEnumerator<Wait> DoRunTutorial()
    {
        yield return ShowTutorialNotification("接下来，尝试击中黄色标记!");
        ShowTarget();
        while (Step != TutorialStep.StepSuccess)
        {
            Step = TutorialStep.Learning;
            if (ShouldShowBackSpinTutorial)
                yield return Wait.For(GuideBackspin());
            else
                StartServe();
            yield return UntilAttemptEnds();
        }

        TutorialPlayer.CanHitNow = false;
        this.WaitAndExecute(HitSeconds, Ui.TabletopHighlight.HideHighlight);
        // Success comes while the ball is still in play, so the praise waits for the rally to
        // finish.
        yield return Wait.Until(() => !Ball.IsBallInGame);
        yield return Wait.For(Pass("完美!", 2.5f));
    }

    protected override void StartServe()
    {
        TutorialPlayer.CanHitNow = true;
        TutorialPlayer.CanAlwaysHit = true;
        base.StartServe();
    }

    /// <summary>
    /// X is a share of the full width from the middle line: 0 aims at the middle, and 0.25 halfway
    /// to the side.
    /// </summary>
    protected override void DoShowSwipePrompt() => PointAwayFrom(Table.Width * Target.PositionOnTable.X);

    private IEnumerator<Wait> GuideBackspin()
    {
        // Starts the count afresh, so the guide returns only after another full run of misses.
        missedTargets = 0;
        GameType.Board.PointOut();
        yield return Wait.For(GuideReturn(serveX: 0, "Aim Backspin", BackspinInstruction));
        TutorialPlayer.CanHitNow = HitDefensiveShot;
    }

    private void OnTargetHit()
    {
        Ui.TabletopHighlight.ChangeHighlightColour(TabletopHighlight.Scored, blink: true);
        Game.Audio.Play("coin");
        missedTargets = 0;
        Game.Debug.Log("Missed Targets = 0");
        // With 3 zones, the third hit makes the index 3 and ends the attempt; earlier hits bring
        // up the next zone after a delay that leaves the blink visible.
        if (++markerSetupIndex < MarkerSetups.Length)
            this.WaitAndExecute(HitSeconds, ShowTarget);
        else
            EndAttempt(isSuccess: true);
    }

    private void ShowTarget() => Ui.TabletopHighlight.ShowHighlight(Target, TabletopHighlight.Waiting);
}
