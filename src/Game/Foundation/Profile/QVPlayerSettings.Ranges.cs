/*
 * Forces the values of a loaded profile into bounds that the rest of the class can count on. The
 * constructor hands BringIntoRange to the saved record, and it changes the profile in place: name
 * and settings first, then possessions, counts and dates. Numbers are clamped to the nearest
 * bound, while a date out of range falls to 0.
 */
namespace Vantaro;

public sealed partial class QVPlayerSettings
{
    /// <summary>Of energy, drinks and the points of a skill.</summary>
    private const float LargestAmount = 100_000;

    private void BringIntoRange(PlayerModel profile)
    {
        // Null is kept, since GetName shows it as "You"; any other name gets the same cleaning as
        // in SetName.
        profile.Name = profile.Name is null ? null : PlayerName.Clean(profile.Name);
        // An index into Countries, hence the - 1: with 200 countries, a stored 250 becomes 199.
        profile.Flag = InRange.Count(profile.Flag, GameConstants.Countries.Length - 1);
        profile.SfxVolume = InRange.Amount(profile.SfxVolume, SoundManager.MaxHumanReadable);
        profile.MusicVolume = InRange.Amount(profile.MusicVolume, SoundManager.MaxHumanReadable);
        BringPossessionsIntoRange(profile);
        BringCountsIntoRange(profile);
        BringDatesIntoRange(profile);
    }

    private void BringPossessionsIntoRange(PlayerModel profile)
    {
        var config = game.ConfigBase;
        profile.Coins = InRange.Count(profile.Coins, config.CoinsCap);
        profile.QvDollars = InRange.Count(profile.QvDollars, config.QvDollarsCap);
        profile.Diamonds = InRange.Count(profile.Diamonds, config.TokensCap);
        // Only the cap is applied here, not the floor: a 0 must survive, because
        // EloRating.FromStored reads it as a player without a rating.
        profile.EloRating = InRange.Amount(profile.EloRating, config.EloCap);
        profile.Energy = InRange.Amount(profile.Energy, LargestAmount);
        profile.EnergyDrinkCount = InRange.Amount(profile.EnergyDrinkCount, LargestAmount);
        profile.Mood = InRange.Amount(profile.Mood, 1);
        profile.GamesWon = InRange.Amount(profile.GamesWon);
        foreach (var skill in profile.Skills.Concat(profile.Attributes))
            skill.Level = InRange.Amount(skill.Level, LargestAmount);
        foreach (var boost in profile.ActiveTraining)
            boost.StatVal = InRange.Amount(boost.StatVal, LargestAmount);
    }

    /// <summary>
    /// Each count is held to 100,000,000, so the four that TotalGamesPlayed adds up reach
    /// 400,000,000 at most and fit an int.
    /// </summary>
    private static void BringCountsIntoRange(PlayerModel profile)
    {
        profile.DailyCoinsCount = InRange.Count(profile.DailyCoinsCount);
        profile.TimesCollectedFreeCoins = InRange.Count(profile.TimesCollectedFreeCoins);
        profile.Score = InRange.Count(profile.Score);
        profile.MultiplayerWins = InRange.Count(profile.MultiplayerWins);
        profile.MultiplayerLoses = InRange.Count(profile.MultiplayerLoses);
        profile.LeagueGamesPlayed = InRange.Count(profile.LeagueGamesPlayed);
        profile.ArcadeGamesPlayed = InRange.Count(profile.ArcadeGamesPlayed);
    }

    private void BringDatesIntoRange(PlayerModel profile)
    {
        // Each date is measured by the clock it is written with: CreateProfile takes CreationTime
        // from UtcNow but LastTimeMoodBoost from Now. Mixing them would shift the limit by the
        // time zone.
        var (now, utcNow) = (game.Clock.Now, game.Clock.UtcNow);
        profile.CreationTime = InRange.Ticks(profile.CreationTime, utcNow);
        profile.TimeWhenLastCollectedFreeCoins = InRange.Ticks(profile.TimeWhenLastCollectedFreeCoins, utcNow);
        profile.TimeToNextDailyCoins = InRange.Ticks(profile.TimeToNextDailyCoins, now);
        profile.TimeToTrainingFinished = InRange.Ticks(profile.TimeToTrainingFinished, now);
        profile.LastTimeTookEnergy = InRange.Ticks(profile.LastTimeTookEnergy, now);
        profile.LastTimeMoodBoost = InRange.Ticks(profile.LastTimeMoodBoost, now);
    }
}
