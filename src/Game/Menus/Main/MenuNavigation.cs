namespace Vantaro;

/// <summary>What the roots of all menu scenes share: the hall, the music, and the staging of the topmost screen.</summary>
public abstract class MenuNavigation : NavigationManager
{
    private MenuScreen? staged;

    public MenuStage Stage { get; private set; } = null!;

    protected BackgroundMusic Music { get; } = new(isBesideMatch: false);

    protected override void Init()
    {
        Game.KeepsScreenAwake = false;
        Game.Notifications.ClearNotifications();
        Stage = Add(new MenuStage(Game));
        Add(new GameplayAchievementPopUp());
        Add(Music);
        Add(new SavingNotices());
    }

    protected virtual void Apply(Staging staging) => Stage.Show(staging);

    protected override void OnLayersShown()
    {
        var top = History.OfType<MenuScreen>().LastOrDefault(screen => screen.Staging is not null);
        if (top is not { IsEnabled: true, Staging: { } staging } || top == staged)
            return;
        staged = top;
        Apply(staging);
    }
}
