/*
 * Pairs the number of a look set with the index chosen in it, and ties both to their stored field
 * numbers.
 */
namespace Vantaro.Records;

/// <summary>The chosen look of one look set.</summary>
public sealed class CharacterLookProperty : IRecord<CharacterLookProperty>
{
    public int Type { get; set; }
    public int ActiveIndex { get; set; }

    public static FieldList<CharacterLookProperty> Fields => new()
    {
        { 1, r => r.Type, (r, v) => r.Type = v },
        { 2, r => r.ActiveIndex, (r, v) => r.ActiveIndex = v },
    };
}
