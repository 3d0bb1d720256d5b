/*
 * Plays a HumanMatch through posted input and frames of chosen length, to check that a stroke is
 * timed by its own moment rather than by the frame rate, and that the meter, label and ring agree
 * with that timing. Most tests first call TakeOver, which switches the script off at a chosen time
 * before or after the ideal hit. They then post a swipe or key, run the frames that process it and
 * read the player's state. The match is built anew for each test and disposed after it.
 */
namespace Vantaro.Tests;

/// <summary>A swipe counts the same from any hand and on any machine, and the player can see how it counted.</summary>
public sealed class FairTimingTests : IDisposable
{
    private static readonly Vector2 Low = new(640, 600);

    private readonly HumanMatch match = new();

    private TestGame Game => match.Game;
    private TableTennisHumanPlayer Player => match.Player;
    private QualityDisplay Meter => Player.Match.Ui.QualityDisplay;

    public void Dispose() => match.Dispose();

    /// <summary>
    /// The numbers are distances from the press, not steps, so a repeated 2 is a finger at rest. In
    /// 1, 3, 20 the first move comes two frames before the last, which makes the timing 2/60 s
    /// earlier. The cap of 60 ms is 3.6 frames.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 3, 20 }, 2)]
    [InlineData(new[] { 1, 2, 3, 4, 5, 6, 20 }, 3.6f)]  // 60 ms at most
    [InlineData(new[] { 2, 2, 2, 2, 2, 2, 20 }, 0)]     // a twitch at the press starts no swipe
    public void A_swipe_counts_from_its_first_move(int[] pixelsByFrame, float framesBack)
    {
        match.TakeOver(secondsBeforeIdeal: 0.12f);
        match.Post(InputEvent.Down(Low));
        foreach (var pixels in pixelsByFrame)
        {
            match.Post(InputEvent.Move(Low - new Vector2(0, pixels)));
            Run.Frames(1, Game);
        }

        Assert.Equal(match.Flight.FlightTime - Player.PerfectHitTime - framesBack / 60, Player.GetTiming(), 0.001f);
    }

    [Fact]
    public void Whether_a_late_stroke_reaches_the_ball_does_not_depend_on_the_end_of_its_frame()
    {
        var outcomes = Enumerable.Range(0, 3)
            .Select(step => 0.26f + 0.03f * step)
            .Select(late => (Quick: Reaches(late, secondsToFrame: 0), Slow: Reaches(late, secondsToFrame: 0.035f)))
            .ToArray();

        Assert.All(outcomes, outcome => Assert.Equal(outcome.Quick, outcome.Slow));
        // Without this check the comparison above would also hold if each stroke reached the ball
        // or none did: 0.26 s late must still reach it, 0.32 s must not.
        Assert.Equal((true, false), (outcomes[0].Quick, outcomes[^1].Quick));

        static bool Reaches(float late, float secondsToFrame)
        {
            using var trial = new HumanMatch();
            // Stops about 20 ms short of the wanted lateness. That is longer than a frame of 1/60
            // s, so the next frame still has a positive length and can end exactly on it.
            trial.TakeOver(secondsBeforeIdeal: 0.02f - late);
            trial.Game.Frame(trial.Player.PerfectHitTime + late - trial.Flight.FlightTime);
            trial.Game.Input.Post(InputEvent.KeyDown(Key.Space), secondsToFrame);
            var hits = trial.Hits.Count;
            // The frame grows by the same time the key was posted with, so only the frame's end
            // differs between the quick and the slow run.
            trial.Game.Frame(0.001f + secondsToFrame);
            Run.For(0.4f, trial.Game);
            return trial.Hits.Count > hits;
        }
    }

    [Fact]
    public void A_hitch_does_not_bring_the_contact_forward()
    {
        Run.Until(() => Player.KineticPlan.GetFirstElementOfType<KineticElementHit>() is { SecondsToHit: > 0.1f and < 0.15f }, Game);

        // The hitch outlasts the 0.1 to 0.15 s left until the contact, so a hit carried out too
        // early would already have turned the ball round.
        Game.Frame(0.2f);

        Assert.True(Player.BallFlyingTowardsMe);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(24)]
    [InlineData(15)]    // the ball falls slower there
    public void A_serve_at_the_top_of_the_toss_is_well_timed_on_any_machine(int framesASecond)
    {
        match.Script.IsEnabled = false;
        Frames(20 * framesASecond);
        Game.Input.PostKeyPress(Key.Space);
        // The first press only tosses the ball. The loop ends at the first frame in which the ball
        // no longer rises, which is the top as closely as this frame rate can show it.
        while (!Player.ServeHelper.HasFinishedServeToss || match.Flight.Velocity().Y > 0)
            Frames(1);

        Game.Input.PostKeyPress(Key.Space);
        Frames(1);

        Assert.Equal("Great", Player.LastTiming!.Value.Band.Message);

        void Frames(int count)
        {
            for (var i = 0; i < count; i++)
                Game.Frame(1f / framesASecond);
        }
    }

    [Fact]
    public void The_ring_closes_for_an_old_hand_too_and_stays_where_it_is_at_the_swipe()
    {
        var ring = Player.Feedback.MarkerSphere;
        Run.Until(() => ring is { IsVisible: true, Countdown: > 0 } && Player.IsInServe, Game, limit: 3);
        match.TakeOver(secondsBeforeIdeal: 0.2f);
        var (place, countdown) = (ring.WorldPosition, ring.Countdown!.Value);

        Game.Input.PostKeyPress(Key.Space);
        Run.Frames(3, Game);

        Assert.Equal(place, ring.WorldPosition);
        Assert.Equal(countdown - 3 / 60f, ring.Countdown!.Value, 0.001f);
    }

    [Theory]
    [InlineData(-0.2f, "过早了", "EARLY", "FF5A4E")]
    [InlineData(-0.135f, "早了", "EARLY", "FFC93C")]
    [InlineData(0, "很棒", null, "3FD46B")]
    [InlineData(0.11f, "晚了", "LATE", "FFC93C")]
    [InlineData(0.24f, "过晚了", "LATE", "FF5A4E")]  // a swing through the air
    public void Word_thumb_and_lit_end_agree(float lateness, string word, string? end, string colour)
    {
        match.TakeOver(secondsBeforeIdeal: -lateness);

        Game.Press(Key.Space);

        Assert.Equal((word, end), (Player.Match.Ui.QualityLabel.Label.Text, Meter.LitEnd?.Text));
        // Takes the innermost layer that covers the thumb, which works only while the layers are
        // listed from the narrowest share to the widest.
        var underThumb = Meter.Layers.First(layer => MathF.Abs(Meter.ThumbTiming) <= layer.Share);
        Assert.Equal(Color.Hex(Convert.ToUInt32(colour, 16)), underThumb.Color);
    }

    [Fact]
    public void The_banner_leaves_the_word_of_a_lost_ball_free()
    {
        var ui = Player.Match.Ui;
        match.TakeOver();
        Run.Until(() => ui.TextMessagesDisplay.IsShowing, Game);
        Run.For(0.15f, Game);

        Assert.True(ui.QualityLabel.Label is { IsShown: true, ScreenRect.Bottom: < 540 });
    }
}
