/*
 * Puts real files in the data folder through what can happen to them: a cut-off profile, a blocked
 * save, a game that dies between two saves, a second game on the same folder. Progress fills
 * several records of a game, and AssertNoProgress checks that they are back at their start values.
 * StartAgain opens further games on the same folder, so the order in which games are started,
 * changed and closed is part of each test.
 */
namespace Vantaro.Tests;

/// <summary>What the player has won stays, whatever disk, files and a second window do.</summary>
public sealed class SavedRecordTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_reload_brings_every_record_in_use_to_what_its_file_says()
    {
        Progress(game);
        using var other = game.StartAgain();
        // Clears the files behind the back of the first game, which still has its progress in
        // memory until it reloads.
        other.SavedRecords.RemoveAll();

        game.SavedRecords.ReloadAll();

        AssertNoProgress(game);
    }

    [Fact]
    public void Removing_all_leaves_no_copy_to_come_back_and_spares_what_belongs_to_the_device()
    {
        Progress(game);
        var installId = game.Uid.InstallId();
        // This game has not touched the progress itself, so RemoveAll must also clear records that
        // it never used.
        using var unused = game.StartAgain();

        Assert.True(unused.SavedRecords.RemoveAll());

        // Only a further start shows whether a copy was left behind from which the records would
        // be restored.
        using var next = game.StartAgain();
        AssertNoProgress(next);
        Assert.Equal(installId, next.Uid.InstallId());
    }

    [Fact]
    public void A_profile_that_is_cut_off_at_any_length_comes_back_whole()
    {
        MenuBench.MakeRegular(game);
        var whole = game.FileIO.Read(SavedFiles.Player);
        // Each length is tried because a Protobuf message cut between two fields can still be
        // decoded, as a profile with less in it.
        for (var length = 0; length < whole.Length; length++)
        {
            File.WriteAllBytes(game.FileIO.FullPath(SavedFiles.Player), whole[..length]);

            game.SavedRecords.ReloadAll();

            Assert.Equal(whole, game.FileIO.Read(SavedFiles.Player));
            // TakeUntold also empties the list, so each round must bring exactly one new report.
            Assert.Contains("your name, money and skills", Assert.Single(game.BrokenFiles.TakeUntold()).Message);
        }
    }

    [Fact]
    public void A_copy_that_differs_from_a_readable_file_is_kept()
    {
        MenuBench.MakeRegular(game);
        var copy = game.Preferences.GetString(SavedFiles.Player);
        // Writes past the saving code, so the file changes and the copy does not.
        File.WriteAllBytes(game.FileIO.FullPath(SavedFiles.Player), ProtoSerializer.Serialize(new PlayerModel { Coins = 1 }));

        game.SavedRecords.ReloadAll();

        // The readable file wins with its 1 coin, and the richer copy is kept under a name ending
        // in .broken.
        Assert.Equal((1, copy), (game.PlayerSettings.Model.Coins, game.Preferences.GetString(SavedFiles.Player + ".broken")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_failed_save_is_told_once_and_made_up_for_by_any_later_save_or_at_the_end(bool savesAgain)
    {
        MenuBench.MakeRegular(game);
        var playing = game.StartAgain().StartToMenu();
        // From here until block.Delete() the inventory can't be saved, while other records can.
        var block = game.BlockSavesOf(SavedFiles.Inventory);
        playing.Inventory.BuyItem("Banana");
        Run.For(0.5f, playing);
        Assert.Contains(playing.ShownTexts, text => text.Contains("can't be saved") && text.Contains(game.DataFolder));
        playing.AssertTextsFit();
        playing.Tap("Ok");
        playing.Inventory.BuyItem("Water");
        // The file lacks both purchases, so this reload must not replace the unsaved inventory
        // with it.
        playing.SavedRecords.ReloadAll();
        Run.For(0.5f, playing);
        // The second failed save must not open another message, so the menu is still on top.
        Assert.IsType<MainMenuLayer>(playing.Top);

        block.Delete();
        // Saving the profile, a different record, must bring the unsaved inventory along. In the
        // other case, closing the game has to do it.
        if (savesAgain)
            playing.PlayerSettings.Save();
        else
            playing.Dispose();

        using var next = game.StartAgain();
        Assert.True(next.Inventory.IsOwned("Banana") && next.Inventory.IsOwned("Water"));
    }

    /// <summary>
    /// Eating changes two records, the inventory and the profile with its energy, and the game may
    /// die at the save of either.
    /// </summary>
    [Theory]
    [InlineData(SavedFiles.Player)]
    [InlineData(SavedFiles.Inventory)]
    public void A_game_that_dies_while_eating_has_the_food_or_its_energy(string lastFile)
    {
        using var mortal = TestGame.Mortal();
        var food = new FoodManager(mortal);
        mortal.Inventory.BuyItem("Banana");
        mortal.Energy.SetEnergy(1);

        using var next = mortal.DieAtSaveOf(lastFile, () => food.Eat(food.Owned()[0]));

        // Energy was set to 1, so more than 2 means that the banana has worked. Keeping the food
        // and the energy is allowed; losing both is not.
        Assert.True(next.Inventory.IsOwned("Banana") || next.Energy.GetCurrentEnergyValue() > 2);
    }

    [Fact]
    public void A_data_folder_has_one_game_at_a_time_and_one_that_cannot_be_written_needs_no_lock()
    {
        var first = FolderLock.TryTake(game.DataFolder);
        Assert.NotNull(first);
        Assert.Null(FolderLock.TryTake(game.DataFolder));

        // Disposing the lock frees the folder, so the next attempt must succeed.
        first.Dispose();
        using var second = FolderLock.TryTake(game.DataFolder);
        // On Linux nothing can be created in /proc, yet a lock object is expected; null would mean
        // that another game has the folder.
        using var unwritable = FolderLock.TryTake("/proc/vantaro");
        Assert.True(second is not null && unwritable is not null);
    }

    private static void Progress(Game game)
    {
        MenuBench.MakeRegular(game);
        game.Inventory.BuyItem("Banana");
        game.CareerStats.AdvanceSeasonInterval();
        game.RateSettings.OnUserRated();
    }

    /// <summary>
    /// The name is read from the model, where it is null, because GetName would show a default. 25
    /// is the coin count of a new profile.
    /// </summary>
    private static void AssertNoProgress(Game game) => Assert.Equal(
        (null, 25, 0, false, game.Config.Get<SeasonDefinitions>().Seasons[0].SeasonIntervals[0], false),
        (game.PlayerSettings.Model.Name, game.PlayerSettings.Model.Coins, game.Career.MaxStageReached, game.Inventory.IsOwned("Banana"),
            game.CareerStats.ActiveInterval, game.RateSettings.Model.UserRatedApp));
}
