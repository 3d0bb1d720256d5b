/*
 * Shows the game's ads with a bundle that is painted and described in code, so no download is
 * needed. PaintBundle draws one sheet, writes down where each picture lies in it, and joins both
 * to a model of the ads. Build hands that bundle to the panel and to the message ad, and sets up
 * the timed ads beside them. Results come back through the status label, either from the OnTimedAd
 * event or from Describe.
 */
namespace Vantaro.Workbench;

/// <summary>All of the ads that the game as it ships never shows: a filled panel, a message ad, timed ads, a banner's room.</summary>
public sealed class AdsBench : Bench
{
    /// <summary>
    /// Width and height of an icon's cell. The sheet is 4 by 3 cells, or 512 by 384.
    /// </summary>
    private const int Side = 128;

    /// <summary>
    /// The order matters: all but the last become ads, the last is the badge of the first ad, and
    /// the first also serves the message ad.
    /// </summary>
    private static readonly ImmutableArray<string> Icons = ["rocket", "trophy", "whistle", "star_gold"];

    public override void Build(Game game)
    {
        // Connected reports a network whatever the machine has, so the bench also works offline.
        game.SupportMenu = new Connected(game);
        var navigation = game.Scene.Add(new NavigationManager(new TopLayerEscape()));
        var bundle = PaintBundle();
        var panel = new UIAdPanel();
        var status = new Label("No timed ad yet");
        var promotion = new Label($"Free app of the day: {game.FreeAppOfTheDay.IsPromoUser}");
        var pause = new Button("A button with an ad").Sized(400, 64);
        var belowBanner = new Panel { new Label("Below the banner"), new TopAdsAnchor { CheckInGameAds = true } };
        panel.Show(game, bundle);
        game.OpenAD.OnTimedAd += name => status.Text = $"Timed ad: {name}";
        game.Scene.Add(new WidgetView(new Widget
        {
            belowBanner.At(440, 0, 400, 64, Hang.Top),
            new Column(24) { panel.Sized(340, 120), pause, status, promotion }.At(140, 200, 1000, 400),
        }));
        game.Scene.Add(new ButtonOpenAD(("OpenPaus", [pause])));

        var timer = game.Scene.Add(new Add30AD());
        Slider("Seconds between ads", 1, 30, timer.ShowTime, seconds => timer.ShowTime = seconds);
        Button("Win a match", () => game.Scene.Add(new JumpSceneOpenAD(AdMoment.OpenWin)));
        Button("Show the panel anew", () =>
        {
            game.AdBundle.ReportShownAds(bundle.Model.AdConfig);
            panel.Show(game, bundle);
        });
        Button("Tell the state", () => status.Text = Describe(game, bundle));
        // The cast gives both method groups one delegate type, and whichever is picked is then
        // called with lock 0.
        Switch("First lock open", false, isOpen => (isOpen ? (Action<int>)game.OpenAD.UnLock : game.OpenAD.Lock)(0));
        // Takes the first message ad, so PaintBundle must put at least one into the model.
        Button("Message ad", () => navigation.Layer<InterstitialAdLayer>().ShowAd(bundle, bundle.Model.AdMessageConfig[0]));
    }

    private static string Describe(Game game, Bundle bundle)
        => $"Campaign {game.AdBundle.CampaignName}, {game.AdBundle.ColumnsTip} columns, banner {game.Ads.IsBannerWanted}, "
            + $"lock open {game.OpenAD.IsUnLock(0)}, {UIAdPanel.FilterOutAllInstalledApps(game, bundle.Model.AdConfig).Count} installed";

    private static Bundle PaintBundle()
    {
        // The icons fill the top row, 128 high, and the screenshot takes the 512 by 256 below it.
        var sheet = new Painting(Side * Icons.Length, 3 * Side, painter =>
        {
            painter.Gradient(new Vector2(0, Side), new Vector2(4 * Side, 2 * Side), isDownward: true, Palette.Blue, Palette.Teal);
            // Both coordinates are 256, the middle of the screenshot: half of 512 across, and 128
            // + 128 down.
            painter.Icon(Icons[0], new Vector2(2 * Side), 1.4f * Side);
            foreach (var (index, icon) in Icons.Index())
            {
                // Dividing by 3, the index of the last icon, runs the colour from orange to blue.
                // A change in the number of icons needs a change here too.
                painter.Box(new Vector2(index * Side, 0), new Vector2(Side), Color.Lerp(Palette.Orange, Palette.Blue, index / 3f), 26);
                painter.Icon(icon, new Vector2(index + 0.5f, 0.5f) * Side, 0.75f * Side);
            }
        });
        // One line per picture with name, x, y, width and height, such as "trophy 128 0 128 128"
        // and "shot 0 128 512 256". These must match what the painter draws, and the names must
        // match those used in the model.
        var places = Icons.Select((icon, index) => $"{icon} {index * Side} 0 {Side} {Side}").Append($"shot 0 {Side} {4 * Side} {2 * Side}");
        var model = new InAppAdsModel
        {
            AdConfig = [.. Icons[..^1].Select(AdFor)],
            AdMessageConfig =
            [
                new() { AdUID = "up", ActionLink = "sample.up", IconImage = Icons[0], ScreenshotImage = "shot", Title = "Lift-off" },
            ],
        };
        return new Bundle(model, sheet, string.Join('\n', places));
    }

    /// <summary>
    /// The index sets the weight, so the three ads get 5, 4 and 3, and only the first has a badge.
    /// </summary>
    private static AdConfigModel AdFor(string icon, int index) => new()
    {
        ActionLink = $"sample.{icon}",
        IconImage = icon,
        BadgeImage = index == 0 ? Icons[^1] : null,
        Weight = 5 - index,
        MinWeight = 1,
        ClicksToMinWeight = 2,
    };

    private sealed class Connected(Game game) : QVSupportMenu(game)
    {
        public override bool IsNetworkConnected() => true;
    }
}
