namespace Vantaro;

/// <summary>The rooms of online play, and how fast ratings move.</summary>
public sealed record MultiplayerRooms
{
    /// <summary>The currency of all fees and prizes.</summary>
    public required CurrencyType MultiplayerCurrencyType { get; init; }

    /// <summary>In the order of the room list.</summary>
    public required ImmutableArray<RoomInfo> Rooms { get; init; }

    public required ImmutableArray<KFactorRange> KFactorRanges { get; init; }

    public RoomInfo? FindRoomByType(MultiplayerRoomType roomType) => Rooms.FindBy(room => room.Room, roomType);

    /// <summary>The fitting range of the highest priority (of equals the earlier), else the default, else the first.</summary>
    public KFactorRange? GetKFactorRange(float rating, int numberOfMatchesPlayed)
        => KFactorRanges.Where(range => range.CanUse(rating, numberOfMatchesPlayed)).MaxBy(range => range.Priority)
            ?? KFactorRanges.FirstOrDefault(range => range.IsDefault)
            ?? KFactorRanges.FirstOrDefault();
}
