/*
 * Plays animations, particles and blinking widgets in stepped game time and checks the values they
 * leave behind. xUnit builds the class anew for each case, so each has its own game and label,
 * which the constructor puts into the scene before the test starts anything on it. Run then
 * advances the game by seconds or frames.
 */
namespace Vantaro.Tests;

public sealed class AnimationTests : IDisposable
{
    private static readonly ParticleSettings stars = new() { Sprites = ["star_gold"] };

    private readonly TestGame game = new();
    private readonly Label label = new();

    public AnimationTests() => game.Scene.Add(new WidgetView(label));

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_series_plays_in_order_and_only_its_delay_waits_for_the_end_of_a_pause()
    {
        var series = game.Scene.Add(new UISerialAnimation(
            new UISetAnimation(label, new Vector2(30, 0)),
            new UIParalelAnimation(new UIFadeFromToAnimation(label, 0, 0.5f, 0.3f), new UIScaleFromToAnimation(label, 1, 2, 0.6f)),
            new UIDelayAnimation(0.5f),
            new UIMoveFromToAnimation(label, Vector2.Zero, new Vector2(0, 80), 0.2f)));
        game.Clock.TimeScale.IsPaused = true;

        series.Play();
        // No frame has run yet: Play itself applies the set step and the fade's starting value.
        Assert.Equal((30, 0), (label.Offset.X, label.Alpha));
        Run.For(3, game);
        // Three seconds outlast the 0.6 of the parallel step, yet the paused delay holds the
        // series before its move.
        Assert.Equal((true, 30, 0.5f, 2), (series.IsPlaying, label.Offset.X, label.Alpha, label.Scale));

        game.Clock.TimeScale.IsPaused = false;
        Run.For(0.8f, game);
        Assert.Equal((false, new Vector2(0, 80)), (series.IsPlaying, label.Offset));
    }

    [Fact]
    public void A_move_overshoots_with_its_curve_a_fade_does_not_and_a_stop_leaves_both_where_they_are()
    {
        var both = game.Scene.Add(new UIParalelAnimation(
            new UIMoveFromToAnimation(label, Vector2.Zero, new Vector2(100, 0), 1, Ease.Overshoot),
            new UIFadeFromToAnimation(label, 0, 0.5f, 1, Ease.Overshoot)));

        both.Play();
        Run.For(0.5f, game);
        both.Stop();
        Run.For(1, game);

        // Halfway through, the curve is already about 20% past its end. The same factor would take
        // the fade to 0.6, but it stays at its target of 0.5. Had the stop not held, the further
        // second would have brought the move to 100.
        Assert.InRange(label.Offset.X, 115, 125);
        Assert.Equal((0.5f, false), (label.Alpha, both.IsPlaying));
    }

    [Fact]
    public void Nobody_waits_for_a_hidden_widget()
    {
        var count = game.Scene.StartTask(UIAnimTools.DoFillLabelFromTo(label, 0, 100, "{0}%", 1));
        Run.Frames(16, game);
        Assert.Equal("26%", label.Text);

        label.IsVisible = false;
        Run.Frames(1, game);

        Assert.Equal(("100%", false), (label.Text, count.IsRunning));
    }

    [Theory]
    [InlineData(true, false, 0.45f, 5)]
    [InlineData(true, false, 5.05f, 10)] // as many as live at once
    [InlineData(false, true, 0.9f, 3)]
    [InlineData(false, true, 2.5f, 0)]
    [InlineData(false, false, 2.5f, 3)] // the second cycle
    public void An_emitter_keeps_to_its_rate_and_its_cycles(bool looping, bool playOnce, float seconds, int alive)
    {
        // The counts fit a birth every 0.1 seconds from the start and a life of one second: five
        // by 0.45, ten in the steady state. MaxParticles doesn't hold a looping emitter, which
        // goes beyond 3.
        var emitter = new Particle2D(stars with { Looping = looping, PlayOnce = playOnce, MaxParticles = 3 });
        label.Add(emitter);

        Run.For(seconds, game);

        Assert.Equal(alive, emitter.Particles.Count);
    }

    [Fact]
    public void A_particle_flies_by_its_speed_and_force_and_takes_the_colour_of_its_age()
    {
        var emitter = new Particle2D(stars with
        {
            Power = new(200, 200),
            AngleDegrees = new(90, 90),
            Force = new Vector2(0, 400),
            Colors = [Color.Black, Palette.Gold, Color.White],
        });
        label.Add(emitter);

        Run.For(0.5f, game);

        // The point is x = 200 * 0.5 and y = 400 * 0.5 * 0.5, so 90 degrees points along x and the
        // force counts without a factor of one half.
        Assert.InRange(Vector2.Distance(new Vector2(100, 100), emitter.Particles[0].LocalPosition), 0, 0.1f);
        Assert.Equal($"{Palette.Gold}", $"{emitter.Particles[0].Color}");
    }

    /// <summary>
    /// The blink values climb from 0.5 to 1 in one second and fall back in the next: 0.5 + 0.25 *
    /// 0.5 = 0.625, and 2.8 is 0.8 into the second climb, which gives 0.9.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 0.625f, 0)]
    [InlineData(1, 1, 1)]
    [InlineData(2, 0.5f, 1)]
    [InlineData(2.8f, 0.9f, 0)] // the roles have changed
    public void Blinking_and_cross_fading_keep_their_times(float seconds, float blink, float fade)
    {
        var (first, second) = (new Widget(), new Widget());
        label.With(first, second, new BlinkWidget(), new CrossFade(first, second));

        Run.For(seconds, game);

        Assert.Equal(blink, label.Alpha, 0.01f);
        Assert.Equal((fade, 1 - fade), (first.Alpha, second.Alpha));
    }
}
