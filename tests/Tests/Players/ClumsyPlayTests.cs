/*
 * Plays the human side with awkward input and expects either a hit or a message. In most tests the
 * script serves or rallies up to a certain moment, then raw pointer events take its place, and the
 * test waits for a hit or for a text on the screen. Further tests cover the words for faults, and
 * a long random run checks that the match still gets to its end. The match is shared by the
 * helpers and made anew for each test.
 */
namespace Vantaro.Tests;

/// <summary>What a person with a mouse really does. It either works, or the game says why not.</summary>
public sealed class ClumsyPlayTests : IDisposable
{
    /// <summary>
    /// Screen y grows downwards, so going from Low to High is an upward swipe of 150.
    /// </summary>
    private static readonly Vector2 Low = new(640, 600);
    private static readonly Vector2 High = new(640, 450);

    private readonly HumanMatch match = new();

    private TestGame Game => match.Game;
    private TableTennisHumanPlayer Player => match.Player;

    [Fact]
    public void A_button_that_is_pressed_before_the_rivals_hit_can_still_swipe()
    {
        ServeAndLetGo();
        // Pressed before the takeover and not released; the move alone must make the swipe.
        match.Post(InputEvent.Down(Low));
        match.TakeOver();

        match.Post(InputEvent.Move(High));

        Assert.True(match.NextHit().HitParams.Quality > 2);
    }

    [Fact]
    public void A_button_that_is_still_held_from_the_last_swipe_is_told_to_let_go()
    {
        ServeAndLetGo();
        // This press already makes a whole swipe, so the move after the takeover finds a button
        // that was never let go.
        match.Post(InputEvent.Down(Low), InputEvent.Move(High));
        match.TakeOver();

        match.Post(InputEvent.Move(High - new Vector2(0, 150)));

        Run.Until(() => Game.Shows("LIFT, THEN SWIPE"), Game, limit: 1);
    }

    [Fact]
    public void A_toss_that_is_dragged_on_is_told_to_let_go()
    {
        match.Script.IsEnabled = false;
        match.Post(InputEvent.Down(Low));
        // The button is held for 0.7 s before it moves, which makes the toss a drag and not a
        // swipe.
        Run.For(0.7f, Game);

        match.Post(InputEvent.Move((Low + High) / 2), InputEvent.Up(High));

        Run.Until(() => Game.Shows("LIFT, THEN SWIPE"), Game, limit: 1);
    }

    [Fact]
    public void A_click_is_told_to_swipe()
    {
        match.TakeOver();

        Game.Input.PostTap(Low);

        Run.Until(() => Game.Shows("SWIPE TO HIT"), Game, limit: 1);
    }

    [Fact]
    public void A_flick_over_the_whole_screen_in_one_step_hits()
    {
        match.TakeOver();

        // Without a move in between, the swipe has to be read from press and release alone, even
        // with the end above the screen.
        match.Post(InputEvent.Down(new(640, 710)), InputEvent.Up(new(640, -200)));

        Assert.True(match.NextHit().HitParams.Quality > 2);
    }

    [Fact]
    public void A_second_swipe_does_not_better_the_first()
    {
        match.TakeOver(secondsBeforeIdeal: 0.3f);
        match.Post(InputEvent.Down(Low), InputEvent.Up(High));
        // After 0.28 s the second swipe comes 0.02 s before the ideal moment and would be nearly
        // perfect. The timing must remain that of the first, -0.3.
        Run.For(0.28f, Game);
        Assert.True(Game.Shows("过早了"));

        match.Post(InputEvent.Down(Low), InputEvent.Up(High));

        Assert.Equal(-0.3f, match.NextHit().HitTiming, 0.04f);
    }

    [Fact]
    public void A_pause_between_swipe_and_contact_keeps_the_aim()
    {
        match.Script.AimX = 0.55f;
        // Waits until the swing is planned and less than 0.08 s from contact, so that the pause
        // falls between swipe and hit.
        Run.Until(() => Player.KineticPlan.GetFirstElementOfType<KineticElementHit>() is { SecondsToHit: > 0 and < 0.08f }, Game);

        Game.Press(Key.Escape);
        Run.For(1, Game);
        Game.Press(Key.Escape);
        match.NextHit();

        Assert.Equal(0.55f, match.Landing!.Value.X, 0.2f);
    }

    [Fact]
    public void A_ball_out_of_reach_is_called_so()
    {
        ServeAndLetGo();
        (Player.PlayerPosition, Player.Tuning) = (new(4, 0, -2), Player.Tuning with { AutoMove = false });
        // Comes after the new place is set and walking is switched off, so the player stays four
        // units to the side and cannot reach the ball.
        Player.Reset();

        Run.Until(() => Game.Shows("OUT OF REACH"), Game, limit: 3);
    }

    [Theory]
    [InlineData(false, -0.5f, -0.2f, "NET", "Net")]
    [InlineData(false, -0.3f, -0.2f, "超出范围", "Out")]     // from the net past the table
    [InlineData(false, -0.5f, -0.6f, "TOO SHORT", "Too short")]
    [InlineData(true, -0.5f, -0.2f, "NET", "Serve in the net")]
    [InlineData(true, -0.5f, -0.4f, "TOO SHORT", "Service fault")]
    public void The_word_for_an_own_fault_agrees_with_the_umpire(bool isServe, float height, float strength, string word, string call)
    {
        // A serve needs no waiting. For a return the rows change once the ball is on its way, so
        // the rival's shot is still a normal one.
        Run.Until(() => isServe || Player.BallFlyingTowardsMe, Game);
        // Equal ends make height and strength fixed numbers, and an empty miss range adds no
        // planned miss, so the row decides the fault.
        Game.ChangeHitRows(row => row with
        {
            HeightAboveNet = new(height, height),
            Strength = new(strength, strength),
            MissShotRange = default,
        });
        match.NextHit(isServe);

        // The umpire's call must be up before the player's own word is compared with it.
        Run.Until(() => Game.Shows(call), Game, limit: 2);

        Assert.Equal(word, Player.Match.Ui.QualityLabel.Label.Text);
    }

    [Fact]
    public void A_poor_shot_shows_no_negative_points()
    {
        match.Script.Lateness = -0.3f;

        match.NextHit();
        // Gives the texts that follow the hit two frames to appear.
        Run.Frames(2, Game);

        Assert.DoesNotContain(Game.ShownTexts, text => text.StartsWith('-'));
    }

    [Theory]
    [InlineData(1, 144)]
    [InlineData(2, 30)]
    [InlineData(3, 12)]
    public void No_wild_input_pause_resize_or_hitch_makes_a_match_stand_still(int seed, int framesASecond)
    {
        // The script keeps rallies going for the noise to fall into.
        match.Script.IsEnabled = seed != 3;
        var random = new Random(seed);
        Key[] keys = [Key.Space, Key.W, Key.A, Key.S, Key.D, Key.Left, Key.Right, Key.Up, Key.Down];

        while (!match.Rules.IsGameWon)
        {
            // Game time limits the loop; a match that stands still fails here with its score
            // instead of running for ever.
            Assert.True(Game.Clock.RealTime < 900, $"The match stands at {match.Rules.ScoreString}.");
            // An open pause is closed with a chance of 1 in 10 per frame but opened with 1 in 300,
            // so most of the run is play.
            if (random.Next(Player.Match.Ui.IsPauseDialogOpen ? 10 : 300) == 0)
                Game.Input.PostKeyPress(Key.Escape);
            else if (random.Next(500) == 0)
                Game.Screen = new(random.Next(1, 3000), random.Next(1, 2000));
            else if (!Player.Match.Ui.IsPauseDialogOpen && random.Next(4) == 0)
                match.Post(AnyInput());

            // About one frame in sixty is a hitch of up to a second.
            Game.Frame(random.Next(60) == 0 ? random.NextSingle() : 1f / framesASecond);
            // One sum checks both positions, because a NaN or an infinity in either makes the
            // length non-finite.
            Assert.True(float.IsFinite((Player.Match.Ball.Position + Game.Scene.Camera.Position).Length()));
            Assert.InRange(Player.PlayerPosition.Z, -5, -Table.HalfLength + 0.05f);
        }

        // Next leaves out its upper bound, so the kinds drawn stay below Text.
        InputEvent AnyInput() => new((InputKind)random.Next((int)InputKind.Text))
        {
            Pointer = random.Next(2),
            Position = Game.Screen.Size * new Vector2(random.NextSingle(), random.NextSingle()),
            Key = keys[random.Next(keys.Length)],
        };
    }

    public void Dispose() => match.Dispose();

    /// <summary>
    /// Leaves the ball in play after a scripted serve. The script works on for 0.15 s and is then
    /// off, so later input is the test's own.
    /// </summary>
    private void ServeAndLetGo()
    {
        match.NextHit(isServe: true);
        Run.For(0.15f, Game);
        match.Script.IsEnabled = false;
    }
}
