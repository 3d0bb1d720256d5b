namespace Vantaro;

/// <summary>The meshes of all characters. Each is built when it is first asked for, and then shared.</summary>
public sealed class BodyMeshes(ContentFiles content)
{
    private const float ShadeReach = 0.08f;

    private readonly Dictionary<Key, Mesh> meshes = [];
    private readonly Dictionary<Gender, SolidLibrary> libraries = [];
    private Task preparing = Task.CompletedTask;

    public IReadOnlyDictionary<string, ModelPart> Parts => field ??= content.ReadJson<Dictionary<string, ModelPart>>("looks/parts.json");

    /// <summary>How many meshes have been built so far.</summary>
    public int Count => meshes.Count;

    private BodyRecipes Recipes => field ??= content.ReadJson<BodyRecipes>("shapes/meshes.json");

    /// <summary>The detail that a machine can afford in place of the wanted one.</summary>
    public static BodyDetail DetailAt(GraphicsQuality quality, BodyDetail wanted) => wanted switch
    {
        BodyDetail.Menu when quality != GraphicsQuality.High => BodyDetail.LightMenu,
        BodyDetail.Match when quality == GraphicsQuality.Lowest => BodyDetail.Crowd,
        _ => wanted,
    };

    /// <summary>Every mesh of an outfit with the part that it belongs to. Those that are missing are built side by side.</summary>
    public List<(LookProperty Part, Mesh Mesh)> For(Outfit outfit, BodyDetail detail)
    {
        preparing.Wait();
        return Collect(outfit, detail);
    }

    /// <summary>Builds an outfit's meshes on a worker, so that its first picture needn't wait for them.</summary>
    public void Prepare(Outfit outfit, BodyDetail detail)
        => preparing = preparing.ContinueWith(_ => Collect(outfit, detail), TaskScheduler.Default);

    private List<(LookProperty Part, Mesh Mesh)> Collect(Outfit outfit, BodyDetail detail)
    {
        var wanted = outfit.Parts
            .SelectMany(part => Parts[part.ModelName].Meshes, (part, name) => (Part: part, Key: KeyOf(name, outfit, detail)))
            .ToList();

        var missing = wanted.Select(mesh => mesh.Key).Where(key => !meshes.ContainsKey(key)).Distinct().ToList();
        var library = LibraryOf(outfit.Gender);
        var built = new Mesh[missing.Count];
        Parallel.For(0, missing.Count, i => built[i] = Build(missing[i], library));
        foreach (var (key, mesh) in missing.Zip(built))
            meshes[key] = mesh;

        return wanted.ConvertAll(mesh => (mesh.Part, meshes[mesh.Key]));
    }

    /// <summary>Names only what the mesh depends on, so that as many outfits as possible share it.</summary>
    private Key KeyOf(string name, Outfit outfit, BodyDetail detail)
    {
        if (name == RacketMesh.Name)
            return new Key(name);

        var recipe = Recipes.Meshes[name];
        var worn = outfit.Parts.Select(part => Parts[part.ModelName]).ToList();
        var holdsRacket = worn.Exists(part => part.Meshes.Contains(RacketMesh.Name));
        var hair = recipe.LiesUnderHair ? worn.Find(part => part.CoversHead)?.Meshes[0] : null;
        return new Key(name, outfit.Gender, detail, holdsRacket ? null : recipe.EmptyHanded, hair);
    }

    private SolidLibrary LibraryOf(Gender gender)
    {
        if (libraries.TryGetValue(gender, out var library))
            return library;
        string[] files = ["body", gender == Gender.Male ? "man" : "woman", "clothes", "hair"];
        var solids = files.SelectMany(file => content.ReadJson<Dictionary<string, Solid>>($"shapes/{file}.json"));
        return libraries[gender] = new SolidLibrary(solids.ToDictionary());
    }

    private Mesh Build(Key key, SolidLibrary library)
    {
        if (key.Name == RacketMesh.Name)
            return RacketMesh.Build(Recipes.Racket);

        var recipe = Recipes.Meshes[key.Name];
        var solid = key.OtherSolid ?? recipe.Solid;
        string[] hair = key.Hair is null ? [] : [Recipes.Meshes[key.Hair].Solid];
        string[] hiddenBy = [.. recipe.HiddenBy, .. hair];
        var net = new SurfaceNet(
            library.Build(solid),
            recipe.Cell * Recipes.CellScales[key.Detail],
            hiddenBy is [] ? null : library.BuildUnion(hiddenBy));

        var surroundings = library.BuildUnion([solid, .. recipe.ShadedBy, .. hair]);
        var weights = new SkinWeights(recipe, Recipes.Bones);
        var vertices = net.Positions.Zip(net.Normals, (position, normal) =>
        {
            var light = BakedShade.LightAt(position, normal, surroundings, ShadeReach);
            return weights.Bind(new Vertex(position, normal) { Color = new Color(light, light, light) });
        });
        return new Mesh([.. vertices], [.. net.Indices]);
    }

    private readonly record struct Key(
        string Name, Gender Gender = default, BodyDetail Detail = default, string? OtherSolid = null, string? Hair = null);
}
