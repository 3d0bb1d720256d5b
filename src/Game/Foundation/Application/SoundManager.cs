namespace Vantaro;

/// <summary>Turns the player's volumes, from 0 to 100, into the mixer's levels.</summary>
public sealed class SoundManager(Game game)
{
    public const float MaxHumanReadable = 100;

    public void SetSfxVolume(float volume) => SetLevel(SoundGroup.Effects, "actualSfxVol", volume);

    public void SetMusicVolume(float volume) => SetLevel(SoundGroup.Music, "actualMusicVol", volume);

    /// <summary>Cut to whole numbers as on the sliders, so that what reads "Mute" there is silent after a restart too.</summary>
    public void ApplySavedVolumes()
    {
        SetMusicVolume((int)game.PlayerSettings.Model.MusicVolume);
        SetSfxVolume((int)game.PlayerSettings.Model.SfxVolume);
    }

    /// <summary>The upper half of the scale covers most of the decibels.</summary>
    public static float DecibelsFor(float volume, int min, int max)
    {
        var share = Math.Clamp(volume, 0, MaxHumanReadable) / MaxHumanReadable;
        return (MathF.Exp(share) - 1) * (max - min) / (MathF.Exp(1) - 1) + min;
    }

    private void SetLevel(SoundGroup group, string name, float volume)
    {
        var config = game.ConfigBase;
        var level = DecibelsFor(volume, config.MinAudioVal, config.MaxAudioVal);
        game.Debug.Log($"{name}: {level}");
        game.Audio.SetLevel(group, level > config.MinAudioVal ? level : float.NegativeInfinity);
    }
}
