/*
 * Shows a message ad with its texts, two pictures and two buttons. ShowAd fills widgets that the
 * layer holds as fields, and Build places those same widgets, so one layer can show another ad
 * later. OK reports the click and closes, while Cancel only closes.
 */
namespace Vantaro;

/// <summary>One message ad of a bundle as a screen. The game never chooses one by itself.</summary>
public sealed class InterstitialAdLayer : UILayer
{
    private readonly Label title = new("", TextStyles.Display(40), Align.Start) { ObeysMarks = false };
    private readonly Label subtitles = new("", TextStyles.Body(24), Align.Start) { ObeysMarks = false };
    private readonly Widget pictures = new();
    private MessageAdConfigModel model = new();

    public void ShowAd(Bundle bundle, MessageAdConfigModel? ad)
    {
        // Without an ad or a network the screen doesn't open, and no showing is counted.
        if (ad is null || !Game.SupportMenu.IsNetworkConnected())
            return;
        model = ad;
        title.Text = ad.Title ?? "";
        subtitles.Text = ad.Subtitle ?? "";
        // Pictures of an earlier ad would otherwise stay beneath the new ones.
        pictures.Clear();
        pictures.With(
            new AdSprite(bundle, ad.IconImage).At(32, 28, 96, 96),
            new AdSprite(bundle, ad.ScreenshotImage).At(32, 144, 576, 288));
        Navigation.Push(this);
        Game.AdBundle.ReportShown(ad);
    }

    public void OnOK()
    {
        Game.AdBundle.ReportAdClick(model);
        Close();
    }

    protected override Widget Build() => new Widget
    {
        new Veil(0.8f),
        new Panel(28).At(320, 76, 640, 568).With(
            pictures,
            title.At(148, 30, 460, 52),
            subtitles.At(148, 82, 460, 36),
            new Button("Cancel", Close).At(32, 456, 276, 80),
            new Button("OK", OnOK, ButtonKind.Orange).At(332, 456, 276, 80)),
    };
}
