/*
 * Gives the friend picker what differs between its actions: texts, icon, the source of the friend
 * list and the data of the request. For turns an action into a new handler; the picker calls its
 * GetFriendList on opening and its CreateRequestData on sending. The handlers hold no state, so a
 * pending reply can keep the one it was sent with while the picker moves on to another.
 */
namespace Vantaro;

public enum FriendDisplayAction
{
    Invite,
    SendGifts,
    SendSocialRequest,
}

/// <summary>What differs between inviting, sending gifts and asking out.</summary>
public abstract class FacebookFriendRequest
{
    public abstract string DisplayHeaderText { get; }
    public abstract string DisplayFooterText { get; }
    public abstract string Icon { get; }

    /// <summary>Stands in the place of an empty list.</summary>
    public abstract string NobodyToChoose { get; }

    public abstract string NobodyReached { get; }

    /// <summary>Told once it has gone. What is paid for is seen to go.</summary>
    public virtual (string Header, string Text)? Receipt => null;

    /// <summary>
    /// SendSocialRequest has no arm of its own but falls into the last one, as would an action
    /// added to the enum later, so a new action needs its own arm here.
    /// </summary>
    public static FacebookFriendRequest For(FriendDisplayAction action) => action switch
    {
        FriendDisplayAction.Invite => new Invitation(),
        FriendDisplayAction.SendGifts => new FacebookSendGift(),
        _ => new FacebookSendSocialRequest(),
    };

    public abstract void GetFriendList(Game game, Action<ProtoRequest<InvitableFriends>> onComplete);

    public abstract FriendRequestData CreateRequestData(string userIds, FacebookGiftObject? gift);

    private sealed class Invitation : FacebookFriendRequest
    {
        public override string DisplayHeaderText => "Invite your friends to play!";
        public override string DisplayFooterText => " invites left";
        public override string Icon => "mail";
        public override string NobodyToChoose => "Play an online match, then invite your rival";
        public override string NobodyReached => "You have invited them already.";
        public override (string Header, string Text)? Receipt => ("Invitation sent", "You are friends once you have both invited each other.");

        public override void GetFriendList(Game game, Action<ProtoRequest<InvitableFriends>> onComplete)
            => game.Backend.GetFacebookInvites(new(game), onComplete);

        /// <summary>
        /// An invitation carries no gift: the argument is ignored and the last two values stay
        /// empty.
        /// </summary>
        public override FriendRequestData CreateRequestData(string userIds, FacebookGiftObject? gift)
            => new("Invite friends to play!", userIds, "", "");
    }

    /// <summary>
    /// Left unsealed because the social request inherits from it. That one changes only header,
    /// footer and icon, so a change to the friend list, the request data or the texts for nobody
    /// applies to both.
    /// </summary>
    private class FacebookSendGift : FacebookFriendRequest
    {
        public override string DisplayHeaderText => "Send gifts to your friends!";
        public override string DisplayFooterText => " gifts left";
        public override string Icon => "gift";
        public override string NobodyToChoose => "No friends yet. Invite somebody!";
        public override string NobodyReached => "They have had something from you today already. You have paid nothing.";

        public override void GetFriendList(Game game, Action<ProtoRequest<InvitableFriends>> onComplete)
            => game.Backend.GetFacebookPlayers(new(game), onComplete);

        /// <summary>
        /// When the catalogue has no such gift, the message and the object id become empty strings,
        /// while "send" is passed all the same.
        /// </summary>
        public override FriendRequestData CreateRequestData(string userIds, FacebookGiftObject? gift)
            => new(gift?.Message ?? "", userIds, "send", gift?.ObjectId ?? "");
    }

    private sealed class FacebookSendSocialRequest : FacebookSendGift
    {
        public override string DisplayHeaderText => "Ask friends to hang out!";
        public override string DisplayFooterText => " social invites left";
        public override string Icon => "cinema";
    }
}
