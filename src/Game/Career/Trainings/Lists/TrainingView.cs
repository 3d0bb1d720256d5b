/*
 * Holds four training pages, one per stat, and switches between them with tabs. Build creates
 * pages and tabs together; Show picks a tab by stat and pushes the screen. While enabled, it
 * listens for the end of a training and fills all pages again.
 */
namespace Vantaro;

/// <summary>Gym and practice under four tabs, below the time of the training that runs.</summary>
public sealed class TrainingView() : MenuScreen("Training")
{
    private ImmutableArray<UITabButton> tabs;
    private UITabController tabController = null!;

    /// <summary>
    /// The cast holds because Build makes each tab from a TrainingPage.
    /// </summary>
    private IEnumerable<TrainingPage> Pages => tabs.Select(tab => (TrainingPage)tab.Layer);

    public void Show(TrainedStat stat)
    {
        // Only a page's first stat is compared. A stat without a page leads to the first tab.
        tabController.SelectTab(tabs.FirstOrDefault(tab => ((TrainingPage)tab.Layer).Stat == stat) ?? tabs[0]);
        Navigation.Push(this);
    }

    protected override Widget Build()
    {
        TrainingPage[] pages =
        [
            new GymLayer(Game, AttributeType.Strength),
            new GymLayer(Game, AttributeType.Speed),
            new PractiseLayer(Game, SkillType.进攻),
            new PractiseLayer(Game, SkillType.防守),
        ];
        foreach (var page in pages)
            page.At(632 - TrainingList.Margin, 226, 624 + 2 * TrainingList.Margin, 484, Hang.Right | Hang.Tall);
        tabs = [.. pages.Select(page => new UITabButton(new Tab(page.Stat.Name, page.Stat.Icon), page))];
        tabController = new UITabController(tabs) { IsDefault = true };
        return new Widget
        {
            Veil.FromRight(),
            Veil.FromTop(),
            new ScreenHeader("GYM"),
            new TrainingTimer(Game.Training).At(632, 96, 624, 56, Hang.TopRight),
            tabController.At(632, 164, 624, 56, Hang.TopRight),
        }.With(pages);
    }

    protected override void OnEnable()
    {
        // Catches up with trainings that ended while the screen was disabled and not listening.
        GeneratePages();
        Game.Training.OnTrainingFinished += OnTrainingFinished;
    }

    protected override void OnDisable() => Game.Training.OnTrainingFinished -= OnTrainingFinished;

    private void OnTrainingFinished()
    {
        // The event comes after the points are added, so level lines and locks are worked out from
        // the new stats.
        GeneratePages();
        App.Audio.Play("unlock");
        Stage?.Character.Motion.ActOnce(Gesture.Cheer);
    }

    private void GeneratePages()
    {
        foreach (var page in Pages)
            page.GeneratePage();
    }
}
