namespace Vantaro.Engine;

/// <summary>The one loop that plays in the background. It goes on through scene changes.</summary>
public sealed class MusicPlayer(AudioPlayer audio, MixConfig mix)
{
    private SoundHandle loop;

    /// <summary>The name of the loop that plays, if any.</summary>
    public string? Current { get; private set; }

    /// <summary>Starts at the volume at which the music sounds as it was written (0.1).</summary>
    public float Volume { get; set; } = Decibels.ToGain(-mix.MusicGain);

    /// <summary>Fades over to a loop. Loops of the same length keep their place in the bar, so the harmony goes on.</summary>
    public void Play(string name)
    {
        if (name == Current)
            return;
        var next = audio.Play(name);
        next.FadeIn(mix.MusicFadeSeconds);
        Stop();
        loop = next;
        Current = name;
    }

    public void Stop()
    {
        loop.Stop(mix.MusicFadeSeconds);
        Current = null;
    }
}
