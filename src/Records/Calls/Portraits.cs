namespace Vantaro.Records;

/// <summary>The players' pictures. An address has no host, since two players may know one server by different names.</summary>
public static class Portraits
{
    public const int Count = 16;

    private static readonly FrozenSet<string> Addresses = Enumerable.Range(0, Count).Select(number => AddressOf(number)).ToFrozenSet();

    public static string AddressOf(long playerId) => $"pictures/{playerId % Count}.png";

    public static bool IsAddress(string? text) => text is not null && Addresses.Contains(text);
}
