/*
 * Posts pointer and key events to a game, runs frames and checks what the input then reports.
 * Posted events are read after the next frame, which is why each test runs one before it looks.
 * The last test feeds broken script lines to the parser.
 */
namespace Vantaro.Tests;

public sealed class InputTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_click_within_one_frame_keeps_both_events_and_their_times()
    {
        var script = InputScript.Parse("0.004 down 10 20\n# a comment\n0.009 up 11 21\n0.5 key Escape");
        // One frame lasts about 0.0167 seconds: both pointer events fall within it, the key at 0.5
        // does not.
        script.PostUntil(ScratchGame.FrameSeconds, game.Input);
        Run.Frames(1, game);

        Assert.Equal([(InputKind.PointerDown, 0.004), (InputKind.PointerUp, 0.009)],
            game.Input.Events.ToArray().Select(input => (input.Kind, Math.Round(input.Time, 4))));
    }

    [Fact]
    public void A_claim_lasts_until_the_release_and_no_longer()
    {
        game.Input.Post(InputEvent.Down(default));
        Run.Frames(1, game);
        game.Input.Claim(0);

        game.Input.Post(InputEvent.Move(Vector2.One));
        game.Input.Post(InputEvent.Down(default, pointer: 1));
        game.Input.Post(InputEvent.Up(Vector2.One));
        game.Input.Post(InputEvent.Down(default));
        Run.Frames(1, game);

        // The claim covers pointer 0 up to and including its release. Pointer 1 and the new press
        // of pointer 0 are free, although they arrive in the same frame.
        Assert.Equal([true, false, true, false], game.Input.Events.ToArray().Select(input => input.IsClaimed));
    }

    [Fact]
    public void Losing_the_focus_releases_everything()
    {
        game.Input.Post(InputEvent.Down(default));
        Run.Frames(1, game);
        // This press is still waiting when everything is released, so the release must also cover
        // events of the same frame.
        game.Input.Post(InputEvent.KeyDown(Key.Space));
        game.Input.PostReleaseOfAll();
        Run.Frames(1, game);

        Assert.False(game.Input.IsPressed(0) || game.Input.IsHeld(Key.Space));
    }

    [Theory]
    [InlineData("soon down 1 2")]
    [InlineData("1 down 1")]
    [InlineData("1 move NaN 2")]
    [InlineData("1 key 7")]
    [InlineData("1")]
    public void A_bad_line_of_a_script_is_named(string line)
        => Assert.Contains("line 2", Assert.Throws<FormatException>(() => InputScript.Parse($"0 key Enter\n{line}")).Message);
}
