/*
 * Turns a match result into the StageReport that the dialog shows. The constructor notes the
 * player's name and which match of a tournament is being played; StageMatch then calls the one
 * method that fits the outcome. Wins carry the reward already recorded and lead back to the career
 * screen, while losses carry an empty reward and name no screen. Headlines and texts mostly come
 * from OneOf, which draws with the game's own random source.
 */
namespace Vantaro;

/// <summary>Writes up a stage's match as a sports page would, in words drawn by chance.</summary>
/// <remarks>Make it between the start and the booking of the result, which moves a tournament on to its next match.</remarks>
public sealed class StagePress(Game game, StageDefinition stage)
{
    private readonly string player = QVFormat.FirstLetterToUpper(game.PlayerSettings.GetName());
    /// <summary>
    /// The number of matches won before this one is also the index of this one: after two wins,
    /// index 2 is the third match. It is held fixed because recording the result changes the
    /// progress.
    /// </summary>
    private readonly int subStageIndex = game.Career.GetStageProgress(stage.StageId).Stage.WonGames;

    private string MatchName => stage.HasSubStages ? stage.SubStages[subStageIndex].Name : stage.Title;

    public static StageReport TutorialComplete(StageReward reward)
        => new("教学", "教学完成", "好样儿的!你已经准备好面对你的第一个对手了！", reward, MenuParams.ShowScreen.Career);

    public StageReport Won(StageReward reward)
    {
        // With three substages, index 2 wins the cup and index 1 only a round. An empty list gives
        // -1, which no count of won games equals, so a single match never wins a cup.
        var isCupWon = subStageIndex == stage.SubStages.Length - 1;
        var isRound = stage.HasSubStages && !isCupWon;
        // New stars equal the active ones only if the stage had none before: 3 and 3 is a first
        // win, whereas going from 1 star to 3 gives 2 and 3.
        var (headline, text) = isCupWon ? TournamentWon(isFirstTime: reward.NewStars == reward.ActiveStars)
            : isRound ? RoundWon()
            : OpponentBeaten();
        // A round is never the last substage, so the next index exists.
        var advice = isRound ? $"Next: {stage.SubStages[subStageIndex + 1].Name}" : NextStar();
        return new(MatchName, headline, text, reward, MenuParams.ShowScreen.Career) { Advice = advice, IsCupWon = isCupWon };
    }

    public StageReport DrillPassed(StageReward reward, int score)
    {
        var count = stage.Type == StageType.ReturnBalls ? "最大回击数" : "对板";
        var text = $"{count}: {score} {OneOf("干得漂亮!", "完美的比赛!", "了不起的比赛!", "人群很兴奋!")}";
        return new(stage.Name, stage.Title, text, reward, MenuParams.ShowScreen.Career) { Advice = NextStar() };
    }

    public StageReport DrillFailed(int score)
    {
        var needed = stage.GameParams.PointDifferenceOneStars;
        var (headline, text, advice) = stage.Type == StageType.ReturnBalls
            ? ("失败", $"反击: {score} 反击 {needed} 个球以通关!", "Play to the middle to keep the rally going")
            : ("惜败!", $"就差点! 对板: {score} 获得 {needed} 星星以通关! 下次能做更好!", "Swipe towards the target, or hold Left or Right");
        // The default reward has no active stars, which makes IsWon false and the podium sad.
        return new(stage.Name, headline, text, default, MenuParams.ShowScreen.None) { Advice = advice };
    }

    public StageReport Lost()
    {
        var (headline, text) = stage.HasSubStages ? RoundLost() : MatchLost();
        return new(stage.Name, headline, text, default, MenuParams.ShowScreen.None) { Advice = AdviceAfterLoss() };
    }

    private string NextStar()
    {
        // The reward is recorded before the report is written, so this counts the new stars too. A
        // best of 2 gives the terms for 3; a full row leaves no goal and gives an empty text.
        var next = game.Career.StarsOf(stage) + 1;
        return next > StarRow.Length ? "" : $"{StageGoal.TermsFor(stage, next)} for {next} stars";
    }

    private string AdviceAfterLoss()
    {
        // The furthest point ever reached, unlike the current run in subStageIndex. With 2 of 3
        // matches won, the advice names SubStages[2]. Having won none or all of them, or a stage
        // without substages, gets a general tip instead.
        var furthest = game.Career.GetStageProgress(stage.StageId).Stage.MaxWonGames;
        return furthest > 0 && furthest < stage.SubStages.Length
            ? $"Start again, or pay coins to go on from the {stage.SubStages[furthest].Name}"
            : OneOf("The better the timing, the harder the shot", "Aim away from your opponent", "Serve when the toss is at its top");
    }

    private (string Headline, string Text) OpponentBeaten()
    {
        var opponent = stage.GameParams.GetOpponent(game).PlayerName;
        var text = OneOf(
            $"对于 {player} 来说，战胜 {opponent}是多么伟大的胜利.",
            $"{player}打了场艰苦卓绝的战斗, 并漂亮的赢下来了!",
            $"本赛季最好的比赛之一,  {player}献上了一场盛大的表演!",
            $"{player}的超级胜利, 今日打的一场好乒乓!");
        return ($"{player} 击败 {opponent}!", text);
    }

    private (string Headline, string Text) RoundWon()
    {
        var advance = $"{player} 击败了 {MatchName}";
        var text = OneOf(
            $"{player}在 {stage.Name}上取得了多么伟大的胜利.",
            $"对于 {player}是场艰苦的战斗, 却是无上的胜利!",
            $"本赛季最伟大的比赛之一， {player}!",
            $"本赛季最好的比赛之一,{player}取得巨大的胜利",
            $"为 {player}取得的超级胜利欢呼, 今日打的一场好乒乓!",
            advance);
        return (OneOf($"为 {player} 而生的比赛!", $"为 {player} 而获胜的比赛!", advance), text);
    }

    private (string Headline, string Text) TournamentWon(bool isFirstTime)
    {
        var praise = $"是 {player} 壮大的胜利!";
        return ($"{player} 击败 {stage.Title}!", isFirstTime ? OneOf(praise, $"首次击败 {stage.Name}! 人群沸腾了!") : praise);
    }

    private (string Headline, string Text) MatchLost()
    {
        var text = OneOf(
            $"Good show from {player}, will make it next time.",
            $"A great run from {player}, but loses concentration in the end.",
            $"{player} shows to have great potential.",
            "You are bound to make it next time");
        return (OneOf("Better luck next time!", "Good game."), text);
    }

    private (string Headline, string Text) RoundLost()
    {
        // MatchName rests on the index taken at construction, so it names the round just lost even
        // if the progress has changed since.
        var text = OneOf(
            $"Good show from {player}, unfortunate drop off in the {MatchName}.",
            $"A great run from {player}, but loses concentration in the {MatchName}.",
            $" Great potential from {player}.",
            "You are bound to make it next time");
        return (OneOf($"Stopped in the {MatchName}", $"Loses in the {MatchName}"), text);
    }

    private string OneOf(params string[] variants) => QVFormat.RandomFrom(variants, game.Random);
}
