/*
 * Tests how the game starts: the first run with its name screen, later runs, damaged profiles, the
 * start-up panel and the second menu's question for a name. Most tests drive a TestGame by keys
 * and taps and then look at the top layer. Where saving matters, StartAgain gives a second game
 * that begins from what the first one stored, so its profile shows what was really kept.
 */
namespace Vantaro.Tests;

public sealed class StartTests
{
    [Fact]
    public void The_first_start_asks_for_looks_name_and_country_and_the_second_goes_to_the_main_menu()
    {
        using var game = new TestGame().StartToMenu().KeepFirstLooks();
        Assert.IsType<NameAndCountrySelectController>(game.Top);
        // There is nothing to go back to on a first start, so no such button may be offered.
        Assert.False(game.Shows("back"));

        game.Type("Ada");
        // The figure on the stage takes the name while it is being typed, before anything is
        // confirmed.
        Assert.Equal("Ada", game.Menu!.Stage.Character.Model.Outfit.Name);
        // The first Enter leaves the name. Three steps down and one up end two below the top of
        // the countries, which is the flag 2 expected after the restart.
        foreach (var key in new[] { Key.Enter, Key.Down, Key.Down, Key.Down, Key.Up, Key.Enter, Key.Enter })
            game.Press(key);
        Assert.IsType<PlayerCareerLayer>(game.Top);

        using var again = game.StartAgain().StartToMenu();
        Assert.IsType<MainMenuLayer>(again.Top);
        Assert.True(again.Shows("Ada"));
        Assert.Equal(2, again.PlayerSettings.Model.Flag);
        Assert.Equal("menu music", again.Audio.Music.Current);
    }

    /// <summary>
    /// An untouched field keeps its placeholder, while typed blanks are saved as an empty name.
    /// Square brackets and line breaks are dropped, and the rest is cut at 16 characters. A table
    /// tennis bat counts as one of them although it takes two chars: 15 letters and blanks leave
    /// room for one bat, and it isn't split.
    /// </summary>
    [Theory]
    [InlineData("", "Rookie")]
    [InlineData("[FF0000]Red\nBaron", "FF0000RedBaron")]
    [InlineData("Maximilian Alexander", "Maximilian Alexa")]
    [InlineData("   ", "")]
    [InlineData("𠮷田 🏓", "𠮷田 🏓")]
    [InlineData("Maximilian Alex🏓🏓", "Maximilian Alex🏓")]
    public void The_back_key_saves_the_typed_name(string typed, string saved)
    {
        using var game = new TestGame().StartToMenu().KeepFirstLooks();
        // Typing is left out for the empty row, so that the placeholder stays as it was.
        if (typed.Length > 0)
            game.Type(typed);
        game.Press(Key.Escape);

        using var again = game.StartAgain();
        Assert.Equal(saved, again.PlayerSettings.Model.Name);
        Assert.IsType<PlayerCareerLayer>(game.Top);
    }

    /// <summary>
    /// Backspace removes the whole selected "Rookie", so only the new letter remains. End drops the
    /// selection and puts the cursor behind it, so the letter is appended.
    /// </summary>
    [Theory]
    [InlineData(Key.Backspace, "s")]
    [InlineData(Key.End, "Rookies")]
    public void The_placeholder_name_behaves_as_selected_text(Key first, string name)
    {
        using var game = new TestGame().StartToMenu().KeepFirstLooks();

        game.Press(first);
        game.Type("s");
        game.Tap("DONE");

        Assert.Equal(name, game.PlayerSettings.GetName());
    }

    [Fact]
    public void A_name_from_outside_is_cleaned_too()
    {
        // Holds a direction override, a direction isolate, colour marks, a line break and half of
        // a surrogate pair. Without them "FF0000RedBaron of the Skies" remains, and its first 16
        // characters end after "o".
        const string hostile = "\u202E[FF0000]Red\r\n\uD83C\u2067Baron of the Skies";
        using var game = new TestGame();
        game.PlayerSettings.Model.Name = hostile;
        game.PlayerSettings.Save();
        var match = MatchParams.CreateDefault(game);
        // An opponent's name doesn't pass through the own profile, so it is checked on a second
        // way in.
        match.SetMultiplayer(new MultiplayerParams { OpponentName = hostile }, room: null, game.ConfigBase);

        using var again = game.StartAgain();
        Assert.Equal("FF0000RedBaron o", again.PlayerSettings.GetName());
        Assert.Equal("FF0000RedBaron o", match.Player2Name);
    }

    [Theory]
    [InlineData(true, "restored", typeof(MainMenuLayer))]
    [InlineData(false, "started anew", typeof(CustomisationSelectLayer))]
    public void A_broken_profile_is_told_once_and_the_game_goes_on(bool hasCopy, string outcome, Type screen)
    {
        using var game = TestGame.InMainMenu();
        // The saved profile is spoilt in both rows. The copy in the preferences, under the same
        // key, is either left as it was or spoilt as well.
        File.WriteAllBytes(Path.Combine(game.DataFolder, SavedFiles.Player), [0xFF, 0xFF, 0xFF]);
        if (!hasCopy)
            game.Preferences.SetString(SavedFiles.Player, "not a profile");

        using var again = game.StartAgain().StartToMenu();
        // Without a copy the profile is new, so the way leads through the first start and its
        // "Start" button.
        if (!hasCopy)
            again.TapAndWait("Start");
        Assert.Contains(again.ShownTexts, text => text.Contains(outcome));
        again.AssertTextsFit();
        again.Press(Key.Enter);
        Run.For(1, again);

        Assert.IsType(screen, again.Top);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_back_key_at_any_moment_of_the_start_closes_one_screen_at_most(bool isFirstStart)
    {
        // Tries the start at every fourth frame from 0 to 72, with a fresh game each time, so that
        // the keys also fall before the menu exists and into its fades.
        for (var frame = 0; frame < 75; frame += 4)
        {
            using var game = new TestGame();
            game.PlayerSettings.Model.ShownTutorial = true;
            game.PlayerSettings.Model.ShownMainMenuTutorial = !isFirstStart;
            game.Start();
            Run.Frames(frame, game);

            for (var press = 0; press < 4; press++)
            {
                // Null while there is no menu yet; the lower bound then falls back to 1.
                var before = game.Menu?.HistorySize;
                game.Press(Key.Escape);
                // One press may take at most one screen off the history, and never the last: from
                // 3 it may fall to 2, from 1 it must stay 1. The upper bound keeps a press from
                // piling up screens.
                if (game.Menu is { } menu)
                    Assert.InRange(menu.HistorySize, Math.Max(1, (before ?? 0) - 1), isFirstStart ? 3 : 2);
            }
            // Gives running transitions time to end, as the next check wants a layer that has
            // fully entered.
            Run.For(1.2f, game);

            Assert.True(game.Top is UILayer { IsEntered: true, IsActive: true } and not IntroScreen, $"At frame {frame}: {game.Top}");
            Assert.False(game.HasQuit);
        }
    }

    [Fact]
    public void The_start_up_panel_holds_the_menu_back_until_the_player_goes_on()
    {
        using var game = TestGame.InMainMenu();
        var panel = game.Menu!.StartupLayer;
        game.Menu.Push(panel);
        game.Press(Key.Escape);
        game.Press(Key.Enter);
        // Both keys went into the panel without effect: its one text is still there and no button
        // has appeared.
        Assert.Equal(["Syncing your game…"], game.ShownTexts);

        panel.DisplayVersionOutOfDate();
        Run.For(1, game);
        game.AssertTextsFit();
        Assert.False(game.Shows("Update"));
        panel.DisplayCantReachServer();
        Assert.Equal(["The server can't be reached. You can play offline.", "Continue", "Quit"], game.ShownTexts);

        // Enter takes "Continue", the first of the two buttons, and the menu beneath comes up.
        game.Press(Key.Enter);
        Assert.True(game.Top is MainMenuLayer { IsEntered: true });
    }

    [Fact]
    public void The_second_menu_insists_on_a_name_only_at_first()
    {
        using var game = new TestGame();
        game.Wallet.CollectDailyCoins();
        game.ScreenNavigation.LoadMainMultiplayer(multiplayerPush: false);
        Run.For(1, game);
        game.AssertTextsFit();

        // With no name yet, "DONE" is refused with a dialog, which the next tap closes.
        game.Tap("DONE");
        game.Tap("Ok");
        game.Tap("name");
        game.Type("Ada");
        game.Tap("DONE");
        Assert.IsType<PlainMenuLayer>(game.Top);
        Assert.Equal("Ada", game.PlayerSettings.GetName());

        // The name is taken away again to show that from now on the screen can be left without
        // one, and that leaving doesn't fill in a placeholder.
        game.PlayerSettings.SetName(null);
        game.Tap("player");
        game.Press(Key.Escape);
        Assert.IsType<PlainMenuLayer>(game.Top);
        Assert.Null(game.PlayerSettings.Model.Name);
    }
}
