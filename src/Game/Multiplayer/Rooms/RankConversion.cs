namespace Vantaro;

/// <summary>The table between the ranks of an older scheme and today's levels, of which each old rank covers a few.</summary>
public sealed record RankConversion
{
    /// <summary>In rising order of their levels.</summary>
    public required ImmutableArray<Mapping> Map { get; init; }

    public Mapping? FindNewMapping(int oldRank) => Map.FindBy(mapping => mapping.OldRank, oldRank);

    /// <param name="oldRank">One that the table lacks gives 0.</param>
    /// <param name="oldProgress">From 0 to 1 within the old rank.</param>
    public int FindNewRank(int oldRank, float oldProgress)
    {
        if (FindNewMapping(oldRank) is not { Subranks: { IsEmpty: false } subranks })
            return 0;
        var index = subranks.Length - 1;
        while (index > 0 && (float)index / subranks.Length > oldProgress)
            index--;
        return subranks[index];
    }

    public Mapping? FindOldMapping(int newLevel)
        => Map.LastOrDefault(mapping => mapping.Subranks is [var lowest, ..] && lowest <= newLevel);

    public int FindOldRank(int newLevel) => FindOldMapping(newLevel)?.OldRank ?? 0;

    /// <param name="OldRank">The rank in the old scheme.</param>
    /// <param name="Subranks">The levels that it covers, the lowest first.</param>
    public sealed record Mapping(int OldRank, ImmutableArray<int> Subranks);
}
