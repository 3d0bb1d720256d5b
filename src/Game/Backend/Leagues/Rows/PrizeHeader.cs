/*
 * Writes a range's name and, as one text, its coins and cash; both currencies are named even at
 * zero, unlike the pills of PrizeAmounts.
 */
namespace Vantaro;

/// <summary>The head of a rank range on the segmented screen.</summary>
public sealed class PrizeHeader : Box
{
    private readonly Label prizeName = new("", TextStyles.Outlined(27), Align.Start) { ObeysMarks = false };
    private readonly Label prizeRewards = new("", TextStyles.Outlined(24).Colored(Palette.Yellow));

    public PrizeHeader() : base(Boxes.Blue) => Add(new Row { prizeName.Growing(), prizeRewards }.Padded(18, 0));

    public void Init(string name, int coins, int cash)
    {
        prizeName.Text = name;
        prizeRewards.Text = $"{QVFormat.FormatWinnings(coins)} coins, {QVFormat.FormatWinnings(cash)} cash";
    }
}
