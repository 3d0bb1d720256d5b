namespace Vantaro;

/// <summary>Offers coins for a like of the game's page, until they have been paid. Only a platform that has such a page shows it.</summary>
public sealed class FBLikeButton(Game game) : Button($"+{game.Wallet.CoinsForLike}", icon: "heart")
{
    protected override void Update(float seconds)
    {
        base.Update(seconds);
        IsVisible = !game.PlayerSettings.Model.PlayerLikedFacebookPage;
    }

    protected override void OnPressed()
    {
        game.SupportMenu.ShowFacebookLike();
        game.Navigation.Pop();
    }
}
