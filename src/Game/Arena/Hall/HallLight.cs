/*
 * Lays an arena's named colours and numbers over a lighting preset and hands the result to the
 * stage. The setters store a value and then call Shine, which builds the whole Lighting anew from
 * Preset and both dictionaries, so preset and values may come in any order. What is set while the
 * component is inactive is just stored, and OnEnable brings it to the stage.
 */
namespace Vantaro;

/// <summary>Keeps the light of the hall's stage: the directions and haze of a preset, in the colours that an arena names.</summary>
public sealed class HallLight : GameComponent, INamedValues
{
    private readonly Dictionary<string, Color> colors = [];
    private readonly Dictionary<string, float> numbers = [];
    private Lighting? preset;

    public Lighting Preset
    {
        get => preset ?? Game.Config.Get<LightingPresets>().Match;
        set
        {
            preset = value;
            Shine();
        }
    }

    public void SetNumber(string name, float value)
    {
        numbers[name] = value;
        Shine();
    }

    public void SetColor(string name, Color color)
    {
        colors[name] = color;
        Shine();
    }

    /// <summary>Light has no textures.</summary>
    public void SetTexture(string name, Texture? texture)
    {
    }

    protected override void OnEnable() => Shine();

    private void Shine()
    {
        if (!IsActive)
            return;
        // A name that is not listed here is stored without effect. "strength" belongs to the
        // ambient light, "keyStrength" to the key light.
        this.FindStage().Lighting = Preset with
        {
            KeyColor = colors.GetValueOrDefault("keyColor", Preset.KeyColor),
            KeyStrength = numbers.GetValueOrDefault("keyStrength", Preset.KeyStrength),
            HazeColor = colors.GetValueOrDefault("hazeColor", Preset.HazeColor),
            Background = colors.GetValueOrDefault("background", Preset.Background),
            SkyColor = colors.GetValueOrDefault("skyColor", Preset.SkyColor),
            GroundColor = colors.GetValueOrDefault("groundColor", Preset.GroundColor),
            AmbientStrength = numbers.GetValueOrDefault("strength", Preset.AmbientStrength),
        };
    }
}
