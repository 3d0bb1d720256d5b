namespace Vantaro;

public enum FbObjectType
{
    EnergyGift,
    CoinGift,
    DollarGift,
    CinemaTrip,

    /// <summary>A bare invitation.</summary>
    None,
}

/// <summary>The catalogue of gifts: what each costs and brings its sender. What the friend gets is the server's to say.</summary>
public sealed record QVMessageConfig
{
    public required ImmutableArray<FacebookGiftObject> GiftDefinitions { get; init; }

    public FacebookGiftObject? GetGiftForType(FbObjectType type) => GiftDefinitions.FindBy(gift => gift.ObjectType, type);
}

public sealed record FacebookGiftObject
{
    public required FbObjectType ObjectType { get; init; }

    /// <summary>The server's name of the gift.</summary>
    public required string ObjectId { get; init; }

    public required string Message { get; init; }
    public required float PopularityBoost { get; init; }
    public required float MoodBoost { get; init; }

    /// <summary>Paid once, whatever the number of friends.</summary>
    public required int CoinCost { get; init; }

    /// <summary>What arrives, in the words that the server's letter begins with.</summary>
    public string FriendGets { get; init; } = "";
}
