/*
 * Plays matches in a headless game, or hands match reports straight to game.Achievements, and
 * checks what the achievements then count, announce and show. xUnit builds a new instance for each
 * test case, so the counts start from a new TestGame and Dispose ends it. Play runs a match to its
 * end with a chosen lead, and Named then looks the achievement up by name. Tests that alter the
 * config call MarkDirty afterwards, and what that call does with the altered config is part of
 * what they check.
 */
namespace Vantaro.Tests;

public sealed class AchievementTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The two cases stand on either side of the five seconds used below: after 6 the banner has
    /// gone by itself, after 1 it still stands when the next match opens. In both, the announcement
    /// must count as made.
    /// </summary>
    [Theory]
    [InlineData(6)]
    [InlineData(1)] // the player is off to the next match while it stands
    public void One_won_match_gives_one_announcement_and_none_at_the_next_start(float secondsInMenu)
    {
        game.PlayerSettings.Model.ShownMainMenuTutorial = true;
        TestGame.EndMatch(game.OpenMatch(MatchParams.CreateAgainst(game, 0)), own: 11, other: 8);
        Run.Until(() => game.Shows("Touch to continue"), game);
        game.Press(Key.Enter);
        Run.Until(() => game.Shows("First Points"), game, limit: 2);

        Run.For(0.5f, game);
        var banner = game.ShownWidgets.OfType<AchievementBanner>().Single();
        Assert.False(banner.ScreenRect.Overlaps(game.Menu!.Header.Coins.Pill.ScreenRect));
        // WidgetAt gives null in the middle of the banner, so the banner takes no taps from what
        // lies beneath it.
        Assert.Equal(("1/4", null), (banner.TotalAchieved.Text, game.Ui.WidgetAt(banner.ScreenRect.Center)));
        game.Tap("Awards");
        Run.For(secondsInMenu, game);
        Assert.Equal(secondsInMenu < 5, banner.IsShown);
        game.OpenMatch(MatchParams.CreateAgainst(game, 0));

        // The second game starts from the first one's saved files. A score of 1 shows that the
        // progress was kept, and the missing banner that the announcement was remembered with it.
        using var again = game.StartAgain().StartToMenu();
        Assert.Empty(again.ShownWidgets.OfType<AchievementBanner>());
        Assert.Equal(1, again.Achievements.Achievements[0].Model.ScoreAchieved);
    }

    // A match is its lead; a negative one is lost.
    [Theory]
    [InlineData("First Points", 2, 2, -2, 7)]
    [InlineData("Clear Win", 1, 6, 7, -7)]
    [InlineData("Online Rival", 0, 2, 2, 2)]
    [InlineData("On a Roll", 1, 2, -2, 2)]
    [InlineData("Cup Run", 0, 2, 2, 2)]
    public void A_free_match_counts_where_it_should(string name, int score, params int[] leads)
    {
        // The last number is what the achievement must not count or must count differently. Clear
        // Win gets 6, 7 and -7 and ends at 1, so a lead of 6 is too small and a heavy loss is no
        // win; On a Roll falls back to 1 because the loss between the two wins breaks the run.
        foreach (var lead in leads)
            Play(MatchParams.CreateAgainst(game, 0), lead);

        Assert.Equal(score, Named(name).Model.ScoreAchieved);
    }

    /// <summary>
    /// Two wins leave the cup unfinished and three complete it. A fourth win belongs to the next
    /// run and adds nothing yet, while a loss there sets the count back to 0.
    /// </summary>
    [Theory]
    [InlineData(0, 9, 9)]
    [InlineData(1, 9, 9, 9)]
    [InlineData(1, 9, 9, 9, 9)]
    [InlineData(0, 9, 9, 9, -2)]
    public void A_cup_counts_when_it_is_won_through_or_lost_and_all_its_gains_are_collected(int run, params int[] leads)
    {
        var cup = SampleCareer.FirstCup(game);
        // Taken before the first match, so that the comparison covers the gains of these matches
        // and not the coins the player began with.
        var coins = game.Wallet.CurrencyCount(CurrencyType.Coins);
        foreach (var lead in leads)
            Play(game.Stages.GetMatchParameters(cup), lead);

        var won = game.Wallet.CurrencyCount(CurrencyType.Coins) - coins;
        Assert.Equal(run, Named("Cup Run").Model.ScoreAchieved);
        Assert.Equal(game.Career.TotalNumberOfStars(), Named("Star Collector").Model.ScoreAchieved);
        Assert.Equal((won, won), (Named("Full Purse").Model.ScoreAchieved, game.Achievements.Story[3].Model.NumStepsCompleted));
    }

    [Theory]
    [InlineData(true, true, 1)]
    [InlineData(true, false, 0)]
    [InlineData(false, true, 0)] // a friendly match
    public void Only_rated_matches_in_a_listed_room_count_for_it(bool isRated, bool isListed, int score)
    {
        // The achievement lists rooms[1]; rooms[2] serves as the room it does not list, so the
        // enum needs at least three values.
        var rooms = Enum.GetValues<MultiplayerRoomType>();
        var achievement = new MatchAchievement
        {
            Name = "Local Hero",
            Description = "",
            Icon = "",
            Color = Color.White,
            Stages = [new(1)],
            ShouldWin = true,
            MultiplayerMatchesOnly = true,
            MultiplayerRoomsEligible = [rooms[1]],
        };
        game.Config.Change<StoryAchivements>(config => config with { MatchAchievements = [achievement] });
        // Must follow the config change: the achievements take up the new list here, and the
        // assertion on the last entry would fail without it.
        game.Achievements.MarkDirty();
        var match = MatchParams.CreateDefault(game);
        match.SetMultiplayer(new() { UseRoomParams = isRated, RoomType = rooms[isListed ? 1 : 2] }, room: null, game.ConfigBase);

        game.Achievements.UpdateAchievements(new UpdateAchievementOnMatchResultParams(match, true, 2, []));

        // The list holds the very object from the config, which is why the count can be read from
        // the local variable below.
        Assert.Same(achievement, game.Achievements.Achievements[^1]);
        Assert.Equal(score, achievement.AchievedStagesCount);
    }

    /// <summary>
    /// Three wins in a row are due at index 2. After the loss the run is three again at index 6,
    /// but that was already shown, so the next is due at index 8 with five in a row.
    /// </summary>
    [Fact]
    public void A_broken_run_announces_nothing_until_it_passes_what_was_shown()
    {
        var roll = Named("On a Roll");
        var dueAfter = new List<int>();
        foreach (var (index, result) in "WWWLWWWWW".Index())
        {
            var report = new UpdateAchievementOnMatchResultParams(MatchParams.CreateDefault(game), result == 'W', 2, [WinType.Games]);
            game.Achievements.UpdateAchievements(report);
            if (!roll.ShouldShowAchievementStageCompleted)
                continue;
            dueAfter.Add(index);
            // Reports the stage as shown, as the banner would; the test stands in for it because
            // no menu is open.
            roll.OnShowAchievementStageCompleted(roll.AchievedStagesCount);
        }

        Assert.Equal([2, 8], dueAfter);
    }

    [Fact]
    public void Items_count_in_any_order_and_levels_read_from_one()
    {
        // Buying the third shoe without the first two completes stage 1 and leaves stage 0 open,
        // so the count of stages is not the index of the next one.
        game.Store.Buy(game.Store.Catalogue.FindItemWithId("shoe3")!);
        var equipped = Named("Well Equipped");

        Assert.Equal((1, false, true), (equipped.AchievedStagesCount, equipped.HasCompletedStage(0), equipped.HasCompletedStage(1)));
        Assert.All(Enumerable.Range(0, equipped.TotalStages), stage => Assert.NotEmpty(equipped.GetStageText(stage)));
        Assert.Equal(("4", ""), (Named("Climber").GetStageText(0), Named("Climber").GetStageText(4)));
    }

    [Fact]
    public void A_level_name_that_nobody_has_is_never_reached_and_is_refused_in_the_config()
    {
        var titles = Named("Titles");
        // Renames all levels to "?", which leaves the names that Titles asks for without a match.
        game.Config.Change<LevelSystem>(table => table with { Points = [.. table.Points.Select(each => each with { LevelName = "?" })] });

        Assert.Equal(0, titles.AchievedStagesCount);
        // Checked after the count, because the refusal comes as an exception from the rebuild,
        // whereas reading the count with the same config must simply give 0.
        Assert.Throws<InvalidDataException>(game.Achievements.MarkDirty);
    }

    [Fact]
    public void The_table_fits_and_the_keys_scroll_to_its_end()
    {
        MenuBench.MakeRegular(game);
        game.StartToMenu().PressByKeys("Awards");
        game.AssertTextsFit();

        for (var presses = 0; presses < 8; presses++)
            game.Press(Key.Down);
        Run.For(1, game);

        Assert.True(game.Find("Well Equipped").ScreenRect.Bottom < game.Ui.Size.Y);
        game.AssertTextsFit();
    }

    /// <summary>
    /// Single also fails when two achievements share a name. The lookup is repeated on each call,
    /// so it finds the current objects after a rebuild.
    /// </summary>
    private GameplayAchievement Named(string name) => game.Achievements.Achievements.Single(each => each.Name == name);

    /// <summary>
    /// A lead of -2 ends the match at 9:11 and a lead of 9 at 20:11; the sign alone makes it won or
    /// lost.
    /// </summary>
    private void Play(MatchParams setUp, int lead) => TestGame.EndMatch(game.OpenMatch(setUp), own: 11 + lead, other: 11);
}
