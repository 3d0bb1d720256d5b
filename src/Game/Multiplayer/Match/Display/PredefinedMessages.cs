namespace Vantaro;

public enum MultiplayerMessageType { Basic }

public sealed record MultiplayerMessage
{
    public MultiplayerMessageType Type { get; init; }
    public required string Message { get; init; }
}

/// <summary>All that players can say to each other.</summary>
public sealed record PredefinedMessages
{
    public required ImmutableArray<MultiplayerMessage> Messages { get; init; }
}
