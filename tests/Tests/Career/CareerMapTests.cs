/*
 * Opens the career map at a chosen point of the career and checks where taps and keys lead, what
 * the map shows and whether its parts fit. Most tests go through Open, which puts the career at a
 * number of passed stages and lets the screen settle for half a second. Tests that change the
 * career or the name afterwards call Init on the screen and run the game on before they measure.
 * Config changes come before the map is opened, so that it is built from them.
 */
namespace Vantaro.Tests;

public sealed class CareerMapTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Keys_alone_lead_from_the_main_menu_into_the_current_stage()
    {
        MenuBench.MakeRegular(game);
        game.OpenScene(new MenuScene());
        var energy = game.Energy.GetCurrentEnergyValue();
        // One Enter for each screen on the way, with no arrow key between, so the right item must
        // have the focus as soon as a screen opens.
        for (var screen = 0; screen < 3; screen++)
        {
            Run.For(0.5f, game);
            game.Press(Key.Enter);
        }
        Run.Until(() => game.Scene is MatchScene, game, limit: 2);

        Assert.Same(game.Career.CurrentStage.GameParams, game.Scene.Find<TableTennisMatchController>()!.Params.GameParams);
        Assert.Equal(energy - 10, game.Energy.GetCurrentEnergyValue());
    }

    /// <summary>
    /// With five stages passed, the sixth is the current one and the seventh still closed, so a tap
    /// on stage-07 must leave the map on top. With four passed, the current stage is a cup and
    /// opens its own layer instead of the dialog.
    /// </summary>
    [Theory]
    [InlineData(5, "stage-06", typeof(PlayerCareerDialog))]
    [InlineData(5, "stage-02", typeof(PlayerCareerDialog))] // passed stages can be played again
    [InlineData(5, "stage-07", typeof(PlayerCareerLayer))] // closed
    [InlineData(4, "stage-05", typeof(TournamentLayer))]
    public void A_tap_opens_what_belongs_to_the_stage(int passed, string stage, Type top)
    {
        Open(passed);
        game.Tap(stage);
        Assert.IsType(top, game.Navigation.TopLayer);
    }

    [Theory]
    [InlineData("stage-10", false, typeof(TournamentLayer))] // a match of the cup that is left would count as lost
    [InlineData("stage-09", true, typeof(PlayerCareerDialog))]
    [InlineData("March Ireland Open", true, typeof(SeasonTournamentLayer))]
    public void A_double_press_opens_what_it_meets_and_starts_no_match(string item, bool byKeys, Type top)
    {
        Open(passed: 9);
        // An item that is not on the map is looked for among the season's tournaments, reached
        // over the main menu.
        if (!game.Shows(item))
        {
            game.Press(Key.Escape);
            game.PressByKeys("SEASON");
        }

        if (byKeys)
            game.ArrowTo(item);
        // Worked out once, before the first press, so the second tap hits the same spot on
        // whatever has opened by then. The input takes pixels, hence the factor.
        var place = game.Find(item).ScreenRect.Center * game.Ui.PixelsPerUnit;
        for (var half = 0; half < 2; half++)
        {
            if (byKeys)
                game.Input.PostKeyPress(Key.Enter);
            else
                game.Input.PostTap(place);
            Run.For(0.15f, game);
        }
        // Leaves time for a match to load, should the second press have started one; the check
        // would otherwise pass too early.
        Run.For(2, game);
        Assert.IsType(top, game.Navigation.TopLayer);
    }

    /// <summary>
    /// The last case has no stage left to play, and the map must then settle on stage-30 rather
    /// than on nothing.
    /// </summary>
    [Theory]
    [InlineData(0, "stage-01")]
    [InlineData(14, "stage-15")]
    [InlineData(30, "stage-30")] // the career is through
    public void It_opens_with_the_current_stage_in_view_and_in_focus(int passed, string stage)
    {
        Open(passed);
        Assert.Same(game.Find(stage), game.Ui.Focus.Current);
        Assert.InRange(game.Find(stage).ScreenRect.Center.Y, 300, 560);
    }

    [Fact]
    public void The_coach_never_covers_a_stage_its_prize_or_the_name_of_a_group()
    {
        // The query is lazy, so each check walks the widgets again and compares the rectangles as
        // they stand at that moment, after the map has been laid out for the stage in question.
        var screen = Open(passed: 0);
        var parts = screen.Map.Buttons.SelectMany(button => button.Tree().OfType<Pill>().Append<Widget>(button))
            .Concat(screen.Map.Board.OfType<StageGroupLine>().SelectMany(group => group.Children));
        foreach (var stage in game.Career.Ladder.Stages.Where(stage => stage.CoachSays.Length > 0))
        {
            // Setting the furthest stage to this one's index makes it the current stage, which is
            // the one the coach speaks about.
            game.Career.ScoreDAO.MaxStageReached = stage.Index;
            screen.Init();
            Run.For(0.5f, game);
            Assert.All(screen.CoachBoard.Tree(), coach => Assert.DoesNotContain(parts, part => part.ScreenRect.Overlaps(coach.ScreenRect)));
        }
    }

    [Fact]
    public void The_longest_name_can_be_read_at_every_stage()
    {
        var screen = Open(passed: 0);
        // Sixteen full-width characters, which take far more room than the same number of Latin
        // letters.
        game.PlayerSettings.SetName("一二三四五六七八九十一二三四五六");
        // The end is inclusive: the count of all stages stands for a finished career, which has a
        // layout of its own to check.
        for (var passed = 0; passed <= game.Career.Ladder.Stages.Length; passed++)
        {
            game.Career.ScoreDAO.MaxStageReached = passed;
            screen.Init();
            Run.For(0.4f, game);
            game.AssertTextsFit();
        }
    }

    [Fact]
    public void At_the_end_the_coach_hails_the_champion_and_no_next_match_is_announced()
    {
        Open(passed: 30);
        // The special skills have some of them.
        var lastLevel = game.Config.Get<LevelSystem>().Points[^1];
        // The stars of the last level plus those it still asks for make up the full number; what
        // the player holds is taken off.
        var missing = lastLevel.TotalStars + lastLevel.StarsNeededToNextLevel - game.Career.TotalNumberOfStars();
        Assert.Contains(game.ShownTexts, text => text.Contains($"Stars still to win: {missing}."));
        Assert.False(game.Shows("Starts Now!"));
    }

    [Fact]
    public void The_header_has_room_for_the_longest_level_name_and_a_fortune()
    {
        Open(passed: 30);
        game.PlayerSettings.Model.Coins = 9_999_999;
        game.PlayerSettings.Model.QvDollars = 99_999;
        // The amounts above are written straight into the model. Adding zero coins passes through
        // the wallet without changing them.
        game.Wallet.AddCurrency(CurrencyType.Coins, 0);
        Run.For(2, game);
        game.AssertTextsFit();
    }

    [Fact]
    public void Entering_the_map_and_a_stage_writes_no_file()
    {
        Open(passed: 14);
        game.Press(Key.Escape);
        var files = Directory.GetFiles(game.DataFolder, "*", SearchOption.AllDirectories);
        // Guards the check at the end: were the folder empty from the start, finding no files
        // there would prove nothing.
        Assert.NotEmpty(files);
        // With the files gone, any write during the steps below shows up as a file that is there
        // again, whatever its content.
        Array.ForEach(files, File.Delete);

        game.Tap("CAREER");
        Run.For(0.5f, game);
        game.Tap("stage-14");

        Assert.IsType<PlayerCareerDialog>(game.Navigation.TopLayer);
        Assert.Empty(Directory.GetFiles(game.DataFolder, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void After_a_win_the_figure_walks_on_and_then_the_coach_speaks()
    {
        var screen = Open(passed: 3);
        SampleCareer.Play(game, game.Career.CurrentStage, stars: 1);
        screen.Init();
        // Right after Init the figure still stands at the stage just won, index 3, although the
        // next one can already be pressed. The coach stays hidden until the walk is over, so the
        // order of events is part of the check.
        Assert.Equal(screen.Map.FeetAt(3), screen.Figure.Offset);
        Assert.True(screen.Map.Current.IsEnabled);
        Assert.False(screen.CoachBoard.IsVisible);

        Run.For(3, game);
        Assert.Equal(screen.Map.FeetAt(4), screen.Figure.Offset);
        Assert.True(game.Shows("Win three in a row to lift the cup!"));
    }

    [Fact]
    public void The_longest_name_covers_no_lessons_and_their_stars_keep_off_the_windows_edge()
    {
        var screen = Open(passed: 1);
        game.PlayerSettings.SetName("Maximilian Wolfgang");
        screen.Init();
        Run.For(0.5f, game);

        var lessons = game.Find("side-01").Tree();
        var name = screen.Figure.Tree().OfType<Pill>().Single();
        Assert.DoesNotContain(lessons, part => part.ScreenRect.Overlaps(name.ScreenRect));
        // Keeps the lowest part of the lessons at least 8 units above the bottom of the window.
        Assert.InRange(lessons.Max(part => part.ScreenRect.Bottom), 0, game.Ui.Size.Y - 8);
    }

    [Theory]
    [InlineData(2, "Semi-final")]
    [InlineData(0, "Quarter-final")] // a lost run starts anew
    public void A_cup_counts_down_to_its_next_match(int stars, string next)
    {
        var screen = Open(passed: 4);
        SampleCareer.Play(game, game.Career.CurrentStage, stars);
        screen.Init();
        // The wait between two cup matches is three minutes. After 1.5 seconds 178.5 are left,
        // which the map shows as 02:58.
        Run.For(1.5f, game);
        Assert.Contains(next, TextsOf(screen.Map.Current));
        Assert.Contains("开始时间: 02:58", TextsOf(screen.Map.Current));

        // Three minutes more than cover the rest of the wait, and a single frame must be enough
        // for the text to change.
        game.Clock.ShiftCalendar(TimeSpan.FromMinutes(3));
        Run.Frames(1, game);
        Assert.Contains("现在开始!", TextsOf(screen.Map.Current));
    }

    [Fact]
    public void A_side_stage_has_no_number_and_the_colour_of_the_stage_it_hangs_from()
    {
        // The side stage copies an ordinary one, then hangs from index 6. It is the last of the
        // buttons, as the optional stages follow the normal ones, and is compared with button 6
        // for its colour.
        game.Config.Change<PlayerCareerStages>(ladder => ladder with
        {
            OptionalStages = [ladder.Stages[1] with { StageId = "side", Position = new(-230, 470, 0), PrevStage = new(default, 6) }],
        });
        var buttons = Open(passed: 7).Map.Buttons;

        Assert.True(buttons[^1].IsEnabled);
        Assert.Empty(TextsOf(buttons[^1]));
        Assert.Equal(buttons[6].ButtonActiveColor, buttons[^1].ButtonActiveColor);
    }

    [Fact]
    public void Only_a_debug_game_can_pass_stages_and_reset_the_career()
    {
        Open(passed: 3);
        Assert.False(game.Shows("Pass stage") || game.Shows("Reset career"));

        // A second game is needed because the flag has to be set before the map is built, and the
        // first one has already shown its map without the buttons.
        using var debug = new TestGame();
        debug.Config.Change<ConfigBase>(config => config with { Debug = true });
        MapBench.OpenMap(debug, passed: 3);
        Run.For(0.5f, debug);
        debug.Tap("Pass stage");
        Assert.Equal(4, debug.Career.MaxStageReached);
        debug.Tap("Reset career");
        // A reset also puts the purse back to the 25 coins of a new player.
        Assert.Equal((0, 0, 25), (debug.Career.MaxStageReached, debug.Career.TotalNumberOfStars(), debug.PlayerSettings.Model.Coins));
    }

    [Fact]
    public void The_level_plate_follows_a_career_that_the_cloud_has_replaced()
    {
        Open(passed: 0);
        // Changes the score behind the map's back, as a replaced save would. An unrelated
        // notification must leave the plate at 0/2; the one for the resolved conflict makes it
        // read the stars again.
        game.Career.GetStageScore("stage-01").Stars = 3;
        game.NotificationCenter.Broadcast("Other");
        Assert.True(game.Shows("0/2"));
        game.NotificationCenter.Broadcast(NotificationNames.ConflictResolved);
        Assert.True(game.Shows("3/5"));
    }

    [Fact]
    public void A_row_of_level_stars_shrinks_and_knows_its_last()
    {
        var table = new StarsTable();
        // The same row is filled three times. Going from five to three must hide the surplus
        // stars, and LastStar has to follow the visible ones, down to null for an empty row.
        table.InitWithStars(5);
        table.InitWithStars(3);
        Assert.Equal(3, table.Count(star => star.IsVisible));
        Assert.Same(table.Last(star => star.IsVisible), table.LastStar);
        table.InitWithStars(0);
        Assert.Null(table.LastStar);
    }

    [Fact]
    public void A_competitors_card_splits_a_skill_into_level_and_progress_and_colours_it_against_the_opponent()
    {
        // A forehand of 4.75 splits into level 4 and a bar at 0.75. The opponent's 4.5 has the
        // same level, yet the 4 is green, so the colour compares whole values and not levels. The
        // weaker backspin is red, and equal skills stay white.
        var player = game.Config.Get<PlayerDB>().GetPlayer(0) with { Forehand = 4.75f, Backspin = 1 };
        var opponent = player with { Forehand = 4.5f, Backspin = 2 };
        var card = new CompetitorCard();
        card.Init("Tom", 0, player.GetSkills(game.Store.Catalogue), opponent.GetSkills(game.Store.Catalogue));

        // Keeps the labels that read as whole numbers, which leaves out the name and other wording
        // on the card.
        var levels = card.Tree().OfType<Label>().Where(label => int.TryParse(label.Text, out _))
            .Select(label => (label.Text, label.Style.Color));
        Assert.Equal([("4", Palette.Green), ("1", Palette.Red), ("0", Color.White), ("0", Color.White)], levels);
        Assert.Equal(0.75f, card.Tree().OfType<Bar>().First().Fill);
    }

    private static IEnumerable<string> TextsOf(Widget widget) => widget.Tree().OfType<Label>().Select(label => label.Text);

    private PlayerCareerLayer Open(int passed)
    {
        var screen = MapBench.OpenMap(game, passed);
        Run.For(0.5f, game);
        return screen;
    }
}
