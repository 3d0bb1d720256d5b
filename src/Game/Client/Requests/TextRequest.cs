using System.Text;

namespace Vantaro;

/// <summary>A call whose reply is a few words. None at all is a failure.</summary>
public abstract class TextRequest(Game game) : ServerRequest(game)
{
    /// <summary>There exactly when the call was a success.</summary>
    public string? Response { get; private set; }

    protected override int LargestReply => 4096;

    protected override bool ParseResponse(byte[] bytes)
    {
        Response = bytes.Length > 0 ? Encoding.UTF8.GetString(bytes) : null;
        return Response is not null;
    }
}
