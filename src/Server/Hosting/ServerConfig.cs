namespace Vantaro.Server;

/// <summary>The server's numbers. It doesn't know the game, so a test holds equal what both have.</summary>
public sealed record ServerConfig
{
    public required string PublicKey { get; init; }
    public required string PrivateKey { get; init; }

    /// <summary>What one match can add to a score: the prize of the dearest room.</summary>
    public required int HighestScore { get; init; }

    /// <summary>In the order of their flags' numbers.</summary>
    public required ImmutableArray<string> Countries { get; init; }

    public required ImmutableArray<PrizeRange> WorldPrizes { get; init; }
    public required ImmutableArray<PrizeRange> CountryPrizes { get; init; }

    public required ImmutableArray<string> SyncedFiles { get; init; }

    /// <summary>The only file of a save that friends see.</summary>
    public required string CareerFile { get; init; }

    /// <summary>What the server itself writes to players, by kind.</summary>
    public required ImmutableDictionary<string, Letter> Notes { get; init; }

    /// <summary>What a friend gets, by the object id that the game sends.</summary>
    public required ImmutableDictionary<string, Letter> Gifts { get; init; }

    /// <summary>The player chooses a coupon's currency, so an amount must be harmless in all three.</summary>
    public required int HighestCoupon { get; init; }

    public static ServerConfig Load()
    {
        try
        {
            return new ConfigRecords(new(ContentFiles.FindFolder())).Get<ServerConfig>();
        }
        catch (InvalidDataException error)
        {
            throw new StartException(error.Message);
        }
    }

    /// <returns>-1 for a name that no flag has.</returns>
    public int FlagOf(string country) => Countries.IndexOf(country, 0, StringComparer.OrdinalIgnoreCase);

    public string CountryOf(long flag) => Countries.ElementAtOrDefault((int)flag) ?? "";
}

/// <summary>The prize of the places after the range before, up to this last one. Places count from 1.</summary>
public sealed record PrizeRange(string Name, int LastPlace, int QvDollars = 0, int Coins = 0);

/// <summary>The words of a message in the inbox, and what accepting it grants.</summary>
public sealed record Letter(
    string Title, string Text, int Energy = 0, int Coins = 0, int QvDollars = 0, float Popularity = 0, float Mood = 0);
