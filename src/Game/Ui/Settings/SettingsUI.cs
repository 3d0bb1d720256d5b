/*
 * Finds a configured text by its key and has the player's name worked into it, and picks prize
 * colours by index from the same record.
 */
namespace Vantaro;

/// <summary>Texts by their keys, and the colours of prizes.</summary>
public sealed record SettingsUI
{
    public required ImmutableArray<Setting> Settings { get; init; }
    public required ImmutableArray<LayeredSpriteColor> ColorsForPrizes { get; init; }

    /// <summary>Null for a key that no entry has.</summary>
    public string? GetString(string key, string? playerName = null) => Settings.FindBy(setting => setting.Key, key)?.GetText(playerName);

    /// <summary>
    /// An empty list has no entry to clamp to, so it yields a default one: both colours white and
    /// no sprite name.
    /// </summary>
    public LayeredSpriteColor GetColorForPrize(int index) => ColorsForPrizes.IsEmpty ? new() : ColorsForPrizes.AtClamped(index);

    public sealed record Setting
    {
        public required string Key { get; init; }
        public required string Value { get; init; }

        public string GetText(string? playerName) => QVFormat.FormatText(Value, playerName);
    }

    public sealed record LayeredSpriteColor
    {
        public Color ColorBck { get; init; } = Color.White;
        public Color ColorFront { get; init; } = Color.White;
        public string? SpriteName { get; init; }
    }
}
