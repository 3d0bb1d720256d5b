namespace Vantaro;

/// <summary>An offer to get to a tournament's match at once, for coins.</summary>
/// <param name="IsResume">It skips the matches before it too, not only a wait.</param>
public readonly record struct TournamentShortcut(int Index, bool IsResume, int Price);

/// <summary>The player's way through one tournament, and the shortcuts that can be bought on it.</summary>
public sealed class TournamentRun(Game game, StageDefinition stage)
{
    /// <summary>Skipping matches costs this much more than skipping the waits between them.</summary>
    private const double ResumeFactor = 1.65;

    public StageDefinition Stage => stage;

    /// <summary>The match to play next.</summary>
    public int Current => Progress.Stage.PlayedGames;

    /// <summary>The furthest match that any run has reached.</summary>
    public int Furthest => Progress.Stage.MaxWonGames;

    public TimeSpan Wait => game.Career.GetTimeTillNextMatch(stage, stage.SubStages.AtClamped(Current).GameParams);

    private StageProgress Progress => game.Career.GetStageProgress(stage.StageId);

    public int StarsOf(int index) => Progress.GetSubStageProgress(index).PlayerScore;

    public bool CanResumeAt(int index) => index == Furthest && index > Current;

    /// <summary>A run that was lost or won through makes way for a new one.</summary>
    public void RestartIfOver()
    {
        if (Progress.IsWon(stage.SubStages.Length))
            Progress.Reset();
        Progress.MakeSane(stage);
    }

    /// <summary>None for a match that is free to play, or that no money leads to.</summary>
    public TournamentShortcut? ShortcutTo(int index)
    {
        var wait = Wait > TimeSpan.Zero ? Wait : TimeSpan.Zero;
        if (CanResumeAt(index))
        {
            var skipped = stage.SubStages[(Current + 1)..(index + 1)];
            var seconds = wait.TotalSeconds + skipped.Sum(match => match.GameParams.Timeout.TotalSeconds);
            return new(index, IsResume: true, PriceOf(TimeSpan.FromSeconds(Math.Round(seconds * ResumeFactor))));
        }
        return index == Current && wait > TimeSpan.Zero ? new(index, IsResume: false, PriceOf(wait)) : null;
    }

    /// <summary>Matches that are skipped count with the best stars ever won in them. False when the coins don't suffice.</summary>
    public bool TryBuy(TournamentShortcut shortcut)
    {
        if (!game.Wallet.CanBuyItemWithPrice(shortcut.Price))
            return false;

        for (var skipped = Current; skipped < shortcut.Index; skipped++)
        {
            var entry = Progress.GetSubStageProgress(skipped);
            entry.PlayerScore = entry.OpponentScore;
        }
        Progress.Stage.PlayedGames = shortcut.Index;
        Progress.Stage.WonGames = shortcut.Index;
        game.Stages.SkipWait(stage);
        game.Wallet.BuyItemCoins(shortcut.Price);

        if (shortcut.IsResume)
            game.Analytics.MoneySpentOnContinue($"{stage.Name}-{shortcut.Index}");
        else
            game.Analytics.MoneySpentOnTime($"{stage.Name}-{shortcut.Index}");
        return true;
    }

    private static int PriceOf(TimeSpan wait) => EnergyControlConfig.CoinsForTime(wait);
}
