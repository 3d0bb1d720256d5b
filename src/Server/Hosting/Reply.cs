using System.Text;

namespace Vantaro.Server;

public sealed record Reply(string ContentType, byte[] Body, int Status = Status200OK)
{
    /// <summary>Sent in place of the body, and never whole in memory.</summary>
    public Stream? File { get; init; }

    public static Reply Record(object record) => new("application/x-protobuf", ProtoSerializer.Serialize(record));

    public static Reply Outcome(bool success) => Record(new StatusMessage { Success = success });

    public static Reply Text(string text, int status = Status200OK)
        => new("text/plain; charset=utf-8", Encoding.UTF8.GetBytes(text), status);

    public static Reply Page(string html) => new("text/html; charset=utf-8", Encoding.UTF8.GetBytes(html));
}

/// <summary>Ends a call with a 4xx and a few words that a player may be shown. Its transaction is rolled back.</summary>
public sealed class RefusalException(int status, string message) : Exception(message)
{
    public int Status => status;
}
