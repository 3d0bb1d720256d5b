/*
 * Counts progress towards a story goal. The two Report methods filter the events that matter for
 * the goal's type and pass steps to AddSteps, which caps and saves them.
 */
namespace Vantaro;

public enum GoalType { Wins, CoinsWon, Setup }

/// <summary>A goal of so many wins, of so many coins won in matches, or of setting up the profile.</summary>
public sealed class GenericAchivement : QVStoryAchivementBase
{
    public required GoalType Type { get; init; }
    public int Wins { get; init; } = 1;
    public int CoinsWon { get; init; } = 100;
    public int QvDollars { get; init; } = 10;
    public bool RestrictedToRoom { get; init; }
    public MultiplayerRoomType Room { get; init; }

    /// <summary>
    /// A setup goal also uses Wins, so with the default of 1 a single setup report finishes it.
    /// </summary>
    public override int StepsRequired => Type == GoalType.CoinsWon ? CoinsWon : Wins;
    public override int Reward => QvDollars;

    public override string GetDescription() => (Description, Type) switch
    {
        ("", GoalType.Wins) => $"Win {Wins} games in multiplayer to continue!",
        ("", GoalType.CoinsWon) => $"Win {CoinsWon}(Coin) coins in multiplayer to continue!",
        _ => Description,
    };

    public override void ReportSetupFinished()
    {
        if (Type == GoalType.Setup && !IsFinished)
            AddSteps(1);
    }

    public override void ReportGameFinished(GameFinishedParams finishedParams)
    {
        if (Type == GoalType.Setup || IsFinished || (RestrictedToRoom && !IsInRoom(finishedParams.InitParameters)))
            return;
        // A lost game gives a wins goal 0 steps, and AddSteps then returns without saving.
        AddSteps(Type == GoalType.CoinsWon ? finishedParams.CoinsWon : finishedParams.IsPlayerWinner ? 1 : 0);
        // Goals finished earlier have returned above, so this reports only the game that completes
        // one.
        if (IsFinished)
            Game.Analytics.ReportStoryAchivementComplete(Index);
    }

    private bool IsInRoom(MatchParams match) => match.MatchType == MatchType.MultiPlayer && match.MultiplayerParams.RoomType == Room;

    private void AddSteps(int steps)
    {
        if (steps <= 0)
            return;
        // Never beyond the goal: at 90 of 100, winning 30 coins adds 10.
        Model.NumStepsCompleted += Math.Min(steps, StepsRequired - Model.NumStepsCompleted);
        Game.Achievements.Save();
    }
}
