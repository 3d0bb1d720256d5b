/*
 * Decides whether the player can rate the game, and records a rating or a like when a platform
 * broadcasts its success. The flags in the profile make each count once, so a repeated message
 * neither reports again nor pays the coins a second time.
 */
namespace Vantaro;

public sealed partial class QVPlayerSettings
{
    public bool CanUseRate()
        => game.SupportMenu.IsNetworkConnected() && !Model.PlayerRatedApp && game.ConfigBase.CanUseRate && TotalGamesPlayed() > 0;

    private void OnMessage(string message)
    {
        if (message == NotificationNames.RateSuccess && !Model.PlayerRatedApp)
            OnRated();
        else if (message == NotificationNames.LikeSuccess && !Model.PlayerLikedFacebookPage)
            OnLiked();
    }

    private void OnRated()
    {
        game.Debug.Trace("Player rated app!");
        Model.PlayerRatedApp = true;
        Save();
        game.Analytics.RateAppSuccess();
    }

    private void OnLiked()
    {
        Model.PlayerLikedFacebookPage = true;
        game.Wallet.AddCurrency(CurrencyType.Coins, game.Wallet.CoinsForLike);
        game.Analytics.LikedFacebookPage();
    }
}
