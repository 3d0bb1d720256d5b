namespace Vantaro.Workbench;

/// <summary>Has a scripted person play a drill, without a hall, as often as it takes to set its star marks.</summary>
public static class DrillTrial
{
    /// <summary>The timing spread of somebody in the first hour.</summary>
    private const float NewcomersSpread = 0.1f;

    private const int StagesInAGroup = 5;
    private const int LevelsInAGroup = 2;
    private const int MostFrames = 60 * 600;

    public static IEnumerable<StageDefinition> LadderDrills(PlayerCareerStages ladder)
        => ladder.Stages.Concat(ladder.OptionalStages).Where(stage => stage.Type is StageType.HitTargets or StageType.ReturnBalls);

    /// <summary>The score of each run, by a player who has trained as much as the stage's group suggests.</summary>
    public static int[] Scores(StageDefinition stage, int runs, bool usesKeys = false)
    {
        var skillLevel = (stage.IsOptional ? stage.PrevStage.Index : stage.Index) / StagesInAGroup * LevelsInAGroup;
        using var game = new ScratchGame();
        foreach (var skill in (SkillType[])[SkillType.进攻, SkillType.防守])
        {
            while (game.Stats.GetSkillValue(skill) < skillLevel)
                game.Stats.UpdateSkill(game.Stats.GetLevelInfo(skill).SkillPointsToNextLevel, skill);
        }
        var starter = game.Scene.Add(new TableTennisGameStartScript(loadArena: false));
        var script = game.Scene.Add(new ScriptedPlayer { TimingSpread = NewcomersSpread, AimX = 0, UsesKeys = usesKeys });
        game.Scene.Add(new TargetAim(script));
        return [.. Enumerable.Range(0, runs).Select(_ => Play(game, starter, stage.GameParams))];
    }

    private static int Play(Game game, TableTennisGameStartScript starter, GameParameters rules)
    {
        int? score = null;
        var setUp = rules.GetMatchParameters(game);
        setUp.EventsDelegate = new DrillListener(result => score = result);
        var match = starter.StartMatch(setUp);
        foreach (var body in match.FindAll<PlayerBody>())
            body.IsEnabled = false;
        for (var frame = 0; score is null && frame < MostFrames; frame++)
            game.Frame(ScratchGame.FrameSeconds);
        return score ?? throw new InvalidOperationException("The drill has no end.");
    }
}
