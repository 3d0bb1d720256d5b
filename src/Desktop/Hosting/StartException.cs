namespace Vantaro.Desktop;

/// <summary>The game can't do what it was started for. The message tells why, in words for a player.</summary>
public sealed class StartException(string message) : Exception(message);
