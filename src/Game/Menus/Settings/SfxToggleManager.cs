/*
 * Ties a volume row to the saved effects volume and the sound manager, and plays a racket stroke
 * once the slider settles, as a sample of the new level.
 */
namespace Vantaro;

public sealed class SfxToggleManager() : VolumeRow("Sounds", "speaker")
{
    protected override float SavedVolume
    {
        get => Game.PlayerSettings.Model.SfxVolume;
        set => Game.PlayerSettings.Model.SfxVolume = value;
    }

    protected override void SetLevel(int volume) => Game.Sound.SetSfxVolume(volume);

    protected override void OnCreate() => Slider.OnSettle = () => Game.Audio.Play("racket drive");
}
