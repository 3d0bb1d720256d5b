/*
 * The public methods differ only in the icon and colour they hand to Show, which rewrites the
 * whole line, so nothing of an earlier state stays behind and they can be called in any order.
 */
namespace Vantaro;

/// <summary>An icon and a sentence under a form: what it waits for, or how that has ended.</summary>
public sealed class StatusLine : Widget
{
    private readonly LoadingRing ring = new();
    private readonly Sprite icon = new();
    private readonly Label text = new("", TextStyles.Body(), Align.Start) { Wraps = true, ObeysMarks = false };

    /// <summary>
    /// Ring and icon share one box of 32, so the text doesn't move when one takes the other's
    /// place.
    /// </summary>
    public StatusLine() => Add(new Row(12) { new Widget { ring, icon }.Sized(32), text.Growing() }.Padded(8, 0));

    public void ShowHint(string message) => Show(message, "info", Palette.Pale);

    public void ShowBusy(string message) => Show(message, "", Palette.Pale);

    public void ShowSuccess(string message) => Show(message, "check", Palette.Energy);

    public void ShowFailure(string message, string iconName = "info") => Show(message, iconName, Palette.Yellow);

    private void Show(string message, string iconName, Color color)
    {
        text.Text = message;
        text.Style = TextStyles.Body().Colored(color) with { LineSpacing = 1.15f };
        icon.SpriteName = iconName;
        icon.Color = color;
        // An empty name, as ShowBusy passes it, stands for the ring. After a call just one of the
        // two is visible.
        icon.IsVisible = iconName.Length > 0;
        ring.IsVisible = !icon.IsVisible;
    }
}
