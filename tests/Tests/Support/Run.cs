using System.Runtime.CompilerServices;

namespace Vantaro.Tests;

/// <summary>Steps games in turn at 60 frames a second, as fast as the machine can.</summary>
public static class Run
{
    public static void Frames(int count, params ReadOnlySpan<Game> games)
    {
        for (var i = 0; i < count; i++)
        {
            foreach (var game in games)
                game.Frame(ScratchGame.FrameSeconds);
        }
    }

    public static void For(float seconds, params ReadOnlySpan<Game> games)
        => Frames((int)MathF.Round(seconds / ScratchGame.FrameSeconds), games);

    public static void Until(
        Func<bool> condition, Game game, float limit = 60, [CallerArgumentExpression(nameof(condition))] string what = "")
        => Until(condition, [game], limit, what);

    /// <summary>Fails when the condition has not come true within the limit, in seconds of the game.</summary>
    public static void Until(
        Func<bool> condition, Game[] games, float limit = 60, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var frame = 0; !condition(); frame++)
        {
            if (frame * ScratchGame.FrameSeconds > limit)
                Assert.Fail($"Not true after {limit} s: {what}");
            Frames(1, games);
        }
    }
}
