/*
 * Offers more balls after a failed drill and reports one answer through the callback given to
 * Show. LateUpdate counts the time down, and at its end the frame fades out and the answer is no.
 * A purchase runs straight through Buy or, when the currency is short, by way of the store and
 * back through OnEnter. These paths all end in Finish, while isAnimating keeps them from
 * overlapping.
 */
namespace Vantaro;

/// <summary>After a failed drill, more balls for a price, while a ring around it runs out. Its answer comes once.</summary>
public sealed class ChallengeFailDialog : UILayer
{
    private const float InSeconds = 0.4f;
    private const float OutSeconds = 0.3f;
    private const float RingWidth = 16;

    private readonly DialogFrame frame = new();
    private readonly Label price = new("", TextStyles.Display(52));
    private readonly Button buy;
    private readonly Button ok;
    private Action<bool>? onDone;
    /// <summary>
    /// Set while the frame is animated or a payment runs. Clicks, Back and the timer are ignored
    /// meanwhile.
    /// </summary>
    private bool isAnimating;

    /// <summary>The timer stands while the player is in the store.</summary>
    private bool isInStore;
    /// <summary>
    /// Seconds spent so far. With 10 allowed, 4 spent leave Fill at 0.6.
    /// </summary>
    private float time;

    public ChallengeFailDialog()
    {
        buy = new Button("MORE BALLS", OnPurchaseBallsClick, ButtonKind.Orange, "ball").Sized(320, 80);
        ok = new Button("Ok", OnOk).Sized(200, 80);
    }

    /// <summary>The share of the time that is left.</summary>
    public float Fill => 1 - MathEx.Clamp01(time / Config.AllowedDurationToPress);

    private TrainingOffersConfig Config => Game.Config.Get<TrainingOffersConfig>();
    private bool CanAfford => Game.Wallet.CanBuyItemWithPrice(Config.PriceForBalls, Config.CurrencyForBalls);

    /// <param name="onDone">Told whether balls were bought, when the dialog has closed.</param>
    public void Show(string title, Action<bool> onDone)
    {
        this.onDone = onDone;
        frame.Title = title;
        price.Text = $"{Config.PriceForBalls}";
        ok.IsVisible = false;
        isInStore = false;
        time = 0;
        frame.Scale = 1;
        frame.Alpha = 1;
        Navigation.PushModal(this);
        Play(UIAnimTools.DoWaitRealTime(InSeconds));
    }

    public void OnPurchaseBallsClick()
    {
        if (isAnimating || !IsEntered)
            return;
        if (CanAfford)
        {
            Buy();
            return;
        }
        // Ok appears only on this path. OnEnter reads the flag to tell a return from the store
        // from the first opening.
        isInStore = true;
        ok.IsVisible = true;
        Game.Dialog.ShowNotEnoughCoins(Config.PriceForBalls, Config.CurrencyForBalls);
    }

    public void OnOk()
    {
        if (!isAnimating)
            Finish(hasBought: false);
    }

    protected override Widget Build() => new Widget
    {
        new Veil(),
        frame.At(320, 130, 640, 460).With(
            new Drawing(DrawTimer) { new Row(8) { new Sprite(Config.CurrencyForBalls.SpriteName).Sized(72), price } }
                .Around(320, 208, 210, 210),
            new Row(24) { ok, buy }.At(28, 346, 584, 80)),
    };

    protected override void OnEnter()
    {
        if (!isInStore)
            return;
        isInStore = false;
        ok.IsVisible = false;
        // Coming back with enough currency completes the purchase without another click; otherwise
        // the countdown goes on from where it stood.
        if (CanAfford)
            Buy();
    }

    protected override void OnBack() => OnOk();

    protected override void LateUpdate()
    {
        if (isAnimating || !IsEntered)
            return;
        time += Game.Clock.RealDelta;
        if (Fill <= 0)
            Play(UIAnimTools.DoFadeFromTo(frame, 1, 0, OutSeconds), () => Finish(hasBought: false));
    }

    private void DrawTimer(Canvas canvas, Rect area)
    {
        // The radius runs to the middle of the stroke: an area 210 wide gives (210 - 16) / 2 = 97.
        var radius = (area.Width - RingWidth) / 2;
        canvas.Box(area, BoxStyle.Ring(Boxes.Track.Top, RingWidth, area.Width));
        canvas.Arc(area.Center, radius, 0, MathF.Tau * Fill, RingWidth, Palette.Yellow);
    }

    private void Buy()
    {
        // Set here and not only in Play, because the shrinking starts in the payment's callback
        // and a second click or the timer could come before it.
        isAnimating = true;
        Game.Menu?.SetHeader(HeaderType.CoinsCashEnergy);
        App.Audio.Play("purchase");
        new Payment(Energy: 0, Config.PriceForBalls, Config.CurrencyForBalls)
            .Pay(Game, buy, () => Play(UIAnimTools.DoScaleFromTo(frame, 1, 0, OutSeconds, Ease.In), () => Finish(hasBought: true)));
    }

    private void Play(IEnumerator<Wait> animation, Action? onComplete = null)
    {
        // A stopped animation never reaches its own reset of isAnimating, but the new one sets and
        // clears the flag itself.
        StopTasks();
        StartTask(Steps());

        IEnumerator<Wait> Steps()
        {
            isAnimating = true;
            yield return Wait.For(animation);
            isAnimating = false;
            onComplete?.Invoke();
        }
    }

    private void Finish(bool hasBought)
    {
        // The field is emptied before the call, so a second Finish reports nothing, and a callback
        // that shows the dialog again keeps its new handler.
        var callback = onDone;
        onDone = null;
        Game.Menu?.SetHeader(HeaderType.None);
        Close();
        callback?.Invoke(hasBought);
    }
}
