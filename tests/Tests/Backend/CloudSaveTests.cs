/*
 * Checks how one save is kept in step through the cloud when devices quit, crash, lose replies or
 * change accounts. A test lets home and away play, wait and start in turn against one server, then
 * looks at their Deeds, the calls they sent and whether the player is asked to choose a version.
 * The lengths of the waits matter: a change is uploaded after about 30, and after a failure the
 * next try comes after about 120, so values such as 29, 31, 100 and 121 lie just before or after
 * those moments.
 */
namespace Vantaro.Tests;

/// <summary>One player, two devices and the real server.</summary>
public sealed class CloudSaveTests : IDisposable
{
    private const string Unreachable = "The server can't be reached. You can play offline.";

    private readonly TestServer server = new();
    private readonly Device home;
    private readonly Device away;

    public CloudSaveTests() => (home, away) = (new Device(server), new Device(server, seed: 2));

    public void Dispose()
    {
        home.Dispose();
        away.Dispose();
        server.Dispose();
    }

    [Fact]
    public void Nothing_is_synced_before_a_login()
    {
        home.Play("a");
        // Long enough for an upload and a second try. Suspending, resuming and quitting are
        // further moments at which a game with a login would sync.
        home.Wait(200);
        home.Game.SetSuspended(true);
        home.Game.SetSuspended(false);
        home.Quit();

        Assert.Empty(home.Http.SaveCalls);
    }

    [Fact]
    public void The_second_device_is_shown_both_versions_and_goes_on_with_the_clouds()
    {
        SampleCareer.Reach(home.Game, home.Game.Career.Ladder.Stages[11]);
        home.Game.PlayerSettings.Model.MusicVolume = 20;
        home.Game.PlayerSettings.SetName("Ada");
        home.Game.Wallet.AddCurrency(CurrencyType.Diamonds, 250);
        home.LogIn(isNew: true);
        // The settings are opened before the login, so the end of the test can tell that the
        // player returns to them, now showing the cloud's values.
        away.Game.Tap("gear");
        Run.For(0.5f, away.Game);

        away.LogIn();
        Assert.All(["Ada", "Stage 12 of 30", "250", "Maximilian", "Stage 7 of 30"], text => Assert.True(away.Game.Shows(text), text));
        away.Game.AssertTextsFit();
        // An Enter that comes as the question appears must not answer it, and neither may Escape
        // put it away later. Only the choice of a button does.
        away.Game.Press(Key.Enter);
        away.Wait(1);
        Assert.Equal("Cloud", away.Game.Focused);
        away.Game.Press(Key.Escape);
        Assert.True(away.IsAsked);
        away.Game.PressByKeys("Cloud");

        Assert.IsType<SettingsLayer>(away.Game.Top);
        Assert.True(away.Game.Shows("Ada") && away.Game.Shows("20"));
        Assert.Equal(11, away.Game.Career.MaxStageReached);
    }

    [Fact]
    public void What_was_played_elsewhere_is_taken_without_a_question_at_the_start_and_on_resume()
    {
        LogBothIn();
        away.Play("a");
        // Just before the upload is due, so home still finds nothing. The next wait of 2 takes
        // away past it.
        away.Wait(29);
        home.Start();
        Assert.Empty(home.Deeds);

        away.Wait(2);
        home.Start();
        Assert.Equal(["a"], home.Deeds);

        away.Game.SetSuspended(true);
        away.Wait(1);
        home.Play("b");
        // Quitting sends the change at once, without the usual delay.
        home.Quit();
        away.Game.SetSuspended(false);
        away.Wait(1);
        Assert.True(away.Game.Inventory.IsOwned("b") && away.Game.Top is MainMenuLayer { IsEntered: true });
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void A_weeks_prize_is_paid_into_the_version_that_goes_on(bool resumes, bool haveBothChanged)
    {
        LogBothIn();
        // The score is handed in from away, so the prize is due there, while the version that goes
        // on is the one home has saved since.
        away.Game.Finish(new UpdateRequest(away.Game, 1000, "Ada", "") { Score = 10 });
        away.Start();
        away.Game.SetSuspended(true);
        away.Wait(1);
        home.Start();
        home.Play("a");
        home.Quit();
        server.EndWeek();
        // The player's clock must pass the end of the week along with the server's.
        away.Game.Clock.ShiftCalendar(TimeSpan.FromDays(8));
        if (haveBothChanged)
            away.Play("b");

        if (resumes)
            away.Game.SetSuspended(false);
        else
            away.Start();
        // Gives the question time to appear when both have changed.
        away.Wait(10);
        if (haveBothChanged)
            away.Choose("Cloud");
        away.Wait(1);

        Assert.Equal(["a"], away.Deeds);
        // The prize must be there once although the save it was won with has been replaced. Paid
        // in before the cloud's version was taken, it would be lost with the old save.
        Assert.Equal(300, away.Game.Wallet.CurrencyCount(CurrencyType.QVDollars));
    }

    [Theory]
    [InlineData("waits", "a")]
    [InlineData("buys", "b")]
    [InlineData("plays a match")]
    public void An_answer_that_the_player_did_not_wait_for_replaces_nothing_played_since(string meanwhile, params string[] deeds)
    {
        LogBothIn();
        away.Play("a");
        away.Quit();

        // The cloud's answer is held back while the player stops waiting and goes on. If nothing
        // happens meanwhile, it may still be taken; after a purchase the player must be asked;
        // during a match it is left alone.
        home.Http.HoldRepliesWhile(() =>
        {
            home.Start();
            home.Wait(3);
            home.Choose("Continue");
            if (meanwhile == "buys")
                home.Play("b");
            else if (meanwhile == "plays a match")
                home.Game.OpenMatch(MatchParams.CreateDefault(home.Game));
        });
        // After a purchase the question comes with the upload, which is due after 30.
        home.Wait(meanwhile == "buys" ? 31 : 2);

        Assert.Equal(deeds, home.Deeds);
        Assert.Equal(meanwhile == "buys", home.IsAsked);
    }

    [Fact]
    public void What_is_saved_while_an_upload_is_on_its_way_is_sent_after_it()
    {
        home.LogIn(isNew: true);
        home.Play("a");

        // The upload of "a" leaves during the wait of 31 and its reply is held. "b" is then saved
        // while that call is open, so it needs an upload of its own afterwards.
        home.Http.HoldRepliesWhile(() =>
        {
            home.Wait(31);
            home.Play("b");
        });
        home.Wait(32);

        Assert.Equal(["a", "b"], away.LogIn(choice: "Cloud").Deeds);
    }

    [Theory]
    [InlineData(NetworkFault.LoseReply)]
    [InlineData(NetworkFault.CutReply)]
    [InlineData(NetworkFault.LoseReply, "restarts")]
    [InlineData(NetworkFault.LoseReply, "has no line")]
    [InlineData(NetworkFault.None, "is killed")]
    public void An_upload_whose_answer_was_lost_is_not_taken_for_another_devices(NetworkFault fault, string then = "")
    {
        home.LogIn(isNew: true);
        home.Play("a");
        // Forgets the calls made by the login, so that the Until below waits for the upload of
        // "a".
        home.Http.Sent.Clear();
        (home.Http.Fault, home.Http.FaultPath) = (fault, ServerPaths.UpdateSave);
        Run.Until(() => home.Http.SaveCalls.Any(), home.Game);
        if (then == "is killed")
        {
            // Here the reply is lost because the program ends while the call is out; "b" is played
            // before the new start has heard from the cloud.
            home.Start(early: () => home.Play("b"));
        }
        else
        {
            home.Wait(1);
            if (then == "has no line")
            {
                (home.Http.Fault, home.Http.FaultPath) = (NetworkFault.Fail, null);
                // Long enough for the next try to fail as well.
                home.Wait(121);
            }
            home.Play("b");
            if (then == "restarts")
                home.Start();
        }
        home.Http.Fault = NetworkFault.None;
        home.Wait(121);

        // The cloud is now ahead of what the device had confirmed, but by the device's own upload.
        // Taking that for another device's save would bring up a needless question.
        Assert.False(home.IsAsked);
        home.Wait(31);
        Assert.Equal(["a", "b"], away.LogIn(choice: "Cloud").Deeds);
    }

    [Fact]
    public void Leaving_by_the_menus_question_sends_the_last_changes_too()
    {
        home.LogIn(isNew: true);
        home.Play("a");

        home.Game.Press(Key.Escape);
        home.Choose("Yes");
        // The game closes some frames after the answer, as the last upload has to get out first.
        Run.Until(() => home.Game.HasQuit, home.Game);

        Assert.Equal(["a"], away.LogIn(choice: "Cloud").Deeds);
    }

    [Theory]
    [InlineData(new byte[0])]
    [InlineData(new byte[] { 0xFF })]
    public void Who_has_lost_the_link_to_the_cloud_is_asked_before_unsent_play_is_replaced(byte[] link)
    {
        home.LogIn(isNew: true);
        home.Play("sent");
        home.Wait(31);
        home.Play("unsent");
        // The link records which of the cloud's versions the local files follow from. Empty or
        // unreadable, it leaves the device unable to tell that "unsent" builds on that version, so
        // it has to ask.
        home.Game.FileIO.Write(SavedFiles.SnapshotSync, link);

        home.Start();

        // Nothing may be replaced before the player has answered.
        Assert.Equal(["sent", "unsent"], home.Deeds);
        home.Game.Tap("Ok");
        home.Wait(1);
        Assert.True(home.IsAsked);
    }

    [Fact]
    public void A_training_that_ran_out_while_the_game_was_closed_ends_in_the_version_that_goes_on()
    {
        LogBothIn();
        StartTraining(home.Game);
        home.Quit();
        away.Start();
        away.Play("a");
        away.Quit();

        home.Game.Clock.ShiftCalendar(TimeSpan.FromDays(1));
        home.Start(early: () =>
        {
            // The training is over by the clock, but its gain must wait for the cloud. Added now,
            // it would count as a local change and bring up a question, though home has nothing
            // else that is new.
            Assert.False(HasGrown(home.Game));
            Run.Frames(1, home.Game);
        });

        Assert.Equal((false, true), (home.IsAsked, HasGrown(home.Game)));
        Assert.Equal(["a"], home.Deeds);
    }

    [Theory]
    [InlineData(NetworkFault.Fail)]
    [InlineData(NetworkFault.Silent)]
    public void A_training_waits_for_the_cloud_no_longer_than_the_player(NetworkFault fault)
    {
        home.LogIn(isNew: true);
        StartTraining(home.Game);
        home.Game.Clock.ShiftCalendar(TimeSpan.FromDays(1));
        home.Http.Fault = fault;

        home.Start();
        home.Wait(2);
        // Once the player stops waiting, the local version goes on, and the training ends in it.
        home.Choose("Continue");

        Assert.True(HasGrown(home.Game));
    }

    [Fact]
    public void A_training_that_waits_for_the_cloud_is_not_put_off_by_the_next_one()
    {
        home.LogIn(isNew: true);
        StartTraining(home.Game);
        home.Game.SetSuspended(true);
        home.Game.Clock.ShiftCalendar(TimeSpan.FromDays(1));
        home.Wait(1);
        // While suspended the game can't know yet which version goes on, so the finished training
        // is held back.
        Assert.False(HasGrown(home.Game));

        // Starting the next training has to settle the finished one first, or its gain would be
        // lost.
        StartTraining(home.Game);

        Assert.True(HasGrown(home.Game));
    }

    [Fact]
    public void The_local_version_once_chosen_survives_a_kill_and_the_other_devices_next_save()
    {
        home.LogIn(isNew: true);
        away.Play("chosen");
        away.LogIn(choice: "Local");

        home.Play("other");
        home.Wait(31);
        // The question on home shows that away's choice has already reached the server, though
        // away was given no further time to send it.
        Assert.True(home.IsAsked);
        // Starts without quitting, as after a kill. Home has not answered, so its "other" must not
        // have replaced the chosen version.
        away.Start();

        Assert.Equal(["chosen"], away.Deeds);
    }

    [Fact]
    public void One_device_alone_is_never_asked()
    {
        home.LogIn(isNew: true);
        for (var session = 0; session < 4; session++)
        {
            home.Play($"late {session}");
            // Sessions 0 and 2 end properly and send their changes; 1 and 3 are cut off with
            // theirs unsent. The early play comes before the cloud has answered.
            if (session % 2 == 0)
                home.Quit();
            home.Start(early: () => home.Play($"early {session}"));
            Assert.IsType<MainMenuLayer>(home.Game.Top);
        }

        // Four sessions with two deeds each.
        Assert.Equal(8, away.LogIn(choice: "Cloud").Deeds.Length);
    }

    [Fact]
    public void Nobody_has_to_wait_for_a_silent_server_and_what_is_played_meanwhile_is_kept()
    {
        home.LogIn(isNew: true);
        // Puts something into the cloud that home lacks, so that home's own play leads to a
        // question later.
        away.LogIn(choice: "Cloud").Play("away");
        away.Quit();
        home.Http.Fault = NetworkFault.Silent;
        home.Start();
        // The way out is not offered at once, so that a quick server never makes it flash up.
        Assert.False(home.Game.Shows("Continue"));

        home.Wait(2);
        home.Game.AssertTextsFit();
        home.Game.Press(Key.Enter);
        home.Play("meanwhile");
        // A later visit to the menu must not wait for the server again.
        home.Game.OpenScene(new MenuScene());
        Run.For(1, home.Game);
        Assert.True(home.Game.Shows("CAREER"));

        home.Http.Fault = NetworkFault.None;
        home.Wait(200);
        // Both sides have changed by now, so the late answer leads to a question and home's deeds
        // stay until it is settled.
        Assert.True(home.IsAsked);
        Assert.Equal(["meanwhile"], home.Deeds);
    }

    [Theory]
    [InlineData(NetworkFault.Fail)]
    [InlineData(NetworkFault.Silent)]
    [InlineData(NetworkFault.GarbleReply)]
    public void Without_its_server_the_game_says_so_plays_on_and_can_be_closed(NetworkFault fault)
    {
        home.LogIn(isNew: true);
        home.Http.Fault = fault;
        home.Start();
        // Quitting must come to an end too, although its last upload gets no usable answer.
        home.Quit();

        home.Start();
        home.Wait(31);
        Assert.True(home.Game.Shows(Unreachable));
        home.Game.Tap("Continue");
        home.Play("offline");
        home.Http.Fault = NetworkFault.None;
        home.Http.Sent.Clear();
        home.Wait(100);
        // The server is back, but the next try is due at about 120. At 100 nothing may have been
        // sent; the 21 that follow take the game past that point.
        Assert.Empty(home.Http.SaveCalls);
        home.Wait(21);

        Assert.IsType<MainMenuLayer>(home.Game.Top);
        Assert.Equal(["offline"], away.LogIn(choice: "Cloud").Deeds);
    }

    [Theory]
    [InlineData(SavedFiles.Player, false, "newer version")]
    [InlineData(SavedFiles.Player, true, "newer version")]
    [InlineData(SavedFiles.CareerScore, true, "can't be reached")]
    public void A_cloud_save_that_this_game_cannot_read_changes_nothing(string name, bool isBroken, string notice)
    {
        home.Play("mine");
        home.LogIn(isNew: true);
        var bytes = isBroken ? [0xFF] : ProtoSerializer.Serialize(new PlayerModel { Version = 99 });
        // Saves to the same account from outside the game. The inventory is empty, so "mine" would
        // vanish if the game took over even a part of this snapshot.
        new TestPlayer(server).LogIn("ada").Save(1, "other", (SavedFiles.Inventory, []), (name, bytes));

        home.Start();

        Assert.Contains(home.Game.ShownTexts, text => text.Contains(notice));
        Assert.Equal(["mine"], home.Deeds);
        home.Http.Sent.Clear();
        home.Game.Tap("Quit");
        // Quitting must send nothing, or a version that this game can't read would be overwritten.
        Assert.True(home.Game.HasQuit && home.Http.Sent.Count == 0);
    }

    [Fact]
    public void A_file_that_the_other_device_lacks_starts_anew()
    {
        home.LogIn(isNew: true);
        var first = away.Game.CareerStats.ActiveInterval;
        away.Game.CareerStats.AdvanceSeasonInterval();

        away.LogIn(choice: "Cloud");

        // The cloud has no file for these statistics, so away's advanced season must go back to
        // the beginning and not be mixed with home's save.
        Assert.Equal(first, away.Game.CareerStats.ActiveInterval);
        // A file that is merely absent must not be reported as broken.
        Assert.False(away.Game.BrokenFiles.HasUntold);
    }

    [Fact]
    public void Only_the_games_own_names_are_taken_from_a_snapshot()
    {
        string[] keys = ["../outside", SavedFiles.Server, SavedFiles.SnapshotSync, SavedFiles.Inventory];
        var answer = new CloudSyncData { Files = [.. keys.Select(key => new CloudSyncData.CloudSyncFile { Key = key })] };

        // FilesToSync is the list of what may come in. A path that leads out of the folder and the
        // files about the server and the sync itself are dropped.
        Assert.Equal([SavedFiles.Inventory], CloudSnapshot.Read(answer, home.Game.ConflictResolver.FilesToSync())!.Files.Keys);
    }

    [Theory]
    [InlineData("another account")]
    [InlineData("a new profile")]
    [InlineData("a lost file")]
    [InlineData("a file lost during an upload")]
    public void Files_that_do_not_follow_from_the_clouds_never_replace_them_unasked(string change)
    {
        // Gives the second account a save of its own, which home's files must not replace.
        away.LogIn("bob", isNew: true);
        home.LogIn(isNew: true);
        if (change == "another account")
        {
            home.Game.Facebook.OnTryDisconnect();
            home.Game.Tap("Ok");
            home.LogIn("bob");
        }
        else if (change == "a new profile")
        {
            home.Game.SavedRecords.RemoveAll();
            home.LogIn();
        }
        else if (change == "a file lost during an upload")
        {
            home.Play("a");
            home.Http.Sent.Clear();
            (home.Http.Fault, home.Http.FaultPath) = (NetworkFault.LoseReply, ServerPaths.UpdateSave);
            Run.Until(() => home.Http.SaveCalls.Any(), home.Game);
            // The link is dropped while the outcome of the upload is still unknown, so even home's
            // own version can no longer be recognised as such.
            home.Game.CloudSync.ForgetServerState();
            home.Wait(1);
            home.Http.Fault = NetworkFault.None;
            home.Wait(121);
        }
        else
        {
            // An unreadable file is set aside and play goes on without it. Sending that state
            // would put the loss into the cloud too.
            home.Game.FileIO.Write(SavedFiles.CareerScore, [0xFF]);
            home.Start(early: () => home.Play("a"));
            home.Game.Tap("Ok");
            home.Wait(1);
        }

        Assert.True(home.IsAsked);
    }

    [Fact]
    public void Another_server_gets_nothing_and_the_way_back_asks()
    {
        using var stranger = new TestServer();
        home.LogIn(isNew: true);
        var own = home.Game.Server.Address;

        home.Game.Server.Name(ServerAddress.Parse(stranger.Address.ToString()));
        home.Http.Sent.Clear();
        home.Play("meanwhile");
        home.Wait(31);
        home.Quit();
        home.Start();
        // Changing the address ends the login and drops the player id, so neither can be used with
        // a server they don't belong to.
        Assert.Equal((0, false, ""), (home.Http.SaveCalls.Count(), home.Game.Server.IsLoggedIn, home.Game.Backend.CachedPlayerId));

        home.Game.Server.Name(own);
        home.LogIn();
        // Home has played since it last knew this server's version, so it can't simply send its
        // own.
        Assert.True(home.IsAsked);
    }

    [Fact]
    public void A_login_whose_reply_was_lost_does_not_send_the_save_to_the_other_account()
    {
        away.LogIn("bob", isNew: true);
        home.Play("adas");
        home.LogIn(isNew: true);
        (home.Http.Fault, home.Http.FaultPath) = (NetworkFault.LoseReply, ServerPaths.Login);
        // The server has switched to the second account, but home never hears of it and still
        // takes itself for the first one.
        home.LogIn("bob");

        home.Start(early: () => home.Play("more"));

        // At the start the two accounts turn out to differ. Home must log out, as an upload would
        // put its save into the other account.
        Assert.True(home.Game.Shows("Logged Out") && !home.Game.Server.IsLoggedIn);
        away.Start();
        Assert.Empty(away.Deeds);
    }

    [Fact]
    public void A_profile_that_has_lost_its_player_id_is_logged_out_and_not_stuck()
    {
        home.LogIn(isNew: true);
        // Removes the player id but leaves the login itself, two things that have to match.
        home.Game.FileIO.Remove(SavedFiles.BackendStorage);

        home.Start();

        Assert.True(home.Game.Shows("Logged Out") && !home.Game.Server.IsLoggedIn);
    }

    [Fact]
    public void The_unseen_game_of_the_start_reaches_no_server_even_with_a_login()
    {
        home.LogIn(isNew: true);
        home.Play("unsent");

        // Opens the same data folder as home, login included, so nothing but the lack of a network
        // keeps it from sending "unsent".
        using var unseen = new ScratchGame(dataFolder: home.Game.DataFolder);
        unseen.OpenScene(new MenuScene());
        Run.Frames(10, unseen);

        Assert.Contains(unseen.Log.Recent, line => line.Contains("There is no network"));
        Assert.Empty(away.LogIn(choice: "Cloud").Deeds);
    }

    private static void StartTraining(Game game)
        => game.Training.StartTraining(game.Config.Get<TrainingConfig>().AttributeTrainings[0]);

    /// <summary>
    /// Tells whether the gain of a training has been added; in these tests strength starts at 0.
    /// </summary>
    private static bool HasGrown(Game game) => game.Stats.GetAttributeValue(AttributeType.Strength) > 0;

    /// <summary>
    /// Home creates the account's save and away takes it over, so both begin with the same version
    /// and a later question comes from the test itself.
    /// </summary>
    private void LogBothIn()
    {
        home.LogIn(isNew: true);
        away.LogIn(choice: "Cloud");
    }
}
