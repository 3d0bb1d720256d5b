namespace Vantaro;

/// <summary>A dressed body in a pose, outside any scene. It costs next to nothing until it is drawn.</summary>
public sealed class CharacterFigure(BodyDetail detail)
{
    private const string FaceSurface = "face";

    private readonly Matrix4x4[] bones = [.. Enumerable.Repeat(Matrix4x4.Identity, HelperBones.TotalCount)];
    private readonly List<(Mesh Mesh, Material Material)> pieces = [];
    private Material? faceMaterial;
    private Outfit? shownOutfit;

    public Outfit Outfit { get; set; } = Outfit.Nothing;

    /// <summary>One skinning matrix for each joint, in character space. The rest pose until somebody writes to it.</summary>
    public Span<Matrix4x4> Bones => bones.AsSpan(0, Skeleton.JointCount);

    public FaceExpression Face { get; set; } = new(Smile: 0.55f, BrowSlope: 0.06f);

    /// <summary>The surfaces that fade in the <see cref="Spot"/>. A change shows with the next outfit.</summary>
    public ImmutableArray<string> SurfacesWithSpot { get; set; } = [];

    public BallSpot Spot { get; set; }

    /// <summary>False until it has been drawn.</summary>
    public bool HasTail { get; private set; }

    /// <summary>What moves a ponytail from its rest pose before the head carries it along.</summary>
    public Matrix4x4 TailSwing { get; set; } = Matrix4x4.Identity;

    public void Submit(RenderQueue queue, BodyMeshes meshes, in Matrix4x4 world)
    {
        if (!ReferenceEquals(shownOutfit, Outfit))
            Tailor(meshes, BodyMeshes.DetailAt(queue.Quality, detail));

        HelperBones.Pose(bones, TailSwing);
        faceMaterial?
            .Set("look", new Vector4(Face.Gaze, Face.Blink, Face.BrowSlope))
            .Set("mood", new Vector3(Face.Smile, Face.MouthOpen, Face.BrowHeight));
        foreach (var (mesh, material) in pieces)
        {
            if (material.Blending == Blending.SeeThrough)
                Spot.ApplyOn(material);
            queue.Add(mesh, material, world, bones);
        }
    }

    private void Tailor(BodyMeshes meshes, BodyDetail meshDetail)
    {
        shownOutfit = Outfit;
        pieces.Clear();
        foreach (var (part, mesh) in meshes.For(Outfit, meshDetail))
            pieces.Add((mesh, MaterialOf(part, meshes.Parts[part.ModelName])));

        HasTail = pieces.Exists(piece => piece.Mesh.Vertices is [{ Bones.X: HelperBones.Tail }, ..]);
        faceMaterial = pieces.Find(piece => piece.Material.Surface == FaceSurface).Material;
        if (faceMaterial is not null)
            PaintFace(faceMaterial, meshes);
    }

    private void PaintFace(Material material, BodyMeshes meshes)
    {
        var traits = Outfit.Traits;
        var lipsAndLashes = Outfit.Gender == Gender.Female ? 1 : 0;
        material.Set("traits", new Vector4(traits.Beard, traits.Freckles, lipsAndLashes, traits.BrowThickness));
        foreach (var part in Outfit.Parts)
        {
            if (meshes.Parts[part.ModelName].FaceColor is { } name)
                material.Set(name, part.ColourRed);
        }
    }

    private Blending BlendingOf(ModelPart part) => SurfacesWithSpot.Contains(part.Surface) ? Blending.SeeThrough : Blending.Opaque;

    private Material MaterialOf(LookProperty look, ModelPart part) => new Material(part.Surface, BlendingOf(part))
        .Set("tint0", look.ColourRed)
        .Set("tint1", look.ColourGreen)
        .Set("tint2", look.ColourBlue)
        .Set("pattern", (int)look.Pattern)
        .Set("texture0", part.IsPrinted ? ShirtPrint.For(Outfit, detail) : null);
}
