namespace Vantaro.Engine;

/// <summary>How sounds share the speakers: content/sounds/mix.json.</summary>
public sealed record MixConfig
{
    /// <summary>How many sounds of a kind play at once before the oldest is cut off. Loops don't count.</summary>
    public required IReadOnlyDictionary<SoundKind, int> Voices { get; init; }

    /// <summary>How far an effect's pitch strays each time it is played; 0.03 is three per cent each way.</summary>
    public required float PitchVariation { get; init; }

    /// <summary>Up to this distance from the listener a sound has its full volume.</summary>
    public required float FullVolumeDistance { get; init; }

    /// <summary>How far to the side of the listener a sound would come from one speaker alone.</summary>
    public required float FullPanDistance { get; init; }

    /// <summary>The farthest that a placed sound moves to one side; more is tiring on headphones.</summary>
    public required float WidestPan { get; init; }

    /// <summary>Decibels on top of every sound. The mixer's limiter takes the rare peaks.</summary>
    public required float MasterGain { get; init; }

    /// <summary>Decibels on top of <see cref="MusicPlayer.Volume"/>.</summary>
    public required float MusicGain { get; init; }

    public required float MusicFadeSeconds { get; init; }

    /// <summary>The sounds for which the music steps back.</summary>
    public required IReadOnlyDictionary<string, Duck> Ducks { get; init; }
}

/// <summary>The music goes down to a level in decibels, stays there and comes back, each in so many seconds.</summary>
public sealed record Duck
{
    public required float Level { get; init; }
    public required float Attack { get; init; }
    public required float Hold { get; init; }
    public required float Release { get; init; }

    public float GainAt(float seconds)
    {
        var depth = MathF.Min(seconds / Attack, 1 - (seconds - Attack - Hold) / Release);
        return float.Lerp(1, Decibels.ToGain(Level), Math.Clamp(depth, 0, 1));
    }
}
