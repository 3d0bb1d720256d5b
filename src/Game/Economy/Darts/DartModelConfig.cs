namespace Vantaro;

public enum DartPropertyType
{
    BarrelModel,
    ShaftModel,
    FlightModel,
}

/// <summary>The parts that a dart is put together from, each with its shapes and its looks.</summary>
public sealed record DartModelConfig
{
    public required ImmutableArray<DartPart> DartModels { get; init; }

    /// <summary>By folder and name: the colours that run over a part.</summary>
    public required ImmutableDictionary<string, ImmutableArray<Color>> Textures { get; init; }

    /// <summary>From the easiest dart that can be put together to the hardest.</summary>
    public FloatRange DifficultyMultRange => DartModels.Select(part => part.DifficultyMultRange)
        .Aggregate(new FloatRange(1, 1), (all, part) => new FloatRange(all.Min * part.Min, all.Max * part.Max));

    public DartPart? GetDartPart(int index) => DartModels.ElementAtOrDefault(index);

    public void DeleteDart(DartAssembler dartAssembler)
    {
        foreach (var part in DartModels)
            dartAssembler.RemovePart(part.Type);
    }

    /// <returns>Null for a look without a texture.</returns>
    public Texture? FetchTexture(ModelLook look)
    {
        var folder = look.Type switch
        {
            DartPropertyType.BarrelModel => "BARRELS 1/",
            DartPropertyType.ShaftModel => "SHAFTS 1/",
            _ => "FLIGHTS 1/",
        };
        return Textures.TryGetValue(folder + look.TextureName, out var colors)
            ? new Painting(8, 64, painter => painter.Gradient(Vector2.Zero, new Vector2(8, 64), isDownward: true, colors.AsSpan()))
            : null;
    }
}

public sealed record DartPart
{
    public required DartPropertyType Type { get; init; }
    public required ImmutableArray<DartShape> Model { get; init; }
    public required ImmutableArray<ModelLook> Look { get; init; }

    public FloatRange DifficultyMultRange => new(Look.Min(look => look.DifficultyMult), Look.Max(look => look.DifficultyMult));

    /// <summary>An index beyond the list takes the nearest look.</summary>
    public ModelLook GetLook(int index) => Look.AtClamped(index) with { Type = Type, Index = Math.Clamp(index, 0, Look.Length - 1) };

    /// <summary>A part that has the look's shape already is only painted anew.</summary>
    public void ApplyLook(DartAssembler dartAssembler, int lookIndex)
    {
        var look = GetLook(lookIndex);
        if (!dartAssembler.HasPart(Type, look.ModelID))
        {
            dartAssembler.RemovePart(Type);
            dartAssembler.AddPart(Model[look.ModelID].BuildMesh, Type, look.ModelID);
        }
        dartAssembler.ChangeTexture(look);
    }
}

public sealed record ModelLook
{
    /// <summary>The place of its shape among the part's models.</summary>
    public required int ModelID { get; init; }

    public string TextureName { get; init; } = "";
    public int DollarPrice { get; init; }
    public int CoinPrice { get; init; }
    public float DifficultyMult { get; init; } = 1;

    /// <summary>The part sets it, and <see cref="Index"/>.</summary>
    public DartPropertyType Type { get; internal init; }

    public int Index { get; internal init; }

    public bool IsOwned(PlayerInventory inventory) => inventory.IsOwned($"{Type}:{Index}");
}

/// <summary>The darts of the computer players.</summary>
public sealed record SinglePlayerDartConfig
{
    public required ImmutableArray<SingleplayerDart> Darts { get; init; }

    public sealed record SingleplayerDart(ImmutableArray<DartPartInfo> Parts);

    public sealed record DartPartInfo(DartPropertyType Type, int LookIndex);
}
