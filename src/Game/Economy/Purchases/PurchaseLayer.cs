/*
 * Shows the progress of one store purchase. PurchaseItem opens the screen and places the order,
 * and the store's answer arrives in PurchaseCompleteDelegate. Success leads to the celebration, a
 * cancel ends the screen, and trouble leads to one automatic restore and then to an error panel
 * with buttons. Each of these paths ends in CallOnComplete, which hands over the last response or
 * closes the screen. The money itself is credited by PurchaseManager, which listens to the same
 * store event.
 */
namespace Vantaro;

/// <summary>Accompanies a purchase from the platform's store: waits, tries to restore, or shows the pack. It credits nothing.</summary>
public sealed class PurchaseLayer : UILayer
{
    private const float RestoreSeconds = 5;
    private const float CounterSeconds = 0.75f;

    private readonly Label mainLabel = new("", TextStyles.Display(30)) { Wraps = true };
    private readonly LoadingRing ring = new();
    private readonly Row buttons = new(24);
    private readonly DialogFrame waiting = new("Purchase");
    private readonly Widget celebration = new();
    private Action<PurchaseResponse>? onComplete;
    private PurchaseResponse response;
    private bool isRestoring;
    /// <summary>
    /// The header to put back after the celebration; null while no celebration has changed it.
    /// </summary>
    private HeaderType? headerBefore;

    public override bool CanBeInterrupted => false;

    /// <param name="whenDone">With it, closing the screen is its affair.</param>
    public void PurchaseItem(InAppObject item, Action<PurchaseResponse>? whenDone = null)
    {
        onComplete = whenDone;
        // Until the store answers, the result counts as canceled, so leaving early reports a
        // cancel for this product.
        response = new PurchaseResponse(item.ProductId, PurchaseResponseCode.Canceled);
        isRestoring = false;
        // The order matters: OnEnable subscribes to the store, and a store may answer inside
        // BuyProduct. Showing the waiting panel after the order would also cover that answer.
        Navigation.Push(this);
        ShowPanel("Waiting for the store...", isBusy: true);
        Game.Purchases.BuyProduct(item.ProductId);
    }

    /// <summary>
    /// Asks the store to restore and places no second order.
    /// </summary>
    public void OnRetry() => ShowRestoringPurchases("Retrying Purchase. ");

    public void OnContactUs()
    {
        CallOnComplete();
        SupportForms.OpenBugReport(Game);
    }

    protected override Widget Build() => new Widget
    {
        new Veil(0.8f),
        waiting.At(320, 180, 640, 360).With(new Column(16)
        {
            ring.Sized(64),
            mainLabel.Sized(568, 120),
            buttons.With(
                new Button("Contact us", OnContactUs).Sized(280, 80),
                new Button("Retry", OnRetry, ButtonKind.Orange).Sized(280, 80)),
        }),
        celebration.At(310, 263, 660, 194),
    };

    protected override void OnEnable()
    {
        // Syncing is held off for as long as this screen is enabled; OnDisable must turn it on
        // again.
        Game.SnapshotSyncManager.CanSync = false;
        Game.Purchases.Store.OnPurchaseComplete += PurchaseCompleteDelegate;
    }

    protected override void OnDisable()
    {
        Game.SnapshotSyncManager.CanSync = true;
        Game.Purchases.Store.OnPurchaseComplete -= PurchaseCompleteDelegate;
    }

    /// <summary>A store that never answers must not hold the player. What it delivers later is credited all the same.</summary>
    protected override void OnBack()
    {
        // Going back does nothing during the celebration, which ends by itself.
        if (waiting.IsVisible)
            CallOnComplete();
    }

    private void PurchaseCompleteDelegate(PurchaseResponse answer)
    {
        response = answer;
        // Stops the time-out, which would otherwise put its error over this answer, and also a
        // celebration that is still running.
        StopTasks();
        var trouble = answer.ResponseCode switch
        {
            PurchaseResponseCode.AlreadyOwned => "Item Already Owned. ",
            PurchaseResponseCode.ConsumeFailed => "Item not consumed. ",
            PurchaseResponseCode.UnknownError or PurchaseResponseCode.Failed => "Error happened. ",
            _ => null,
        };
        // A success for a product that the catalogue doesn't know has no trouble text either, so
        // it ends the screen without a celebration, as a cancel does.
        if (answer.Success && Game.Purchases.Catalogue.FindInAppForId(answer.ProductId) is { } pack)
            StartTask(ShowSuccessfullyBuyItem(pack));
        else if (trouble is null)
            CallOnComplete();
        else if (isRestoring)
            ShowError(trouble);
        else
            ShowRestoringPurchases(trouble);
    }

    private void ShowRestoringPurchases(string text)
    {
        // Makes the next trouble end in the error panel instead of another restore. On a desktop,
        // Buy fails at once, the restore gives no answer, and the error appears after 5 seconds.
        isRestoring = true;
        ShowPanel(text + "Trying Again...", isBusy: true);
        // First, so that a store which answers at once ends the wait too.
        StartTask(TimeOut());
        Game.Purchases.RestorePurchases();
    }

    private IEnumerator<Wait> TimeOut()
    {
        yield return Wait.Seconds(RestoreSeconds);
        ShowError("Response timed out. ");
    }

    private void ShowError(string text) => ShowPanel(text + "Please retry or contact us for assistance!", isBusy: false);

    private void ShowPanel(string text, bool isBusy)
    {
        celebration.IsVisible = false;
        waiting.IsVisible = true;
        mainLabel.Text = text;
        ring.IsVisible = isBusy;
        buttons.IsVisible = !isBusy;
    }

    private IEnumerator<Wait> ShowSuccessfullyBuyItem(InAppObject pack)
    {
        var menu = Game.Menu;
        var card = new PackCard(pack, useCurrency: false);
        // Keeps the first header if a second delivery starts a celebration before the header was
        // put back.
        headerBefore ??= menu?.GetActiveHeaderType();
        waiting.IsVisible = false;
        celebration.IsVisible = true;
        celebration.Clear();
        celebration.With(new Rays(Palette.Gold).Around(330, 97, 1000, 1000), card);
        App.Audio.Play("purchase");
        yield return Wait.For(UIAnimTools.DoScaleFromTo(celebration, 0.4f, 1, 0.35f, Ease.Overshoot));
        yield return Wait.Seconds(0.25f);

        // Amounts of zero are left out. A pack of 500 coins and 20 tokens shows the coin header,
        // waits 0.75 seconds, then does the same for the tokens.
        foreach (var (currency, amount) in pack.GetAmounts())
        {
            menu?.SetHeader(currency.Header);
            menu?.GetCoinControlForCurrency(currency).AnimateGetMoney(card, amount);
            yield return Wait.Seconds(CounterSeconds);
        }
        yield return Wait.Seconds(1);
        yield return Wait.For(UIAnimTools.DoScaleFromTo(celebration, 1, 0, 0.2f, Ease.In));
        CallOnComplete();
    }

    private void CallOnComplete()
    {
        if (headerBefore is { } header)
            Game.Menu?.SetHeader(header);
        // The fields are cleared before the callback runs, so that a callback which starts another
        // purchase here doesn't have its new onComplete wiped.
        var callback = onComplete;
        (onComplete, headerBefore) = (null, null);
        if (callback is null)
            Close();
        else
            callback(response);
    }
}
