/*
 * Shows a price and whether the player can pay it. Show stores the price, and Refresh compares it
 * with the current energy in each update, so the pill changes its look by itself when the energy
 * suffices.
 */
namespace Vantaro;

/// <summary>A price in energy. While the player lacks it, it is red and counts down to the moment when there is enough.</summary>
public sealed class EnergyCost : Pill
{
    private static readonly BoxStyle Affordable = Boxes.Pill with { Top = Palette.Night, Bottom = Palette.Night };
    /// <summary>
    /// Must stay below Affordable: static fields are initialised in textual order, and this one is
    /// derived from it.
    /// </summary>
    private static readonly BoxStyle Lacking = Affordable.Lined(Palette.Red, 3);

    private readonly Game game;
    private readonly Sprite clock = new Sprite("clock").Sized(24);
    private readonly Label timeLeft = new("", TextStyles.Display(22));
    private readonly CountdownText countdown = new();
    private int cost;

    public EnergyCost(Game game) : base("bolt", "")
    {
        this.game = game;
        this.With(clock, timeLeft);
    }

    public void Show(int energy)
    {
        cost = energy;
        Label.Text = $"{energy}";
        // A price of zero hides the whole pill.
        IsVisible = energy > 0;
        // Needs the new cost, so it comes after the assignment above.
        Refresh();
    }

    protected override void Update(float seconds) => Refresh();

    private void Refresh()
    {
        var isLacking = !game.Energy.HasEnoughEnergy(cost);
        (clock.IsVisible, timeLeft.IsVisible) = (isLacking, isLacking);
        Style = isLacking ? Lacking : Affordable;
        Icon.Color = isLacking ? Palette.Red : Palette.Energy;
        Label.Color = isLacking ? Palette.Red : Color.White;
        if (isLacking)
            timeLeft.Text = countdown.For(game.Energy.TimeTillEnergy(cost));
    }
}
