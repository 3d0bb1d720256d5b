/*
 * Sends signed requests straight to a test server, so that a test can act as a player without
 * running a game. The constructor fetches an id, and later calls carry it until a login replaces
 * it. The player's own requests take their address from NextAddress and pass through Exchange,
 * which hands back status and body unjudged. So a test can look at a refusal, while As and what
 * builds on it fail on any status but 200.
 */
using System.Net;
using System.Text;
using Vantaro.Server;

namespace Vantaro.Tests;

/// <summary>An install without a game: a key, an id and bare calls. They go to the server's instances in turn.</summary>
public sealed class TestPlayer
{
    private static readonly HttpClient Http = new(new SocketsHttpHandler { UseProxy = false });

    private readonly TestServer server;
    private int calls;

    public TestPlayer(TestServer server)
    {
        this.server = server;
        Id = Exchange(Client.Signed(NextAddress, ServerPaths.GetId, "installId=test")).As<Pid>().Id!;
    }

    public BareClient Client { get; } = new(TestServer.Config);
    public string Id { get; private set; }

    /// <summary>
    /// Increments before it takes the remainder, so with two instances the first call goes to index
    /// 1 and the next to 0. Interlocked keeps the count right when calls run in parallel.
    /// </summary>
    public Uri NextAddress => server.Instances[Interlocked.Increment(ref calls) % server.Instances.Count].Address;

    public static TestReply Exchange(HttpRequestMessage request)
    {
        using var reply = Http.Send(request);
        // Copied out before the reply is disposed, so the TestReply stays readable.
        var bytes = new MemoryStream();
        reply.Content.CopyTo(bytes, null, CancellationToken.None);
        return new(reply.StatusCode, bytes.ToArray());
    }

    public TestReply Call(string path, string query = "", string? body = null)
        => Exchange(Client.Signed(NextAddress, path, $"pid={Id}&{query}", body));

    /// <summary>
    /// The nonce is fetched first, and Call then takes an address of its own. With two instances
    /// and no parallel calls, one issues the nonce and the other receives it, so this works only if
    /// they share their nonces.
    /// </summary>
    public TestReply CallWithNonce(string path, string query = "", string? body = null) => Call(path, $"nonce={NewNonce()}&{query}", body);

    public TestReply Fetch(string target, string? body = null) => Exchange(Client.Unsigned(NextAddress, target, body));

    public string NewNonce() => Fetch(ServerPaths.Nonce).Text;

    public TestReply SignIn(string name, string password, bool isNew)
        => Call(ServerPaths.SignIn, isNew ? "new=true" : "new=false", new Credentials(name, password).ToBody());

    public TestPlayer SignUp(string name, string password = "top secret") => LogIn(SignIn(name, password, isNew: true));

    public TestPlayer LogIn(string name, string password = "top secret") => LogIn(SignIn(name, password, isNew: false));

    /// <summary>Adds to this week's score.</summary>
    public TestPlayer Report(int score, string name = "Ada", string country = "勇士")
    {
        var query = $"s={score}&sR=1500&image=yes&n={Uri.EscapeDataString(name)}&c={Uri.EscapeDataString(country)}";
        Assert.True(CallWithNonce(ServerPaths.UpdateScore, query).IsSuccess);
        return this;
    }

    /// <summary>Invites players, or with an object id sends them that gift. False when nobody got anything.</summary>
    public bool Send(string userIds, string objectId = "")
    {
        var action = objectId == "" ? "" : "send";
        return CallWithNonce(ServerPaths.SocialRequest, $"userIds={userIds}&actionType={action}&objectId={objectId}").IsSuccess;
    }

    /// <summary>Uploads a snapshot of these files.</summary>
    public CloudSyncData Save(int id, string guid, params (string Name, byte[] Bytes)[] files)
    {
        var save = new CloudSyncData();
        foreach (var (name, bytes) in files)
            save.Files.Add(new() { Key = name, Data = Convert.ToBase64String(bytes) });
        return CallWithNonce(ServerPaths.UpdateSave, $"snapshotId={id}&snapshotGUID={guid}", Base64Records.Write(save)).As<CloudSyncData>();
    }

    public CloudSyncData Load() => CallWithNonce(ServerPaths.GetSave, "addSnapshotInfo=true").As<CloudSyncData>();

    public List<ServerMessages.QVServerMessage> Inbox() => Call(ServerPaths.GetMessages).As<ServerMessages>().Messages;

    private TestPlayer LogIn(TestReply token)
    {
        Assert.True(token.Status == HttpStatusCode.OK, token.Text);
        // This call still goes out under the old id; the assignment then moves later calls to the
        // account's player.
        Id = Call(ServerPaths.Login, $"accessToken={token.Text}").As<FBLogin>().Pid!;
        return this;
    }
}

public sealed record TestReply(HttpStatusCode Status, byte[] Body)
{
    public string Text => Encoding.UTF8.GetString(Body);
    /// <summary>
    /// A status other than 200 fails the test here instead of giving false.
    /// </summary>
    public bool IsSuccess => As<StatusMessage>().Success;

    public T As<T>()
    {
        Assert.True(Status == HttpStatusCode.OK, $"{(int)Status} {Text}");
        return ProtoSerializer.Deserialize<T>(Body);
    }
}
