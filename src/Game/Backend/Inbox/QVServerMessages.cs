using static Vantaro.QVMessageHandlerConfig;
using static Vantaro.Records.ServerMessages.QVServerMessage;

namespace Vantaro;

/// <summary>The calls of the server's inbox, and the handlers of what its messages bring.</summary>
public sealed class QVServerMessages(Game game)
{
    private readonly QVServerMessageHandlerBase defaultHandler = new(game);

    /// <summary>After each attachment, also after one that no handler knows.</summary>
    public event Action? OnMessageExecuted;

    private Dictionary<string, QVServerMessageHandlerBase> MessageHandlers => field ??= game.MessageHandlerConfig.GetHandlers();

    public void GetMessages(Action<QVServerPlayerMessages> onComplete) => game.Backend.GetMessagesForPlayer(new(game), onComplete);

    /// <param name="messageId">Of one message, or of several joined with ", ".</param>
    public void MarkMessageAsRead(string messageId, Action<QVServerMarkMessagesAsRead> onComplete)
        => game.Backend.MarkMessagesAsRead(new(game, messageId), request =>
        {
            // Whatever the server has answered, the cached inbox may be wrong now.
            if (request.HttpStatus is not null)
                game.RequestCache.Clear();
            onComplete(request);
        });

    public void ExecuteMessageAttachment(string? key, Attachment attachment)
    {
        game.Debug.Log($"{key}");
        if (attachment.IsWellFormed)
            MessageHandlers.GetValueOrDefault(key ?? "", defaultHandler).Execute(attachment);
        else
            game.Log.Warning($"An attachment \"{key}\" lacks arguments and is skipped.");
        OnMessageExecuted?.Invoke();
    }
}
