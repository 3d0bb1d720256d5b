namespace Vantaro;

/// <summary>A backdrop for a shop: while it is shown, a display turns in the place of the scene's background.</summary>
public sealed class RacketShop(IReadOnlyList<Component> background, Component racketShopEnv) : UILayer
{
    private float rotTime;

    public float RotSpeedDegrees { get; set; } = 40;

    protected override Widget Build()
    {
        Add(new BannerHider());
        return new Widget { new ScreenHeader("RACKETS") };
    }

    protected override void OnEnable() => ShowDisplay(true);

    protected override void OnDisable() => ShowDisplay(false);

    protected override void LateUpdate()
    {
        rotTime += Game.Clock.Delta;
        racketShopEnv.Transform.Rotation = QuaternionEx.AngleAxis(rotTime * RotSpeedDegrees, Vector3.UnitY);
    }

    private void ShowDisplay(bool isShown)
    {
        racketShopEnv.IsEnabled = isShown;
        foreach (var part in background)
            part.IsEnabled = !isShown;
    }
}
