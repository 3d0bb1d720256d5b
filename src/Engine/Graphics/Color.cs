/*
 * Holds a colour and converts it to and from hexadecimal text, which is also its form in JSON: the
 * converter reads through TryParse and writes through ToString. Parts aren't limited to 0 to 1 in
 * calculations, only when written as text, which also rounds them to steps of 1/255.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantaro.Engine;

/// <summary>A colour as the screen shows it, each part from 0 to 1. Its alpha is not multiplied in.</summary>
[JsonConverter(typeof(ColorConverter))]
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    public static Color Clear => new(0, 0, 0, 0);

    public Vector4 Rgba => new(R, G, B, A);

    /// <summary>The colour as an amount of light.</summary>
    public Vector3 Linear => new(MathF.Pow(R, 2.2f), MathF.Pow(G, 2.2f), MathF.Pow(B, 2.2f));

    /// <summary><c>Color.Hex(0x3FD46B)</c></summary>
    public static Color Hex(uint rgb, float alpha = 1) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    /// <summary>Reads "RRGGBB" or "RRGGBBAA".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        // A failed parse leaves all parts zero. A leading # or 0x makes the text invalid.
        color = default;
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, null, out var bits))
            return false;
        // With eight digits the last two are the alpha: "3FD46B80" gives the colour 3FD46B and 128
        // / 255, about 0.5.
        color = text.Length == 6 ? Hex(bits) : Hex(bits >> 8, (bits & 255) / 255f);
        return true;
    }

    public static Color Lerp(Color from, Color to, float share)
    {
        // The parts mix separately, so halfway from White to Clear is a half transparent grey.
        // Faded changes the alpha alone.
        var mixed = Vector4.Lerp(from.Rgba, to.Rgba, share);
        return new(mixed.X, mixed.Y, mixed.Z, mixed.W);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public Color Faded(float share) => this with { A = A * share };

    public Color WithBrightness(float factor) => new(R * factor, G * factor, B * factor, A);

    /// <summary>
    /// The alpha is left out from 1 upwards, and TryParse then fills in 1: an opaque (1, 0.5, 0)
    /// becomes "FF8000".
    /// </summary>
    public override string ToString() => $"{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{(A < 1 ? $"{Byte(A):X2}" : "")}";

    private static int Byte(float part) => (int)MathF.Round(Math.Clamp(part, 0, 1) * 255);

    private sealed class ColorConverter : JsonConverter<Color>
    {
        public override Color Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
            => TryParse(reader.GetString(), out var color) ? color : throw new JsonException("A colour is a text like \"3FD46B\".");

        public override void Write(Utf8JsonWriter writer, Color value, JsonSerializerOptions options)
            => writer.WriteStringValue(value.ToString());
    }
}
