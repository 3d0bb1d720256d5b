namespace Vantaro;

/// <summary>A signed call whose reply is a record.</summary>
public abstract class ProtoRequest<T>(Game game) : ServerRequest(game) where T : class, IRecord<T>, new()
{
    /// <summary>There exactly when the call was a success. A reply of no bytes is an empty record.</summary>
    public T? Response { get; private set; }

    protected abstract string Path { get; }

    public sealed override string GetUrl()
        => AddParams(CreateUrl(Path)).AddData(Body ?? "").SignAndToString(Constants.PublicKey, Constants.PrivateKey);

    /// <summary>Makes it a success without asking the server.</summary>
    internal void Answer(T response)
    {
        Response = response;
        Succeed();
    }

    protected virtual UrlBuilder AddParams(UrlBuilder url) => url.AddParams("app", Constants.AppName);

    /// <summary>False for a record that decodes, but lacks the very thing that was asked for.</summary>
    protected virtual bool IsComplete(T reply) => true;

    protected override bool ParseResponse(byte[] bytes)
    {
        Response = ProtoIO.LoadFromByteStream<T>(bytes, out var record) && IsComplete(record) ? record : null;
        return Response is not null;
    }
}

/// <summary>A call that names the player. The backend client fills the id in.</summary>
public interface PidSetRequest
{
    void SetPid(string pid);
}

/// <summary>A call that must not be played a second time. The backend client fetches its nonce.</summary>
public interface INonceRequest : PidSetRequest
{
    string Nonce { get; set; }
}

public abstract class ProtoRequestPid<T>(Game game) : ProtoRequest<T>(game), PidSetRequest where T : class, IRecord<T>, new()
{
    public string Pid { get; private set; } = "";

    public void SetPid(string pid) => Pid = pid;

    protected override UrlBuilder AddParams(UrlBuilder url) => base.AddParams(url).AddParams("pid", Pid);
}
