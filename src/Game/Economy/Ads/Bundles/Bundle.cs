using System.Formats.Tar;
using System.Text;

namespace Vantaro;

/// <summary>The publisher's own ads, and one sheet with all their pictures.</summary>
/// <param name="Text">Says where the sprites lie on the sheet, one a line: "name x y width height", in pixels.</param>
public sealed record Bundle(InAppAdsModel Model, Texture? Texture, string Text)
{
    public const int LargestArchive = 16 * 1024 * 1024;

    /// <summary>Of the model, and of the text: room for a thousand ads. Megabytes would hold up the menu at every start.</summary>
    public const int LargestList = 128 * 1024;

    /// <summary>Entries are told apart by the ends of their names, and the last of a kind wins. They are only ever decoded.</summary>
    /// <returns>Null for anything but a tar archive with a model and a picture.</returns>
    public static Bundle? FromArchive(byte[] archive)
    {
        var entries = ReadEntries(archive);
        byte[]? Last(string ending) => entries.LastOrDefault(entry => entry.Name.EndsWith(ending, StringComparison.Ordinal)).Bytes;

        return Last("bytes") is { Length: <= LargestList } record && (Last("txt") ?? []) is { Length: <= LargestList } text
            && ProtoSerializer.TryDeserialize<InAppAdsModel>(record, out var model) && ReceivedImage.From(Last("png")) is { } texture
            ? new Bundle(model, texture, Encoding.UTF8.GetString(text))
            : null;
    }

    /// <returns>Null for a sprite that the text doesn't name, or that doesn't lie on the sheet.</returns>
    public Rect? FindSprite(string? name)
    {
        foreach (var line in Text.Split('\n'))
        {
            if (line.Split(' ', StringSplitOptions.TrimEntries) is not [var first, _, _, _, _] words || first != name)
                continue;
            var numbers = words[1..].Select(word => ushort.TryParse(word, out var number) ? number : -1).ToArray();
            if (numbers is [>= 0 and var x, >= 0 and var y, > 0 and var width, > 0 and var height]
                && x + width <= Texture?.Width && y + height <= Texture.Height)
                return new Rect(x, y, width, height);
        }
        return null;
    }

    private static List<(string Name, byte[]? Bytes)> ReadEntries(byte[] archive)
    {
        var entries = new List<(string, byte[]?)>();
        try
        {
            using var reader = new TarReader(new MemoryStream(archive));
            while (archive.Length <= LargestArchive && reader.GetNextEntry() is { } entry)
            {
                using var bytes = new MemoryStream();
                entry.DataStream?.CopyTo(bytes);
                entries.Add((entry.Name, bytes.ToArray()));
            }
            return entries;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or FormatException or OverflowException
            or ArgumentException or NotSupportedException or InvalidOperationException)
        {
            return [];
        }
    }
}
