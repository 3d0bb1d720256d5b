namespace Vantaro.Records;

/// <summary>The best stars of every career stage and skill challenge. Friends get to see this record.</summary>
public sealed class CareerScoreDAO : IRecord<CareerScoreDAO>
{
    public List<StageScore> StageScores { get; init; } = [];

    /// <summary>The index of the current stage; all stages up to it are open.</summary>
    public int MaxStageReached { get; set; }

    public static FieldList<CareerScoreDAO> Fields => new()
    {
        { 1, r => r.StageScores },
        { 2, r => r.MaxStageReached, (r, v) => r.MaxStageReached = v },
    };

    public sealed class StageScore : IRecord<StageScore>
    {
        /// <summary>The id of the stage, or the key of the skill challenge.</summary>
        public string? Name { get; set; }

        public float Score { get; set; }

        /// <summary>The best result so far, from 0 to 3.</summary>
        public int Stars { get; set; }

        public long Timestamp { get; set; }
        public int Points { get; set; }
        public float SecondsPlayed { get; set; }
        public int BestPosition { get; set; }
        public bool IsBestPositionSet { get; set; }
        public List<StageChallenge> Challenges { get; init; } = [];

        public static FieldList<StageScore> Fields => new()
        {
            { 1, r => r.Name, (r, v) => r.Name = v },
            { 2, r => r.Score, (r, v) => r.Score = v },
            { 3, r => r.Stars, (r, v) => r.Stars = v },
            { 4, r => r.Timestamp, (r, v) => r.Timestamp = v },
            { 5, r => r.Points, (r, v) => r.Points = v },
            { 6, r => r.SecondsPlayed, (r, v) => r.SecondsPlayed = v },
            { 7, r => r.BestPosition, (r, v) => r.BestPosition = v },
            { 8, r => r.IsBestPositionSet, (r, v) => r.IsBestPositionSet = v },
            { 9, r => r.Challenges },
        };
    }

    public sealed class StageChallenge : IRecord<StageChallenge>
    {
        public string? Id { get; set; }
        public bool IsCompleted { get; set; }

        public static FieldList<StageChallenge> Fields => new()
        {
            { 1, r => r.Id, (r, v) => r.Id = v },
            { 2, r => r.IsCompleted, (r, v) => r.IsCompleted = v },
        };
    }
}
