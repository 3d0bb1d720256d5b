/*
 * Checks how long a speech bubble stays, when its callback runs and where it is placed. One bubble
 * is shared by the steps of a test, in front of a camera set up by the constructor, which makes
 * screen positions predictable.
 */
namespace Vantaro.Tests;

public sealed class MessageBubbleTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly MessageBubble bubble;

    public MessageBubbleTests()
    {
        game.Scene.Camera.Place(new(0, 0, -5), Vector3.Zero, 40);
        bubble = game.Scene.Add(new MessageBubble(BubbleKind.Speech));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_text_is_read_and_goes_while_the_match_is_held()
    {
        var calls = 0;
        // A held match must not stop the bubble. The text is still there at 2.1 seconds and gone
        // at 2.3, when the callback has run once.
        game.Clock.TimeScale.IsHeld = true;
        var reading = bubble.Read("Hello", null, Vector3.Zero, () => calls++, hideIn: 2);

        Run.For(2.1f, game);
        Assert.Equal((true, true, 0), (game.Shows("Hello"), reading.IsRunning, calls));
        Run.For(0.2f, game);
        Assert.Equal((false, false, 1), (game.Shows("Hello"), reading.IsRunning, calls));
    }

    [Fact]
    public void A_new_statement_drops_the_callback_and_the_time_of_the_old_one()
    {
        var heard = new List<string>();
        bubble.Show("", "First", Color.White, null, Vector3.Zero, () => heard.Add("first"), hideIn: 0.5f);
        Run.For(0.1f, game);
        bubble.Show("", "Second", Color.White, null, Vector3.Zero, () => heard.Add("second"), hideIn: 5);
        // By now the first text's half second is long over, yet the second still shows. Its
        // callback has already run although it stays for five seconds, so in Show the callback
        // does not wait for the hiding.
        Run.For(2, game);

        Assert.Equal(["second"], heard);
        Assert.True(game.Shows("Second"));
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(-2, 0)]
    [InlineData(1, 9)] // far above the screen
    public void It_follows_its_speaker_on_the_side_of_the_middle_and_stays_below_the_lessons_board(float x, float y)
    {
        var speaker = new Transform();
        bubble.Read("Hello", speaker, new Vector3(0, y, 0), null, hideIn: 9);
        // Moved only after the text was set, so the bubble has to follow its speaker.
        speaker.Position = new Vector3(x, 0, 0);
        Run.Frames(2, game);

        var screen = new Rect(Vector2.Zero, game.Screen.SizeInUnits);
        var point = game.Scene.Camera.WorldToScreen(new Vector3(x, y, 0), screen.Size);
        var frame = bubble.Frame.ScreenRect;
        // The bubble lies on the inner side of the speaker. The side is judged by the projected
        // point, not by the sign of x.
        Assert.True(point.X > screen.Center.X ? frame.Right < point.X : frame.X > point.X);
        Assert.InRange(frame.Y, 88, screen.Center.Y);
    }
}
