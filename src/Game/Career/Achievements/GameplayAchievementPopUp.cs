namespace Vantaro;

/// <summary>Announces reached stages one after another over whatever screen of the menu is open. It never takes a touch.</summary>
public sealed class GameplayAchievementPopUp() : UiComponent(UiDepth.Header)
{
    private const float DisplayDuration = 5;
    private const float MoveSeconds = 0.25f;

    private static readonly Vector2 Above = new(0, -140);

    private readonly Queue<GameplayAchievement> achievementsToShow = [];
    private readonly AchievementBanner banner = new AchievementBanner().Hidden();
    private GameplayAchievement? shown;
    private int shownCount;

    /// <summary>In a drill it would lie on the score, and tell of a new level before the result does.</summary>
    private bool HasRoom
        => Game.Navigation.IsFree && Game.Navigation.GetObject<GameScreen>() is not { IsEnabled: true };

    public void ShowAchievement(GameplayAchievement achievement)
    {
        if (achievement != shown && !achievementsToShow.Contains(achievement))
            achievementsToShow.Enqueue(achievement);
    }

    /// <summary>Below titles and counters, where every screen leaves some room.</summary>
    protected override Widget Build() => new Widget { TakesInput = false }.With(banner.At(332, 76, 232, 40, Hang.Top));

    protected override void OnEnable()
    {
        Game.Achievements.OnAchievementAccomplished += ShowAchievement;
        Game.Navigation.OnLayerChanged += QueueAllThatAreDue;
        StartTask(Display());
    }

    /// <summary>What the player has seen counts as shown, even when a match has cut it short.</summary>
    protected override void OnDisable()
    {
        Game.Achievements.OnAchievementAccomplished -= ShowAchievement;
        (Parent as NavigationManager)?.OnLayerChanged -= QueueAllThatAreDue;
        Acknowledge();
    }

    /// <summary>Finds what a match has reached while no pop-up was listening, and what a purchase or a training has.</summary>
    private void QueueAllThatAreDue()
    {
        foreach (var achievement in Game.Achievements.Achievements)
            achievement.AnnounceIfDue();
    }

    private IEnumerator<Wait> Display()
    {
        while (true)
        {
            yield return Wait.Until(() => achievementsToShow.Count > 0 && HasRoom);
            var next = achievementsToShow.Dequeue();
            if (!next.ShouldShowAchievementStageCompleted)
                continue;
            Drop(next);
            yield return Wait.Seconds(DisplayDuration);
            banner.MoveTo(Above, MoveSeconds, Ease.InOut);
            Acknowledge();
            yield return Wait.RealSeconds(MoveSeconds);
            banner.IsVisible = false;
            // A further stage may have been reached while it stood.
            next.AnnounceIfDue();
        }
    }

    private void Drop(GameplayAchievement achievement)
    {
        shown = achievement;
        shownCount = achievement.AchievedStagesCount;
        banner.Title.Text = achievement.Name;
        banner.TotalAchieved.Text = $"{shownCount}/{achievement.TotalStages}";
        banner.IsVisible = true;
        banner.Offset = Above;
        banner.MoveTo(Vector2.Zero, MoveSeconds, Ease.Overshoot);
        App.Audio.Play("achievement");
    }

    private void Acknowledge()
    {
        shown?.OnShowAchievementStageCompleted(shownCount);
        shown = null;
    }
}

/// <summary>The gold plate of the pop-up.</summary>
public sealed class AchievementBanner : Box
{
    public AchievementBanner() : base(Boxes.Gold.Rounded(18).Lined(Color.White, 3)) => this.With(
        new Rays(Color.White).Around(28, 20, 72, 72),
        new Sprite("trophy") { DropColor = ButtonKind.Gold.Lip }.Around(28, 19, 32, 32),
        Title.At(52, 0, 134, 40),
        TotalAchieved.At(186, 0, 36, 40));

    public Label Title { get; } = new("", Lettering, Align.Start);
    public Label TotalAchieved { get; } = new("", Lettering, Align.End);

    private static TextStyle Lettering => TextStyles.Display(24).Outlined(ButtonKind.Gold.Lip, 2, 1);
}
