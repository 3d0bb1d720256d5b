/*
 * Plays drills in an endless loop: each match gets a DrillListener, whose callback starts the next
 * match when this one completes. TargetDrillBench takes its drills from the training config and
 * can change their targets on the way, while ReturnsDrillBench looks its stage up in the ladder.
 * Both hand their parameters to Start.
 */
namespace Vantaro.Workbench;

/// <summary>Each drill of the trainings against the ball machine.</summary>
public sealed class TargetDrillBench : PlayBench
{
    private const int MoreBalls = 5;

    /// <summary>
    /// Looked up on each use, because every Play starts another match.
    /// </summary>
    private TableTennisHitTargets Drill => (TableTennisHitTargets)Match.GameType;

    protected override void SetUp()
    {
        var drills = Game.Config.Get<TrainingConfig>().TrainingGameDefinitions;
        Game.Scene.Add(new TargetAim(Script));
        Game.Wallet.AddCurrency(CurrencyType.QVDollars, 20);
        foreach (var drill in drills)
            Button(drill.Name, () => Play(drill));
        Button("Captions", () => Play(drills[0], target => target with { Text = "Topspin" }));
        Button("Blink", () => Match.Ui.TabletopHighlight.ChangeHighlightColour(TabletopHighlight.Waiting, blink: true));
        Button("Offer more balls", () => Game.Navigation.Layer<ChallengeFailDialog>().Show("Out of balls!", hasBought =>
        {
            if (hasBought)
                Drill.ResumeGameWithBalls(MoreBalls);
        }));
        Play(drills[0]);
    }

    private void Play(TrainingGameDefinition drill, Func<TargetDefinition, TargetDefinition>? change = null)
    {
        var setUp = drill.GameParameters.GetMatchParameters(Game);
        // Works on copies, so the same drill played later without a change has its own targets
        // again.
        if (change is not null && setUp.HitTargetsDefinition is { } machine)
            setUp.HitTargetsDefinition = machine with { Targets = [.. machine.Targets.Select(change)] };
        // Hands the change on as well, or the captions would be gone after the first run.
        setUp.EventsDelegate = new DrillListener(_ => Play(drill, change));
        Start(setUp);
        Match.Ui.HitsDisplay.SetTitle(drill.Title);
    }
}

/// <summary>The ladder's first returns drill, over and over.</summary>
public sealed class ReturnsDrillBench : PlayBench
{
    protected override void SetUp()
    {
        Script.AimX = 0;
        Play();
    }

    private void Play()
    {
        // Throws if the ladder has no stage of this type.
        var setUp = Game.Stages.GetMatchParameters(Game.Career.Ladder.Stages.First(stage => stage.Type == StageType.ReturnBalls));
        setUp.EventsDelegate = new DrillListener(_ => Play());
        Start(setUp);
    }
}

/// <summary>Hears of a drill's score, and books nothing.</summary>
public sealed class DrillListener(Action<int> onScore) : MatchEventsDelegate
{
    /// <summary>
    /// Only the grade is passed on. DrillTrial keeps it as the score of a run; the benches ignore
    /// it and start again.
    /// </summary>
    public void MatchComplete(TableTennisMatchController match, MatchResult result) => onScore(result.Grade);
}
