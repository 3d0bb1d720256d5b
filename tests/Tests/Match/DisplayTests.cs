/*
 * Checks what players read during a match: score boards, banner, hall score, calls, the word and
 * meter of a hit, and the serve clock. Score tests hand out points or feed ball contacts to a
 * displayed match, let time run and then compare the texts on screen. The others put a single
 * display into a bare game and set it directly. Time must run between a change and its check where
 * a text appears, fades or is replaced.
 */
namespace Vantaro.Tests;

public sealed class DisplayTests
{
    // Sets go to 5 points. Each digit is a point for that player.
    [Theory]
    [InlineData(1, "1", "0:1", "0 : 0|0 : 1")]
    [InlineData(1, "100", "2:1", "1 : 1|2 : 1|单轮拿了2 分")]
    [InlineData(1, "11110", "1:4", "0 : 4|1 : 4|赛点 [FFFF00]ANA[-]")]
    [InlineData(2, "011111", "1:5", "大比分 0 : 0|大比分 0 : 1")]  // the set's last score stays up
    [InlineData(1, "00000", "5:0", "大比分 0 : 0|大比分 1 : 0|MILO 获胜!")]
    public void Boards_banner_and_hall_tell_the_score(int sets, string winners, string boards, string banner)
    {
        using var match = new DisplayedMatch(points: 5, sets);

        // The digits become player numbers: "100" gives one point to player 1 and then two to
        // player 0, which ends at 2:1.
        foreach (var winner in winners)
            match.GivePointTo(winner - '0');
        Run.For(1, match.Game);

        var hall = match.Match.Starter.Hall!.Score!.Value;
        Assert.Equal(boards, match.Boards);
        Assert.Equal(boards, $"{hall.HomePoints}:{hall.AwayPoints}");
        // Joins the texts that are not empty in tree order: the score before the point, the score
        // after it, then a message if there is one. When a set has ended, the two scores count
        // sets instead of points.
        var lines = match.Ui.TextMessagesDisplay.Root.Tree().OfType<Label>().Select(label => label.Text).Where(text => text.Length > 0);
        Assert.Equal(banner, string.Join('|', lines));
        match.Game.AssertTextsFit();
    }

    [Fact]
    public void The_next_set_starts_from_nothing_and_shows_who_serves()
    {
        using var match = new DisplayedMatch(points: 2, sets: 2);
        Assert.Equal([true, false], match.Ui.ScoreBoards.Select(board => board.IsServing));

        match.GivePointTo(0);
        match.GivePointTo(0);
        // Two points end the first set, but the boards are only read once the next ball is in
        // play, when they have been cleared and the serve has changed sides.
        Run.Until(() => match.Match.Ball.IsBallInGame, match.Game);

        Assert.Equal("0:0", match.Boards);
        Assert.Equal([false, true], match.Ui.ScoreBoards.Select(board => board.IsServing));
    }

    [Theory]
    [InlineData(1, "Let: serve again", "0:0")]
    [InlineData(-1, "Serve in the net", "0:1")]
    public void A_serve_that_touches_the_net_is_explained(float landsAt, string call, string boards)
    {
        using var match = new DisplayedMatch();
        Run.Until(() => match.Match.Ball.IsBallInGame, match.Game);

        // A serve first touches the server's own half, at -1. After the net, a landing at 1 is on
        // the rival's half and makes a let; at -1 it is a fault that gives the rival the point.
        match.Touch(HitObjectTag.Table, -1);
        match.Touch(HitObjectTag.Net, 0);
        match.Touch(HitObjectTag.Table, landsAt);

        Assert.True(match.Game.Shows(call));
        Assert.Equal(boards, match.Boards);
        Run.Until(() => match.Match.Ball.IsBallInGame, match.Game);
        Assert.False(match.Game.Shows(call));
    }

    [Theory]
    [InlineData(MatchType.SinglePlayer)]
    [InlineData(MatchType.ReturnBalls)]
    public void A_let_is_called_and_nobody_is_asked_to_play_the_dead_ball(MatchType type)
    {
        using var game = new TestGame();
        var setUp = MatchParams.CreateAgainst(game, 0);
        setUp.MatchType = type;
        var match = game.OpenMatch(setUp);
        var player = (TableTennisHumanPlayer)match.GetPlayer(0);
        game.Scene.Add(new ScriptedPlayer());
        Run.Until(() => match.Ball.IsBallInGame, game);

        match.OnBallHitObject(match.Ball, -Vector3.UnitZ, default, HitObjectTag.Table);
        match.OnBallHitObject(match.Ball, default, default, HitObjectTag.Net);
        match.OnBallHitObject(match.Ball, Vector3.UnitZ, default, HitObjectTag.Table);

        Assert.True(game.Shows("Let: serve again"));
        var hasBeenAsked = false;
        // Stops at whichever comes first. The check for the serve stands in front, so a marker
        // that shows up in the new serve is not counted.
        Run.Until(() => player.IsInServe || (hasBeenAsked |= player.Feedback.MarkerSphere.IsVisible), game, limit: 2);
        Assert.False(hasBeenAsked);
    }

    [Fact]
    public void An_interrupted_text_leaves_neither_its_callback_nor_its_hold()
    {
        using var game = new TestGame();
        var banner = game.Scene.Add(new TextMessagesDisplay());
        var done = new List<string>();

        banner.ShowText("Timeout!", () => done.Add("text"), fadeDelay: 3);
        Run.For(1, game);
        // Breaks in one second into a text that is held for three. The score has to finish by
        // itself, and the four seconds that follow give a leftover text callback time to show up.
        banner.ShowScoreChange("", 5, 3, 0, null, () => done.Add("score"));

        Run.Until(() => done.Count > 0, game, limit: 2.1f);
        Run.For(4, game);
        Assert.Equal(["score"], done);
        Assert.False(banner.IsShowing);
    }

    [Theory]
    [InlineData("Too Soon", "过早了")]
    [InlineData("Edge", "EDGE")]
    public void The_word_of_a_hit_stays_through_a_pause_and_on_the_screen(string word, string shown)
    {
        using var game = new TestGame();
        var label = game.Scene.Add(new QualityLabel());

        // The place lies far off to the side, so the word has to be pulled in to stay within the
        // 1280 pixels of the picture.
        label.SetQuality(word, Palette.Red, new Vector3(20, 0, 0));
        game.Clock.TimeScale.IsPaused = true;
        // Longer than the 1.3 seconds that later suffice to remove the word, so it would be gone
        // if its time ran on in the pause.
        Run.For(3, game);
        Assert.InRange(game.Find(shown).ScreenRect.Center.X, 1100, 1240);

        game.Clock.TimeScale.IsPaused = false;
        Run.For(1.3f, game);
        Assert.False(game.Shows(shown));
    }

    [Theory]
    [InlineData(0, 0.02f)]
    [InlineData(0, -0.1f)]
    [InlineData(2, 0.07f)]
    [InlineData(-2, 0.05f)]
    [InlineData(0, -9)]
    public void The_thumb_lies_in_the_band_that_judges_the_hit(float skillDifference, float seconds)
    {
        using var game = new TestGame();
        var tables = game.Config.Get<HitParamsDB>();
        var meter = new QualityDisplay(tables);

        meter.SetRanges(skillDifference, seconds, maxTiming: 1, showThumb: true);

        Assert.Equal(3, meter.Layers.Count);
        Assert.Equal(Math.Sign(seconds), Math.Sign(meter.ThumbTiming));
        // Takes the first layer wide enough to reach the thumb, which relies on the narrow ones
        // coming first. First throws if none reaches it, so even a timing of -9 has to leave the
        // thumb on the meter.
        var under = meter.Layers.First(layer => layer.Share >= Math.Abs(meter.ThumbTiming));
        Assert.Equal(tables.Judge(seconds, skillDifference, 1).Band.Color, under.Color);
    }

    [Theory]
    [InlineData(HandednessSettings.RightHand, 24)]
    [InlineData(HandednessSettings.LeftHand, 1212)]
    public void The_meter_stands_away_from_the_swiping_hand(HandednessSettings hand, float x)
    {
        using var game = new TestGame();
        game.PlayerSettings.Model.Handedness = hand;
        var ui = game.Scene.Add(new TableTennisGameStartScript()).StartMatch(MatchParams.CreateAgainst(game, 0)).Ui;
        ui.IsShown = true;

        Run.Frames(1, game);

        // The meter is at the left edge for a right-handed player and at the right edge for a
        // left-handed one.
        Assert.Equal(x, ui.QualityDisplay.ScreenRect.X);
    }

    [Theory]
    [InlineData(20, 1, "3FD46B")]
    [InlineData(7.5f, 0.5f, "3FD46B")]  // where two ranges meet, the first holds
    [InlineData(6, 0.4f, "FFC93C")]
    [InlineData(-1, 0, "FF5A4E")]
    public void Only_the_server_has_a_clock(float time, float fill, string colour)
    {
        using var match = new DisplayedMatch();
        // Gives player 0 a clock first, so that the later call has one to take away.
        match.Ui.SetServeTime(match.Match.GetPlayer(0), 15, 15);

        match.Ui.SetServeTime(match.Match.GetPlayer(1), time, 15);

        var timer = match.Ui.ScoreBoards[1].Timer;
        Assert.Equal([false, true], match.Ui.ScoreBoards.Select(board => board.Timer.IsVisible));
        // The fill is the time left over 15, held between 0 and 1: 6 gives 0.4, 20 gives 1 and -1
        // gives 0. At exactly half the colour is still that of the upper range.
        Assert.Equal((fill, colour), (timer.Fill, timer.FillStyle.Top.ToString()));
    }
}
