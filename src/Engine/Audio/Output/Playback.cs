namespace Vantaro.Engine;

/// <summary>A place in a sound that moves on as it is mixed.</summary>
internal sealed class Playback
{
    /// <summary>A change of volume is spread over about 5 ms, so that it doesn't click.</summary>
    private const float GainEasing = 1 / (0.005f * Sound.FullRate);

    private const float Inaudible = 1e-4f;

    private Vector2 gains;
    private Vector2 wantedGains;
    private Vector2 placement;
    private double step;

    /// <summary>None while this playback is free.</summary>
    public Sound? Sound { get; private set; }

    /// <summary>The voice that steers it; none once that has ended and only the tail rings out.</summary>
    public Voice? Voice { get; private set; }

    public bool IsLoop { get; private set; }

    /// <summary>In frames of the sound.</summary>
    public double Position { get; private set; }

    public void Start(Voice voice, Sound sound, float gain, double position)
    {
        var (left, right) = sound.Channels == 1 ? Signal.Pan(voice.Pan) : (1, 1);
        placement = new Vector2(left, right);
        Voice = voice;
        Sound = sound;
        IsLoop = voice.Definition.IsLoop;
        Position = position;
        step = (double)voice.Pitch * sound.Rate / Sound.FullRate;
        SetGain(gain);

        // A stroke must keep its attack; a loop starts in the middle of its sound and would click.
        gains = IsLoop ? Vector2.Zero : wantedGains;
    }

    public void SetGain(float gain) => wantedGains = gain * placement;

    public void LetGo() => Voice = null;

    public void AddTo(Span<float> stereo)
    {
        if (Sound is not { } sound)
            return;

        for (var i = 0; i < stereo.Length && Position < sound.Frames; i += 2)
        {
            gains += GainEasing * (wantedGains - gains);
            var frame = gains * Interpolate(sound);
            stereo[i] += frame.X;
            stereo[i + 1] += frame.Y;
            Position += step;
            if (IsLoop && Position >= sound.Frames)
                Position -= sound.Frames;
        }

        // Easing never arrives by itself, and numbers that shrink without end get slow.
        if (Vector2.Distance(gains, wantedGains) < Inaudible)
            gains = wantedGains;
        if (Position >= sound.Frames || (Voice is null && gains == Vector2.Zero))
        {
            Sound = null;
            Voice = null;
        }
    }

    /// <summary>A cubic through the four nearest frames: straight lines would dull the strokes and make the crowd hiss.</summary>
    private Vector2 Interpolate(Sound sound)
    {
        var whole = (int)Position;
        var share = (float)(Position - whole);
        var from = FrameAt(sound, whole);
        if (share == 0)
            return from;

        var before = FrameAt(sound, whole - 1);
        var to = FrameAt(sound, whole + 1);
        var after = FrameAt(sound, whole + 2);
        var cubic = 3 * (from - to) + after - before;
        var square = 2 * before - 5 * from + 4 * to - after;
        return from + 0.5f * share * (to - before + share * (square + share * cubic));
    }

    private Vector2 FrameAt(Sound sound, int frame)
    {
        if (frame < 0 || frame >= sound.Frames)
        {
            if (!IsLoop)
                return Vector2.Zero;
            frame = (frame + sound.Frames) % sound.Frames;
        }
        return new Vector2(sound[frame, 0], sound[frame, sound.Channels - 1]);
    }
}
