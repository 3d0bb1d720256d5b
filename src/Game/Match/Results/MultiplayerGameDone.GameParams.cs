/*
 * Holds everything the results screen shows and derives from it which steps are played. A caller
 * starts with FromResult or FromMatchParameters, which leave level, mission and winnings without
 * any gain, and adds the gains in copies. Cutscenes then compares the values before and after and
 * yields the steps in the order in which the screen plays them.
 */
namespace Vantaro;

public sealed partial class MultiplayerGameDone
{
    /// <summary>What the results screen shows. Player 1 is the local one.</summary>
    public sealed record GameParams
    {
        /// <summary>
        /// Cutscenes tests for a negative index, so this must stay below the team tags.
        /// </summary>
        public const int NoWinner = -1;

        /// <summary>The full bar of the last level must not read as one level more.</summary>
        private const float AlmostFull = 0.999f;

        public int Flag1 { get; init; }
        public int Flag2 { get; init; }
        public string Name1 { get; init; } = "";
        public string Name2 { get; init; } = "";

        /// <summary>The computer has none.</summary>
        public string? Elo1 { get; init; }

        public string? Elo2 { get; init; }

        /// <summary>On the stars.</summary>
        public string Level1 { get; init; } = "";

        public string Level2 { get; init; } = "";
        public bool HideStars { get; init; }

        /// <summary>
        /// Becomes the headline in ShowAnim; when empty, the headline's plate is hidden.
        /// </summary>
        public string Score { get; init; } = "";

        /// <summary>A team tag, or <see cref="NoWinner"/>.</summary>
        public int WinnerIndex { get; init; } = NoWinner;

        public int Winnings { get; init; }
        public CurrencyType Currency { get; init; } = CurrencyType.Diamonds;

        /// <summary>The level's index plus the progress within it.</summary>
        public float PrevLevel { get; init; }

        public float CurrentLevel { get; init; }
        public string PrevLevelName { get; init; } = "";
        public string NewLevelName { get; init; } = "";

        public string MissionName { get; init; } = "";

        /// <summary>From 0 to 1.</summary>
        public float PrevMissionProgress { get; init; }

        public float CurMissionProgress { get; init; }

        /// <summary>Runs when the player goes on.</summary>
        public Action? OnDone { get; init; }

        public bool GiveMoney => Winnings > 0;
        /// <summary>
        /// A goal that stood at 1 before the match hasn't progressed, so it isn't celebrated again.
        /// </summary>
        public bool IsMissionProgressed => PrevMissionProgress < CurMissionProgress;
        public bool IsMissionPassed => CurMissionProgress >= 1;
        public bool IsSkillIncrease => PrevLevel < CurrentLevel;
        /// <summary>
        /// Compares whole levels only: 3.9 to 4.1 reaches a new one, 3.1 to 3.9 doesn't.
        /// </summary>
        public bool IsNextLevelReached => (int)CurrentLevel > (int)PrevLevel;

        /// <summary>The two players, and the local one's level as it stands now, before and after alike.</summary>
        public static GameParams FromMatchParameters(Game game, MatchParams match)
        {
            var profile = game.PlayerSettings;
            // Level 5 with a progress of 1 becomes 5.999, which still casts to 5 and leaves a
            // nearly full bar. Without the cap it would be 6 with an empty bar.
            var level = profile.Level() + MathF.Min(profile.LevelProgress(), AlmostFull);
            // Both level values are equal, so no skill step is played until a caller changes one.
            // The second rating stays null unless the match is online.
            return new()
            {
                Flag1 = match.Player1Flag,
                Flag2 = match.Player2Flag,
                Name1 = match.Player1Name.ToUpperInvariant(),
                Name2 = match.Player2Name.ToUpperInvariant(),
                Elo1 = profile.GetDisplayEloRating(),
                Elo2 = match.MatchType == MatchType.MultiPlayer ? profile.GetDisplayEloRating(match.MultiplayerParams.EloRank) : null,
                PrevLevel = level,
                CurrentLevel = level,
                PrevLevelName = profile.LevelName(),
                NewLevelName = profile.LevelName(),
            };
        }

        /// <summary>
        /// The winner is either 0 or 1 here, so a draw can't be told by this method.
        /// </summary>
        public static GameParams FromResult(Game game, MatchParams match, MatchResult result, Action onDone)
            => FromMatchParameters(game, match) with
            {
                WinnerIndex = result.IsWon ? 0 : 1,
                Score = result.Score,
                HideStars = true,
                OnDone = onDone,
            };

        /// <summary>
        /// A default MissionProgress gives an empty name and 0 for both values, which counts as no
        /// progress and adds no mission steps.
        /// </summary>
        public GameParams With(MissionProgress mission)
            => this with { MissionName = mission.Name ?? "", PrevMissionProgress = mission.Before, CurMissionProgress = mission.After };

        /// <summary>
        /// Runs lazily, one step at a time as PlayAll asks for the next. A match won with coins and
        /// a gain from 3.9 to 4.1 gives PronounceWinner, AddCoins, AddSkill, NewSkillLevel,
        /// ExitSkillLevel.
        /// </summary>
        public IEnumerable<ResultsCutscene> Cutscenes()
        {
            yield return WinnerIndex < 0 ? ResultsCutscene.GameComplete : ResultsCutscene.PronounceWinner;
            if (GiveMoney)
                yield return ResultsCutscene.AddCoins;
            if (IsMissionProgressed)
            {
                yield return ResultsCutscene.MissionAnim;
                if (IsMissionPassed)
                    yield return ResultsCutscene.MissionPassedAnim;
                // Comes even if the goal isn't passed, because this step clears the mission panel
                // away and uncovers the level.
                yield return ResultsCutscene.MissionExitAnim;
            }
            if (IsSkillIncrease)
            {
                yield return ResultsCutscene.AddSkill;
                if (IsNextLevelReached)
                    yield return ResultsCutscene.NewSkillLevel;
                // Follows each gain; without a new level it is only a pause.
                yield return ResultsCutscene.ExitSkillLevel;
            }
        }
    }
}
