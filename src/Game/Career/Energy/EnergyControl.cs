/*
 * Keeps a pill's number and bar in step with the player's energy. LateUpdate does this until a
 * counting animation starts, then leaves both alone until it ends. The Animate methods only show a
 * change; the energy itself is changed by their callers.
 */
namespace Vantaro;

/// <summary>The header's energy. Its bolt opens the player's food, its number the food shop, its plus the energy dialog.</summary>
public sealed class EnergyControl : GameComponent
{
    private const float BarSpeed = 5;
    private const float UsualSeconds = 0.5f;

    private readonly PanelLayerControl panelControl;
    /// <summary>
    /// The whole points last written, or null when the text must be written again.
    /// </summary>
    private int? shown;

    public EnergyControl()
    {
        Pill = new CurrencyPill("energy", OnClickAddEnergy) { Bar = { IsVisible = true }, IconButton = { OnPress = PushRefillMenu } };
        Pill.AmountButton.OnPress = PushShop;
        panelControl = Add(new PanelLayerControl(Pill, "count tick"));
    }

    /// <summary>What is seen of it; its owner puts it into a header.</summary>
    public CurrencyPill Pill { get; }

    public bool CanUpdate => !panelControl.IsAnimating;
    public string EnergyFormatString => "{0}/" + MaxEnergy;

    private float MaxEnergy => Game.Config.Get<EnergyControlConfig>().MaxEnergy;
    private float Energy => Game.Energy.GetCurrentEnergyValue();
    /// <summary>
    /// Capped because food can lift the energy above the maximum.
    /// </summary>
    private float Fill => Math.Min(Energy / MaxEnergy, 1);

    public void UpdateEnergy(bool force)
    {
        // Compares whole points, so 7.2 growing to 7.9 does not rewrite the text.
        if (shown == (int)Energy && !force)
            return;
        shown = (int)Energy;
        Pill.Amount.Text = string.Format(EnergyFormatString, shown);
    }

    public void OnClickAddEnergy() => Game.EnergyDialog.Show();

    public void PushShop() => Game.Navigation.Open(new ItemShopRequest(ItemType.Food));

    public void PushRefillMenu() => Game.EnergyRefillDialog.ShowOwnedEnergyRefills(isPushedAlready: false);

    public void AnimateChangeEnergy(Widget visibleWidget, float from, float to, Action? onComplete = null, float duration = UsualSeconds)
    {
        // The animation writes its own numbers into the pill, so the first update after it must
        // not be skipped.
        shown = null;
        panelControl.ShowParticlesOnFill(visibleWidget, new CounterChange(from, to, EnergyFormatString, MaxEnergy), duration, onComplete);
    }

    /// <summary>For energy that is about to be spent.</summary>
    public void AnimateSpendEnergy(Widget visibleWidget, float spent, Action? onComplete = null, float duration = UsualSeconds)
        => AnimateChangeEnergy(visibleWidget, Energy, Math.Max(0, Energy - spent), onComplete, duration);

    /// <summary>
    /// Here the energy is already gone: with 20 left after spending 6, it counts from 26 to 20.
    /// </summary>
    public void AnimateSpendEnergyAlreadySpent(Widget visibleWidget, float spent, Action? onComplete = null, float duration = UsualSeconds)
        => AnimateChangeEnergy(visibleWidget, Energy + spent, Energy, onComplete, duration);

    protected override void OnEnable()
    {
        UpdateEnergy(force: true);
        Pill.AmountButton.IsEnabled = true;
        // Set at once, so the bar does not glide up from an old value.
        Pill.Bar.Fill = Fill;
    }

    protected override void LateUpdate()
    {
        // Stands before the check below, so the button follows the food during an animation too.
        Pill.IconButton.IsEnabled = Game.Food.IsAnyOwned;
        if (!CanUpdate)
            return;
        UpdateEnergy(force: false);
        // Closes a share of the gap each frame, about 8% at 60 frames a second, so it slows as it
        // nears the goal.
        Pill.Bar.Fill = MathEx.Lerp(Pill.Bar.Fill, Fill, Game.Clock.RealDelta * BarSpeed);
    }
}
