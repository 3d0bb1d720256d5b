namespace Vantaro.Server;

/// <summary>Why the server or one of its commands can't run, in one line for the operator.</summary>
public sealed class StartException(string message) : Exception(message);
