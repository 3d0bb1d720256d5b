namespace Vantaro;

public sealed partial class QVPlayerSettings
{
    /// <summary>The country of the player's flag, as the server is told it.</summary>
    public string LeagueCountry => GameConstants.CountryForFlag(Model.Flag).CountryName.ToLowerInvariant();
}
