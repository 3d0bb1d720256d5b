/*
 * Shows one unit of food in a row that is used again for other items. The constructor lays out the
 * parts once, and Init fills them for the item given or hides the row.
 */
namespace Vantaro;

/// <summary>A row of the player's food: the thing, its energy and a button to eat it.</summary>
public sealed class EnergyItemButton : Box
{
    private static readonly ImmutableArray<BoxStyle> plates =
    [
        Boxes.Plate(0x9AD8FF, 0x4E9CF0, 16),
        Boxes.Plate(0xFFE9A0, 0xF5B83D, 16),
        Boxes.Plate(0xFFC7A0, 0xF58A5A, 16),
        Boxes.Plate(0xFFB0B8, 0xF0566A, 16),
    ];

    private readonly Box plate = new(plates[0]);
    private readonly Sprite picture = new();
    private readonly Label name = new("", TextStyles.Display(28), Align.Start);
    private readonly Label energyVal = new("", TextStyles.Display(30).Colored(Palette.Energy), Align.Start);

    public EnergyItemButton(Action<EnergyItemButton> onUseRefill)
        : base(new BoxStyle(Color.Hex(0x3444A4), Color.Hex(0x28348A), 20).Lined(Color.White.Faded(0.14f), 2))
    {
        // Hands over the row and not an item, so the owner reads MyItem as it is at the press.
        Use = new Button("使用", () => onUseRefill(this), ButtonKind.Green) { IsGuarded = true };
        Size = new Vector2(600, 78);
        this.With(
            plate.At(8, 7, 76, 64).With(picture.Sized(54)),
            name.At(104, 0, 226, 78),
            new Sprite("bolt") { Color = Palette.Energy }.At(336, 23, 32, 32),
            energyVal.At(370, 0, 64, 78),
            Use.At(444, 10, 140, 53));
    }

    public Button Use { get; }
    /// <summary>
    /// Null while the row is hidden.
    /// </summary>
    public StoreItem? MyItem { get; private set; }

    /// <summary>Without an item the row is hidden.</summary>
    public void Init(StoreItem? item)
    {
        MyItem = item;
        IsVisible = item is not null;
        // Eating shrinks the row to nothing, so it must be set back before it is used again.
        Scale = 1;
        if (item is null)
            return;
        // Colours repeat after the last plate: with four of them, index 5 takes the second.
        plate.Style = plates[item.Index % plates.Length];
        picture.SpriteName = item.PreviewSpriteName;
        name.Text = item.Name;
        energyVal.Text = $"{item.EnergyGain}";
    }
}
