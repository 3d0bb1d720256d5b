using System.Diagnostics.CodeAnalysis;

namespace Vantaro;

/// <summary>The owner of the player's profile. Every change is saved at once, and the record is saved whole.</summary>
public sealed partial class QVPlayerSettings
{
    private const string HandednessKey = "handedness";
    private const int CurrentVersion = 2;
    private const int StartCoins = 25;
    private const float StartMood = 0.5f;

    private readonly Game game;
    private HandednessSettings storedHandedness;

    public QVPlayerSettings(Game game)
    {
        this.game = game;
        ReloadModel();
        game.NotificationCenter.OnMessage += OnMessage;
    }

    /// <summary><see cref="Model"/> is another object now.</summary>
    public event Action? ModelReloaded;

    /// <summary>Whoever changes it calls <see cref="Save"/>.</summary>
    public PlayerModel Model { get; private set; }

    public bool UseProfilePictureInMultiplayer => game.ConfigBase.UseProfilePictureInMultiplayer;

    [MemberNotNull(nameof(Model))]
    public void ReloadModel()
    {
        Model = game.ProtoIO.LoadFromFile<PlayerModel>(SavedFiles.Player, out var loaded) ? loaded : CreateProfile();
        Model.Name = Model.Name is null ? null : PlayerName.Clean(Model.Name);
        var isLeftHanded = game.Preferences.GetString(HandednessKey) == nameof(HandednessSettings.LeftHand);
        storedHandedness = isLeftHanded ? HandednessSettings.LeftHand : HandednessSettings.RightHand;
        Model.Handedness = storedHandedness;
        game.Training.AddTrainingToScheduler(Model);
        ModelReloaded?.Invoke();
    }

    /// <summary>When the disk refuses, the change stays in memory and goes along with the next save.</summary>
    public void Save()
    {
        game.ProtoIO.SaveToFileCloudSync(SavedFiles.Player, Model);
        if (Model.Handedness != storedHandedness && game.Preferences.SetString(HandednessKey, Model.Handedness.ToString()))
            storedHandedness = Model.Handedness;
    }

    /// <summary>Upgrades a profile from before version 1, and leaves any other alone.</summary>
    public void UpdateModel()
    {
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
        Model.LastTimeTookEnergy = lastTimeTookEnergy.Ticks;
        Save();
    }

    public void UpdateEnergy(float energyChange, DateTime lastTimeTookEnergy) => SetEnergy(Model.Energy + energyChange, lastTimeTookEnergy);

    private PlayerModel CreateProfile()
    {
        var profile = new PlayerModel
        {
            Version = CurrentVersion,
            CreationTime = game.Clock.UtcNow.Ticks,
            Coins = StartCoins,
            Mood = StartMood,
            LastTimeMoodBoost = game.Clock.Now.Ticks,
            MusicVolume = game.ConfigBase.InitialVolumeLevel,
            SfxVolume = game.ConfigBase.InitialVolumeLevel,
        };
        // The plain save: a start state is no progress for the cloud, which would also ask for the profile that is only being made.
        game.ProtoIO.SaveToFile(SavedFiles.Player, profile);
        return profile;
    }
}
