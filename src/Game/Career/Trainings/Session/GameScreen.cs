namespace Vantaro;

/// <summary>Plays a drill inside the menu: that of a training, which it also starts and closes, or that of a skill challenge.</summary>
public sealed class GameScreen() : MenuScreen("Game"), MatchEventsDelegate
{
    private const string ArenaName = "Arena2-Blue";
    private const float CoachVeil = 0.35f;

    private TrainingSession? session;
    private TrainingCompleteStats? result;
    private Component? opener;

    public override bool CanBeInterrupted => false;

    public void Show(TrainingConfig.Training training)
    {
        opener = Navigation.TopLayer;
        session = TrainingSession.Start(Game, training);
        Open(ArenaName);
        Game.TrainerDialog.ShowOk(session.Drill.Title, session.Drill.Description, "开始训练", _ => ShowTraining(session.Drill), CoachVeil);
    }

    /// <summary>The set-up's own listener hears of the result, and closes this screen.</summary>
    public void Show(MatchParams matchParams)
    {
        opener = null;
        Open(matchParams.ArenaName);
        Play(matchParams);
    }

    void MatchEventsDelegate.StartMatch(TableTennisMatchController match) => match.Ui.HitsDisplay.SetTitle(session!.Drill.Title);

    void MatchEventsDelegate.BookResult(TableTennisMatchController match, MatchResult drill) => result = session!.Complete(drill.Grade);

    void MatchEventsDelegate.MatchComplete(TableTennisMatchController match, MatchResult drill)
    {
        Stage!.Table.Clear();
        Navigation.Layer<TrainingCompleteDialog>().Show(result!, GoBack);
    }

    protected override Widget Build() => new();

    protected override void OnDisable() => Stage?.Table.Clear();

    /// <summary>The back key is left to the match display, which pauses.</summary>
    protected override void Update()
    {
        // Whatever has hidden or reloaded this screen has ended its drill, so there is nothing to come back to.
        if (IsEntered && Stage!.Table.Starter.Match is null)
            GoBack();
    }

    private void Open(string? arenaName)
    {
        Navigation.Push(this);
        Stage!.Table.PrepareStage(arenaName ?? ArenaName);
    }

    private void ShowTraining(TrainingGameDefinition drill)
    {
        Game.TrainerDialog.Close();
        // The energy was the training's, which goes on without the drill.
        var setUp = (drill.GameParameters with { EnergyRequired = 0 }).GetMatchParameters(Game);
        setUp.MatchType = MatchType.HitTargets;
        setUp.EventsDelegate = this;
        Play(setUp);
    }

    private void Play(MatchParams setUp)
    {
        setUp.WayOut = GoBack;
        Stage!.Table.StartMatch(setUp);
    }

    /// <summary>A training leads back past its list, to where the new level is seen.</summary>
    private void GoBack()
    {
        if (opener is not null)
            Navigation.Close(opener);
        Close();
    }
}
