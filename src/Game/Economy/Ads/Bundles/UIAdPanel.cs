namespace Vantaro;

/// <summary>A row with a button for each ad of a bundle. While there is none, it isn't there.</summary>
public sealed class UIAdPanel : Panel
{
    /// <summary>The bundle comes from a server, and could list any number.</summary>
    private const int MostAds = 64;

    private readonly Row table = new Row(12, Align.Start).Padded(12, 0);

    public UIAdPanel()
    {
        IsVisible = false;
        Add(new ScrollView(table, ScrollAxis.Horizontal) { FadeLength = 24 });
    }

    /// <summary>Keeps the ads for publishers, and those for apps that the platform reports as installed.</summary>
    public static List<AdConfigModel> FilterOutAllInstalledApps(Game game, IEnumerable<AdConfigModel> ads)
        => [.. ads.Where(ad => ad.LinkType == ActionLinkType.PublisherLink || game.SupportMenu.IsAppInstalled(ad.ActionLink ?? ""))];

    public void Show(Game game, Bundle bundle)
    {
        var drawable = bundle.Model.AdConfig.Take(MostAds).Where(ad => bundle.FindSprite(ad.IconImage) is not null);
        table.Clear();
        table.With(game.AdBundle.ChooseAdsToDisplay(drawable).Select(ad => new AdItemButton(game, bundle, ad)));
        IsVisible = table.Children.Count > 0;
    }

    protected override Vector2 MeasureContent(float availableWidth) => new(256, 120);
}

public sealed class AdItemButton : Pressable
{
    public AdItemButton(Game game, Bundle bundle, AdConfigModel model) : base(() => game.AdBundle.ReportAdClick(model))
    {
        Name = model.IconImage ?? "";
        Size = new Vector2(92);
        this.With(new AdSprite(bundle, model.IconImage).At(0, 0, 92, 92), new AdSprite(bundle, model.BadgeImage).At(58, -6, 40, 40));
    }
}

/// <summary>One sprite of a bundle's sheet, stretched over the widget. For an unknown name it shows nothing.</summary>
public sealed class AdSprite : Widget
{
    private readonly Rect? part;
    private readonly Picture sheet;

    public AdSprite(Bundle bundle, string? name)
    {
        part = bundle.FindSprite(name);
        sheet = new Picture(bundle.Texture);
        Clips = true;
        Add(sheet);
    }

    protected override void ArrangeChildren()
    {
        sheet.IsVisible = part is not null;
        if (part is not { } rect || sheet.Texture is not { } texture)
            return;
        var scale = Bounds.Size / rect.Size;
        sheet.Arrange(new Rect(-rect.Min * scale, new Vector2(texture.Width, texture.Height) * scale));
    }
}
