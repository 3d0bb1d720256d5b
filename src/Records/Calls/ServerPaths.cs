/*
 * Relative paths, kept in one place so that those who call an endpoint and those who answer it can
 * use the same text. None begins with a slash, since the address already ends with one and a
 * second would give "//". In a signed call the path is part of the text that RequestSignature
 * hashes, so both sides must agree on it to the letter.
 */
namespace Vantaro.Records;

/// <summary>The server's endpoints. Each is appended to its address, which ends with "/".</summary>
public static class ServerPaths
{
    /// <summary>
    /// Constants are compiled into the assemblies that use them, so a changed path takes effect
    /// only where they are rebuilt.
    /// </summary>
    public const string GetId = "users/getId";
    public const string SignIn = "account/signIn";
    public const string Login = "login/fb";

    public const string ActiveCompetition = "comp/active";
    public const string UpdateScore = "comp/update";
    public const string Lead = "comp/lead";
    public const string SegmentedLead = "comp/segmentedLead";
    public const string GetPositions = "comp/getPositions";
    public const string GetPrizes = "comp/getPrizes";
    public const string AckPrizes = "comp/ackPrizes";

    public const string GetSave = "cs/get";
    public const string UpdateSave = "cs/update";

    public const string FriendProfiles = "cs/getProfiles";
    public const string InvitableFriends = "facebook/getInvitableFriends";
    public const string PlayingFriends = "facebook/getPlayingFriends";
    public const string SocialRequest = "social/request";
    public const string GetMessages = "messages/getMessages";
    public const string MarkAsRead = "messages/markAsRead";

    // These are called without a signature.
    public const string Nonce = "client/nonce";
    public const string Coupon = "coupon";
    public const string AdBundle = "ads/bundle";
    public const string Suggestion = "suggestion";
    public const string BugReport = "bug";
    public const string Health = "health";
    public const string Relay = "relay";
}
