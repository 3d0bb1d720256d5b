namespace Vantaro.Engine;

/// <summary>One sound as the game hears it: it runs on real time, whether or not a device plays it. Reused after its end.</summary>
internal sealed class Voice
{
    private float fadeTarget;
    private float fadeSeconds;

    /// <summary>Counts the uses, so that a handle to an earlier one has no effect.</summary>
    public int Generation { get; private set; }

    public SoundDefinition Definition { get; private set; } = null!;
    public int Variant { get; private set; }
    public float Pitch { get; private set; }
    public float Pan { get; private set; }
    public float Volume { get; set; }
    public float Fade { get; private set; }
    public float Age { get; private set; }

    /// <summary>Whether a mixer has started to play it.</summary>
    public bool IsMixed { get; set; }

    public bool IsStopped => fadeTarget == 0;
    public bool HasEnded => (IsStopped && Fade == 0) || (!Definition.IsLoop && Age * Pitch >= Definition.Seconds);
    public bool IsPlaying => !IsStopped && !HasEnded;

    public void Start(SoundDefinition definition, int variant, float volume, float pitch, float pan)
    {
        Generation++;
        Definition = definition;
        Variant = variant;
        Volume = volume;
        Pitch = pitch;
        Pan = pan;
        Age = 0;
        IsMixed = false;
        FadeTo(1, seconds: 0);
    }

    public void FadeIn(float seconds)
    {
        Fade = 0;
        FadeTo(1, seconds);
    }

    public void Stop(float fadeSeconds) => FadeTo(0, fadeSeconds);

    public void Advance(float seconds)
    {
        Age += seconds;
        if (Fade != fadeTarget)
            Fade += Math.Clamp(fadeTarget - Fade, -seconds / fadeSeconds, seconds / fadeSeconds);
    }

    private void FadeTo(float target, float seconds)
    {
        fadeTarget = target;
        fadeSeconds = seconds;
        if (seconds <= 0)
            Fade = target;
    }
}
