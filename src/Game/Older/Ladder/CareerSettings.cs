namespace Vantaro;

/// <summary>The older ladder: groups of opponents who are a bare racket. Stars are saved by position, so never reorder it.</summary>
public sealed record CareerSettings
{
    public required ImmutableArray<CareerGroup> Groups
    {
        get;
        init => field = [.. value.Select((group, index) => group.At(index))];
    }

    public sealed record CareerGroup
    {
        public required string GroupName { get; init; }
        public required string Icon { get; init; }
        public required ImmutableArray<CareerOpponent> Opponents { get; init; }

        /// <summary>The place in the ladder, which sets it.</summary>
        public int Index { get; private init; }

        public int TotalStarCount => StarRow.Length * Opponents.Length;

        internal CareerGroup At(int place) => this with
        {
            Index = place,
            Opponents = [.. Opponents.Select((opponent, index) => opponent with { GroupIndex = place, Index = index })],
        };
    }

    public sealed record CareerOpponent
    {
        public required string Name { get; init; }
        public required GameConstants.Flags Flag { get; init; }
        public required int ScoreDiffFor2Stars { get; init; }
        public required int ScoreDiffFor3Stars { get; init; }
        public required RoomLook RoomLook { get; init; }
        public required int AiDefinitionIndex { get; init; }
        public int PointsToWinGame { get; init; } = 11;
        public int GamesToWinMatch { get; init; } = 1;

        /// <summary>The places of the group and in it, which the ladder sets.</summary>
        public int GroupIndex { get; internal init; }

        public int Index { get; internal init; }

        /// <param name="scoreDiff">The lead of a win; below 0 for a loss.</param>
        public int StarCountForScoreDiff(int scoreDiff)
            => scoreDiff < 0 ? 0 : scoreDiff >= ScoreDiffFor3Stars ? 3 : scoreDiff >= ScoreDiffFor2Stars ? 2 : 1;
    }
}
