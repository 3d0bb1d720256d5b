namespace Vantaro;

/// <summary>A plain floor that melts into the background, for judging looks. It gives its stage a neutral light.</summary>
public sealed class Studio : Scenery
{
    private LightingPresets Presets => Game.Config.Get<LightingPresets>();

    protected override void OnCreate()
    {
        var material = new Material("studio") { Order = 2, CastsShadow = false }
            .Set("tint0", Presets.StudioFloor)
            .Set("tint1", Presets.Studio.Background);
        Show("studio", new MeshBuilder().Quad(Vector3.Zero, Vector3.UnitX * 8, Vector3.UnitZ * 4.5f).Build, material);
    }

    protected override void OnEnable() => this.FindStage().Lighting = Presets.Studio;
}
