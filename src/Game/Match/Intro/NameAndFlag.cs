/*
 * Lays out the badge, the flag and the name in a fixed area, pushed to the side that the alignment
 * asks for. IntroLayer fills it through Show and uses HasEntered both to draw the badge and to
 * remember who is ready.
 */
namespace Vantaro;

/// <summary>One player's corner of the intro: the name, the flag above it and, online, a badge once they have entered.</summary>
public sealed class NameAndFlag : Widget
{
    public const float Width = 264;
    public const float Height = 200;

    private readonly Label name;
    private readonly Sprite flag = new();
    private readonly Box status = new Box(Boxes.Yours.Rounded(18)).With(new Label("Entered", TextStyles.Outlined(24))).Hidden();

    public NameAndFlag(Align align)
    {
        name = new Label("", TextStyles.Display(58).Outlined(Palette.Ink, 3, 3), align) { ObeysMarks = false, VerticalAlign = Align.Start };
        this.With(
            status.At((Width - 124) * align.Share(), 0, 124, 36),
            flag.At((Width - 78) * align.Share(), 48, 78, 52),
            name.At(0, 110, Width, 90));
    }

    public bool HasEntered
    {
        // The badge's visibility is the only record of the state.
        get => status.IsVisible;
        set
        {
            // Pops only on the change to true, so a repeated message doesn't replay it.
            if (value && !status.IsVisible)
                status.Pop(0.6f);
            status.IsVisible = value;
        }
    }

    public void Show(string fullName, int flagIndex)
    {
        (name.Text, name.Wraps) = (fullName.ToUpperInvariant(), fullName.Contains(' '));
        flag.SpriteName = GameConstants.CountryForFlag(flagIndex).SpriteName;
    }
}
