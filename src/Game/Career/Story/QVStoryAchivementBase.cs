namespace Vantaro;

/// <param name="CoinsWon">The match's winnings; online they are tokens.</param>
public sealed record GameFinishedParams(MatchParams InitParameters, bool IsPlayerWinner, int CoinsWon);

/// <summary>One goal of the story. It counts as reported once its conversation has been opened.</summary>
public abstract class QVStoryAchivementBase
{
    /// <summary>Also the key of its saved record.</summary>
    public required string Name { get; init; }

    public string Description { get; init; } = "";

    /// <summary>The key of its conversation.</summary>
    public int Index { get; private set; }

    public AchivementDAO Model => Game.Achievements.GetOrCreateStoryAchivementForName(Name);

    public virtual int StepsRequired => 1;
    public bool IsFinished => Model.NumStepsCompleted >= StepsRequired;
    public float Progress => IsFinished ? 1 : MathEx.Clamp01((float)Model.NumStepsCompleted / StepsRequired);

    public bool IsReported => Model.NumStepsReported > 0;
    public int StepsToReport => Math.Max(0, Model.NumStepsCompleted - Model.NumStepsReported);

    public bool IsSync => StepsToSync < 1;
    public int StepsToSync => Math.Max(0, Model.NumStepsCompleted - Model.NumStepsSync);

    /// <summary>The QVDollars that the first report pays.</summary>
    public virtual int Reward => 0;

    protected Game Game { get; private set; } = null!;

    public void Init(Game game, int index)
    {
        Game = game;
        Index = index;
    }

    public void ReportSteps(int steps) => Model.NumStepsReported += steps;

    public void SyncSteps(int steps) => Model.NumStepsSync += steps;

    public virtual string GetDescription() => Description;

    public abstract void ReportSetupFinished();

    public abstract void ReportGameFinished(GameFinishedParams finishedParams);

    public void ReportAll()
    {
        if (!IsReported)
            Game.Wallet.AddCurrency(CurrencyType.QVDollars, Reward);
        // A goal of no steps must count as reported too, or it would pay again.
        Model.NumStepsReported = Math.Max(1, StepsRequired);
        Game.Achievements.Save();
    }
}
