/*
 * Sends the request to the chosen friends and settles it when the answer comes. SendInvites checks
 * the choice and the coins, closes the picker and calls SendFriendRequest; a delivery then leads
 * to OnSendRequestSuccess. What changes the player's data runs there before the test of
 * IsDestroyed, and what is shown or announced runs after it.
 */
namespace Vantaro;

// The server's answer comes when the picker is closed, perhaps in another scene. The price is paid all the same.
public sealed partial class FriendsDisplay
{
    /// <summary>A request has reached somebody, and has been paid for.</summary>
    public event Action<FbObjectType>? OnSent;

    public void SendInvites()
    {
        if (table.SelectedCount == 0)
        {
            const string Text = "You have to select some friends first! You can select friends by clicking on them in the list.";
            Game.Dialog.ShowOk("You have to select friends first", Text, "Ok");
        }
        else if (Gift is { } gift && !Game.Wallet.CanBuyItemWithPrice(gift.CoinCost))
        {
            Game.Dialog.ShowOk("Not Enough Coins", "Sorry, you don't have enough coins.", "ok");
        }
        else
        {
            Close();
            // The handler and the gift travel as arguments because Init may have set others for a
            // new opening by the time the answer arrives. The choice is still there after Close,
            // as the table is cleared only by the next fetch.
            SendFriendRequest(friendRequestHandler, Gift);
        }
    }

    private void SendFriendRequest(FacebookFriendRequest handler, FacebookGiftObject? gift)
    {
        var userIds = string.Join(',', table.Selected.Select(friend => friend.Id));
        Game.Analytics.FacebookFriendRequestSent(table.SelectedCount);
        Game.Facebook.OnClickRequestButton(handler.CreateRequestData(userIds, gift), delivery =>
        {
            if (delivery == Delivery.Delivered)
                OnSendRequestSuccess(handler, gift);
            else if (IsDestroyed)
                return;
            else if (delivery == Delivery.ReachedNobody)
                Navigation.WhenFree(() => Game.Dialog.ShowOk("Nothing was sent", handler.NobodyReached, "Ok"));
            else
                Navigation.WhenFree(Game.Dialog.ShowServerUnavailable);
        });
    }

    private void OnSendRequestSuccess(FacebookFriendRequest handler, FacebookGiftObject? gift)
    {
        Game.Debug.Log("fb dialog success");
        // Must be read before the boosts below, since the progress shown later runs from this
        // state to the one after them.
        var levelBefore = LevelProgressInfo.Of(Game);
        if (gift is not null)
        {
            Game.Stats.UpdateAttribute(gift.PopularityBoost, AttributeType.Popularity);
            Game.Mood.UpdateMood(gift.MoodBoost);
            Game.Wallet.BuyItemCoins(gift.CoinCost);
        }

        // The lists have changed, and an invitation may have made a friend.
        Game.RequestCache.Clear();
        Game.FriendProfiles.RefreshFriendProfiles();
        if (IsDestroyed)
            return;
        Game.LevelUp.DoShowLevelProgress(levelBefore, LevelProgressInfo.Of(Game));
        // An invitation without a gift is announced as None, by which a listener can tell it from
        // a gift.
        OnSent?.Invoke(gift?.ObjectType ?? FbObjectType.None);
        if (handler.Receipt is var (header, text))
            Navigation.WhenFree(() => Game.Dialog.ShowOk(header, text, "Ok"));
    }
}
