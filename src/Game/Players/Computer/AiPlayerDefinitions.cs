namespace Vantaro;

/// <summary>The characters of the computer opponents who are a bare racket, from the weakest to the strongest.</summary>
public sealed record AiPlayerDefinitions
{
    public required ImmutableArray<AiPlayerDefinition> Players
    {
        get;
        init => field = [.. value.Select((player, index) => player with { Index = index })];
    }

    public AiPlayerDefinition GetDefinition(int definitionIndex) => Players.AtClamped(definitionIndex);
}

public sealed record AiPlayerDefinition
{
    public required string Name { get; init; }

    /// <summary>The place in the list, which sets it.</summary>
    public int Index { get; internal init; }

    /// <summary>Of the racket, drawn anew for every move.</summary>
    public required GaussParamsExtended MoveSpeed { get; init; }

    /// <summary>Over these shots of a rally the speed falls to <see cref="TiredSpeedMult"/> times itself.</summary>
    public required FloatRange TiredNumShotsRange { get; init; }

    public float TiredSpeedMult { get; init; } = 1;

    /// <summary>The share of the way home that the racket goes after a hit.</summary>
    public required GaussParamsExtended ReturnPosition { get; init; }

    /// <summary>From 0 to 1; it selects depth, height, spin and flight time among the racket's settings.</summary>
    public required GaussParamsExtended ShotSpeed { get; init; }

    public float ShotHeightMult { get; init; } = 1;
    public float TimeToLandMult { get; init; } = 1;

    /// <summary>0 plays down the line, 1 across the table, 0.5 to the middle.</summary>
    public required GaussParamsExtended Aim { get; init; }

    /// <summary>How far from the middle line the ball lands, in half widths of the table.</summary>
    public required GaussParams AimRange { get; init; }

    /// <summary>The share of the racket's side spin, to either side.</summary>
    public required GaussParamsExtended Spinx { get; init; }
}
