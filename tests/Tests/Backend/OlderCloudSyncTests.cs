/*
 * Runs devices against one server with the synchronisation set to WhisperSync or QVCloudSync and
 * compares the saved inventory on both sides. Start creates a device and chooses the kind before
 * the test logs in or plays. Play changes the inventory, and the clock then has to run on for the
 * change to be sent. The last test measures how the limit on the number of synchronisations
 * spreads them over time.
 */
namespace Vantaro.Tests;

/// <summary>The two kinds of synchronisation that only a config can choose.</summary>
public sealed class OlderCloudSyncTests : IDisposable
{
    private const string Name = SavedFiles.Inventory;

    private readonly TestServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void The_platforms_store_is_handed_each_save_and_the_next_start_still_finds_it()
    {
        using var device = Start(QVFileIOCloudSyncTypes.WhisperSync).LogIn(isNew: true);
        Assert.IsType<MainMenuLayer>(device.Game.Top);

        device.Play("a");
        device.Game.CloudSync.Synchronize();

        // The store has to hold the same bytes as the local file, not just an equal inventory.
        Assert.Equal(device.Game.FileIO.Read(Name), device.Game.CloudSync.GetCloudFileIO()!.Read(Name));
        using var next = device.Game.StartAgain();
        Assert.True(next.Inventory.IsOwned("a"));
    }

    [Fact]
    public void Single_files_are_sent_after_a_login_and_another_devices_change_is_only_noted()
    {
        using var home = Start(QVFileIOCloudSyncTypes.QVCloudSync);
        using var away = Start(QVFileIOCloudSyncTypes.QVCloudSync);
        var (homeSync, awaySync) = ((QVCloudSyncFileIOSync)home.Game.CloudSync, (QVCloudSyncFileIOSync)away.Game.CloudSync);
        home.Play("a");
        Run.For(31, home.Game);
        // Without a login the change stays on the device, however long the game runs.
        Assert.Empty(home.Http.SaveCalls);

        home.LogIn(isNew: true);
        Run.For(31, home.Game);
        home.Play("b");
        Run.For(31, home.Game);
        Assert.False(homeSync.HasStagedChanges() || homeSync.IsInConflict(Name));
        Assert.Equal(1, homeSync.GetCloudSyncFileInfo(Name)!.ServerState!.Revision);

        away.LogIn();
        Run.For(31, away.Game);
        // The other device's file is kept beside the local one and marked as a conflict. Deeds
        // stays empty, so the local inventory has neither been replaced nor merged.
        Assert.True(awaySync.IsInConflict(Name));
        Assert.Equal(home.Game.FileIO.Read(Name), awaySync.GetServerBytes(Name));
        Assert.Empty(away.Deeds);
    }

    [Fact]
    public void Too_many_synchronisations_wait_for_the_end_of_their_minute_whatever_the_calendar_does()
    {
        using var device = Start(QVFileIOCloudSyncTypes.QVCloudSync);
        var game = device.Game;
        game.Config.Change<ConfigBase>(config => config with { CloudSyncTimeDelay = 1, MaxSyncFrequency = 4 });
        device.LogIn(isNew: true);
        // Lets the minute in which the login synchronised pass, so that its calls don't use up the
        // limit of 4.
        Run.For(61, game);
        var answeredAt = new List<int>();
        var start = game.Clock.RealTime;
        ((QVCloudSyncFileIOSync)game.CloudSync).OnNewCloudData += _ => answeredAt.Add((int)(game.Clock.RealTime - start));

        for (var deed = 0; deed < 6; deed++)
        {
            device.Play($"{deed}");
            // The calendar goes back an hour after each deed. The limit must count in real time,
            // or the wait would grow by hours.
            game.Clock.ShiftCalendar(TimeSpan.FromHours(-1));
            Run.For(2, game);
        }
        Run.For(50, game);

        // Deeds come at 0, 2, 4, 6, 8 and 10 seconds, and a delay of 1 puts the first four answers
        // at 1, 3, 5 and 7. That fills the limit, so the last two deeds wait and go out together
        // at 60.
        Assert.Equal([1, 3, 5, 7, 60], answeredAt);
    }

    private Device Start(QVFileIOCloudSyncTypes kind)
    {
        var device = new Device(server);
        device.Game.Config.Change<ConfigBase>(config => config with { CloudSyncType = kind });
        return device;
    }
}
