/*
 * Loads a font file into memory once and answers from its raw bytes, where numbers are big-endian.
 * The constructor finds the tables and keeps their byte positions; GlyphOf then searches the
 * character map on each call, and WidthOf takes the glyph that it returns. A missing table or
 * character map throws during construction.
 */
using System.Buffers.Binary;

namespace Vantaro.Engine;

/// <summary>What a layout needs from a TrueType file: which letters it has, and their widths. All measures are in ems.</summary>
public sealed class Font
{
    private readonly byte[] data;
    private readonly float unitsPerEm;
    private readonly int widths;
    private readonly int widthCount;
    private readonly int characterMap;

    public Font(string file)
    {
        File = file;
        data = System.IO.File.ReadAllBytes(file);
        unitsPerEm = Unsigned(Table("head"u8) + 18);
        var header = Table("hhea"u8);
        Ascent = (short)Unsigned(header + 4) / unitsPerEm;
        // The descent is stored as a negative number, so subtracting it adds: with 1000 units per
        // em, 800 and -200 give 0.8 + 0.2 = 1.
        LineHeight = Ascent - (short)Unsigned(header + 6) / unitsPerEm;
        widthCount = Unsigned(header + 34);
        widths = Table("hmtx"u8);
        characterMap = FindCharacterMap();
    }

    public string File { get; }
    public float Ascent { get; }
    public float LineHeight { get; }

    /// <summary>The glyph of a letter; 0, which looks like a box, when the font lacks it.</summary>
    public ushort GlyphOf(char letter)
    {
        var columnBytes = Unsigned(characterMap + 6);
        var ends = characterMap + 14;
        // Finds the first segment whose end is not below the letter. This needs the ends in rising
        // order, as the format keeps them. The segment may still start after the letter, which
        // then has no glyph.
        var (low, high) = (0, columnBytes / 2 - 1);
        while (low < high)
        {
            var middle = (low + high) / 2;
            (low, high) = Unsigned(ends + 2 * middle) < letter ? (middle + 1, high) : (low, middle);
        }

        var start = ends + columnBytes + 2 + 2 * low;
        var delta = Unsigned(start + columnBytes);
        var list = start + 2 * columnBytes;
        if (letter < Unsigned(start))
            return 0;
        // Without a list, letter and delta are added modulo 65536: 65 with delta 65500 gives 29.
        if (Unsigned(list) == 0)
            return (ushort)(letter + delta);
        // The list's position counts from the entry that holds it.
        var glyph = Unsigned(list + Unsigned(list) + 2 * (letter - Unsigned(start)));
        return glyph == 0 ? glyph : (ushort)(glyph + delta);
    }

    public bool Has(char letter) => GlyphOf(letter) != 0;

    /// <summary>
    /// Glyphs beyond the last stored width share that width, as in the tail of a monospaced font.
    /// </summary>
    public float WidthOf(ushort glyph) => Unsigned(widths + 4 * Math.Min(glyph, widthCount - 1)) / unitsPerEm;

    private int Table(ReadOnlySpan<byte> tag)
    {
        for (var entry = 12; entry < 12 + 16 * Unsigned(4); entry += 16)
        {
            if (data.AsSpan(entry, 4).SequenceEqual(tag))
                return Offset(entry + 8);
        }
        throw new InvalidDataException($"{File} is no whole TrueType font.");
    }

    private int FindCharacterMap()
    {
        const int segmentFormat = 4;
        var table = Table("cmap"u8);
        for (var index = 0; index < Unsigned(table + 2); index++)
        {
            var map = table + Offset(table + 8 + 8 * index);
            if (Unsigned(map) == segmentFormat)
                return map;
        }
        throw new InvalidDataException($"{File} has no Unicode character map.");
    }

    private ushort Unsigned(int at) => BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at));

    private int Offset(int at) => BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(at));
}
