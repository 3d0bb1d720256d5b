/*
 * Offers one pack and credits it when its video is completed. Update asks the price and the
 * waiting time anew each frame, so the button follows both without being told of a change. A press
 * hands OnComplete to the ad player as its callback, and that method credits the pack and plays
 * the effects.
 */
namespace Vantaro;

/// <summary>A pack on offer: its card, and under it the button for the video that pays it. It starts no purchase.</summary>
public sealed class CurrencyPurchaseButton : Widget
{
    /// <summary>All packs share this video, and so its hour.</summary>
    public const string VideoName = "WatchCurrency";

    private readonly Game game;
    private readonly InAppObject pack;
    private readonly PackCard card;
    private readonly Button watch;
    private readonly CountdownText wait = new();

    public CurrencyPurchaseButton(Game game, InAppObject pack)
    {
        this.game = game;
        this.pack = pack;
        card = new PackCard(pack);
        watch = new Button("", OnWatchAd, ButtonKind.Orange);
        Size = new Vector2(660, 312);
        this.With(card.At(0, 0, 660, 194), watch.At(150, 216, 360, 80));
    }

    public void OnWatchAd() => game.OpenAD.ADVideo(VideoName, OnComplete);

    protected override void Update(float seconds)
    {
        var price = game.Purchases.GetFormatedPrice(pack.ProductId);
        var timeLeft = game.OpenAD.TimeTillNextReward(VideoName);
        // The waiting time belongs to the shared video name, so a video watched for one pack
        // starts the countdown on the others too.
        var isReady = timeLeft == TimeSpan.Zero;
        watch.Text = price.Length > 0 ? price : "观看视频";
        watch.IsEnabled = isReady && pack.IsPaidByVideo;
        watch.Icon = isReady ? "video" : "clock";
        watch.Detail = isReady ? "" : wait.For(timeLeft);
    }

    private void OnComplete()
    {
        // The credit comes before the effects and doesn't depend on them: without a menu the
        // flying money is skipped, but the pack is paid.
        game.Purchases.Credit(pack);
        game.Audio.Play("purchase");
        card.Pile.Pop(1.3f, 0.4f);
        foreach (var (currency, amount) in pack.GetAmounts())
            game.Menu?.GetCoinControlForCurrency(currency).AnimateGetMoney(card.Pile, amount);
    }
}
