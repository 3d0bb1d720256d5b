/*
 * Exercises the spare dialogs, the behaviour model, the arena comparison and the test screens
 * through a shared game per test. Most tests open a bench, press something by its text or icon,
 * run the game on, and check the visible text, callbacks or scene that result.
 */
namespace Vantaro.Tests;

public sealed class SpareToolTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_plain_win_window_calls_only_who_showed_it_last_and_only_once()
    {
        var dialog = game.Scene.Add(new WinDialogUI());
        var calls = new List<string>();
        dialog.ShowWinDialog("", 1, 2, 0, 1, () => calls.Add("first"));
        // Shown again before the first was answered: this call's callback and its progress from
        // 0.5 to 2 replace the earlier ones.
        dialog.ShowWinDialog("", 1, 2, 0.5f, 2, () => calls.Add("second"));

        game.Tap("Ok");
        // The second tap must add no further call.
        game.Tap("Ok");

        Assert.True(game.Shows("Level progress: 0.5 -> 2"));
        Assert.Equal(["second"], calls);
    }

    [Theory]
    [InlineData("Three stars", "300 Exp", true)]
    [InlineData("League win", "240 Exp", false)]
    [InlineData("No star", "120 Exp", false)]
    public void The_win_dialog_counts_up_and_calls_three_stars_a_domination(string button, string score, bool dominates)
    {
        var bench = new SpareDialogsBench();
        bench.Open(game);

        bench.Controls.OfType<BenchButton>().Single(control => control.Text == button).Press();
        // Long enough for the count to finish, as only the final score is looked for.
        Run.For(2.1f, game);

        Assert.True(game.Shows(score));
        Assert.Equal(dominates, game.Shows("DOMINATED!"));
    }

    [Fact]
    public void The_share_button_puts_the_win_on_the_clipboard_and_says_so()
    {
        var copied = "";
        // Catches the copied text in a local variable, so it must be in place before the button is
        // pressed.
        game.SupportMenu.Clipboard = text => copied = text;
        game.Server.Name(ServerAddress.Parse("localhost:8470"));
        new SpareDialogsBench().Open(game);
        Run.For(1, game);

        game.ShownWidgets.OfType<Button>().Single(button => button.Icon == "friends").OnPress!();
        Run.For(1, game);

        Assert.Equal("Vantaro: I won!\nAgainst Ayo\nWith 3 stars", copied);
        // The last modal root must be the game's dialog, which shows that the notice came up.
        Assert.Same(game.Dialog.Root, game.Ui.Roots.Last(root => root.IsModal));
    }

    [Fact]
    public void The_behaviour_model_hits_as_the_player_does_but_without_quality_and_towards_the_middle()
    {
        new HitModelBench().Open(game);
        var player = game.Scene.Find<TableTennisHumanPlayer>()!;
        var hits = new List<HitBallParamsPhysicsFlight>();
        player.OnHit += hits.Add;

        // Waits for a rally hit and a well-timed one, so zero quality below cannot be put down to
        // bad timing or to serves alone.
        Run.Until(() => hits.Exists(hit => !hit.IsServe) && player.LastTiming is { IsGood: true }, game);

        Assert.All(hits, hit => Assert.Equal(0, hit.HitParams.Quality));
        Assert.All(hits, hit => Assert.True(hit.InitFlightParams.Velocity.Z > 0));
    }

    [Fact]
    public void An_arena_file_without_arenas_changes_nothing()
    {
        // The file has to exist before the bench opens, with a list that is valid but empty.
        File.WriteAllText(Path.Combine(game.DataFolder, "ArenaDraft.json"), """{ "arenas": [] }""");
        new ArenaCompareBench().Open(game);
        var tool = game.Scene.Find<ArenaCustomizationCompareTest>()!;
        Run.Frames(1, game);

        // Customizer 1 has no arenas to step through, so stepping and applying must do nothing and
        // its label stays empty. Customizer 0 uses the configured arenas, where a step of -1 lands
        // on the last one.
        tool.ChangeArena(tool.Customizers[1], -1);
        tool.Apply(tool.Customizers[1]);
        tool.ChangeArena(tool.Customizers[0], -1);

        Assert.Equal([game.Config.Get<ArenaCustomizations>().Arenas[^1].LookName, ""], tool.Customizers.Select(each => each.Label.Text));
    }

    [Theory]
    [InlineData("PlayerList", "3")]
    [InlineData("TestRooms", "LivingRoomReflect256")]
    public void A_test_screen_starts_a_match(string bench, string button)
    {
        Bench.Named(bench)!.Open(game);
        Run.For(1, game);

        game.Tap(button);

        // The tap replaces the scene, so it is read afresh on each check. Running on afterwards
        // lets a failure in the started match surface.
        Run.Until(() => game.Scene is MatchScene, game, limit: 2);
        Run.For(3, game);
    }
}
