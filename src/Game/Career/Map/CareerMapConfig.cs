namespace Vantaro;

/// <summary>How the career map is laid out and what its lands look like.</summary>
public sealed record CareerMapConfig
{
    /// <summary>The ladder is scaled until a group's line is this wide on the screen.</summary>
    public required float Width { get; init; }

    /// <summary>How far a group's line reaches beyond the outermost stages, in the ladder's units.</summary>
    public required int AdditionalWidth { get; init; }

    /// <summary>The length of a group's line is a whole multiple of this.</summary>
    public required int SizeQuant { get; init; }

    /// <summary>From the last group's line to the map's upper end.</summary>
    public required float RoomAbove { get; init; }

    /// <summary>From the first group's line to the map's lower end.</summary>
    public required float RoomBelow { get; init; }

    public required float MarkerDuration { get; init; }
    public required float MarkerDelay { get; init; }

    /// <summary>Of the player's figure on its way to a new stage, in screen units a second.</summary>
    public required float WalkSpeed { get; init; }

    /// <summary>One for each group of stages, from below.</summary>
    public required ImmutableArray<LandDefinition> Lands { get; init; }
}

public enum LandKind
{
    Village,
    City,
    Hills,
    Mountains,
    Islands,
    Stadium,
}

/// <summary>What stands in a land is a silhouette, in a colour between its horizon and its ground.</summary>
public sealed record LandDefinition
{
    public required LandKind Kind { get; init; }
    public required Color Sky { get; init; }
    public required Color Horizon { get; init; }
    public required Color Ground { get; init; }

    /// <summary>Of sun, moon, windows and lamps.</summary>
    public required Color Light { get; init; }
}
