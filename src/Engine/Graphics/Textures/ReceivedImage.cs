using System.Buffers.Binary;

namespace Vantaro.Engine;

/// <summary>A PNG or JPEG from outside the game, still packed.</summary>
public sealed class ReceivedImage : Texture
{
    /// <summary>A small file can unpack to gigabytes, so the size is checked before anything is decoded.</summary>
    public const int LargestSide = 1024;

    private ReceivedImage(ReadOnlyMemory<byte> bytes, int width, int height) : base(width, height) => Bytes = bytes;

    public ReadOnlyMemory<byte> Bytes { get; }

    private static ReadOnlySpan<byte> PngStart => [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A, 0, 0, 0, 13, 0x49, 0x48, 0x44, 0x52];
    private static ReadOnlySpan<byte> JpegStart => [0xFF, 0xD8];

    /// <returns>Null for any other kind of file, and for a picture that is too large.</returns>
    public static ReceivedImage? From(ReadOnlyMemory<byte> bytes)
    {
        var (width, height) = bytes.Span.StartsWith(JpegStart) ? JpegSize(bytes.Span[JpegStart.Length..]) : PngSize(bytes.Span);
        return width is > 0 and <= LargestSide && height is > 0 and <= LargestSide ? new ReceivedImage(bytes, width, height) : null;
    }

    private static (int Width, int Height) PngSize(ReadOnlySpan<byte> file) => file.Length >= 24 && file.StartsWith(PngStart)
        ? (BinaryPrimitives.ReadInt32BigEndian(file[16..]), BinaryPrimitives.ReadInt32BigEndian(file[20..]))
        : default;

    private static (int Width, int Height) JpegSize(ReadOnlySpan<byte> segments)
    {
        while (segments is [0xFF, var marker, ..] && segments.Length >= 9)
        {
            var isFrameHeader = marker is 0xC0 or 0xC1 or 0xC2;
            if (isFrameHeader)
                return (BinaryPrimitives.ReadUInt16BigEndian(segments[7..]), BinaryPrimitives.ReadUInt16BigEndian(segments[5..]));
            segments = segments[Math.Min(2 + BinaryPrimitives.ReadUInt16BigEndian(segments[2..]), segments.Length)..];
        }
        return default;
    }
}
