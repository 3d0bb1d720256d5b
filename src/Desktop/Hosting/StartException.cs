namespace Vantaro.Desktop;

/// <summary>The game can't do what it was started for. The message tells why, in words for a player.</summary>
public sealed class StartException(string message) : Exception(message)
{
    /// <summary>The player may have started the game by its icon, and sees no console.</summary>
    public bool NeedsMessageBox { get; init; }
}
