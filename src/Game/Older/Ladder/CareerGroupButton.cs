/*
 * Builds one row from the ladder's state at the moment of construction. Nothing here updates it
 * later, so a change in stars needs a new row.
 */
using static Vantaro.CareerSettings;

namespace Vantaro;

/// <summary>A group in the older ladder's list, with its share of stars.</summary>
public sealed class CareerGroupButton : LadderRow
{
    private static readonly ImmutableArray<BoxStyle> Plates = [Boxes.Yours, Boxes.Teal, Boxes.Blue, Boxes.Violet];

    public CareerGroupButton(OlderLadder ladder, CareerGroup group, Action onPress)
        : base(group.GroupName, ladder.IsActive(group), ladder.IsPassed(group), onPress)
    {
        var collected = ladder.CollectedStarCount(group);
        // The colors repeat by position: with four plates, the group at index 4 gets the first one
        // again.
        var plate = Plates[group.Index % Plates.Length].Rounded(18).Lined(Color.White.Faded(0.75f), 3);
        // The bar's divisor is at least 1, so a group without opponents shows an empty bar instead
        // of dividing zero by zero.
        Content.With(
            new Box(plate) { new Sprite(group.Icon) }.Padded(16, 16).At(16, 16, 96, 96),
            new Label(group.GroupName, TextStyles.Outlined(44), Align.Start).At(136, 18, 320, 54),
            new Row(0, Align.End) { new Pill("star_gold", $"{collected}/{group.TotalStarCount}", height: 44) }.At(456, 23, 160, 44),
            new Bar(Boxes.GoldFill) { Fill = (float)collected / Math.Max(1, group.TotalStarCount) }.At(136, 84, 480, 22));
    }
}
