namespace Vantaro;

/// <summary>One training with its drill, from the payment to the bonus that the drill's stars earn.</summary>
public sealed class TrainingSession
{
    private const int BonusPercentPerStar = 5;

    private readonly Game game;
    private readonly TrainingConfig.Training training;
    private readonly float startLevel;
    private readonly float points;

    private TrainingSession(Game game, TrainingConfig.Training training)
    {
        this.game = game;
        this.training = training;
        startLevel = SkillValue;
        points = training.BoostFor(training.Skill) * game.Training.Multiplier;
        Drill = game.Training.GetTrainingGameDefinition(training);
    }

    public TrainingGameDefinition Drill { get; }

    private float SkillValue => game.Stats.GetSkillValue(training.Skill);

    /// <summary>Pays for the training. Its points come by themselves, also when the drill is never played.</summary>
    public static TrainingSession Start(Game game, TrainingConfig.Training training)
    {
        var session = new TrainingSession(game, training);
        game.Debug.Log($"Skill type {training.Skill} startLevel {session.startLevel}");
        game.Training.StartTraining(training);
        return session;
    }

    /// <summary>Grants the bonus: a share of the training's points, if those have arrived by now.</summary>
    public TrainingCompleteStats Complete(int targetsHit)
    {
        var rules = Drill.GameParameters;
        var stars = rules.GetStarCount(targetsHit);
        var bonusPercent = (stars - 1) * BonusPercentPerStar;
        var improvement = SkillValue - startLevel;
        if (improvement > 0)
            game.Stats.UpdateSkill(points * bonusPercent / 100, training.Skill);
        if ((int)SkillValue > (int)startLevel)
            game.Analytics.TrainingLevel((int)SkillValue);

        return new TrainingCompleteStats(training.Skill, startLevel, SkillValue, stars)
        {
            AchievementString = $"击中 {targetsHit} / {rules.HitTargetsDefinition?.BallsAvailable}",
            ImprovementPercent = improvement * 100,
            BonusPercent = bonusPercent,
        };
    }
}

/// <summary>What the dialog after a training tells. All of it is granted already.</summary>
public sealed record TrainingCompleteStats(SkillType SkillType, float PreviousSkillLevel, float CurrentSkillLevel, int Stars)
{
    public string AchievementString { get; init; } = "";

    /// <summary>Of a level, without the bonus.</summary>
    public float ImprovementPercent { get; init; }

    public int BonusPercent { get; init; }
}
