/*
 * Draws and pays the wheel's prize when the lever is pulled, then plays an animation that ends on
 * that same entry. OnEnable resets the screen to the lever, OnStartSpin books the prize and starts
 * Spin, and Spin runs the wheel, lamps and counter in turn before it swaps the lever for the DONE
 * button. The day's coins are paid separately by CollectDailyCoins, either on opening or at the
 * pull. OnBack works only while the back arrow or the DONE group is visible.
 */
namespace Vantaro;

/// <summary>The daily spin: a lever starts the wheel, whose prize comes on top of the day's coins.</summary>
public sealed class DailySpinLayer() : MenuScreen("Gift")
{
    private const int Blinks = 7;
    private const float CountSeconds = 1;

    private readonly ScreenHeader header = new("DAILY SPIN");
    private readonly CurrencyPill counter = new("coin");
    private readonly PullButton lever = new PullButton().Named("lever");
    private readonly PaperRain confetti = new();
    private readonly Prize dailyCoins = new("coin", 40);
    private readonly Label day = new("", TextStyles.Body());
    private Widget leverGroup = null!;
    private Widget doneGroup = null!;
    private SlotMachine machine = null!;
    /// <summary>
    /// Set at the pull and cleared only by OnEnable, so one showing of the screen gives one spin.
    /// </summary>
    private bool spinStarted;

    public override bool CanBeInterrupted => false;

    public ScrollWheel Wheel => machine.Wheel;

    private DailySpinConfig Config => Game.Config.Get<DailySpinConfig>();

    private int Balance => Game.Wallet.CurrencyCount(CurrencyType.Coins);

    public void OnStartSpin()
    {
        if (spinStarted)
            return;
        spinStarted = true;
        // This also blocks OnBack until the DONE group appears.
        header.Back.IsVisible = false;
        lever.IsEnabled = false;
        App.Audio.Play("press");

        // Booked before it is shown: closing the game neither loses the prize nor draws it anew.
        var before = Balance;
        // The draw is made here. With 12 prizes, 8 slow entries and a random 5, the wheel runs 12
        // + 5 - 8 = 9 fast entries and then the 8 slow ones, 17 in all. If there are more slow
        // entries than that total, no fast ones run and the wheel stops after the slow ones.
        var fastEntries = Math.Max(0, Config.Prizes.Length + Game.Random.Next(Config.Prizes.Length) - Config.RepeatTimes);
        // The index must be the sum of what Spin lets pass, or the wheel would stop on another
        // prize than the one paid. From index 3, the 17 entries lead to 20, which is entry 8 of
        // 12.
        Game.Wallet.AddCurrency(CurrencyType.Coins, Config.PrizeForIndex(Wheel.Index + fastEntries + Config.RepeatTimes));
        // Does nothing if OnEnable has already taken the day's coins.
        CollectDailyCoins();
        StartTask(Spin(fastEntries, before));
    }

    protected override Widget Build()
    {
        Add(new BannerHider());
        machine = new SlotMachine(Config, Game.Random.Next(Config.Prizes.Length));
        Wheel.OnStep += () => App.Audio.Play("wheel tick");
        lever.OnClick = OnStartSpin;
        // Green tells that letting go now will start the spin.
        lever.OnPressed = isPulled => machine.Lights.Light = isPulled ? Palette.Green : Color.White;
        leverGroup = new Widget
        {
            lever.At(1068, 202, 104, 324),
            new Label("PULL", TextStyles.Display(44).Outlined(Color.Hex(0xA81F1A), 3, 3)).At(1040, 548, 160, 56),
        };
        var tomorrow = new Label("Come back tomorrow!", TextStyles.Display(26).Colored(Palette.Yellow)) { Wraps = true };
        doneGroup = new Widget
        {
            new Panel { new Column(4) { day, dailyCoins, tomorrow.Sized(190, 76) } }.At(1036, 330, 220, 190),
            new Button("DONE", Close, ButtonKind.Orange).At(1036, 540, 220, 100),
        };
        var top = new Row(0, Align.End) { counter }.At(956, 26, 300, 44, Hang.TopRight);
        machine.At(512, 128, 504, 520);
        // Right of the character, whose face it must not cross.
        confetti.At(440, 0, 840, 720, Hang.Tall);
        return new Widget { Veil.FromRight(1000), Veil.FromTop(), confetti, header, top, machine, leverGroup, doneGroup };
    }

    /// <summary>A newcomer can't leave without a spin. Who may, gets the day's coins at once, so that leaving doesn't cost them.</summary>
    protected override void OnEnable()
    {
        spinStarted = false;
        // From the second match played on, the player may leave.
        header.Back.IsVisible = Game.PlayerSettings.MultiplayerMatchesPlayed() > 1;
        if (header.Back.IsVisible)
            CollectDailyCoins();
        lever.IsEnabled = leverGroup.IsVisible = true;
        doneGroup.IsVisible = confetti.IsVisible = false;
        // Comes after the day's coins are collected, so the counter already includes them. For a
        // newcomer they are paid at the pull and counted up together with the wheel's prize.
        UITools.ChangeText(counter.Amount, Balance);
        machine.Rest();
    }

    protected override void OnBack()
    {
        if (header.Back.IsVisible || doneGroup.IsVisible)
            Close();
    }

    protected override void LateUpdate()
    {
        // The watched point sinks by 240 units while an entry passes and jumps back up with the
        // next, so the character's look follows the entries down. The factor turns units into
        // pixels. It must stop once the DONE group shows, or it would undo the reset of the look
        // in Spin.
        if (!doneGroup.IsVisible)
            Stage?.Watch((Wheel.ScreenRect.Center + new Vector2(-160, 240 * Wheel.Travel - 180)) * App.Ui.PixelsPerUnit);
    }

    private void CollectDailyCoins()
    {
        if (!Game.Wallet.IsDailyCoinsActive)
            return;
        // The prize is read before collecting, which moves the wallet on. The day's count is read
        // after it, so the first day reads "Day 1".
        dailyCoins.Amount = Game.Wallet.CurrentPrize.Prize;
        Game.Wallet.CollectDailyCoins();
        day.Text = $"Day {Game.PlayerSettings.Model.DailyCoinsCount} bonus";
    }

    private IEnumerator<Wait> Spin(int fastEntries, int balanceBefore)
    {
        machine.Lights.Light = Color.White;
        machine.Lights.Tempo = 4;
        yield return Wait.For(Wheel.StartSpin(Config.SlowFrom, fastEntries));
        yield return Wait.For(Wheel.SlowDownSpin(Config.SlowFrom, Config.SlowTo, Config.RepeatTimes));

        machine.Lights.AreAllOn = true;
        App.Audio.Play("achievement");
        yield return Wait.For(machine.BlinkSpinBck(Blinks));

        confetti.Start();
        Stage?.Character.Motion.Act(Gesture.Triumph);
        App.Audio.Play("purchase");
        counter.Pop(1.4f, CountSeconds);
        // The money was booked at the pull, so this only counts up the label, from the balance
        // before the pull to the present one.
        yield return Wait.For(UIAnimTools.DoFillLabelFromTo(counter.Amount, balanceBefore, Balance, "{0}", CountSeconds));

        Stage?.Character.Motion.LookAt = null;
        leverGroup.IsVisible = false;
        doneGroup.IsVisible = true;
        doneGroup.SlideIn(new Vector2(40, 0));
    }
}
