namespace Vantaro.Records;

/// <summary>Bounds on what foreign bytes can cost. The writer keeps to them too, so that whatever is saved can be loaded.</summary>
public static class RecordLimits
{
    /// <summary>The largest record is the picture cache, at a few megabytes.</summary>
    public const int MaxBytes = 16 * 1024 * 1024;

    public const int MaxBase64Length = (MaxBytes + 2) / 3 * 4;

    /// <summary>Over all lists of a record. Two bytes make an element, which takes up to a hundred times as much memory.</summary>
    public const int MaxListElements = 100_000;

    public const int MaxGroupDepth = 64;

    internal static void CheckLength(long bytes)
    {
        if (bytes > MaxBytes)
            throw new InvalidDataException("The record is too long.");
    }

    internal static void CheckListElements(int count)
    {
        if (count > MaxListElements)
            throw new InvalidDataException("The record's lists have too many elements.");
    }
}
