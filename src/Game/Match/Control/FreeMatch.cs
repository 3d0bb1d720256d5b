namespace Vantaro;

/// <summary>The listener of a match that counts for nothing: it ends on the results screen.</summary>
public sealed class FreeMatch : MatchEventsDelegate
{
    /// <summary>What any match outside the ladder leaves behind. A first loss calls for the guided training.</summary>
    public static void BookPlayed(Game game, MatchResult result)
    {
        if (game.Config.Get<LevelSystem>().XpPerMatch >= 1)
        {
            // No prize, but the wallet cuts a balance above its cap and saves.
            game.Wallet.AddCurrency(CurrencyType.Coins, 0);
            game.GameNetwork.ReportScore(game.PlayerSettings.Model.Score);
        }
        game.PlayerSettings.Model.ShownTutorial = true;
        game.PlayerSettings.Save();
        game.ScreenNavigation.MenuParams.ShowTrainingTutorial = !result.IsWon && !game.PlayerSettings.Model.HasShownTrainingTutorial;
    }

    public void BookResult(TableTennisMatchController match, MatchResult result) => BookPlayed(match.Game, result);

    public void MatchComplete(TableTennisMatchController match, MatchResult result) => match.OnGameWon(result.IsWon);
}
