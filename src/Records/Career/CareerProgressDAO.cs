namespace Vantaro.Records;

/// <summary>How far the player has come in the stages that take several wins in a row.</summary>
public sealed class CareerProgressDAO : IRecord<CareerProgressDAO>
{
    public List<Stage> StageProgress { get; init; } = [];

    public static FieldList<CareerProgressDAO> Fields => new()
    {
        { 1, r => r.StageProgress },
    };

    public sealed class Stage : IRecord<Stage>
    {
        public List<SubStage> SubStages { get; init; } = [];

        /// <summary>The id of the stage, or the key of the skill challenge.</summary>
        public string? Name { get; set; }

        /// <summary>Matches started in this run; the run is lost when fewer were won.</summary>
        public int PlayedGames { get; set; }

        /// <summary>Wins of this run, and so the index of the next sub-stage.</summary>
        public int WonGames { get; set; }

        /// <summary>UTC ticks at which the waiting time began; 0 once the player has paid to skip it.</summary>
        public long LastPlayedTime { get; set; }

        /// <summary>The longest run so far. Only a win beyond it pays coins.</summary>
        public int MaxWonGames { get; set; }

        public static FieldList<Stage> Fields => new()
        {
            { 1, r => r.SubStages },
            { 2, r => r.Name, (r, v) => r.Name = v },
            { 3, r => r.PlayedGames, (r, v) => r.PlayedGames = v },
            { 4, r => r.WonGames, (r, v) => r.WonGames = v },
            { 5, r => r.LastPlayedTime, (r, v) => r.LastPlayedTime = v },
            { 6, r => r.MaxWonGames, (r, v) => r.MaxWonGames = v },
        };
    }

    public sealed class SubStage : IRecord<SubStage>
    {
        /// <summary>The stars won here in this run.</summary>
        public int PlayerScore { get; set; }

        /// <summary>The best stars ever won here, despite the name.</summary>
        public int OpponentScore { get; set; }

        public PlayerProgressScoreDAO? P1Score { get; set; }

        public static FieldList<SubStage> Fields => new()
        {
            { 1, r => r.PlayerScore, (r, v) => r.PlayerScore = v },
            { 2, r => r.OpponentScore, (r, v) => r.OpponentScore = v },
            { 3, r => r.P1Score, (r, v) => r.P1Score = v },
        };

        public sealed class Score : IRecord<Score>
        {
            public int Score1 { get; set; }
            public int Score2 { get; set; }

            public static FieldList<Score> Fields => new()
            {
                { 1, r => r.Score1, (r, v) => r.Score1 = v },
                { 2, r => r.Score2, (r, v) => r.Score2 = v },
            };
        }
    }
}

public sealed class PlayerProgressScoreDAO : IRecord<PlayerProgressScoreDAO>
{
    public int PlayedGames { get; set; }
    public int WonGames { get; set; }
    public int UnusedBest { get; set; }

    public static FieldList<PlayerProgressScoreDAO> Fields => new()
    {
        { 1, r => r.PlayedGames, (r, v) => r.PlayedGames = v },
        { 2, r => r.WonGames, (r, v) => r.WonGames = v },
        { 3, r => r.UnusedBest, (r, v) => r.UnusedBest = v },
    };
}
