/*
 * Follows the player's profile from the first start through saving, reloading, damage and upgrade
 * to the rating in matches. Settings.Model is the profile in memory, and FileIO shows what is on
 * disk. StartAgain opens a second game on the files of the first, which stands for a restart while
 * the first game still exists.
 */
namespace Vantaro.Tests;

public sealed class ProfileTests : IDisposable
{
    private readonly TestGame game = new();

    private QVPlayerSettings Settings => game.PlayerSettings;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_first_start_saves_the_start_profile_and_nothing_more()
    {
        // The comparison below is byte for byte, so any further field that a first start sets
        // would fail it. CreationTime is in UTC, LastTimeMoodBoost in the clock's local time.
        var expected = new PlayerModel
        {
            Coins = 25,
            Mood = 0.5f,
            Version = 2,
            CreationTime = game.Clock.UtcNow.Ticks,
            LastTimeMoodBoost = game.Clock.Now.Ticks,
            SfxVolume = game.ConfigBase.InitialVolumeLevel,
            MusicVolume = game.ConfigBase.InitialVolumeLevel,
        };

        // "You" is only shown: the expected profile above has no name.
        Assert.Equal("You", Settings.GetName());

        Assert.Equal(ProtoSerializer.Serialize(expected), game.FileIO.Read(SavedFiles.Player));
    }

    [Fact]
    public void Each_change_is_saved_at_once()
    {
        // The order matters: a message can only be removed once it has been added, and the energy
        // is lowered from the 20 set just before. Each action must really change the profile, or
        // the first check below fails.
        Action[] changes =
        [
            () => Settings.SetName("Mei"),
            () => Settings.PickFlag(7),
            () => Settings.AddPurchase(new() { ProductId = "coins" }),
            () => Settings.AddMultiplayerMessage("Good game"),
            () => Settings.RemoveMultiplayerMessage("Good game"),
            () => Settings.SetEnergy(20, game.Clock.Now),
            () => Settings.UpdateEnergy(-5, game.Clock.Now),
            () => Settings.UpdateEloRating(1, 1200),
            () => Settings.SetUsedItem(ItemType.Racket, "Racket2"),
            () => Settings.SaveLookProperty(3, LookSetType.Hair),
            () => game.NotificationCenter.Broadcast("Rate.Success"),
        ];

        Assert.All(changes, change =>
        {
            // Taken from memory before the change. The file must then differ from it, so the
            // change has reached the disk, and equal the model, so nothing is left unsaved.
            var before = ProtoSerializer.Serialize(Settings.Model);
            change();
            Assert.NotEqual(before, game.FileIO.Read(SavedFiles.Player));
            Assert.Equal(ProtoSerializer.Serialize(Settings.Model), game.FileIO.Read(SavedFiles.Player));
        });
    }

    [Fact]
    public void The_chosen_hand_survives_a_reload_and_a_restart()
    {
        // Both hands are tried, because the one that is the default would pass even if nothing
        // were saved.
        foreach (var hand in new[] { HandednessSettings.LeftHand, HandednessSettings.RightHand })
        {
            // Setting the model directly saves nothing, so Save has to be called.
            Settings.Model.Handedness = hand;
            Settings.Save();

            game.SavedRecords.ReloadAll();
            using var next = game.StartAgain();

            Assert.Equal((hand, hand), (Settings.Model.Handedness, next.PlayerSettings.Model.Handedness));
        }
    }

    /// <summary>
    /// A null copy means that the copy made by SetName is left intact and can restore the profile.
    /// </summary>
    [Theory]
    [InlineData("garbled", null, "Mei")]
    [InlineData("garbled", "garbled", "You")]
    [InlineData("", "", "You")]     // would decode as a profile without coins, mood or sound
    public void A_damaged_profile_comes_from_its_copy_or_starts_anew_and_the_player_is_told(string file, string? copy, string name)
    {
        // Saves the name to the file and its copy; only afterwards is the file damaged, and in
        // some cases the copy too.
        Settings.SetName("Mei");
        game.FileIO.Write(SavedFiles.Player, file);
        if (copy is not null)
            game.Preferences.SetString(SavedFiles.Player, copy);

        using var next = game.StartAgain();

        Assert.Equal((name, 25), (next.PlayerSettings.GetName(), next.PlayerSettings.Model.Coins));
        // There must be one report, and the file it names must hold the damaged text unchanged.
        Assert.Equal(file, File.ReadAllText(Assert.Single(next.BrokenFiles.TakeUntold()).KeptPath!));
    }

    /// <summary>
    /// An upgrade from version 0 lowers 900 to 600 and stops at version 1. Version 2 is left as it
    /// is.
    /// </summary>
    [Theory]
    [InlineData(0, 600, 1)]
    [InlineData(2, 900, 2)]
    public void Only_an_old_profile_is_upgraded(int version, float rating, int newVersion)
    {
        Settings.Model.Version = version;
        Settings.Model.EloRating = 900;

        Settings.UpdateModel();

        Assert.Equal((rating, newVersion), (Settings.Model.EloRating, Settings.Model.Version));
    }

    /// <summary>
    /// 0 and NaN both count as 1200, lower ratings are raised to 300, and higher ones end at 9999.
    /// Fractions are cut off. After only 3 matches a player shown with 800 is paired at 80, a
    /// tenth; from the fourth match on, at 800.
    /// </summary>
    [Theory]
    [InlineData(0, 4, "1200", 1200)]    // unrated
    [InlineData(float.NaN, 4, "1200", 1200)]
    [InlineData(250, 4, "300", 300)]
    [InlineData(800.9f, 4, "800", 800)]
    [InlineData(800.9f, 3, "800", 80)]  // a newcomer
    [InlineData(20000, 4, "9999(max)", 9999)]
    public void The_rating_is_shown_and_paired_within_its_bounds(float stored, int matches, string shown, int inLobby)
    {
        Settings.Model.EloRating = stored;
        Settings.Model.MultiplayerLoses = matches;

        Assert.Equal((shown, inLobby), (Settings.GetDisplayEloRating(), Settings.GetLobbyEloRating()));
    }

    /// <summary>
    /// The share is the score minus the expected score of the Elo formula. At 1200 against 1600
    /// that expectation is 1 / (1 + 10) = 0.091, so a win moves the rating by 0.909 and a loss by
    /// -0.091. An opponent's rating that isn't finite moves nothing.
    /// </summary>
    [Theory]
    [InlineData(1200, 1200, 1, 0.5)]
    [InlineData(1200, 1200, 0, -0.5)]
    [InlineData(1200, 1600, 1, 0.909)]
    [InlineData(1200, 1600, 0, -0.091)]
    [InlineData(300, 300, 0, 0)]        // the floor
    [InlineData(300, -5000, 1, 0.5)]    // a claim below the floor counts as the floor
    [InlineData(1200, float.NaN, 1, 0)]
    [InlineData(1200, float.PositiveInfinity, 1, 0)]
    public void A_match_moves_the_rating_by_a_share_of_the_K_factor(float rating, float opponent, float score, float share)
    {
        // K depends on the rating before the match, so it is read before the update. 24 applies
        // when no range fits.
        var kFactor = game.Config.Get<MultiplayerRooms>().GetKFactorRange(rating, 0)?.K ?? 24;
        Settings.Model.EloRating = rating;

        Settings.UpdateEloRating(score, opponent);

        // The tolerance covers the shares above, which are rounded to three decimals.
        Assert.Equal(rating + share * kFactor, Settings.Model.EloRating, tolerance: 0.05f);
    }
}
