/*
 * Asks for the fitting loop in every frame, so a change of IsBesideMatch alone switches both the
 * track and the volume that the music drifts towards.
 */
namespace Vantaro;

/// <summary>Plays the scene's loop at the saved volumes, and eases its loudness between menu and match.</summary>
public sealed class BackgroundMusic(bool isBesideMatch) : GameComponent
{
    public bool IsBesideMatch { get; set; } = isBesideMatch;

    private float DesiredSoundVolume
        => IsBesideMatch ? Game.Config.Get<MenuConfig>().SoundVolumeInGame : Game.Config.Get<MenuConfig>().SoundVolumeLoud;

    protected override void OnEnable()
    {
        Game.Sound.ApplySavedVolumes();
        Game.PlayerSettings.ModelReloaded += Game.Sound.ApplySavedVolumes;
    }

    protected override void OnDisable() => Game.PlayerSettings.ModelReloaded -= Game.Sound.ApplySavedVolumes;

    protected override void Update()
    {
        var music = Game.Audio.Music;
        music.Play(IsBesideMatch ? "match music" : "menu music");
        // Closes a share of the gap equal to the frame's real seconds: in 0.02 s, a gap of 0.5
        // shrinks by 0.01.
        music.Volume = MathEx.Lerp(music.Volume, DesiredSoundVolume, Game.Clock.RealDelta);
    }
}
