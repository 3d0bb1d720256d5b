namespace Vantaro.Engine;

/// <summary>A hold on a sound that was started. Harmless when the sound is over, and as <c>default</c>.</summary>
public readonly struct SoundHandle
{
    private readonly Voice? voice;
    private readonly int generation;

    internal SoundHandle(Voice voice)
    {
        this.voice = voice;
        generation = voice.Generation;
    }

    public bool IsPlaying => Current?.IsPlaying ?? false;

    public float Volume
    {
        get => Current?.Volume ?? 0;
        set => Current?.Volume = value;
    }

    private Voice? Current => voice?.Generation == generation ? voice : null;

    public void Stop(float fadeSeconds = 0) => Current?.Stop(fadeSeconds);

    internal void FadeIn(float seconds) => Current?.FadeIn(seconds);
}
