namespace Vantaro;

/// <summary>Texts by their keys, and the colours of prizes.</summary>
public sealed class SettingsUI(Game game)
{
    private SettingsUIConfig Config => game.Config.Get<SettingsUIConfig>();

    /// <summary>With the player's name in place of "[name]". Null for a key that no entry has.</summary>
    public string? GetString(string key) => Config.Settings.FindBy(setting => setting.Key, key) is { } found
        ? QVFormat.FormatText(found.Value, game.PlayerSettings.GetName())
        : null;

    public SettingsUIConfig.LayeredSpriteColor GetColorForPrize(int index)
        => Config.ColorsForPrizes.IsEmpty ? new() : Config.ColorsForPrizes.AtClamped(index);
}

public partial class Game
{
    public SettingsUI SettingsUI => field ??= new(this);
}

public sealed record SettingsUIConfig
{
    public required ImmutableArray<Setting> Settings { get; init; }
    public required ImmutableArray<LayeredSpriteColor> ColorsForPrizes { get; init; }

    public sealed record Setting
    {
        public required string Key { get; init; }
        public required string Value { get; init; }
    }

    public sealed record LayeredSpriteColor
    {
        public Color ColorBck { get; init; } = Color.White;
        public Color ColorFront { get; init; } = Color.White;
        public string? SpriteName { get; init; }
    }
}
