/*
 * Ties a volume row to the saved MusicVolume and passes its level on to the sound.
 */
namespace Vantaro;

public sealed class MusicToggleManager() : VolumeRow("Music", "music")
{
    protected override float SavedVolume
    {
        get => Game.PlayerSettings.Model.MusicVolume;
        set => Game.PlayerSettings.Model.MusicVolume = value;
    }

    protected override void SetLevel(int volume) => Game.Sound.SetMusicVolume(volume);
}
