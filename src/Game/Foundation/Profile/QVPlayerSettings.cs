/*
 * Keeps the player's profile in a saved record and carries out the changes that the game makes to
 * it. The methods that change something edit Model and then call Save, which writes the record
 * and, if it changed, the handedness as a preference of its own. TakeUpModel runs once in the
 * constructor and again after each reload, to put the device's handedness into the new object,
 * schedule its training and tell the listeners. Code that holds on to a Model across a reload
 * would edit the old object.
 */
namespace Vantaro;

/// <summary>The owner of the player's profile. Every change is saved at once, and the record is saved whole.</summary>
public sealed partial class QVPlayerSettings
{
    private const string HandednessKey = "handedness";
    private const int CurrentVersion = 2;
    private const int StartCoins = 25;
    private const float StartMood = 0.5f;

    private readonly Game game;
    private readonly SavedRecord<PlayerModel> saved;
    /// <summary>
    /// The handedness last read from or written to the preferences; Save compares with it to see
    /// whether a write is due.
    /// </summary>
    private HandednessSettings storedHandedness;

    public QVPlayerSettings(Game game)
    {
        this.game = game;
        saved = new(game, SavedFiles.Player) { CreateStart = CreateProfile, BringIntoRange = BringIntoRange, OnReloaded = TakeUpModel };
        TakeUpModel();
        game.NotificationCenter.OnMessage += OnMessage;
    }

    /// <summary><see cref="Model"/> is another object now.</summary>
    public event Action? ModelReloaded;

    /// <summary>Whoever changes it calls <see cref="Save"/>.</summary>
    public PlayerModel Model => saved.Value;

    public bool UseProfilePictureInMultiplayer => game.ConfigBase.UseProfilePictureInMultiplayer;

    /// <summary>When the disk refuses, the change stays in memory and goes along with the next save.</summary>
    public void Save()
    {
        saved.Save();
        // storedHandedness moves on only after a successful write, so a refused one is tried again
        // at the next save.
        if (Model.Handedness != storedHandedness && game.Preferences.SetString(HandednessKey, Model.Handedness.ToString()))
            storedHandedness = Model.Handedness;
    }

    /// <summary>Upgrades a profile from before version 1, and leaves any other alone.</summary>
    public void UpdateModel()
    {
        // CreateProfile starts at version 2, so new players pass by here and keep their rating.
        if (Model.Version >= 1)
            return;
        Model.EloRating = EloRating.OfOldProfiles;
        Model.Version = 1;
        Save();
    }

    public string GetName() => string.IsNullOrEmpty(Model.Name) ? "You" : Model.Name;

    public void SetName(string? name)
    {
        Model.Name = name is null ? null : PlayerName.Clean(name);
        Save();
    }

    public void PickFlag(int flag)
    {
        Model.Flag = flag;
        Save();
    }

    public int MultiplayerMatchesPlayed() => Model.MultiplayerWins + Model.MultiplayerLoses;

    public int MultiplayerGamesPlayed() => MultiplayerMatchesPlayed();

    public int TotalGamesPlayed() => Model.ArcadeGamesPlayed + Model.LeagueGamesPlayed + MultiplayerMatchesPlayed();

    public IReadOnlyList<InAppPurchaseDAO> GetPurchases() => Model.Purchases;

    public void AddPurchase(InAppPurchaseDAO? purchase)
    {
        if (purchase is null)
            return;
        Model.Purchases.Add(purchase);
        Save();
    }

    public bool IsMessageFavourite(string message) => Model.MultiplayerMessages.Contains(message);

    public void AddMultiplayerMessage(string message)
    {
        Model.MultiplayerMessages.Add(message);
        Save();
    }

    public void RemoveMultiplayerMessage(string message)
    {
        Model.MultiplayerMessages.Remove(message);
        Save();
    }

    public void SetEnergy(float energy, DateTime lastTimeTookEnergy)
    {
        Model.Energy = energy;
        // Ticks carry no time zone, and BringDatesIntoRange checks this value against Clock.Now,
        // so callers need to pass a time from that clock.
        Model.LastTimeTookEnergy = lastTimeTookEnergy.Ticks;
        Save();
    }

    /// <summary>
    /// The change is relative and may be negative: with 3.5 in store, -1 leaves 2.5.
    /// </summary>
    public void UpdateEnergy(float energyChange, DateTime lastTimeTookEnergy) => SetEnergy(Model.Energy + energyChange, lastTimeTookEnergy);

    private void TakeUpModel()
    {
        // The preference wins over whatever the record holds, so a profile from elsewhere doesn't
        // switch hands on this device. A missing or unreadable entry gives null and so means
        // right-handed.
        var isLeftHanded = game.Preferences.GetString(HandednessKey) == nameof(HandednessSettings.LeftHand);
        storedHandedness = isLeftHanded ? HandednessSettings.LeftHand : HandednessSettings.RightHand;
        Model.Handedness = storedHandedness;
        // The model is passed along because game.PlayerSettings isn't assigned until the
        // constructor has returned; asking for it during the first call would start building
        // another one.
        game.Training.AddTrainingToScheduler(Model);
        ModelReloaded?.Invoke();
    }

    /// <summary>
    /// Handedness is left out, as TakeUpModel fills it in from the preferences.
    /// </summary>
    private PlayerModel CreateProfile() => new()
    {
        Version = CurrentVersion,
        CreationTime = game.Clock.UtcNow.Ticks,
        Coins = StartCoins + (game.Ads.GetIsPromotedUser(game.Clock.UtcNow) ? game.ConfigBase.PromotionCoins : 0),
        Mood = StartMood,
        LastTimeMoodBoost = game.Clock.Now.Ticks,
        MusicVolume = game.ConfigBase.InitialVolumeLevel,
        SfxVolume = game.ConfigBase.InitialVolumeLevel,
    };
}
