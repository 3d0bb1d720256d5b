/*
 * Narrows a catalogue to the trainings that raise at least one of the given stats and shows them
 * as a list. The two layers differ only in the catalogue and the kind of stat they pass in.
 */
namespace Vantaro;

/// <summary>The trainings that raise any of some stats. Its rows tell of the first of them.</summary>
public abstract class TrainingPage(Game game, IEnumerable<TrainingConfig.Training> catalogue, ImmutableArray<TrainedStat> stats)
    : TrainingList(game)
{
    /// <summary>
    /// Needs at least one stat; an empty array throws here.
    /// </summary>
    public TrainedStat Stat => stats[0];

    /// <summary>
    /// Filtered once at construction; GeneratePage only refreshes the rows.
    /// </summary>
    public ImmutableArray<TrainingConfig.Training> MyTrainings { get; } = [.. catalogue.Where(training => stats.Any(training.Raises))];

    public void GeneratePage() => Show(MyTrainings, Stat);
}

public sealed class PractiseLayer(Game game, params SkillType[] skillsToDisplay)
    : TrainingPage(game, game.Config.Get<TrainingConfig>().SkillTrainings, [.. skillsToDisplay]);

public sealed class GymLayer(Game game, params AttributeType[] attributesToDisplay)
    : TrainingPage(game, game.Config.Get<TrainingConfig>().AttributeTrainings, [.. attributesToDisplay]);
