/*
 * Offers a single button that uses a drink if the player has one and otherwise plays a video. Show
 * pushes the dialog and sets its texts, and Update then keeps the button in step with the wait for
 * the next video. OnBuy takes the drink or starts the video, which reports back to OnComplete.
 * Both ways lead to FillUp, which sets the energy to the maximum and closes the dialog once the
 * header has counted up.
 */
namespace Vantaro;

/// <summary>Fills the energy bar for an energy drink, or for a video when the player has none.</summary>
public sealed class EnergyDialog : EnergyLayer
{
    private const string VideoName = "WatchEnergy";
    /// <summary>
    /// From this share on a refill counts as wasted: with a maximum of 30, from 27 points.
    /// </summary>
    private const float NearlyFull = 0.9f;
    private const float EmissionSeconds = 1;

    private readonly DialogFrame frame;
    private readonly EnergyCan can = new();
    private readonly Label drinks = new("", TextStyles.Dark(38));
    private readonly Box drinksPlate = new(Boxes.White.Rounded(32));
    private readonly Button ok;
    private readonly CountdownText videoWait = new();
    private readonly UIAnimationElement animation;

    public EnergyDialog()
    {
        frame = new DialogFrame(onClose: OnCancel);
        ok = new Button("", OnOk, ButtonKind.Orange) { IsGuarded = true };
        animation = Add(new UIParalelAnimation(
            new UIScaleFromToAnimation(can, 0.6f, 1, 0.35f, Ease.Overshoot),
            new UIScaleFromToAnimation(drinksPlate, 0, 1, 0.45f, Ease.Overshoot)));
    }

    /// <summary>Zero while there is a drink, or a video that pays.</summary>
    private TimeSpan TimeTillRefill => DrinkCount > 0 ? TimeSpan.Zero : Game.OpenAD.TimeTillNextReward(VideoName);

    private EnergyControlConfig Config => Game.Config.Get<EnergyControlConfig>();

    /// <summary>
    /// Reads and writes the profile's model directly. Setting it does not save, so whoever changes
    /// it must see to that.
    /// </summary>
    private float DrinkCount
    {
        get => Game.PlayerSettings.Model.EnergyDrinkCount;
        set => Game.PlayerSettings.Model.EnergyDrinkCount = value;
    }

    private bool IsNearlyFull => Game.Energy.GetCurrentEnergyPercent() >= NearlyFull;

    public void Show(string? title = null)
    {
        frame.Title = title ?? "来点能量?";
        Navigation.PushModal(this);
        Init();
        animation.Play();
    }

    public void OnOk() => OnBuy();

    public void OnBuy()
    {
        if (DrinkCount <= 0)
        {
            // Nothing is given yet; the reward waits for OnComplete.
            Game.OpenAD.ADVideo(VideoName, OnComplete);
        }
        else if (IsNearlyFull)
        {
            // The drink is kept, as the count has not been touched on this path.
            OnCancel();
            Game.Dialog.ShowOk("能量满了", "能量几乎已满!", "Ok");
        }
        else
        {
            // Must come before FillUp, which writes the new count on the plate and saves it.
            DrinkCount--;
            FillUp();
        }
    }

    /// <summary>The reward for a video. One that would be wasted is kept as a drink.</summary>
    public void OnComplete()
    {
        // Asked again here, since energy also comes back with time while the video plays.
        if (!IsNearlyFull)
        {
            FillUp();
            return;
        }
        DrinkCount++;
        // SetEnergy is not called on this path, so the new drink has to be saved here.
        Game.PlayerSettings.Save();
        App.Audio.Play("unlock");
        // The dialog stays open, and its button now offers the drink just gained.
        Init();
        animation.Play();
    }

    public void OnTopupDialogComplete(bool success)
    {
        Game.Dialog.Close();
        if (success)
            OnBuy();
    }

    protected override Widget Build() => new Widget
    {
        new Veil(),
        frame.At(320, 112, 640, 516).With(
            can.Around(320, 220, 270, 270),
            drinksPlate.At(412, 108, 108, 64).Padded(10, 0).With(drinks),
            new Label($"Fill up now, or wait {Config.SecondsToRefreshPoint} s a point", TextStyles.Body(24)).At(24, 356, 592, 36),
            ok.At(120, 408, 400, 84)),
    };

    protected override void Update()
    {
        base.Update();
        // Until the dialog has fully entered, the button stays as Init left it.
        if (IsEntered && !App.Ui.IsInputBlocked)
            RefreshButton();
    }

    private void Init()
    {
        drinks.Text = $"{DrinkCount}x";
        drinksPlate.IsVisible = DrinkCount > 0;
        RefreshButton();
    }

    private void RefreshButton()
    {
        var wait = TimeTillRefill;
        ok.Text = DrinkCount > 0 ? "使用" : "观看视频";
        // No icon for a drink, a clock while the next video is still to come, and the video sign
        // when it is ready.
        ok.Icon = DrinkCount > 0 ? "" : wait > TimeSpan.Zero ? "clock" : "video";
        // With a drink in hand the wait is zero, so a pending video does not lock the button.
        ok.IsEnabled = wait == TimeSpan.Zero;
        ok.Detail = ok.IsEnabled ? "" : videoWait.For(wait);
    }

    private void FillUp()
    {
        // The old value must be read before SetEnergy, or the header would have nothing to count:
        // from 12 of 30 it should run 12 to 30.
        var (before, max) = (Game.Energy.GetCurrentEnergyValue(), Config.MaxEnergy);
        // This saves the profile, and the drinks with it.
        Game.Energy.SetEnergy(max);
        drinks.Text = $"{DrinkCount}x";
        can.Open();
        App.Audio.Play("can");
        App.Audio.Play("energy");
        // With a header the dialog closes when the count is done, otherwise at once.
        if (HeaderEnergy is { } header)
            header.AnimateChangeEnergy(can, before, max, OnCancel, EmissionSeconds);
        else
            OnCancel();
    }
}
