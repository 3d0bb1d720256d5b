/*
 * Resolves the game-wide settings anew on each read, taking a replacement record from a cache by
 * name, and answers from them whether the current scene may sync.
 */
namespace Vantaro;

public partial class Game
{
    private readonly Dictionary<string, ConfigBase?> replacingConfigs = [];

    /// <summary>The record of ConfigBase.json, or the one that it names as active, if that exists.</summary>
    public ConfigBase ConfigBase
    {
        get
        {
            var shipped = Config.Get<ConfigBase>();
            return shipped.ActiveConfig.Length == 0 ? shipped : FindReplacingConfig(shipped.ActiveConfig) ?? shipped;
        }
    }

    public bool IsSyncEnabledInCurrentScene => ConfigBase.IsSyncEnabledInScene(Scene.Name);

    private ConfigBase? FindReplacingConfig(string name)
    {
        if (replacingConfigs.TryGetValue(name, out var known))
            return known;
        var file = $"config/{name}.json";
        // A missing file is stored as null too, so Content is asked once per name and the getter
        // falls back to the shipped record.
        return replacingConfigs[name] = Content.Exists(file) ? Content.ReadJson<ConfigBase>(file) : null;
    }
}
