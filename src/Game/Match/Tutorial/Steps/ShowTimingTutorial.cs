/*
 * Scores the player's hits by their timing and ends once either of two tallies is full.
 * OnPlayerHitBall adds to the tallies during a rally and stops the coach when Progress reaches 1,
 * while DoRunTutorial serves, waits for the point to end and then reads Progress. The tallies
 * carry over from rally to rally, and it doesn't matter who wins the point.
 */
namespace Vantaro;

/// <summary>A rally in which every hit's timing is judged. Good timing passes it soon, and any timing in the end.</summary>
public sealed class ShowTimingTutorial : Tutorial
{
    private const int PointsToPass = 7;
    private const int HitsToPass = 20;
    private const float VerdictSeconds = 3;

    /// <summary>Two for each great hit, and one for each good one.</summary>
    private int goodShots;

    private int allShots;

    public override string Title => "Timing";
    public override string Advice => "Drag up or press Space just as the [FFDD66]white ring closes[-]";
    /// <summary>
    /// Three great hits and four poor ones give 6/7 and 7/20, so the result is about 0.86. It can
    /// pass 1, as 8 points give 8/7.
    /// </summary>
    public override float Progress => MathF.Max((float)goodShots / PointsToPass, (float)allShots / HitsToPass);

    public override void Init(TutorialGameType gameType)
    {
        base.Init(gameType);
        HumanPlayer.CanHitNow = true;
        TutorialPlayer.CanHitNow = true;
    }

    public override void OnPlayerHitBall(TableTennisPlayerBase player)
    {
        if (player != HumanPlayer || HumanPlayer.LastTiming is not { } timing)
            return;
        var (points, verdict, color) = Judge(timing);
        Ui.TimingHighlight.Show("", verdict, color, null, GameType.Config.TimingBubbleOffset, null, VerdictSeconds);
        goodShots += points;
        allShots++;
        if (Progress >= 1)
            TutorialPlayer.CanHitNow = false;
    }

    protected override IEnumerator<Wait> DoRunTutorial()
    {
        yield return ShowTutorialNotification("下一步，我们学习掌握时机!");
        yield return ShowTutorialNotification("对于快速而准确的击球，掌握时机滑动是至关重要的!");
        yield return ShowTutorialNotification("试着回几次适时的回击!");
        while (true)
        {
            Step = TutorialStep.Learning;
            GameType.StartServe(TutorialPlayer);
            yield return UntilAttemptEnds();
            // The inherited AwardPointTo marks each point as failed, so Progress decides here and
            // not Step.
            if (Progress >= 1)
                break;
            GameType.Board.PointOut();
            yield return ShowTutorialNotification(allShots > 0 ? "做的好，继续来几个!" : "滑动以回击!", 1);
        }
        Ui.TimingHighlight.Hide();
        yield return Wait.For(Pass("太棒了!"));
    }

    private (int Points, string Verdict, Color Color) Judge(in SwipeTiming timing)
    {
        // The better band is tested first, and a quality that only equals its lower bound falls
        // through to the next test.
        if (timing.Quality > LeastQualityOf(TimingRangeModifierType.Green))
            return (2, "好时机", Palette.Green);
        if (timing.Quality > LeastQualityOf(TimingRangeModifierType.Yellow))
            return (1, "不错的时机", Palette.Yellow);
        return (0, timing.Band.Message == "Too Soon" ? "太早了，晚些滑动" : "太晚了，早些滑动", Palette.Red);
    }

    /// <summary>
    /// If several bands share the kind, the last one counts. With none the bound is 0, which any
    /// quality above 0 passes.
    /// </summary>
    private float LeastQualityOf(TimingRangeModifierType kind)
        => Game.Config.Get<HitParamsDB>().Timing.Ranges.LastOrDefault(band => band.MinModifierType == kind)?.Quality.Min ?? 0;
}
