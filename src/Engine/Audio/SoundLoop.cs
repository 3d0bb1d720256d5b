namespace Vantaro.Engine;

/// <summary>An endless sound that plays while this component is switched on: a crowd that ends with its match.</summary>
public sealed class SoundLoop(string name) : Component
{
    private const float FadeSeconds = 0.5f;

    private SoundHandle sound;

    public float Volume
    {
        get;
        set => sound.Volume = field = value;
    } = 1;

    protected override void OnEnable()
    {
        sound = App.Audio.Play(name, Volume);
        sound.FadeIn(FadeSeconds);
    }

    protected override void OnDisable() => sound.Stop(FadeSeconds);
}
