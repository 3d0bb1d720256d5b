/*
 * Makes the pressable cards for a type of look and for a gender. The subclasses supply the icon,
 * the text and the callback; a press reports the type or gender but doesn't mark the card, so the
 * owner must call ShowChosen or DisplayEnabledStatusUpdate afterwards.
 */
namespace Vantaro;

/// <summary>An icon, perhaps with a word, on navy glass. It is white while it is the chosen one.</summary>
public class ChoiceCard : Card
{
    private readonly Sprite icon;
    private readonly Label label;

    public ChoiceCard(string iconName, string text, Action onPress) : base(onPress)
    {
        Name = iconName;
        Sound = "tab";
        icon = new Sprite(iconName).Sized(44);
        // The gender cards pass an empty text: their label is hidden and the icon is centred
        // instead.
        label = new Label(text, TextStyles.Display(28)) { IsVisible = text.Length > 0 };
        Add(new Row(18, label.IsVisible ? Align.Start : Align.Center) { icon, label }.Padded(24, 0));
    }

    public void ShowChosen(bool isChosen)
    {
        Style = isChosen ? Boxes.White : Boxes.Glass;
        icon.Color = isChosen ? Palette.Orange : Palette.Quiet;
        label.Color = isChosen ? Palette.Navy : Color.White;
    }
}

/// <summary>The tab of one type of look.</summary>
public sealed class CustomisationSetSelectButton(LookSetType myType, Action<LookSetType> onSelect)
    : ChoiceCard(IconOf(myType), NameOf(myType), () => onSelect(myType))
{
    public LookSetType MyType => myType;

    public static string NameOf(LookSetType type) => type switch
    {
        LookSetType.Hair => "发色",
        LookSetType.Eyes => "瞳色",
        LookSetType.Pants => "裤子",
        LookSetType.Shirt => "上衣",
        LookSetType.Skin => "肤色",
        _ => "这个要翻译",
    };

    /// <summary>
    /// Hair becomes "hair", but Eyes takes "eye"; a new type needs a sprite under its lowercase
    /// name.
    /// </summary>
    private static string IconOf(LookSetType type) => type == LookSetType.Eyes ? "eye" : $"{type}".ToLowerInvariant();
}

public sealed class GenderCustomisationButton(Gender myGender, Action<Gender> onSelect)
    : ChoiceCard(myGender == Gender.Male ? "male" : "female", "", () => onSelect(myGender))
{
    /// <summary>
    /// Goes by the persona and not by the press, so both gender cards need the call when the gender
    /// changes.
    /// </summary>
    public void DisplayEnabledStatusUpdate(Persona persona) => ShowChosen(persona.Gender == myGender);
}
