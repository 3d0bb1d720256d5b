namespace Vantaro.Engine;

/// <summary>A piece of music, note by note. How one is written stands in content/sounds/README.md.</summary>
/// <param name="Tempo">Beats a minute.</param>
/// <param name="Gain">Decibels, for the whole piece.</param>
/// <param name="Hall">The level of the room in decibels; none for a dry piece.</param>
public sealed record Score(ImmutableArray<Note> Notes, float Beats, float Tempo, float Gain, float? Hall)
{
    public float SecondsPerBeat => 60 / Tempo;
    public float Seconds => Beats * SecondsPerBeat;

    /// <exception cref="FormatException">The text is no score.</exception>
    public static Score Parse(string text) => new ScoreReader().Read(text);
}

/// <param name="Instrument">The name of an instrument, or the letter of a drum.</param>
/// <param name="Start">In beats, like <paramref name="Length"/>.</param>
/// <param name="Key">The MIDI number; none for a drum.</param>
/// <param name="Level">Decibels.</param>
/// <param name="Pan">From left (-1) to right (1).</param>
public readonly record struct Note(string Instrument, float Start, float Length, int? Key, float Level, float Pan);
