namespace Vantaro;

/// <summary>Announces reached stages one after another over whatever screen of the menu is open. It never takes a touch.</summary>
public sealed class GameplayAchievementPopUp() : UiComponent(UiDepth.Overlay)
{
    private const float DisplayDuration = 5;
    private const float MoveSeconds = 0.25f;

    private static readonly Vector2 Above = new(0, -120);

    private readonly Queue<GameplayAchievement> achievementsToShow = [];
    private readonly AchievementBanner banner = new AchievementBanner().Hidden();
    private GameplayAchievement? shown;
    private int shownCount;

    /// <summary>In a drill it would lie on the score, and tell of a new level before the result does.</summary>
    private bool HasRoom
        => Game.Navigation.Loading is not { IsCovering: true } && Game.Navigation.GetObject<GameScreen>() is not { IsEnabled: true };

    public void ShowAchievement(GameplayAchievement achievement)
    {
        if (achievement != shown && !achievementsToShow.Contains(achievement))
            achievementsToShow.Enqueue(achievement);
    }

    protected override Widget Build() => new Widget { TakesInput = false }.With(banner.At(400, 12, 480, 82, Hang.Top));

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
    public AchievementBanner() : base(Boxes.Gold.Rounded(26).Lined(Color.White, 3)) => this.With(
        new Rays(Color.White).Around(54, 41, 150, 150),
        new Sprite("trophy") { DropColor = ButtonKind.Gold.Lip }.Around(54, 40, 60, 60),
        Title.At(108, 0, 260, 82),
        TotalAchieved.At(372, 0, 84, 82));

    public Label Title { get; } = new("", Lettering, Align.Start);
    public Label TotalAchieved { get; } = new("", Lettering, Align.End);

    private static TextStyle Lettering => TextStyles.Display(36).Outlined(ButtonKind.Gold.Lip, 2.6f, 2);
}
