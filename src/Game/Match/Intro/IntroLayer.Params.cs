/*
 * Gathers what the intro needs from a match: the skills to compare against, the rules as text and
 * the action to run at the end. FromMatchParams chooses the opponent's skills, and IntroLayer.Show
 * then reads the rest. The texts and the scale are worked out from the match's parameters at each
 * read, so no copy of them is kept.
 */
namespace Vantaro;

public sealed partial class IntroLayer
{
    /// <param name="Opponent">Whose skills stand beside the player's. Without any there is no intro.</param>
    public sealed record Params(TableTennisMatchController Match, SkillProvider? Opponent, Action? OnComplete)
    {
        /// <summary>The first version of the online protocol in which the two sides tell each other their skills.</summary>
        private const int FirstVersionWithSkills = 2;

        public MatchParams SetUp => Match.Params;
        public bool IsOnline => SetUp.MatchType == MatchType.MultiPlayer;

        public string RulesDescription => SetUp.MatchType is MatchType.SinglePlayer or MatchType.MultiPlayer
            ? $"{SetUp.PointsToWinGame} 分, {SetUp.GamesToWinMatch} 场胜"
            : "";

        public string RulesGloss
        {
            get
            {
                // With 3 games to win and 11 points a game this reads "Win 3 sets of 11 points".
                var sets = SetUp.GamesToWinMatch;
                return $"Win {sets} {QVFormat.SingularPlural("set", "sets", sets)} of {SetUp.PointsToWinGame} points";
            }
        }

        /// <summary>
        /// Null offline, which makes SkillComparison take skills as they are.
        /// </summary>
        public OnlineSkillScale? SkillScale => IsOnline ? new(SetUp, RoomOf(Match), Match.Game.Store.Catalogue) : null;

        public static Params FromMatchParams(TableTennisMatchController match, Action? onComplete)
        {
            var (game, online) = (match.Game, match.Params.MultiplayerParams);
            var isOnline = match.Params.MatchType == MatchType.MultiPlayer;
            // RemoteSkills may be null here, and Show then completes at once.
            if (isOnline && online.MultiplayerVersion >= FirstVersionWithSkills && RoomOf(match) is { ShouldShowIntro: true })
                return new(match, online.RemoteSkills, onComplete);
            var opponent = match.Params.OpponentDefinition ?? game.Config.Get<PlayerDB>().GetPlayer(0);
            return new(match, opponent.GetSkills(game.Store.Catalogue), onComplete);
        }

        private static RoomInfo? RoomOf(TableTennisMatchController match)
            => match.Game.Config.Get<MultiplayerRooms>().FindRoomByType(match.Params.MultiplayerParams.RoomType);
    }
}
