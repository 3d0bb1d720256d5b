using System.Runtime.CompilerServices;

namespace Vantaro;

/// <summary>What the compiler makes of a <c>$"…"</c> for <see cref="QVDebug"/>: with the switch off, its holes are not evaluated.</summary>
[InterpolatedStringHandler]
public ref struct DebugText
{
    private DefaultInterpolatedStringHandler text;

    public DebugText(int literalLength, int formattedCount, QVDebug debug, out bool isWanted)
    {
        isWanted = debug.IsOn;
        if (isWanted)
            text = new(literalLength, formattedCount);
    }

    public void AppendLiteral(string value) => text.AppendLiteral(value);

    public void AppendFormatted<T>(T value, string? format = null) => text.AppendFormatted(value, format);

    internal string ToStringAndClear() => text.ToStringAndClear();
}
