using System.Runtime.CompilerServices;

namespace Vantaro;

/// <summary>Log lines for developers, shown only when the configuration's debug switch is on.</summary>
public sealed class QVDebug(Game game)
{
    public bool IsOn => game.ConfigBase.Debug;

    public void Log(string text)
    {
        if (IsOn)
            game.Log.Info(text);
    }

    /// <summary>While the switch is off the text is never put together, so a rally may call this freely.</summary>
    public void Log([InterpolatedStringHandlerArgument("")] ref DebugText text)
    {
        if (IsOn)
            game.Log.Info(text.ToStringAndClear());
    }

    /// <summary>A rare step of an ordinary session: it reaches the crash report even while the switch is off.</summary>
    public void Trace(string text)
    {
        if (IsOn)
            game.Log.Info(text);
        else
            game.Log.Keep(text);
    }

    public void DebugLog<T>(T value)
    {
        if (IsOn)
            game.Log.Info($"{value}");
    }

    public void DebugLogError(string text)
    {
        if (IsOn)
            game.Log.Error(text);
    }

    /// <summary>Stops in the debugger, if one is attached.</summary>
    public void DebugBreak()
    {
        if (IsOn && System.Diagnostics.Debugger.IsAttached)
            System.Diagnostics.Debugger.Break();
    }

    public TimeDebug StartTime(string name) => new(this, game.Clock.UtcNow.Ticks, name);

    /// <summary>Writes the time since the start in tenths of a millisecond, whether the debug switch is on or not.</summary>
    public void EndTime(long startTicks, string name)
        => game.Log.Info($"Duration {name} = {(game.Clock.UtcNow.Ticks - startTicks) / 1000}");

    public readonly struct TimeDebug(QVDebug debug, long ticks, string name)
    {
        public void Report() => debug.EndTime(ticks, name);
    }
}
