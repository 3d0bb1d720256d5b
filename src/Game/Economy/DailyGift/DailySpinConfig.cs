namespace Vantaro;

public sealed record DailySpinConfig
{
    /// <summary>The coins of the wheel's entries, in their order.</summary>
    public required ImmutableArray<int> Prizes { get; init; }

    /// <summary>Seconds for one entry at full speed.</summary>
    public required float SlowFrom { get; init; }

    /// <summary>Seconds for the last entry.</summary>
    public required float SlowTo { get; init; }

    /// <summary>The entries that pass while the wheel slows down.</summary>
    public required int RepeatTimes { get; init; }

    /// <summary>The wheel is a ring, also below zero.</summary>
    public int PrizeForIndex(int index) => Prizes[(index % Prizes.Length + Prizes.Length) % Prizes.Length];
}
