/*
 * Shows the prize that is due or coming and lets the player collect it. UpdateView copies the
 * state of the wallet, the config and the player's settings into the widgets, both on opening and
 * just before collecting. Between those, LateUpdate refreshes only the button, which turns from a
 * countdown into an offer when the prize falls due. OnClick collects a due prize and closes the
 * screen after the dialog; otherwise it just closes.
 */
namespace Vantaro;

/// <summary>The daily prize: the coming one, the one after it, and the ladder of days that they stand on.</summary>
public sealed class DailyPrizeLayer() : MenuScreen("Gift")
{
    private readonly Sprite coinSprite = new();
    private readonly Label coinLabel = new("", TextStyles.Outlined(84));
    private readonly Label tomorrowCoins = new("", TextStyles.Display(30).Colored(Palette.Yellow));
    private readonly Row ladder = new(8);
    private readonly CountdownText countdown = new("Active in ");
    private Button collect = null!;

    public override Staging? Staging => StagingNamed("Gift") with { Gesture = Gesture.Present, Header = HeaderType.CoinsCashEnergy };

    public void UpdateView()
    {
        var wallet = Game.Wallet;
        UpdateButton();
        coinSprite.SpriteName = wallet.CurrentPrize.SpriteName;
        coinLabel.Text = TextOf(wallet.CurrentPrize);
        tomorrowCoins.Text = TextOf(wallet.NextPrize);

        var prizes = Game.Config.Get<DailyPrizesConfig>().Prizes;
        // Counted from 0, as the index of the coming day. Rungs below it are drawn as collected.
        var coming = Game.PlayerSettings.Model.DailyCoinsCount;
        // With 7 prizes this is 6. If the coming day is 3, the last rung keeps day 6 and reads
        // "Day 7"; if it is 9, the rung takes that day, reads "Day 10" and is marked as the coming
        // one.
        var last = prizes.Length - 1;
        ladder.Clear();
        // The last rung stands for every later day too.
        ladder.With(prizes.Select((prize, day) => CreateRung(prize, day < last ? day : Math.Max(last, coming), coming)));
    }

    public void OnClick()
    {
        // While the button counts down, a press on it simply leaves the screen.
        if (!Game.Wallet.IsDailyCoinsActive)
        {
            Close();
            return;
        }
        // The screen may have been open for days, and the chain be broken.
        UpdateView();
        // The labels were filled just before and aren't refreshed after collecting, so the dialog
        // still names the prize just won and the one to follow, whatever the wallet now holds as
        // current.
        Game.Wallet.CollectDailyCoins();
        App.Audio.Play("purchase");
        Game.UIDialog.ShowOk($"Won {coinLabel.Text}", $"You won {coinLabel.Text}! Return tomorrow for {tomorrowCoins.Text}!", "Ok", _ =>
        {
            Game.UIDialog.Close();
            Close();
        });
    }

    protected override Widget Build()
    {
        Add(new BannerHider());
        collect = new Button("", OnClick) { IsDefault = true };
        var words = new Column(0)
        {
            new Label("Your next prize", TextStyles.Outlined(30)),
            coinLabel,
            new Row { new Pill("", "The day after:", 44).With(tomorrowCoins) },
        };
        // The rays are 440 high around y 130, so they reach from -90 to 350 and must be clipped to
        // the card's 260.
        var card = new Box(PackCard.PlateOf(PurchaseType.Coins)) { Clips = true }.With(
            new Rays(Color.White).Around(190, 130, 440, 440),
            coinSprite.Around(190, 130, 200, 200),
            new Particle2D(Game.Config.Get<ParticlesConfig>().Sparkles).Around(190, 130, 48, 48),
            words.At(370, 10, 340, 240));
        return new Widget
        {
            Veil.FromRight(1000),
            Veil.FromTop(),
            new ScreenHeader("DAILY PRIZE"),
            card.At(496, 124, 736, 260),
            ladder.At(496, 408, 736, 148),
            collect.At(644, 588, 440, 88),
        };
    }

    protected override void OnEnable() => UpdateView();

    protected override void LateUpdate()
    {
        // Under the dialog that tells of the prize, the button stays as it was pressed.
        if (IsEntered)
            UpdateButton();
    }

    private void UpdateButton()
    {
        var isDue = Game.Wallet.IsDailyCoinsActive;
        collect.Kind = isDue ? ButtonKind.Green : ButtonKind.Red;
        collect.Text = isDue ? "Click to collect" : countdown.For(Game.Wallet.TimeTillDailyCoinsActive);
    }

    private static string TextOf(DailyPrize prize) => "$" + QVFormat.FormatWinnings(prize.Prize);

    private static Box CreateRung(DailyPrize prize, int day, int coming)
    {
        // If the coming day is 2, days 0 and 1 carry a check, day 2 stands white with dark ink to
        // stay readable, and later ones are glass. The labels add 1, so the white rung reads "Day
        // 3".
        var style = day < coming ? Boxes.Yours : day == coming ? Boxes.White : Boxes.Glass;
        var ink = day == coming ? Palette.Navy : Color.White;
        return new Box(style).Growing().With(new Column(4)
        {
            new Label($"Day {day + 1}", TextStyles.Display(22).Colored(ink)),
            new Sprite(day < coming ? "check" : prize.SpriteName).Sized(64),
            new Label($"{prize.Prize}", TextStyles.Display(28).Colored(ink)),
        });
    }
}
