/*
 * Plays back a finished stage's StageReport as a timed sequence. Show resets the clock's time
 * scale, puts the dialog on top, hides the panel's parts, poses the player on the podium and
 * starts Reveal, which brings in text, stars and prizes one after the other. OnContinue, reached
 * from the panel's button or the back action, ends it: a risen level is shown first, and LoadMenu
 * then opens the screen that the report names.
 */
namespace Vantaro;

/// <summary>The result of a stage, beside the cheering or sad player. It grants nothing, so it can be left at any moment.</summary>
public sealed class CareerWinDialog : UILayer
{
    private readonly CareerWinPanel panel;
    private ResultPodium podium = null!;
    private StageReport report = null!;
    /// <summary>
    /// Set by the first OnContinue, so that a second press or a back action can't start the level
    /// display or the menu twice. Only Show clears it.
    /// </summary>
    private bool isLeaving;

    public CareerWinDialog() => panel = new CareerWinPanel(OnContinue).At(592, 48, 640, 624);

    private CareerWinConfig Config => Game.Config.Get<CareerWinConfig>();

    public void Show(StageReport shown)
    {
        report = shown;
        isLeaving = false;
        Game.Clock.TimeScale.Reset();
        Navigation.PushModal(this);
        panel.IsVisible = true;
        // The strip starts at the level from before the match, so that Reveal can fill it up to
        // the current one. A report without that level starts at the current one.
        panel.Reset(report, report.LevelBefore ?? LevelProgressInfo.Of(Game));
        podium.Show(report.IsWon, hasTrophy: report.IsCupWon);
        // A reveal left from an earlier Show would drive the same widgets alongside the new one.
        StopTasks();
        StartTask(Reveal());
    }

    public void OnContinue()
    {
        if (isLeaving)
            return;
        isLeaving = true;

        var level = LevelProgressInfo.Of(Game);
        // Only a higher level index earns the level display: from 4 to 5 it is shown, from 4 to 4
        // the menu loads directly, as it does without a LevelBefore.
        if (report.LevelBefore is not { } before || before.LevelIndex >= level.LevelIndex)
        {
            LoadMenu();
            return;
        }
        // Leaving may interrupt the reveal; its remaining sounds and pops must not run on behind
        // the level display.
        StopTasks();
        panel.IsVisible = false;
        podium.ShowsCharacter = false;
        Game.LevelUp.DoShowLevelProgress(before, level, LoadMenu);
    }

    protected override Widget Build() => new Widget { panel };

    protected override void OnCreate() => podium = Add(new ResultPodium(Config));

    protected override void OnBack() => OnContinue();

    /// <summary>The slide is a part of <see cref="Reveal"/>, which also starts over when the dialog is open already.</summary>
    protected internal override void PlayEntrance(Arrival arrival)
    {
    }

    private static void Appear(Widget widget, float startScale, float seconds)
    {
        widget.IsVisible = true;
        widget.Alpha = 0;
        widget.FadeTo(1, seconds);
        widget.Pop(startScale, seconds);
    }

    private void LoadMenu()
    {
        podium.ShowsCharacter = true;
        Game.ScreenNavigation.LoadMain(report.ShowScreen);
    }

    private IEnumerator<Wait> Reveal()
    {
        var reward = report.Reward;
        panel.SlideIn(Config.InitialPanelOffset, Config.SlideInDuration);
        panel.Pop(Config.InitialScale, Config.SlideInDuration);
        // Slide and pop run side by side for the same time, so one wait covers both.
        yield return Wait.Seconds(Config.SlideInDuration + Config.Pause);

        Appear(panel.Text, Config.TextStartScale, Config.TextAppearDuration);
        yield return Wait.Seconds(Config.TextAppearDuration + Config.Pause);

        yield return Wait.For(LightStars(reward.ActiveStars));
        yield return Wait.Seconds(Config.Pause);

        // New stars, not lit ones: repeating a stage without beating its best lights stars but
        // leaves the level strip as it is.
        if (reward.NewStars > 0)
        {
            panel.Level.FillTo(LevelProgressInfo.Of(Game));
            yield return Wait.For(CountUp(panel.NewStars, reward.NewStars, "unlock"));
        }
        if (reward.Coins > 0)
            yield return Wait.For(CountUp(panel.Coins, reward.Coins, "coin"));
    }

    private IEnumerator<Wait> LightStars(int count)
    {
        for (var lit = 1; lit <= count; lit++)
        {
            Appear(panel.Stars.Light(lit - 1), Config.StarStartScale, Config.StarAppearDuration);
            // The rays brighten in step with the stars: with a row of three, the alpha goes to
            // 1/3, 2/3 and then 1.
            panel.Rays.FadeTo((float)lit / StarRow.Length, Config.StarDelayBetween);
            Game.Audio.Play($"star {lit}");
            yield return Wait.Seconds(Config.StarDelayBetween);
        }
        // Advice and the "Dominated!" pill lie at nearly the same height, so only one appears. A
        // count of 0 skips the loop and comes straight here.
        if (count < StarRow.Length)
        {
            panel.Advice.FadeTo(1, Config.TextAppearDuration);
            yield break;
        }

        Appear(panel.Dominated, Config.StarStartScale, Config.StarAppearDuration);
        Game.Audio.Play("applause", 0.6f);
        yield return Wait.Seconds(Config.StarAppearDuration);
    }

    private IEnumerator<Wait> CountUp(Prize prize, int amount, string sound)
    {
        Appear(prize, Config.PrizeStartScale, Config.PrizeAppearDuration);
        prize.CountTo(amount, Config.PrizeAppearDuration);
        Game.Audio.Play(sound);
        yield return Wait.Seconds(Config.PrizeAppearDuration + Config.PrizeDelayBetween);
    }
}
