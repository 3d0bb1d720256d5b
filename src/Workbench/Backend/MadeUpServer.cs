using System.Net;
using System.Web;

namespace Vantaro.Workbench;

public enum ServerState
{
    Up,

    /// <summary>It never answers, so screens stay as they are while they load.</summary>
    Silent,

    Down,
}

/// <summary>Made-up replies in the place of a server, for benches. No call leaves the game.</summary>
public sealed class MadeUpServer : HttpMessageHandler
{
    public const string PlayerId = "100000001";

    private readonly Dictionary<string, Func<MadeUpCall, byte[]>> answers = [];

    public ServerState State { get; set; }

    /// <summary>Makes it the game's server. It knows the player's id, nonces and the players' pictures; the rest must be told.</summary>
    public static MadeUpServer Serve(Game game)
    {
        var server = new MadeUpServer();
        server.Answer(ServerPaths.GetId, _ => new Pid { Id = PlayerId });
        server.AnswerBytes(ServerPaths.Nonce, _ => "1"u8.ToArray());
        server.AnswerBytes(ServerPaths.Health, _ => "ok"u8.ToArray());
        foreach (var number in Enumerable.Range(0, Portraits.Count))
        {
            var file = Path.Combine(game.Options.ContentFolder, "portraits", $"{number}.png");
            server.AnswerBytes(Portraits.AddressOf(number), _ => File.ReadAllBytes(file));
        }
        game.HttpHandler = server;
        game.Server.Name(ServerAddress.Parse("localhost:1"));
        return server;
    }

    public void Answer<T>(string path, Func<MadeUpCall, T> reply) where T : class, IRecord<T>, new()
        => AnswerBytes(path, call => ProtoSerializer.Serialize(reply(call)));

    public void AnswerBytes(string path, Func<MadeUpCall, byte[]> reply) => answers[path] = reply;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        if (State == ServerState.Silent)
            await Task.Delay(Timeout.Infinite, cancellationToken).ConfigureAwait(false);
        if (State == ServerState.Down)
            throw new HttpRequestException("The made-up server is down.");
        if (!answers.TryGetValue(request.RequestUri!.AbsolutePath[1..], out var reply))
            return new(HttpStatusCode.NotFound);

        var body = request.Content is null ? "" : await request.Content.ReadAsStringAsync(cancellationToken).ConfigureAwait(false);
        return new(HttpStatusCode.OK) { Content = new ByteArrayContent(reply(new(request.RequestUri, body))) };
    }
}

public sealed record MadeUpCall(Uri Address, string Body)
{
    /// <summary>A parameter of the query; empty when it is missing.</summary>
    public string this[string name] => HttpUtility.ParseQueryString(Address.Query)[name] ?? "";
}
