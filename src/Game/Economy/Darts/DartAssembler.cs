namespace Vantaro;

/// <summary>A dart in a scene, with one part of each type at most.</summary>
public sealed class DartAssembler : GameComponent
{
    private const float PartScale = 1.3f;

    private readonly List<(DartPropertyType Type, int ModelIndex, MeshRenderer Model)> assembledParts = [];
    private float alpha = 1;

    public bool HasPart(DartPropertyType type, int id) => assembledParts.Exists(part => part.Type == type && part.ModelIndex == id);

    public MeshRenderer? GetPart(DartPropertyType type) => assembledParts.Find(part => part.Type == type).Model;

    public void AddPart(Func<Mesh> buildMesh, DartPropertyType type, int modelIndex)
    {
        var model = Add(new MeshRenderer(buildMesh, MaterialWith(null)));
        model.Transform.LocalScale = new Vector3(PartScale);
        assembledParts.Add((type, modelIndex, model));
    }

    public void RemovePart(DartPropertyType type)
    {
        GetPart(type)?.Destroy();
        assembledParts.RemoveAll(part => part.Type == type);
    }

    /// <summary>A look without a texture leaves its part as it is.</summary>
    public void ChangeTexture(ModelLook look)
    {
        if (Game.Config.Get<DartModelConfig>().FetchTexture(look) is { } texture)
            GetPart(look.Type)?.Material = MaterialWith(texture);
    }

    public void SetAlpha(float newAlpha)
    {
        alpha = newAlpha;
        foreach (var (_, _, model) in assembledParts)
            model.Material = MaterialWith(model.Material.GetTexture("texture0"));
    }

    private Material MaterialWith(Texture? texture)
        => new Material("dart", alpha < 1 ? Blending.Alpha : Blending.Opaque) { IsTwoSided = true }
            .Set("texture0", texture)
            .Set("opacity", alpha);
}

/// <summary>Marks the place in a scene where a dart is on display.</summary>
public sealed class DartDesign : GameComponent;

/// <summary>Spins what it holds about the forward axis.</summary>
public sealed class DartRotation : GameComponent
{
    private float angleDegrees;

    public float DegreesPerSecond { get; set; } = 90;

    protected override void Update()
    {
        angleDegrees = (angleDegrees + DegreesPerSecond * Game.Clock.Delta) % 360;
        Transform.LocalRotation = QuaternionEx.AngleAxis(angleDegrees, Vector3.UnitZ);
    }
}
