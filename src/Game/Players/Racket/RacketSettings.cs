namespace Vantaro;

/// <summary>The rackets of racket mode, in which a swipe's speed and direction make the shot.</summary>
public sealed partial record RacketSettings
{
    public enum SettingsType { SimpleSettings, RangeSettings }

    public required ImmutableArray<Racket> Rackets { get; init; }

    /// <summary>From the softest hit to the hardest, spread over the ball's speeds in <see cref="HitSoundSpeeds"/>.</summary>
    public required ImmutableArray<string> HitSounds { get; init; }

    public required FloatRange HitSoundSpeeds { get; init; }

    /// <summary>Milliseconds by which a person's shots are stretched offline, and the computer's hurried, as if by a network.</summary>
    public float HumanPingTime { get; init; }

    public float ComputerPingTime { get; init; } = 45;

    /// <summary>The autopilot swipes at so many times the racket's highest finger speed.</summary>
    public required FloatRange AutoSpeed { get; init; }

    /// <summary>A saved file may hold any number, a negative one too.</summary>
    public Racket RacketAt(int index) => Rackets[(index % Rackets.Length + Rackets.Length) % Rackets.Length];
}
