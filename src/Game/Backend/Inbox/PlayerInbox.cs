using static Vantaro.Records.ServerMessages;

namespace Vantaro;

/// <summary>The messages that wait for the player. It outlives the screens, so closing one loses no gift.</summary>
public sealed class PlayerInbox(Game game) : ISteppedService
{
    private readonly List<QVServerMessage> waiting = [];

    /// <summary>The ids that are being marked as read.</summary>
    private readonly HashSet<string> busy = [];

    private readonly UnansweredMarks unanswered = new(game);

    /// <summary>Accepted or dismissed in this run. A late reply may still list them.</summary>
    private readonly HashSet<string> settled = [];

    private (ServerAddress? Server, string PlayerId) owner = OwnerIn(game);

    public event Action? Changed;

    public IReadOnlyList<QVServerMessage> Waiting => waiting;

    public bool IsLoading { get; private set; }

    /// <summary>Of the last load.</summary>
    public bool HasFailed { get; private set; }

    public bool IsBusy(QVServerMessage message) => busy.Contains(message.RequestId!);

    public bool CanAccept(QVServerMessage message) => !IsBusy(message) && !settled.Contains(message.RequestId!);

    public void BeginLoading()
    {
        if (IsLoading || !game.Server.IsNamed)
            return;
        IsLoading = true;
        Changed?.Invoke();
        var askedFor = OwnerIn(game);
        game.ServerMessages.GetMessages(request =>
        {
            IsLoading = false;
            if (askedFor == OwnerIn(game))
                Take(request.Response);
            else
                BeginLoading();
            Changed?.Invoke();
        });
    }

    /// <summary>Has the server mark messages as read, all or none. Only then do they leave the inbox.</summary>
    /// <param name="onAnswer">Told whether the server agreed. The gifts are granted by then, and <see cref="Changed"/> follows.</param>
    public void Settle(IReadOnlyList<QVServerMessage> messages, bool accepts, Action<bool> onAnswer)
    {
        string[] ids = [.. messages.Select(message => message.RequestId!)];
        var retried = unanswered.Messages.IntersectBy(ids, message => message.RequestId).ToList();
        busy.UnionWith(ids);
        unanswered.Add(messages);
        Changed?.Invoke();
        game.ServerMessages.MarkMessageAsRead(string.Join(", ", ids), request =>
        {
            busy.ExceptWith(ids);
            var isAgreed = request.Response is { Success: true };
            if (isAgreed)
                Retire(messages, accepts);
            if (request.Response is not null)
                unanswered.Remove(ids);
            onAnswer(isAgreed);
            Changed?.Invoke();
            if (request.Response is { Success: false })
                RecoverFromRefusal(messages.Count > 1 ? retried : [], accepts);
            else if (isAgreed)
                BeginLoading(); // The list may have been the cache's, and more has come since.
        });
    }

    /// <summary>Another server or another account has another inbox.</summary>
    public void Step()
    {
        if (owner == OwnerIn(game))
            return;
        owner = OwnerIn(game);
        waiting.Clear();
        Changed?.Invoke();
        BeginLoading();
    }

    private static (ServerAddress?, string) OwnerIn(Game game) => (game.Server.Address, game.Backend.CachedPlayerId);

    /// <summary>Another device has taken one of them. Those that the server may list no more get a try of their own.</summary>
    private void RecoverFromRefusal(List<QVServerMessage> retried, bool accepts)
    {
        foreach (var message in retried)
            Settle([message], accepts, _ => { });
        BeginLoading();
    }

    private void Take(ServerMessages? reply)
    {
        HasFailed = reply is null;
        if (reply is null)
            return;
        var known = reply.Messages.UnionBy(unanswered.Messages, message => message.RequestId);
        waiting.Clear();
        waiting.AddRange(known.Where(message => !string.IsNullOrEmpty(message.RequestId) && !settled.Contains(message.RequestId)));
    }

    private void Retire(IEnumerable<QVServerMessage> messages, bool accepts)
    {
        foreach (var message in messages)
        {
            if (!settled.Add(message.RequestId!) || !accepts)
                continue;
            foreach (var attachment in message.Attachments)
                game.ServerMessages.ExecuteMessageAttachment(attachment.FunctionKey, attachment);
        }
        waiting.RemoveAll(message => settled.Contains(message.RequestId!));
    }
}
