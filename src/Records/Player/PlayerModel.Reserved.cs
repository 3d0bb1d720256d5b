/*
 * Declares the properties of the saved profile that only have to survive a load and a save. They
 * sit in the same PlayerModel object as those the game uses, and some names come close to live
 * ones: CoinCount beside Coins, for example. Setting the wrong one compiles and changes nothing in
 * play.
 */
namespace Vantaro.Records;

// The game gives these no meaning. They belong to the file format, so whatever a file holds in them is written back.
public sealed partial class PlayerModel
{
    public int CoinCount { get; set; }
    public bool StarsForCoinsTipShown { get; set; }
    public int UsedShoe { get; set; }
    public int NumBalls { get; set; }
    public long LastBallsDelivery { get; set; }
    public bool LeagueTutorialShown { get; set; }
    public bool SpinTutorialShown { get; set; }
    public long TimeStartedCollectingPoints { get; set; }
    public long CountryPoints { get; set; }
    public long RankingsScore { get; set; }
    public long CompetitionStart { get; set; }
    public long CompetitionEnd { get; set; }
    public int UsedCourt { get; set; }
    public int UsedLook { get; set; }
    public int SkillPoints { get; set; }
    /// <summary>
    /// Entries here hold an id and a start time. The live property named ActiveTraining is a list
    /// of Training instead, so the two can't be exchanged.
    /// </summary>
    public List<ActiveTraining> Trainings { get; init; } = [];
    public List<ActiveTraining> TrainingsCooldown { get; init; } = [];
    public List<ActiveTraining> TrainingsToDisplay { get; init; } = [];
    public bool LookChosen { get; set; }
    public bool EnergyDrinkGiven { get; set; }
    public long IdNum { get; set; }
    public long TimeToNextFreeCoins { get; set; }
    public int UnusedCounter53 { get; set; }
    public int UnusedCounter54 { get; set; }
    public int UnusedCounter55 { get; set; }
    public int AiGamesPlayed { get; set; }
    public int PassAndPlayGamesPlayed { get; set; }
    public int CoinsSinceLastSync { get; set; }
    public int DollarsSinceLastSync { get; set; }
    public float GamesWonSinceLastSync { get; set; }
    public int AimTutorialShownTimes { get; set; }
    public int MarkTutorialShownTimes { get; set; }
    /// <summary>
    /// The three AtSync values repeat the three counters above with the same types; nothing here
    /// copies one set to the other.
    /// </summary>
    public int CoinsSinceLastSyncAtSync { get; set; }
    public int DollarsSinceLastSyncAtSync { get; set; }
    public float GamesWonSinceLastSyncAtSync { get; set; }
    public bool ShownCloudSyncLogin { get; set; }
    public bool SfxOff { get; set; }
    public bool MusicOff { get; set; }
    /// <summary>
    /// Not the live daily timer, which is TimeToNextDailyCoins.
    /// </summary>
    public long TimeWhenLastCollectedDailyCoins { get; set; }
    public bool IsPromotedUser { get; set; }
}
