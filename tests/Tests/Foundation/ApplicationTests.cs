/*
 * Covers the services that live as long as the application: time, quitting, scheduled callbacks,
 * queued actions, logging, configuration, singletons and analytics. Most tests act on one TestGame
 * and advance it with Run, by frames or by seconds, because these services do their work as the
 * game's frames pass. A second game is used where a test needs a yardstick or must show that two
 * games share no state.
 */
namespace Vantaro.Tests;

public sealed class ApplicationTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0.5f, 0.5f)]
    [InlineData(0, 0.02f)]
    [InlineData(float.NaN, 0.02f)]
    public void Game_time_is_the_worlds_time_stretched_but_never_stopped(float wanted, float scale)
    {
        // The second game runs the same frame without any scaling, so the quotient is the pure
        // factor. Slow motion multiplies the wanted scale: with 0 or NaN, which become 0.02, the
        // factor is 0.5 * 0.02 = 0.01.
        using var other = new TestGame();
        game.GameTime.GameTimescale = wanted;
        game.Clock.TimeScale.SlowMotion = 0.5f;

        Run.Frames(1, game, other);

        Assert.Equal(0.5f * scale, game.GameTime.DeltaTime / other.GameTime.DeltaTime, 1e-6f);
    }

    [Fact]
    public void Closing_the_window_waits_for_the_last_action_and_runs_it_once()
    {
        var runs = 0;
        var last = new QVApplication.OnQuitBehaviour(() => runs++);
        game.Application.AddOnQuitBehaviour(last);

        game.RequestQuit();
        // The second request and the change of scene must neither run the action again nor lose
        // the wait for it.
        game.RequestQuit();
        game.LoadScene(new Scene());
        Run.For(1, game);
        Assert.False(game.HasQuit);

        // Running the action is not enough; the quit goes on when its owner sets this flag.
        last.IsFinished = true;
        Run.Frames(1, game);
        Assert.Equal((true, 1), (game.HasQuit, runs));
    }

    [Fact]
    public void An_action_that_never_finishes_holds_even_a_paused_game_for_five_seconds_only()
    {
        game.Application.AddOnQuitBehaviour(new(() => { }));
        // The limit counts real time. Measured in game time it would not pass during a pause and
        // the window would stay open.
        game.Clock.TimeScale.IsPaused = true;

        game.RequestQuit();
        Run.Until(() => game.HasQuit, game);

        Assert.Equal(5, game.Clock.RealTime, 0.05);
    }

    [Fact]
    public void A_cancelled_quit_can_be_asked_for_again()
    {
        game.Application.AddOnQuitBehaviour(new(() => { }));
        game.Application.Quit();
        game.Application.CancelQuit();
        // Six seconds is longer than the limit of five, so a cancelled quit that was still
        // counting would show itself.
        Run.For(6, game);
        Assert.False(game.HasQuit);

        // A behaviour without an action holds nothing up, so Quit completes within the call. The
        // unfinished one from before the cancel must no longer be waited for.
        game.Application.AddOnQuitBehaviour(new(action: null));
        game.Application.Quit();
        Assert.True(game.HasQuit);
    }

    [Fact]
    public void Due_callbacks_fire_once_the_last_added_first_and_new_ones_wait_a_frame()
    {
        var fired = "";
        var due = game.Clock.Now.AddHours(1);
        game.Scheduler.AddListener(() => fired += "a", due);
        game.Scheduler.AddListener(() => fired += "never", due.AddHours(1));
        // This listener adds another while callbacks are being fired. The new one is already due,
        // but must wait for the next frame.
        game.Scheduler.AddListener(() => game.Scheduler.AddListener(() => fired += "c", due), due);
        game.Scheduler.AddListener(() => fired += "b", due);
        Run.Frames(1, game);
        Assert.Empty(fired);

        game.Clock.ShiftCalendar(TimeSpan.FromHours(1));
        Run.Frames(1, game);
        // Added as a, adder, b and fired in reverse. The later frames add c and nothing more, so a
        // fired callback is gone.
        Assert.Equal("ba", fired);
        Run.Frames(3, game);
        Assert.Equal("bac", fired);
    }

    [Fact]
    public void Queued_waits_run_in_turn_and_clearing_calls_only_the_running_one()
    {
        var done = "";
        // The wait of 0 seconds completes while it is being added. The others take a second each,
        // one after the other, so after 1.5 s b is done and c is half way.
        foreach (var (name, seconds) in new[] { ("a", 0), ("b", 1), ("c", 1), ("d", 1) })
            game.ActionQueue.AddActionToExecution(new WaitAction(game.SingleBehaviour, seconds, () => done += name));
        Assert.Equal("a", done);

        Run.For(1.5f, game);
        Assert.Equal("ab", done);

        game.ActionQueue.ClearActions();
        Run.For(3, game);
        // Clearing drops d, which had not started, while c still makes its call.
        Assert.Equal(("abc", true), (done, game.ActionQueue.IsEmpty));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_debug_switch_governs_the_log_and_the_match_servers_name(bool debug)
    {
        game.Config.Change<ConfigBase>(config => config with { Debug = debug });

        game.Debug.Log("a detail");

        Assert.Equal(debug, game.Log.Recent.Contains("a detail"));
        Assert.Equal(game.ConfigBase.MatchServerApp + (debug ? "testing" : ""), game.ConfigBase.GetMatchServerAppName());
    }

    [Fact]
    public void A_debug_line_is_put_together_only_when_it_is_shown()
    {
        var evaluations = 0;

        // With debug off the interpolated string is not evaluated, so the increment does not
        // happen and the next line is number 1. The format 00 must survive this deferred
        // formatting.
        game.Debug.Log($"line {++evaluations}");
        game.Config.Change<ConfigBase>(config => config with { Debug = true });
        game.Debug.Log($"line {++evaluations:00}");

        Assert.Equal(["line 01"], game.Log.Recent);
    }

    [Fact]
    public void An_ordinary_session_writes_nothing_to_the_terminal_but_leaves_a_trace_for_a_crash_report()
    {
        var terminal = new List<string>();
        // Whatever the session would print to the terminal is collected in the list, apart from
        // the log kept in memory.
        using var session = new ScratchGame(writeLog: terminal.Add);

        session.Start();
        Run.For(8, session);
        session.LoadScene(new MatchScene(MatchParams.CreateAgainst(session, 0)));
        Run.For(8, session);
        session.Uid.InstallId();
        session.PlayerSettings.UpdateEloRating(1, 1200);
        session.NotificationCenter.Broadcast(NotificationNames.RateSuccess);
        session.RequestQuit();

        Assert.Empty(terminal);
        Assert.Contains("Quitting", session.Log.Recent);
    }

    [Fact]
    public void The_first_of_a_single_kind_stays_until_its_scene_ends_and_each_game_has_its_own()
    {
        using var other = new TestGame();
        var first = game.Scene.Add(new OnlyOne());

        Assert.True(game.Scene.Add(new OnlyOne()).IsDestroyed);
        Assert.False(other.Scene.Add(new OnlyOne()).IsDestroyed);
        Assert.Same(first, MotorSingleton.InstanceIn<OnlyOne>(game));

        // The entry must go with its scene, or the next scene would be refused an instance of its
        // own.
        game.OpenScene(new Scene());
        Assert.Null(MotorSingleton.InstanceIn<OnlyOne>(game));
    }

    [Theory]
    [InlineData("ConfigBase", false)]
    [InlineData("NoSuchFile", true)]
    public void An_active_config_replaces_the_whole_record_if_it_exists(string name, bool debug)
    {
        // An existing config replaces the record as a whole, so the Debug set here is lost again.
        // With an unknown name the changed record stays in force.
        game.Config.Change<ConfigBase>(config => config with { ActiveConfig = name, Debug = true });

        Assert.Equal(debug, game.ConfigBase.Debug);
    }

    [Fact]
    public void A_cleared_list_reuses_its_slots_and_sorts_only_the_live_ones()
    {
        var list = new ZeroMemoryReleaseList<int>();
        Array.ForEach([9, 8, 1], list.Add);
        list.Clear();
        Array.ForEach([5, 3], list.Add);

        list.Sort(Comparer<int>.Default);

        // Clear keeps the old contents: 9, 8, 1 becomes 5, 3, 1 with a count of 2. Sorting the
        // live two gives 3, 5 and leaves the 1 behind them; a sort of all three slots would have
        // brought it to the front.
        Assert.Equal((2, 3, 5, 1), (list.Count, list[0], list[1], list[2]));
    }

    [Fact]
    public void Collecting_every_zero_frames_means_every_frame()
    {
        game.Scene.Add(new GarbageCollect { FramesTillCollect = 0, CollectOnAwake = false });
        var before = GC.CollectionCount(GC.MaxGeneration);

        Run.Frames(1, game);

        Assert.True(GC.CollectionCount(GC.MaxGeneration) > before);
    }

    /// <summary>
    /// Halves go to the even step: 7.5 / 5 = 1.5 becomes 2 and so 10, but 12.5 / 5 = 2.5 also
    /// becomes 2 and so 10, not 15.
    /// </summary>
    [Theory]
    [InlineData(7.4f, 5)]
    [InlineData(7.5f, 10)]
    [InlineData(12.5f, 10)]
    public void Lobby_times_are_reported_in_steps_of_five_seconds(float seconds, float reported)
    {
        var events = new List<AnalyticsEvent>();
        game.Analytics.Reported += events.Add;

        game.Analytics.ReportMultiplayerLobbyMatchFound("Pro", seconds);

        Assert.Equal([new("Multiplayer:Lobby2:Pro:success:", reported)], events);
    }

    private sealed class OnlyOne : MotorSingleton<OnlyOne>;
}
