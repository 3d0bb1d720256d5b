using static Vantaro.Records.ServerMessages.QVServerMessage;

namespace Vantaro;

/// <summary>The handlers of a message's attachments, by function key. This plain one has none, so nothing is granted.</summary>
public class QVMessageHandlerConfig
{
    public virtual Dictionary<string, QVServerMessageHandlerBase> GetHandlers() => [];

    public class QVServerMessageHandlerBase(Game game)
    {
        protected Game Game => game;

        public virtual void Execute(Attachment attachment) => game.Debug.Log("Default message");
    }
}
