namespace Vantaro.Records;

internal enum WireType
{
    Varint = 0,
    Fixed64 = 1,
    LengthDelimited = 2,
    StartGroup = 3,
    EndGroup = 4,
    Fixed32 = 5,
}

/// <summary>What stands in front of every value.</summary>
internal readonly record struct FieldHeader(int Number, WireType WireType);
