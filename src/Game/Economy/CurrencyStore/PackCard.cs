/*
 * Builds the card of a pack once, in the constructor: the plate follows the pack's type, the pile
 * its style name, and the labels its amounts. The pile is public so that the store's button can
 * pop it and let money fly from it. PlateOf also colours cards that show no pack, such as the
 * daily prize.
 */
namespace Vantaro;

/// <summary>A pack as a bright card of 660 x 194: its pile, and what it gives.</summary>
public sealed class PackCard : Box
{
    /// <param name="useCurrency">One label for the last amount, in place of one for each.</param>
    public PackCard(InAppObject pack, bool useCurrency = true) : base(PlateOf(pack.Type))
    {
        var amounts = pack.GetAmounts().ToList();
        // With two amounts and useCurrency set, only the second is named. A pack without amounts
        // gets no label.
        var texts = useCurrency
            ? amounts.TakeLast(1).Select(each => CreateLabel(TextOf(each.Currency, each.Amount), 56))
            : amounts.Select(each => CreateLine(each.Currency, each.Amount));
        UITools.ChangeStyle(Pile, pack.StyleName);
        // The rays are 330 high around y 97, so they reach from -68 to 262 and would spill over a
        // card of 194.
        Clips = true;
        this.With(
            new Rays(Color.White.Faded(0.9f)).Around(170, 97, 330, 330),
            Pile.Around(170, 94, 200, 176),
            new Column(4).With(texts).At(310, 10, 330, 174));
    }

    public Sprite Pile { get; } = new("money 4");

    public static BoxStyle PlateOf(PurchaseType type) => type switch
    {
        PurchaseType.QVDollars => Boxes.Plate(0xB4F5B0, 0x35B866, 24),
        PurchaseType.Tokens => Boxes.Plate(0xD9B8FF, 0x8A4FF0, 24),
        _ => Boxes.Plate(0xFFE08A, 0xFFA23A, 24),
    };

    private static string TextOf(CurrencyType currency, int amount) => currency switch
    {
        CurrencyType.Coins => $"+{QVFormat.FormatPrice(amount)} (Coin)",
        CurrencyType.QVDollars => $"+{QVFormat.FormatPrice(amount)} (Cash)",
        _ => $"+{QVFormat.FormatPrice(amount)} (Token)",
    };

    /// <summary>
    /// Coins are named in words; another currency shows its sprite after the number instead.
    /// </summary>
    private static Widget CreateLine(CurrencyType currency, int amount) => currency == CurrencyType.Coins
        ? CreateLabel(TextOf(currency, amount), 44)
        : new Row { CreateLabel($"+{QVFormat.FormatPrice(amount)}", 44), new Sprite(currency.SpriteName).Sized(48) };

    private static Label CreateLabel(string text, float size) => new(text, TextStyles.Outlined(size));
}
