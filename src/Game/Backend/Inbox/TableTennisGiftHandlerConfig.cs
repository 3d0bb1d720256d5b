/*
 * Maps the function keys of attachments to handlers that credit the player: one adds energy and
 * both currencies, the other changes popularity and mood. QVServerMessages asks for the map once,
 * on first use, and picks the handler by key.
 */
using static Vantaro.Records.ServerMessages.QVServerMessage;

namespace Vantaro;

/// <summary>What friends can give. The amounts come from outside: below 0 they count as 0.</summary>
public sealed class TableTennisGiftHandlerConfig(Game game) : QVMessageHandlerConfig
{
    public override Dictionary<string, QVServerMessageHandlerBase> GetHandlers() => new()
    {
        [Gift.FunctionKey] = new QVFacebookGiftHandler(game),
        ["AcceptSocial"] = new QVFacebookSocialRequestHandler(game),
    };

    private sealed class QVFacebookGiftHandler(Game game) : QVServerMessageHandlerBase(game)
    {
        public override void Execute(Attachment attachment)
        {
            Game.Debug.Log("facebook gift");
            // The same reading that the inbox screen sums for its animation, with negative amounts
            // already raised to 0.
            var gift = Gift.Of(attachment);
            Game.Energy.GainEnergy(gift.Energy);
            Game.Wallet.AddCurrency(CurrencyType.Coins, gift.Coins);
            Game.Wallet.AddCurrency(CurrencyType.QVDollars, gift.QVDollars);
        }
    }

    private sealed class QVFacebookSocialRequestHandler(Game game) : QVServerMessageHandlerBase(game)
    {
        public override void Execute(Attachment attachment)
        {
            Game.Debug.Log("facebook social request");
            // Indexed without a check here, because ExecuteMessageAttachment runs a handler only
            // for a well-formed attachment.
            Game.Stats.UpdateAttribute(InRange.Amount(attachment.Args[0].FloatArg), AttributeType.Popularity);
            Game.Mood.UpdateMood(InRange.Amount(attachment.Args[1].FloatArg));
        }
    }
}
