/*
 * Drives the menus by keys, taps and drags and checks which screen is on top, what it shows and
 * what remains after it has closed. Most tests begin with TestGame.InMainMenu; those that need
 * certain settings make them first and then call StartToMenu. Game time is run where a change
 * takes time, and left out where the very next input has to work. Visit holds the round trip to
 * one screen and can be nested for screens behind it.
 */
namespace Vantaro.Tests;

public sealed class MenuTests
{
    /// <summary>
    /// Both names have 16 characters, one of broad Latin letters and one in Chinese script, to try
    /// the layout at its fullest.
    /// </summary>
    [Theory]
    [InlineData("WWWWWWWWWWWWWWWW")]
    [InlineData("一二三四五六七八九十一二三四五六")]
    public void Keys_alone_lead_through_every_screen_and_back_and_all_texts_fit(string name)
    {
        using var game = new TestGame();
        MenuBench.MakeRegular(game);
        (game.PlayerSettings.Model.Coins, game.PlayerSettings.Model.QvDollars) = (99_999_999, 99_999_999);
        game.PlayerSettings.SetName(name);
        MenuBench.OfferForms(game);
        game.StartToMenu().AssertTextsFit();

        Visit<PlayerCareerLayer>(game, "CAREER");
        Visit<NameAndCountrySelectController>(game, "player");
        // The inner visits run while the settings are open, so each must come back to them before
        // this visit presses its own Escape.
        Visit<SettingsLayer>(game, "gear", () =>
        {
            Visit<NameAndCountrySelectController>(game, name);
            Visit<CreditsLayer>(game, "CREDITS");
            Visit<SupportLayer>(game, "SUPPORT", () =>
            {
                game.Press(Key.Right);
                Assert.True(game.Shows("Hold Left or Right") && !game.Shows("Slant the swipe"));
                game.AssertTextsFit();
                game.PressByKeys("FEEDBACK");
                Assert.True(game.Shows("Connect to internet"));
                // The message has to be closed here, or the Escape at the end of the visit would
                // close it instead of the support screen.
                game.PressByKeys("Ok");
            });
        });

        game.Press(Key.Escape);
        game.PressByKeys("No");
        Assert.False(game.HasQuit);
        // "No" must leave the game running and the question ready to be asked again.
        game.Press(Key.Escape);
        game.PressByKeys("Yes");
        Assert.True(game.HasQuit);
        Assert.NotEmpty(game.PlatformNotifications.Pending);
    }

    [Fact]
    public void A_back_key_in_every_frame_closes_the_screens_one_by_one()
    {
        using var game = TestGame.InMainMenu();
        game.Tap("gear");
        game.Tap("CREDITS");

        // No frames are run between the presses. Each must close just one screen, and the third,
        // with only the main menu left, asks whether to quit.
        foreach (var expected in new[] { typeof(SettingsLayer), typeof(MainMenuLayer), typeof(UIDialog) })
        {
            game.Press(Key.Escape);
            Assert.IsType(expected, game.Top);
        }
    }

    [Theory]
    [InlineData("pop")]
    [InlineData("reload")]
    [InlineData("close")]
    public void The_map_is_staged_and_shows_the_current_stage_however_it_is_first_uncovered(string way)
    {
        using var game = TestGame.InMainMenu();
        var menu = game.Menu!;
        var (map, cover) = (menu.Layer<PlayerCareerLayer>(), menu.Layer<CreditsLayer>());
        game.Career.ScoreDAO.MaxStageReached = 14;

        // The map is pushed without being enabled and then reloaded, or it lies under the credits
        // until these close. Either way it has not been shown before, so its set-up cannot rely on
        // an ordinary opening.
        menu.PushLayers(way == "reload" ? [map] : [map, cover], shouldEnableLast: way != "reload");
        // Here the credits close from beneath a dialog, so the map is uncovered without being the
        // top screen.
        if (way == "close")
            game.Dialog.ShowOk("", "A reply", "Ok");
        if (way == "reload")
            menu.ReloadActiveLayer();
        else
            cover.Close();
        Run.For(0.5f, game);

        // The map must have moved to the current stage by itself, as nothing here scrolls it.
        Assert.True(new Rect(Vector2.Zero, game.Ui.Size).Contains(map.Map.Current.ScreenRect.Center));
        Assert.False(menu.Stage.Character.IsEnabled);
    }

    [Fact]
    public void A_dialog_that_opens_between_two_frames_gets_the_very_next_key()
    {
        using var game = TestGame.InMainMenu();
        var answers = 0;

        game.Dialog.ShowOk("News", "A message has arrived.", "Ok", _ => answers++);
        game.Press(Key.Enter);

        // The answer has been counted once, though the dialog is still on top at this moment.
        Assert.Equal((1, game.Dialog), (answers, game.Top));
    }

    [Fact]
    public void A_dialog_that_is_asked_again_from_further_down_comes_to_the_front()
    {
        using var game = TestGame.InMainMenu();
        game.Dialog.ShowOk("First", "One.", "Ok");
        game.EnergyDialog.Show();

        // The same dialog is asked again while the energy dialog covers its first question. The
        // second question must come on top, and closing it and the energy dialog must bring back
        // the first.
        game.Dialog.ShowOk("Second", "Two.", "Fine");
        game.Tap("Fine");
        Assert.IsType<EnergyDialog>(game.Top);

        game.Press(Key.Escape);
        Run.Frames(1, game);
        Assert.True(game.Shows("One."));
    }

    [Fact]
    public void Header_and_camera_follow_the_screen_and_stay_under_a_dialog()
    {
        using var game = TestGame.InMainMenu();
        var mainView = game.Scene.Camera.Position;

        game.Tap("gear");
        Run.For(2, game);
        Assert.Equal(HeaderType.None, game.Menu!.GetActiveHeaderType());
        Assert.True(Vector3.Distance(mainView, game.Scene.Camera.Position) > 0.5f);

        game.Press(Key.Escape);
        // The first Escape closes the settings, the second opens the question about quitting.
        // Header and camera must be the main menu's even under that dialog.
        game.Press(Key.Escape);
        Run.For(2, game);
        Assert.Equal(HeaderType.CoinsCashEnergy, game.Menu.GetActiveHeaderType());
        Assert.True(Vector3.Distance(mainView, game.Scene.Camera.Position) < 0.01f);
    }

    [Fact]
    public void The_way_into_a_match_and_back_ignores_the_back_key_during_fades_and_changes_the_music()
    {
        using var game = TestGame.InMainMenu();
        game.ScreenNavigation.LoadMatch(MatchParams.CreateAgainst(game, 0));
        game.Press(Key.Escape);
        // A back key that got through the fade would have put the quit dialog on top.
        Assert.IsType<MainMenuLayer>(game.Top);
        Run.For(5, game);
        Assert.Equal(("match music", true), (game.Audio.Music.Current, game.KeepsScreenAwake));
        // The music is half as loud in a match as in the menu, 0.05 against 0.1.
        Assert.Equal(0.05, game.Audio.Music.Volume, 0.002);

        ((MatchScene)game.Scene).Starter.Match!.Leave();
        Run.For(5, game);
        Assert.IsType<MainMenuLayer>(game.Top);
        Assert.Equal(("menu music", false), (game.Audio.Music.Current, game.KeepsScreenAwake));
        Assert.Equal(0.1, game.Audio.Music.Volume, 0.002);
    }

    [Fact]
    public void A_career_match_is_left_to_the_career_with_the_main_menu_below_it()
    {
        using var game = TestGame.InMainMenu();
        game.Press(Key.Right);
        game.Press(Key.Left);
        game.PressByKeys("CAREER");
        Assert.IsType<PlayerCareerLayer>(game.Top);
        // Starting through the stages is what makes this a career match, so that leaving it leads
        // to the career.
        game.Stages.Play(game.Career.CurrentStage);
        Run.For(1, game);

        ((MatchScene)game.Scene).Starter.Match!.Leave();
        Run.For(1, game);
        Assert.IsType<PlayerCareerLayer>(game.Top);
        // The wish to open the career must be gone once it has been met, or a later menu could
        // open there too.
        Assert.False(game.ScreenNavigation.MenuParams.ShowCareer);

        // The menu was loaded straight into the career, yet the main menu must lie beneath it,
        // with hall and character back in place.
        game.Press(Key.Escape);
        Assert.IsType<MainMenuLayer>(game.Top);
        Assert.True(game.Menu!.Stage is { Hall.IsActive: true, Character.IsActive: true });
    }

    [Fact]
    public void A_tap_or_a_drag_turns_the_wheel_of_countries()
    {
        using var game = TestGame.InMainMenu();
        game.Tap("player");
        Run.For(0.5f, game);
        var wheel = (CountryWheel)game.Find("countries");

        game.Tap(GameConstants.Countries[13].CountryName);
        Run.For(0.5f, game);
        Assert.Equal(GameConstants.Countries[13], wheel.Country);

        game.Drag(wheel.ScreenRect.Center, wheel.ScreenRect.Center + new Vector2(0, 130), frames: 120);
        game.Tap("DONE");
        // Dragging down by 130 turns the wheel back two places, from 13 to 11, so one place takes
        // about 65.
        Assert.Equal(11, game.PlayerSettings.Model.Flag);
    }

    /// <summary>
    /// Fractions are cut off: 0.4 counts as 0 and is silent, and 99.9 shows 99 and stays just below
    /// full level. Values above the range are held at 100, which is 0 decibels.
    /// </summary>
    [Theory]
    [InlineData(0.4f, "Mute", float.NegativeInfinity)]
    [InlineData(50, "50", -24.9f)]
    [InlineData(53, "53", -23.73f)]
    [InlineData(99.9f, "99", -0.63f)]
    [InlineData(150, "100", 0)]
    public void A_saved_volume_is_heard_and_shown(float saved, string shown, float decibels)
    {
        using var game = new TestGame();
        MenuBench.MakeRegular(game);
        game.PlayerSettings.Model.MusicVolume = saved;
        // The volume is set before the start, so the level heard must come from the saved profile
        // and not from a move of the slider.
        game.StartToMenu();
        Assert.Equal(decibels, game.Audio.GetLevel(SoundGroup.Music), 0.01f);

        game.Tap("gear");
        Assert.True(game.Shows(shown));
    }

    [Fact]
    public void Settings_are_kept_even_when_the_window_is_closed_on_them()
    {
        using var game = TestGame.InMainMenu();
        game.Tap("gear");
        game.ArrowTo("Sounds slider");
        game.Press(Key.Left);
        // One step on the slider plays a sample at once, so that the new volume can be judged.
        Assert.True(game.Audio.IsPlaying("racket drive"));
        game.Tap("Music slider");
        game.Tap("Notifications : On");
        game.PressByKeys("Left");
        // Ends the scene with the settings still open, so nothing may depend on closing them
        // first.
        game.Scene.Destroy();

        using var again = game.StartAgain();
        var profile = again.PlayerSettings.Model;
        // The tap hits the middle of the music slider only to the nearest pixel, hence the
        // rounding. One press of Left has brought the sounds to 95.
        Assert.Equal((50, 95), (MathF.Round(profile.MusicVolume), profile.SfxVolume));
        Assert.Equal((true, HandednessSettings.LeftHand), (profile.NotificationsOff, profile.Handedness));
    }

    /// <summary>
    /// Opens a screen by keys, runs the given steps there and returns with a single Escape. Those
    /// steps must therefore end with the visited screen on top again.
    /// </summary>
    private static void Visit<T>(TestGame game, string button, Action? there = null)
    {
        var from = game.Top;
        game.PressByKeys(button);
        Assert.IsType<T>(game.Top);
        game.AssertTextsFit();
        there?.Invoke();

        game.Press(Key.Escape);
        Run.For(0.5f, game);
        Assert.Same(from, game.Top);
        // The focus must return to the button that was used, or keys alone would lose their place.
        // The text may lie within the focused control, so being inside it is enough.
        Assert.True(game.Find(button).IsInside(game.Ui.Focus.Current!), $"Back from {button} the focus is on {game.Focused}.");
    }
}
