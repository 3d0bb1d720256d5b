using System.Buffers.Binary;
using System.Text;

namespace Vantaro.Engine;

/// <summary>A game's wish for a room, a list or a win.</summary>
/// <param name="Name">Of a room or a match. A room with the empty name can only be found by a search.</param>
public sealed record RelayRequest(RelayFrame Kind, string Name = "", string Lobby = "", bool IsVisible = false)
{
    public const int MaxTextLength = 127;
    public const int MaxNumbers = 8;

    /// <summary>A new room's values; for a search, a lowest and a highest number for each value, both included.</summary>
    public ImmutableArray<int> Numbers { get; init; } = [];

    public static bool IsText(string text) => text.Length <= MaxTextLength && !text.AsSpan().ContainsAnyExceptInRange(' ', '~');

    /// <returns>Null for a frame that isn't exactly one request.</returns>
    public static RelayRequest? Read(ReadOnlySpan<byte> frame)
    {
        if (frame is not [var kind, .. var rest] || ReadText(ref rest) is not { } name || ReadText(ref rest) is not { } lobby)
            return null;
        if (rest is not [<= 1 and var visible, <= MaxNumbers and var count, .. var bytes] || bytes.Length != count * sizeof(int))
            return null;
        if ((RelayFrame)kind == RelayFrame.JoinRandom && count % 2 != 0)
            return null;

        var numbers = new int[count];
        for (var i = 0; i < count; i++)
            numbers[i] = BinaryPrimitives.ReadInt32LittleEndian(bytes[(i * sizeof(int))..]);
        return new((RelayFrame)kind, name, lobby, visible == 1) { Numbers = [.. numbers] };
    }

    public byte[] ToFrame() => IsText(Name) && IsText(Lobby) && Numbers.Length <= MaxNumbers
        ? RelayFrames.Of(Kind, [.. Text(Name), .. Text(Lobby), Convert.ToByte(IsVisible), .. RelayFrames.Numbers(Numbers.AsSpan())])
        : throw new InvalidOperationException("The request doesn't fit into a frame.");

    private static byte[] Text(string text) => [(byte)text.Length, .. Encoding.ASCII.GetBytes(text)];

    private static string? ReadText(ref ReadOnlySpan<byte> bytes)
    {
        if (bytes is not [var length, .. var rest] || rest.Length < length)
            return null;

        bytes = rest[length..];
        var text = Encoding.Latin1.GetString(rest[..length]);
        return IsText(text) ? text : null;
    }
}
