namespace Vantaro;

// A match ends in two steps. It is decided and booked at its last point, and completed when the last banner has gone.
public partial class TableTennisMatchController
{
    private bool isCompletionDue;
    private MissionProgress mission;

    /// <summary>None until the match is decided.</summary>
    public MatchResult? Result { get; private set; }

    /// <summary>The listener has taken over, to show the result.</summary>
    public bool GameDone { get; private set; }

    bool MatchControllerUiInteface.IsGameWon => Result is not null;
    bool MatchControllerUiInteface.CanPause => gameType.CanPause;

    /// <summary>Has the result booked. The first one counts, and from then on the match can't be paused.</summary>
    public virtual void Decide(MatchResult result)
    {
        if (Result is not null)
            return;
        Result = result;
        Game.Clock.TimeScale.IsPaused = false;
        Ui.EndPausing();
        mission = Game.AchievementReports.BookAndReport(this, result);
        if (isCompletionDue)
            Complete();
    }

    /// <summary>Has the result shown, once. Where a controller has put the decision off, that happens as soon as it is made.</summary>
    public void Complete()
    {
        isCompletionDue = true;
        if (GameDone || Result is not { } result)
            return;
        GameDone = true;
        Game.Ui.AwaitRestOfSpace();
        matchParams.EventsDelegate.MatchComplete(this, result);
    }

    /// <summary>For rules that have nothing to show between the two steps.</summary>
    public void End(MatchResult result)
    {
        Decide(result);
        Complete();
    }

    public virtual void Leave()
    {
        Game.Clock.TimeScale.Reset();
        if (matchParams.WayOut is { } wayOut)
            wayOut();
        else
            Game.ScreenNavigation.LoadMain(matchParams.GameParams is null ? MenuParams.ShowScreen.None : MenuParams.ShowScreen.Career);
    }

    /// <summary>Shows the plain results screen.</summary>
    public virtual void OnGameWon(bool isPlayerWinner) => ShowResults(DescribeResult() with { WinnerIndex = isPlayerWinner ? 0 : 1 });

    /// <summary>The plain results screen, for a listener to add its prizes to.</summary>
    public MultiplayerGameDone.GameParams DescribeResult()
        => MultiplayerGameDone.GameParams.FromResult(Game, matchParams, Result!.Value, Leave).With(mission);

    /// <summary>Players and balls leave the picture, and the two stand before the table with the results.</summary>
    public void ShowResults(MultiplayerGameDone.GameParams results)
    {
        CameraController.IsEnabled = false;
        foreach (var look in ballLooks.Values)
            look.IsEnabled = false;
        foreach (var player in players)
        {
            player.IsEnabled = false;
            (player as TableTennisAvatarPlayer)?.Character.IsEnabled = false;
        }
        Add(new ResultsStage(players.ConvertAll(player => player.Outfit), results.WinnerIndex, starter.Hall));
        Ui.ShowResults(results, offersRematch: matchParams.MatchType == MatchType.MultiPlayer);
    }
}
