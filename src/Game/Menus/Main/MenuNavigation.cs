namespace Vantaro;

/// <summary>What the roots of all menu scenes share: the hall, the music, and the staging of the topmost screen.</summary>
public abstract class MenuNavigation : NavigationManager
{
    private MenuScreen? staged;

    public MenuStage Stage { get; private set; } = null!;

    protected BackgroundMusic Music { get; } = new(isBesideMatch: false);

    /// <summary>The music steps back while a match is played inside the menu.</summary>
    public void OnGameShown(bool gameShown) => Music.IsBesideMatch = gameShown;

    public void PushCurrencyStore(CurrencyType type = CurrencyType.Coins, Action<bool>? onComplete = null)
        => Layer<CurrencyPurchaseLayer>().Show(type, onComplete);

    /// <summary>The daily gift: the spin while the day's coins are due, else the ladder of prizes to come.</summary>
    public void PushDailyGift() => Push(Game.Wallet.IsDailyCoinsActive ? Layer<DailySpinLayer>() : Layer<DailyPrizeLayer>());

    /// <summary>For a screen whose staging has changed while it is shown.</summary>
    public void Restage()
    {
        staged = null;
        OnLayersShown();
    }

    protected override void Init()
    {
        Game.KeepsScreenAwake = false;
        Game.Notifications.ClearNotifications();
        Game.Network.StopServer();
        Stage = Add(new MenuStage(Game));
        Add(new GameplayAchievementPopUp());
        Add(Music);
        Add(new SavingNotices());
        Route<CurrencyStoreRequest>(request => PushCurrencyStore(request.Currency, request.OnComplete));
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
