/*
 * Turns attachment arguments into amounts, for one attachment or summed over many messages. The
 * gift handler credits by the first way and the inbox screen animates by the second, so both
 * follow the same rules.
 */
using static Vantaro.Records.ServerMessages;

namespace Vantaro;

/// <summary>What an attachment adds to the player's counters. Amounts below 0 count as 0.</summary>
public readonly record struct Gift(int Energy, int Coins, int QVDollars)
{
    public const string FunctionKey = "AcceptGift";

    /// <summary>
    /// Another key, or an attachment that is not well formed, gives zeros, so the arguments are
    /// indexed only after that check.
    /// </summary>
    public static Gift Of(QVServerMessage.Attachment attachment)
        => attachment is { FunctionKey: FunctionKey, IsWellFormed: true, Args: var args }
            ? new(InRange.Count(args[0].IntArg), InRange.Count(args[1].IntArg), InRange.Count(args[2].IntArg))
            : default;

    public static Gift Of(IEnumerable<QVServerMessage> messages)
        => messages.SelectMany(message => message.Attachments).Select(Of).Aggregate(default(Gift), (sum, gift) => sum.Plus(gift));

    private Gift Plus(Gift other)
        => new(InRange.Count(Energy + other.Energy), InRange.Count(Coins + other.Coins), InRange.Count(QVDollars + other.QVDollars));
}
