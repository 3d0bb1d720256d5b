using System.Net;

namespace Vantaro;

/// <summary>The client of the named server. It fetches the id and nonce that a call needs, runs it, and always calls back.</summary>
/// <remarks>Its calls outlive the scene. A call that needs no network, or can't have one, calls back before it returns.</remarks>
public sealed partial class QVServerRequestsBackend : GameComponent
{
    private string memoryCachedPlayerId = "";

    /// <summary>The id that the last login gave; empty without one. <see cref="GetPlayerId"/> also knows that of a guest.</summary>
    public string CachedPlayerId => memoryCachedPlayerId.Length > 0 ? memoryCachedPlayerId : Storage.Value.LastKnownPid ?? "";

    private SavedRecord<RequestsBackendStorage> Storage => field ??= new(Game, SavedFiles.BackendStorage) { CreateStart = () => new() };

    /// <summary>Turns the seconds that a reply gives until a competition ends into a local date.</summary>
    public static DateTime GetDateTimeCompEnd(Clock clock, long seconds)
        => clock.Now.AddSeconds(Math.Clamp(seconds, int.MinValue, int.MaxValue));

    /// <summary>A task for the caller to run. It also makes this install's key known to the server.</summary>
    public IEnumerator<Wait> GetPlayerId(Action<IdRequest>? onComplete)
    {
        var request = new IdRequest(Game);
        yield return Wait.For(FindPlayerId(request));
        onComplete?.Invoke(request);
    }

    /// <summary>A task for the caller to run: spends a sign-in's token, after which this install is the account's player.</summary>
    public IEnumerator<Wait> GetFacebookLogin(string accessToken, Action<FacebookLoginRequest>? onComplete)
    {
        Game.Debug.Trace("GetFacebookLogin");
        var request = new FacebookLoginRequest(Game, accessToken);
        yield return Wait.For(request.RequestCotask());
        if (request.Response is { Pid: { } pid })
        {
            Game.Debug.Trace("Caching player id");
            if (pid != CachedPlayerId)
                ChangePlayer(pid);
            memoryCachedPlayerId = pid;
        }
        onComplete?.Invoke(request);
    }

    /// <summary>Runs any request. One whose player id or nonce can't be had comes back as <see cref="RequestStatus.NotSent"/>.</summary>
    public ResumableTask Run<TRequest>(TRequest request, Action<TRequest>? onComplete = null) where TRequest : ServerRequest
    {
        Game.Debug.Trace(request.GetType().Name);
        return StartTask(Execute());

        IEnumerator<Wait> Execute()
        {
            yield return Wait.For(request is PidSetRequest ? ExecuteWithPid(request) : request.RequestCotask());
            onComplete?.Invoke(request);
        }
    }

    /// <summary>Forgets all that belonged to the player before.</summary>
    internal void ChangePlayer(string pid)
    {
        Game.CloudSync.ForgetServerState();
        memoryCachedPlayerId = pid;
        Storage.Replace(new() { LastKnownPid = pid });
        Game.RequestCache.Clear();
        Game.RequestFileCache.Clear();
    }

    private IEnumerator<Wait> FindPlayerId(IdRequest request)
    {
        if (memoryCachedPlayerId.Length == 0)
            yield return Wait.For(request.RequestCotask());

        var known = CachedPlayerId;
        if (known.Length == 0)
            yield break;
        if (memoryCachedPlayerId.Length > 0 || !request.IsSuccess)
            request.Answer(new Pid { Id = known });
        else if (request.PlayerId != known)
            Game.Server.LogOut(); // The server has lost its players, or a login went through whose reply never came.
    }

    private IEnumerator<Wait> ExecuteWithPid(ServerRequest request)
    {
        var id = new IdRequest(Game);
        yield return Wait.For(FindPlayerId(id));
        if (id.PlayerId is not { } pid)
            yield break;
        ((PidSetRequest)request).SetPid(pid);

        if (request is INonceRequest once)
        {
            var nonce = new NonceRequest(Game);
            yield return Wait.For(nonce.RequestCotask());
            if (nonce.Response is null)
                yield break;
            once.Nonce = nonce.Response;
        }

        // The saved game goes to the account that the player has logged into, and to nobody else.
        if (request is CloudSyncRequest && pid != CachedPlayerId)
        {
            if (CachedPlayerId.Length == 0)
                Game.Server.LogOut();
            yield break;
        }
        yield return Wait.For(request.RequestCotask());

        // The id may be what was refused, so the next call asks for it again.
        if (request.HttpStatus is HttpStatusCode.Unauthorized or HttpStatusCode.Forbidden)
            memoryCachedPlayerId = "";
    }
}
