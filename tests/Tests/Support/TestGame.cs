namespace Vantaro.Tests;

/// <summary>A whole game without a window: real config, real services, a data folder and a seed of its own.</summary>
public sealed partial class TestGame(int seed = 1, string? dataFolder = null, Func<AppOptions, AppOptions>? connect = null)
    : ScratchGame(seed, dataFolder, connect: connect)
{
    private readonly Func<AppOptions, AppOptions>? network = connect;

    /// <summary>A second start on the same saved files, as after this game's process was killed.</summary>
    public TestGame StartAgain()
    {
        var next = new TestGame(Random.Next(), DataFolder, network);
        next.Clock.ShiftCalendar(Clock.UtcNow - next.Clock.UtcNow);
        return next;
    }

    /// <summary>Presses a key and runs the frame that sees it.</summary>
    public void Press(Key key)
    {
        Input.PostKeyPress(key);
        Run.Frames(1, this);
    }
}
