using static Vantaro.Records.ServerMessages;

namespace Vantaro;

/// <summary>Messages whose mark as read got no answer. The server may list them no more, but agrees to the mark again.</summary>
/// <remarks>They lie among the stored replies, which outlast a restart and are dropped when the player changes.</remarks>
public sealed class UnansweredMarks(Game game)
{
    private const string Key = "unanswered marks";

    public List<QVServerMessage> Messages
    {
        get => ProtoIO.LoadFromByteStream<ServerMessages>(game.RequestFileCache.Get(Key), out var kept) ? kept.Messages : [];
        private set => game.RequestFileCache.Put(
            Key, ProtoSerializer.Serialize(new ServerMessages { Messages = value }), QVRequestCache.InfiniteTimeToLive);
    }

    public void Add(IEnumerable<QVServerMessage> messages) => Messages = [.. Messages.UnionBy(messages, message => message.RequestId)];

    public void Remove(IEnumerable<string> ids) => Messages = [.. Messages.ExceptBy(ids, message => message.RequestId)];
}
