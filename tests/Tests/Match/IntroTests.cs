/*
 * Covers the intro before a match: its prompt and input, the clean hand-over to the match, the
 * online wait for both players, and the skill bars. Open goes through MatchScene, so the intro
 * runs as it does in play, and the tests then advance the clock to the moment they need. The bar
 * tests put single rows into the scene without any match. The last test runs the showcase rally in
 * an offscreen view and checks that it leaves the main scene untouched.
 */
namespace Vantaro.Tests;

public sealed class IntroTests : IDisposable
{
    private const string Prompt = "Tap to start";

    private readonly TestGame game = new();

    /// <summary>
    /// Looked up anew on each access; it needs a scene that holds an intro.
    /// </summary>
    private IntroLayer Intro => game.Scene.Find<IntroLayer>()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_tap_anywhere_starts_the_match_but_tosses_no_ball()
    {
        var match = Open(MatchParams.CreateAgainst(game, 0));
        Run.Until(() => Intro.IsAwaitingTouch, game);

        game.Input.PostTap(new(200, 200));
        Run.For(0.5f, game);

        // The tap must be used up by the intro: if it also reached the player, the serve would
        // have begun.
        Assert.True(match.IsMatchReady && match.GetPlayer(0) is TableTennisHumanPlayer { ServeHelper.HasStartedServeToss: false });
    }

    [Fact]
    public void The_intro_names_both_and_offers_the_start_once_the_skills_have_filled()
    {
        var setUp = MatchParams.CreateAgainst(game, 20);
        (setUp.Player1Name, setUp.Player2Name) = ("Maximilian Wolkenstein", "Papadopoulopoulou");
        var match = Open(setUp);

        // At 1.5 seconds the bars are still filling, so Enter must not start the match and Escape
        // must not pause it. Half a second later the prompt is there and has the focus.
        Run.For(1.5f, game);
        game.Input.PostKeyPress(Key.Enter);
        game.Input.PostKeyPress(Key.Escape);
        Run.Frames(1, game);
        Assert.False(game.Shows(Prompt) || game.Shows("pause") || match.IsMatchReady || game.Clock.TimeScale.IsPaused);

        Run.For(0.5f, game);
        Assert.Equal(Prompt, game.Focused);
        // Compares the complete list in order, so an additional text on the screen fails the test
        // too. The long names, shown in capitals, also put the fitting check below under strain.
        Assert.Equal(
            ["11 分, 1 场胜", "Win 1 set of 11 points", "MAXIMILIAN WOLKENSTEIN", "PAPADOPOULOPOULOU", "进攻", "防守", "球拍", "速度", Prompt],
            game.ShownTexts);
        game.AssertTextsFit();
    }

    /// <summary>
    /// The times end the intro at different moments of its rally, from as soon as the prompt is up
    /// to long after.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(2.9f)]
    [InlineData(4.3f)]
    [InlineData(90)]
    public void Whenever_the_intro_ends_nothing_of_its_rally_is_left_in_the_match(float seconds)
    {
        var match = Open(MatchParams.CreateAgainst(game, 0));
        var rules = (TableTennisClassic)match.GameType;
        Run.For(seconds, game);

        game.Input.PostKeyPress(Key.Space);
        Run.Frames(2, game);
        // Checked two frames after the key, before the match has had time to write labels of its
        // own.
        Assert.All(game.Scene.FindAll<PointsLabel>(), points => Assert.Empty(points.Label.Text));
        Run.For(2, game);

        var player = (TableTennisHumanPlayer)match.GetPlayer(0);
        Assert.True(player is { IsInServe: true, ServeHelper.HasStartedServeToss: false } && game.Shows("pause"));
        // Strokes of the intro's rally must not have been counted: all counters read 0 for both
        // players.
        Assert.All(rules.GameStats.Stats.OfType<CounterGameStat>(), stat => Assert.Equal(("0", "0"), (stat.ValueOf(0), stat.ValueOf(1))));
        Assert.All(match.Players, each => Assert.InRange(Vector3.Distance(each.PlayerPosition, each.ServeCentralPosition), 0, 0.4f));
        Assert.All(match.Players, each => Assert.Same(match.Ball, match.GetAvatar(each.TeamTag).Body.Ball));
        // Exactly one ball may remain. A leftover one would still be simulated, and the bodies
        // could go on following it.
        Assert.Same(match.Ball, Assert.Single(game.Scene.FindAll<PhysicsBall>()));
        Assert.Equal(new Lighting().KeyDirection, game.Scene.Lighting.KeyDirection);
        Assert.True(game.Scene.Camera.Position.Z < player.PlayerPosition.Z - 2);

        // A rally of three shots proves that the match is playable and not merely reset.
        game.Scene.Add(new ScriptedPlayer());
        Run.Until(() => rules.NumShotsInPoint >= 3, game);
    }

    [Fact]
    public void Without_an_opponents_skills_the_intro_completes_at_once()
    {
        var match = game.OpenMatch(MatchParams.CreateAgainst(game, 0));
        var completions = 0;

        game.Scene.Add(new IntroLayer()).Show(new(match, Opponent: null, () => completions++));

        // No frame is run between Show and this check, so the completion has to come from within
        // the call, and just once.
        Assert.Equal(1, completions);
        Assert.False(Intro.IsEnabled);
    }

    /// <summary>
    /// Entering twice does not make up for the other player, as "me me" shows; the order of the two
    /// does not matter.
    /// </summary>
    [Theory]
    [InlineData("me", false)]
    [InlineData("me me", false)]
    [InlineData("rival", false)]
    [InlineData("me rival", true)]
    [InlineData("rival me", true)]
    public void Online_the_match_starts_when_both_have_entered_or_the_time_is_up(string entries, bool startsAtOnce)
    {
        var setUp = MatchParams.CreateDefault(game);
        setUp.SetMultiplayer(new() { OpponentName = "Noor" }, room: null, game.ConfigBase);
        var match = Open(setUp);
        // Comes before the intro awaits a touch and must have no effect, otherwise the single "me"
        // would start the match.
        Intro.OnPlayer2Entered();
        Run.Until(() => Intro.IsAwaitingTouch, game);
        Assert.False(game.Shows("Entered"));

        foreach (var who in entries.Split())
            (who == "me" ? (Action)Intro.OnTouchToContinue : Intro.OnPlayer2Entered)();

        Assert.Equal(startsAtOnce, match.IsMatchReady);
        // One mark is shown while one side waits, none once the match has started.
        Assert.Equal(startsAtOnce ? 0 : 1, game.ShownTexts.Count(text => text == "Entered"));
        // With one side missing, the match must start by itself; the limit leaves 0.1 seconds
        // beyond a wait of ten.
        Run.Until(() => match.IsMatchReady, game, limit: 10.1f);
    }

    /// <summary>
    /// The fills run linearly from 0.1 to 0.9. For 进攻 the ends are -0.7 and 3, so 1.15, halfway
    /// between, fills 0.5. In the 防守 row the top has moved up to 19.3, and 9.3 lies halfway from
    /// -0.7.
    /// </summary>
    [Theory]
    [InlineData(SkillType.进攻, 3, -0.7f, 0.9f, 0.1f)]
    [InlineData(SkillType.进攻, 1.15f, 1.15f, 0.5f, 0.5f)]
    [InlineData(SkillType.防守, 9.3f, 19.3f, 0.5f, 0.9f)] // the scale grows with the better one
    [InlineData(SkillType.球拍, 0, 0, 0.1f, 0.1f)]
    [InlineData(SkillType.速度, 0.5f, 1, 0.5f, 0.9f)]
    public void Skill_bars_fill_on_one_scale_and_tell_who_is_better(
        SkillType skill, float left, float right, float leftFill, float rightFill)
    {
        var row = new SkillDifferenceDisplay();
        game.Scene.Add(new WidgetView(row));

        row.Init(skill, new SkillComparison(new Skills(left), new Skills(right)));
        // Two seconds let the bars reach their final fill.
        Run.For(2, game);

        Assert.Equal(leftFill, row.LeftBar.Fill, 0.005f);
        Assert.Equal(rightFill, row.RightBar.Fill, 0.005f);
        // Gold marks a tie, green a better left side, red a worse one.
        Assert.Equal(left == right ? Boxes.GoldFill : left > right ? Boxes.GreenFill : Boxes.RedFill, row.LeftBar.FillStyle);
    }

    /// <summary>
    /// Each fill is the value divided by the scale. 2 and 5 are drawn against 10, giving 0.2 and
    /// 0.5; with 20 the scale becomes 20 and 5 fills 0.25. For 速度 the least scale is 2, so 1 fills
    /// half.
    /// </summary>
    [Theory]
    [InlineData(SkillType.进攻, 2, 5, 0.2f, 0.5f)]
    [InlineData(SkillType.进攻, 20, 5, 1, 0.25f)]
    [InlineData(SkillType.速度, 1, 1, 0.5f, 0.5f)]
    public void An_attribute_is_drawn_against_the_larger_value_or_its_least_scale(
        SkillType skill, float left, float right, float leftFill, float rightFill)
    {
        var row = new IntroAttribute();
        game.Scene.Add(new WidgetView(row));

        row.ShowForSkill(skill, new Skills(left), new Skills(right), duration: 0.3f);
        Run.For(2, game);

        Assert.Equal(leftFill, row.LeftBar.Fill, 0.005f);
        Assert.Equal(rightFill, row.RightBar.Fill, 0.005f);
        // Unlike in the skill bars above, a tie is green here.
        Assert.Equal(left < right ? Boxes.RedFill : Boxes.GreenFill, row.LeftBar.FillStyle);
    }

    [Fact]
    public void A_showcase_in_a_view_rallies_on_and_on_and_leaves_the_scene_alone()
    {
        var (camera, light) = (game.Scene.Camera.Position, game.Scene.Lighting);
        var view = game.Scene.Add(new OffscreenView(640, 360));
        var ball = view.Add(new ShowcaseRally()).Find<PhysicsBall>()!;

        // Six rallies in a row show that a new one begins within four seconds of the last.
        for (var rally = 0; rally < 6; rally++)
        {
            Run.Until(() => ball.IsBallInGame, game, limit: 4);
            Run.Until(() => !ball.IsBallInGame, game, limit: 200);
        }

        // The showcase may move the camera of its own view, but not that of the scene, nor change
        // the scene's light.
        Assert.Equal((camera, light), (game.Scene.Camera.Position, game.Scene.Lighting));
        Assert.True(view.Camera.Position.X > Table.Length);
        Assert.Empty(game.ShownTexts);
    }

    /// <summary>
    /// Returns the match while its intro is still running.
    /// </summary>
    private TableTennisMatchController Open(MatchParams setUp)
    {
        var scene = new MatchScene(setUp);
        game.OpenScene(scene);
        return scene.Starter.Match!;
    }

    /// <summary>
    /// Gives the same value for all skills, so a row's result depends on its own scale alone.
    /// </summary>
    private sealed class Skills(float value) : SkillProvider
    {
        protected override float DoGetSkillValue(SkillType skill) => value;
    }
}
