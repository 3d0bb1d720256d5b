namespace Vantaro.Engine;

/// <summary>Solids by name, so that one can be made from another: a shirt from a torso.</summary>
public sealed class SolidLibrary(IReadOnlyDictionary<string, Solid> solids)
{
    public Solid this[string name]
        => solids.GetValueOrDefault(name) ?? throw new InvalidDataException($"There is no solid named \"{name}\".");

    public DistanceField Build(string name) => this[name].Build(this);

    /// <summary>The named solids as one, with sharp seams.</summary>
    public DistanceField BuildUnion(IEnumerable<string> names)
        => new GroupField([.. names.Select(name => new GroupField.Member(Build(name), SolidMode.Add, 0))]);
}

/// <summary>Stands for another solid of the library.</summary>
public sealed record NamedSolid : Solid
{
    public required string Name { get; init; }

    protected override DistanceField BuildPlain(SolidLibrary library) => library.Build(Name);
}
