namespace Vantaro.Engine;

/// <summary>
/// Plays sounds by name. It only keeps account of what sounds and how loud, so the game runs the same with and without
/// a sound device; a <see cref="Mixer"/> makes that audible.
/// </summary>
public sealed class AudioPlayer
{
    private readonly App app;
    private readonly MixConfig mix;
    private readonly List<Voice> voices = [];
    private readonly Stack<Voice> spareVoices = new();
    private readonly Dictionary<SoundDefinition, int> lastVariants = [];
    private readonly float[] groupLevels = new float[Enum.GetValues<SoundGroup>().Length];

    // A source of its own: a sound more or less must not change how a match goes on.
    private readonly Random random = new(1);
    private bool wasPaused;

    internal AudioPlayer(App app)
    {
        this.app = app;
        mix = app.Content.ReadJson<MixConfig>("sounds/mix.json");
        Catalog = new SoundCatalog(app.Content);
        Music = new MusicPlayer(this, mix);
    }

    /// <summary>Raised for every sound that is asked for.</summary>
    public event Action<PlayedSound>? OnPlayed;

    public SoundCatalog Catalog { get; }
    public MusicPlayer Music { get; }

    internal List<Voice> Voices => voices;

    /// <summary>Starts one of the sound's variants, never the same twice running. An unknown name throws.</summary>
    /// <param name="pan">From left (-1) to right (1). Only effects have a place; all else is stereo.</param>
    public SoundHandle Play(string name, float volume = 1, float pitch = 1, float pan = 0)
    {
        var definition = Catalog[name];
        if (!float.IsFinite(volume + pitch + pan) || pitch <= 0)
            throw new ArgumentException($"\"{name}\" can't be played at volume {volume}, pitch {pitch} and pan {pan}.");

        if (definition is { Kind: SoundKind.Effect, Variants: > 1 })
            pitch *= 1 + random.Between(-mix.PitchVariation, mix.PitchVariation);
        if (!definition.IsLoop)
            MakeRoom(definition.Kind);

        var voice = spareVoices.TryPop(out var spare) ? spare : new Voice();
        voice.Start(definition, DrawVariant(definition), volume, pitch, Math.Clamp(pan, -1, 1));
        voices.Add(voice);
        OnPlayed?.Invoke(new PlayedSound(name, voice.Variant, volume, pitch, voice.Pan));
        return new SoundHandle(voice);
    }

    /// <summary>Plays a sound from a place in the world, as the scene's camera hears it: to its side, and softer when it is far.</summary>
    public SoundHandle PlayAt(string name, Vector3 position, float volume = 1, float pitch = 1)
    {
        var listener = app.Scene.Camera;
        var offset = position - listener.Position;
        var side = Vector3.Dot(offset, listener.Right);
        var nearness = mix.FullVolumeDistance / MathF.Max(offset.Length(), mix.FullVolumeDistance);
        return Play(name, volume * nearness, pitch, Math.Clamp(side / mix.FullPanDistance, -mix.WidestPan, mix.WidestPan));
    }

    public bool IsPlaying(string name)
    {
        var definition = Catalog[name];
        foreach (var voice in voices)
        {
            if (voice.Definition == definition && voice.IsPlaying)
                return true;
        }
        return false;
    }

    /// <summary>In decibels; 0 at the start.</summary>
    public float GetLevel(SoundGroup group) => groupLevels[(int)group];

    /// <summary>In decibels, also for the sounds that are playing. <see cref="float.NegativeInfinity"/> is silence.</summary>
    public void SetLevel(SoundGroup group, float decibels) => groupLevels[(int)group] = decibels;

    internal void Advance(Clock clock)
    {
        var isNewlyPaused = clock.TimeScale.IsPaused && !wasPaused;
        wasPaused = clock.TimeScale.IsPaused;
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            var voice = voices[i];

            // A voice is reused a frame after its end, so that the mixer has seen it end.
            if (voice.HasEnded)
            {
                voices.RemoveAt(i);
                spareVoices.Push(voice);
            }
            else if (isNewlyPaused && voice.Definition.Kind == SoundKind.Effect)
            {
                voice.Stop(fadeSeconds: 0);
            }
            else
            {
                voice.Advance(clock.RealDelta);
            }
        }
    }

    internal float GainOf(Voice voice)
    {
        var gain = voice.Volume * voice.Fade * Decibels.ToGain(GetLevel(voice.Definition.Group) + mix.MasterGain);
        var isBackground = voice.Definition is { Kind: SoundKind.Music, IsLoop: true };
        return isBackground ? gain * Music.Volume * Decibels.ToGain(mix.MusicGain) * DeepestDuck() : gain;
    }

    private float DeepestDuck()
    {
        var gain = 1f;
        foreach (var voice in voices)
        {
            if (voice.IsPlaying && mix.Ducks.TryGetValue(voice.Definition.Name, out var duck))
                gain = MathF.Min(gain, duck.GainAt(voice.Age));
        }
        return gain;
    }

    /// <summary>When all voices of a kind are busy its oldest is cut off; no kind takes another's.</summary>
    private void MakeRoom(SoundKind kind)
    {
        var free = mix.Voices[kind];
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            var voice = voices[i];
            if (voice.Definition.Kind == kind && !voice.Definition.IsLoop && voice.IsPlaying && --free <= 0)
                voice.Stop(fadeSeconds: 0);
        }
    }

    private int DrawVariant(SoundDefinition definition)
    {
        if (definition.Variants == 1)
            return 0;
        var steps = random.Next(1, definition.Variants);
        return lastVariants[definition] = (lastVariants.GetValueOrDefault(definition) + steps) % definition.Variants;
    }
}

public readonly record struct PlayedSound(string Name, int Variant, float Volume, float Pitch, float Pan);
