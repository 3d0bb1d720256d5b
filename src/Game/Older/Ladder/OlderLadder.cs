using static Vantaro.CareerSettings;

namespace Vantaro;

/// <summary>The player's stars on the older ladder. They only rise, and a group that has opened stays open.</summary>
public sealed class OlderLadder(Game game)
{
    public ImmutableArray<CareerGroup> Groups => game.Config.Get<CareerSettings>().Groups;

    private SavedRecord<CareerDAO> Saved => field ??= new(game, SavedFiles.CareerLadder)
    {
        CreateStart = () => FitToLadder(new CareerDAO()),
        BringIntoRange = model => FitToLadder(model),
    };

    public int StarsOf(CareerOpponent opponent) => StageOf(opponent).Stars;

    public int CollectedStarCount(CareerGroup group) => group.Opponents.Sum(StarsOf);

    public bool IsActive(CareerGroup group) => Saved.Value.Groups[group.Index].IsActive;

    public bool IsActive(CareerOpponent opponent)
        => opponent.Index == 0 || StarsOf(Groups[opponent.GroupIndex].Opponents[opponent.Index - 1]) > 0;

    public bool IsPassed(CareerGroup group) => IsPassed(Saved.Value, group);

    /// <param name="opponent">Who was played.</param>
    /// <param name="scoreDiff">The lead of a win; below 0 for a loss.</param>
    public void UpdateCareerWithGame(CareerOpponent opponent, int scoreDiff)
    {
        StageOf(opponent).Stars = Math.Max(StarsOf(opponent), opponent.StarCountForScoreDiff(scoreDiff));
        CheckPassedGroupsAndActivateNewOnes(Saved.Value);
        Saved.Save();
    }

    /// <summary>A first-generation match that reports to the ladder, and leads back to the opponent's group.</summary>
    public MatchParams ToMatchParameters(CareerOpponent opponent)
    {
        var match = MatchParams.CreateDefault(game);
        match.CreateScene = setUp => new OlderMatchScene(setUp);
        match.Player2Name = opponent.Name;
        match.Player2Flag = (int)opponent.Flag;
        match.AiDefinition = game.Config.Get<AiPlayerDefinitions>().GetDefinition(opponent.AiDefinitionIndex);
        match.PointsToWinGame = opponent.PointsToWinGame;
        match.GamesToWinMatch = opponent.GamesToWinMatch;
        match.RoomLook = opponent.RoomLook;
        match.GameDoneListener = new LadderMatch(this, opponent);
        match.WayOut = () => game.ScreenNavigation.LoadLadderGroup(opponent.GroupIndex);
        return match;
    }

    private static bool IsPassed(CareerDAO model, CareerGroup group)
        => group.Opponents.All(opponent => model.Groups[group.Index].Stages[opponent.Index].Stars > 0);

    private CareerGroupStageDAO StageOf(CareerOpponent opponent) => Saved.Value.Groups[opponent.GroupIndex].Stages[opponent.Index];

    /// <summary>Entries beyond the ladder stay as they are: a newer version may have written them.</summary>
    private CareerDAO FitToLadder(CareerDAO model)
    {
        foreach (var group in Groups)
        {
            if (model.Groups.Count == group.Index)
                model.Groups.Add(new());
            var stages = model.Groups[group.Index].Stages;
            while (stages.Count < group.Opponents.Length)
                stages.Add(new());
            stages.ForEach(stage => stage.Stars = Math.Clamp(stage.Stars, 0, StarRow.Length));
        }
        model.Groups[0].IsActive = true;
        CheckPassedGroupsAndActivateNewOnes(model);
        return model;
    }

    private void CheckPassedGroupsAndActivateNewOnes(CareerDAO model)
    {
        foreach (var group in Groups.SkipLast(1))
            model.Groups[group.Index + 1].IsActive |= IsPassed(model, group);
    }

    private sealed class LadderMatch(OlderLadder ladder, CareerOpponent opponent) : GameDoneListener
    {
        /// <summary>A match of several sets can be won with fewer points than the loser has.</summary>
        public void OnGameDone(MatchResult result) => ladder.UpdateCareerWithGame(opponent, result.IsWon ? Math.Max(0, result.Grade) : -1);
    }
}
