namespace Vantaro.Engine;

/// <summary>
/// Turns what a game plays into samples. The game's thread calls <see cref="Follow"/> after every frame;
/// the sound device calls <see cref="Mix"/> from its own, so a slow frame leaves no gap in the music.
/// </summary>
public sealed class Mixer(SoundBank bank)
{
    private const int MostPlaybacks = 48;

    /// <summary>A single sound whose samples aren't made yet is dropped when it would come later than this.</summary>
    private const float LatestStart = 0.1f;

    private readonly Playback[] playbacks = [.. Enumerable.Range(0, MostPlaybacks).Select(_ => new Playback())];
    private readonly Limiter limiter = new();
    private readonly Lock gate = new();

    public void Follow(AudioPlayer audio)
    {
        lock (gate)
        {
            foreach (var playback in playbacks)
                Steer(playback, audio);
            foreach (var voice in audio.Voices)
            {
                if (!voice.IsMixed && voice.IsPlaying && (voice.Definition.IsLoop || voice.Age <= LatestStart))
                    Start(voice, audio);
            }
        }
    }

    /// <summary>Fills left and right in turn, at <see cref="Sound.FullRate"/>.</summary>
    public void Mix(Span<float> stereo)
    {
        stereo.Clear();
        lock (gate)
        {
            foreach (var playback in playbacks)
                playback.AddTo(stereo);
        }
        limiter.Apply(stereo);
    }

    private static void Steer(Playback playback, AudioPlayer audio)
    {
        if (playback.Voice is not { } voice)
            return;
        playback.SetGain(audio.GainOf(voice));
        if (voice.HasEnded)
            playback.LetGo();
    }

    private void Start(Voice voice, AudioPlayer audio)
    {
        if (bank.Find(voice.Definition.Name, voice.Variant) is not { } sound)
            return;
        if (Array.Find(playbacks, playback => playback.Sound is null) is not { } free)
            return;
        free.Start(voice, sound, audio.GainOf(voice), StartPosition(sound, voice.Definition.IsLoop));
        voice.IsMixed = true;
    }

    /// <summary>A loop falls in step with one of the same length that is playing.</summary>
    private double StartPosition(Sound sound, bool isLoop)
    {
        foreach (var other in playbacks)
        {
            if (isLoop && other.IsLoop && other.Sound?.Frames == sound.Frames)
                return other.Position;
        }
        return 0;
    }
}
