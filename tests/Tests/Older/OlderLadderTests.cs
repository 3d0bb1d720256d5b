/*
 * Tests the older career ladder: how match results become saved stars, how stars open opponents
 * and groups, and how its screens lead forward and back. Some tests hand results or a saved file
 * straight to the ladder; others walk the menus by keys, for which OpenSecondMenu first brings up
 * the main multiplayer menu. Ladder and First are looked up anew at each use, so they show the
 * current state of the game.
 */
namespace Vantaro.Tests;

public sealed class OlderLadderTests : IDisposable
{
    private readonly TestGame game = new();

    private OlderLadder Ladder => game.OlderLadder;
    private CareerSettings.CareerOpponent First => Ladder.Groups[0].Opponents[0];

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, -4)]
    [InlineData(1, 0)]
    [InlineData(1, 2)]
    [InlineData(2, 3)]
    [InlineData(2, 5)]
    [InlineData(3, 6)]
    [InlineData(3, 6, 1, -2)] // stars only rise
    public void The_lead_gives_the_stars(int stars, params int[] leads)
    {
        // Reports a result as a finished match would, without playing one. A lead of 0 counts as
        // won and earns one star, 3 earns two and 6 three. In the last row the later 1 and -2 must
        // leave the three stars standing.
        foreach (var lead in leads)
            Ladder.ToMatchParameters(First).GameDoneListener!.OnGameDone(new(IsWon: lead >= 0, lead));

        // The stars are read from the restarted game, which proves that they were stored; whether
        // the next opponent is open is read from the first game.
        using var restarted = game.StartAgain();
        Assert.Equal((stars, stars > 0), (restarted.OlderLadder.StarsOf(First), Ladder.IsActive(Ladder.Groups[0].Opponents[1])));
    }

    [Fact]
    public void A_file_of_another_length_is_fitted_and_a_passed_group_opens_the_next()
    {
        int[] saved = [1, 99, 2, 1, 3];
        var park = new CareerGroupDAO { Stages = [.. saved.Select(stars => new CareerGroupStageDAO { Stars = stars })] };
        game.ProtoIO.SaveToFile(SavedFiles.CareerLadder, new CareerDAO { Groups = [park] });

        Assert.Equal([true, true, false, false], Ladder.Groups.Select(Ladder.IsActive));
        // The five saved numbers add up to 106, so a total of 7 shows that the 99 was not taken as
        // it stands.
        Assert.Equal([7, 0, 0, 0], Ladder.Groups.Select(Ladder.CollectedStarCount));
    }

    [Fact]
    public void Every_opponent_has_a_look_and_is_no_weaker_than_the_one_before()
    {
        var opponents = Ladder.Groups.SelectMany(group => group.Opponents).ToList();

        Assert.All(opponents, opponent => Assert.Equal(opponent.Name, game.Outfits.Opponent(opponent.Name).Name));
        // OrderBy keeps equals in their order, so the lists match exactly when no index is lower
        // than the one before it.
        Assert.Equal(opponents.OrderBy(opponent => opponent.AiDefinitionIndex), opponents);
    }

    [Fact]
    public void What_is_closed_says_why_and_keys_lead_all_the_way_back()
    {
        OpenSecondMenu();
        game.PressByKeys("LADDER");
        game.AssertTextsFit();
        game.PressByKeys("Club");
        Assert.True(game.Shows("Pass previous levels to unlock!"));
        game.PressByKeys("Ok");
        game.PressByKeys("Park");
        game.AssertTextsFit();
        game.PressByKeys("Ana");
        Assert.True(game.Shows("Level not opened"));
        game.PressByKeys("Ok");

        for (var screen = 0; screen < 3; screen++)
        {
            game.Press(Key.Escape);
            Run.For(0.5f, game);
        }
        Assert.IsType<MenuScene>(game.Scene);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_match_leads_back_to_its_group_whether_it_is_won_or_left(bool isWon)
    {
        OpenSecondMenu();
        foreach (var text in (string[])["LADDER", "Park", "Tom"])
            game.PressByKeys(text);
        Run.For(1, game);

        if (isWon)
        {
            game.Scene.Add(new ScriptedHand());
            // The stars are granted before the results invite a touch. Escape in between must not
            // open the pause menu.
            Run.Until(() => Ladder.StarsOf(First) > 0, game, limit: 200);
            game.Press(Key.Escape);
            Assert.False(game.Shows("暂停"));
            Run.Until(() => game.Shows("Touch to continue"), game, limit: 10);
            game.Press(Key.Enter);
        }
        else
        {
            game.Press(Key.Escape);
            Assert.True(game.Shows("(比赛失败)\nLose match"));
            game.PressByKeys("菜单");
        }

        Run.Until(() => game.Top is CareerGroupLayer, game, limit: 3);
        Run.For(0.5f, game);
        Assert.True(game.Shows("PARK"));
        Assert.Equal(isWon, Ladder.StarsOf(First) > 0);
    }

    private void OpenSecondMenu()
    {
        MenuBench.MakeRegular(game);
        game.Wallet.CollectDailyCoins();
        game.ScreenNavigation.LoadMainMultiplayer(multiplayerPush: false);
        Run.For(1, game);
    }
}
