/*
 * Shows the looks of given types as a scrolling row of buttons that hand the pressed look to a
 * callback. The row is empty until InitialiseButtonsForPage fills it from a wardrobe; after that
 * UpdateButtonHighlights is enough while the list of looks stays the same. Subclasses vary the row
 * through MostButtons and CreateButton, and the buttons share their drawing in LookButton.
 */
namespace Vantaro;

/// <summary>A scrolling row with a button for each look of some types that the persona may wear.</summary>
public class CustomisationTabController : ScrollView
{
    private readonly LookSetType[] lookTypesToManage;
    private readonly Action<Look> selectLook;

    public CustomisationTabController(LookSetType[] lookTypesToManage, Action<Look> selectLook)
        : base(new Row(12, Align.Start).Padded(12, 0), ScrollAxis.Horizontal)
    {
        this.lookTypesToManage = lookTypesToManage;
        this.selectLook = selectLook;
        Size = new Vector2(0, 112);
    }

    /// <summary>
    /// Limits the whole row, not each type: the looks of all types are joined before the cut.
    /// </summary>
    protected virtual int MostButtons => int.MaxValue;

    /// <summary>Anew for each persona: another gender has other looks.</summary>
    public void InitialiseButtonsForPage(Wardrobe wardrobe)
    {
        Content.Clear();
        Content.With(lookTypesToManage.SelectMany(wardrobe.LooksOf).Take(MostButtons).Select(look => CreateButton(look, selectLook)));
        UpdateButtonHighlights(wardrobe.Persona);
        ScrollTo(0);
    }

    /// <summary>
    /// Restyles the buttons that exist and leaves their number and the scroll position alone. Call
    /// it after a change of look; a change of gender needs InitialiseButtonsForPage.
    /// </summary>
    public void UpdateButtonHighlights(Persona persona)
    {
        foreach (var button in Content.OfType<LookButton>())
            button.Style = persona.IsLookActive(button.MyLook) ? Boxes.White : Boxes.Well;
    }

    protected virtual LookButton CreateButton(Look look, Action<Look> select) => new CustomisationButton(look, select);
}

/// <summary>The row of skin tones. It has room for six.</summary>
public sealed class SkinCustomisationController(Action<Look> selectLook) : CustomisationTabController([LookSetType.Skin], selectLook)
{
    protected override int MostButtons => 6;

    protected override LookButton CreateButton(Look look, Action<Look> select) => new SkinSelectButton(look, select);
}

/// <summary>A look as a dab of its two colours.</summary>
public abstract class LookButton : Card
{
    protected LookButton(Look look, Action<Look> select, params Widget[] below) : base(() => select(look))
    {
        MyLook = look;
        Name = look.LookName;
        Size = new Vector2(92);
        // The last entry of LookProperties gives the fill and the outline, so a look needs at
        // least one entry or this throws.
        var paint = look.LookProperties[^1];
        // The dab shrinks from 72 to 52 when widgets follow below it, to fit both into the
        // button's 92.
        var dab = new Box(new BoxStyle(paint.ColourRed, 14).Lined(paint.ColourGreen, 5)).Sized(below.Length > 0 ? 52 : 72);
        Add(new Column(2) { dab }.With(below));
    }

    public Look MyLook { get; }
}

public sealed class CustomisationButton(Look look, Action<Look> select)
    : LookButton(look, select, new Label("Owned", TextStyles.Display(18).Colored(Palette.Green)));

/// <summary>
/// Passes nothing to go below, so the dab keeps its full 72.
/// </summary>
public sealed class SkinSelectButton(Look look, Action<Look> select) : LookButton(look, select);
