namespace Vantaro;

/// <summary>Moves its widget down, out from under a banner at the top. A desktop has no banner, so no screen needs it.</summary>
public sealed class TopAdsAnchor : WidgetBehaviour
{
    private const float ScreenDimensionFor2x = 800;

    private Place? designed;
    private float usedAdHeight;

    /// <summary>In pixels, like <see cref="NoAdHeight"/>. On a large screen both count double.</summary>
    public float AdHeight { get; init; } = 60;

    public float NoAdHeight { get; init; } = 10;

    /// <summary>A player without ads gets <see cref="NoAdHeight"/>.</summary>
    public bool CheckInGameAds { get; init; }

    /// <summary>The lower edge stays where it is.</summary>
    public bool OnlyIncludeTopAnchor { get; init; }

    protected override void OnShown() => usedAdHeight = CheckInGameAds && !Game.Ads.ShouldShowAds ? NoAdHeight : AdHeight;

    protected override void Step(float seconds)
    {
        if ((designed ??= Target.Place) is not { Rect: var rect } place)
            return;
        var factor = Math.Max(Game.Screen.Width, Game.Screen.Height) >= ScreenDimensionFor2x ? 2 : 1;
        var offset = (int)(usedAdHeight * factor / Game.Screen.Scale);
        Target.Place = place with { Rect = rect with { Y = rect.Y + offset, Height = rect.Height - (OnlyIncludeTopAnchor ? offset : 0) } };
    }
}
