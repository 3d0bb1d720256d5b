/*
 * Turns the text of a score into notes with absolute starts in beats. Read first passes every
 * statement to ReadStatement, which only collects settings and the tracks of each section; then
 * AddSection lays out the sections in the order of the form. A setting therefore holds for the
 * whole piece wherever it stands, and the last one wins. The fields gather state and are never
 * reset, so a reader serves one text only. Text it can't understand ends in a FormatException.
 */
using System.Globalization;

namespace Vantaro.Engine;

/// <summary>Reads the text of one score.</summary>
internal sealed class ScoreReader
{
    private const int BeatsInBar = 4;
    private const string ChordTrack = "chords";
    private const string DrumTrack = "drums";
    private const StringSplitOptions Tidy = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;

    /// <summary>Each letter stands at its number of semitones above c.</summary>
    private const string Octave = "c d ef g a b";

    private readonly Dictionary<string, List<Track>> sections = new() { [""] = [] };
    private readonly Dictionary<string, (float Level, float Pan)> desks = [];
    private readonly List<(float Start, int[] Keys)> chords = [];
    private readonly List<Note> notes = [];
    private string[] form = [""];
    private string currentSection = "";
    private float tempo = 100;
    private float gain;
    private float? hall = -14;
    private float beats;

    public Score Read(string text)
    {
        // The comment is cut off before the line is split, so a semicolon inside it starts no
        // statement. Blank lines yield nothing.
        foreach (var statement in text.Split('\n').SelectMany(line => line.Split("//")[0].Split(';', Tidy)))
            ReadStatement(statement);
        foreach (var name in form)
            AddSection(name);
        return new Score([.. notes], beats, tempo, gain, hall);
    }

    private void ReadStatement(string statement)
    {
        // The order of the cases matters: "tempo 120" also fits the two-word case further down and
        // would become the level of an instrument called tempo.
        switch (statement.Split(' ', Tidy))
        {
            case [['[', .. var name, ']']]:
                currentSection = name;
                sections[name] = [];
                break;
            case [var name, "|", ..]:
                // The outer bar lines are trimmed so that they don't count as empty bars: "bass |
                // c2 | g2 |" has two bars.
                sections[currentSection].Add(new Track(name, statement[name.Length..].Trim(' ', '|').Split('|')));
                break;
            case ["form", .. var names]:
                form = names;
                break;
            case ["tempo", var number]:
                tempo = Number(number) > 0 ? Number(number) : throw new FormatException("The tempo must be above 0.");
                break;
            case ["gain", var number]:
                gain = Number(number);
                break;
            case ["hall", var number]:
                hall = number == "off" ? null : Number(number);
                break;
            case [var instrument, var level]:
                desks[instrument] = (Number(level), 0);
                break;
            case [var instrument, var level, var pan]:
                desks[instrument] = (Number(level), Math.Clamp(Number(pan), -1, 1));
                break;
            default:
                throw new FormatException($"\"{statement}\" is neither a setting nor a track.");
        }
    }

    private void AddSection(string name)
    {
        // An unknown name fails here just like a section without tracks, so Max below has at least
        // one track to look at.
        if (sections.GetValueOrDefault(name) is not [_, ..] tracks)
            throw new FormatException($"The section [{name}] has no tracks.");

        var bars = tracks.Max(track => track.Bars.Length);
        // A section's chords must be in the list before its notes are made, because KeysAt looks
        // them up there. A rest in the chord track adds nothing, so the chord before it stays in
        // force, even one from an earlier section.
        foreach (var step in tracks.Where(track => track.Name == ChordTrack).SelectMany(track => SoundingSteps(track, bars)))
            chords.Add((step.Start, Keys(step.Sign)));
        foreach (var track in tracks.Where(track => track.Name != ChordTrack))
            notes.AddRange(SoundingSteps(track, bars).SelectMany(step => NotesOf(track.Name, step)));
        // Moves on only after all tracks are laid out, since SoundingSteps counts its starts from
        // here.
        beats += bars * BeatsInBar;
    }

    /// <summary>The steps at which something starts, each as long as it is held. A short track repeats to fill the section.</summary>
    private IEnumerable<Step> SoundingSteps(Track track, int bars)
    {
        if (bars % track.Bars.Length != 0)
            throw new FormatException($"The track {track.Name} has {track.Bars.Length} bars, its section {bars}.");

        var steps = new List<Step>();
        for (var bar = 0; bar < bars; bar++)
        {
            var signs = track.Bars[bar % track.Bars.Length].Split(' ', Tidy);
            // The signs of a bar share its four beats evenly: three signs last 4/3 beats each.
            var length = (float)BeatsInBar / signs.Length;
            foreach (var (index, sign) in signs.Index())
            {
                // A "-" lengthens the step before it, across bar lines too. In "c4 - . e4" the c4
                // lasts two beats and the e4 starts at beat 3. Rests stay in the list until the
                // end, so that a "-" after one lengthens the silence and not the last note.
                if (sign == "-" && steps.Count > 0)
                    steps[^1] = steps[^1] with { Length = steps[^1].Length + length };
                else
                    steps.Add(new Step(beats + bar * BeatsInBar + index * length, length, sign));
            }
        }
        return steps.Where(step => step.Sign is not ("." or "-"));
    }

    private IEnumerable<Note> NotesOf(string track, Step step)
    {
        var (level, pan) = desks.GetValueOrDefault(track);
        var accent = step.Sign[^1] switch { '!' => 4, '?' => -5, _ => 0 };
        var sign = step.Sign.TrimEnd('!', '?');
        var note = new Note(track, step.Start, step.Length, Key: null, level + accent, pan);
        // On the drum track each letter is a hit of its own at the same moment, and all of them
        // share the level and pan set for "drums".
        return track == DrumTrack
            ? sign.Select(drum => note with { Instrument = drum.ToString() })
            : KeysAt(step.Start, sign).Select(key => note with { Key = key });
    }

    /// <summary>
    /// Looks up chord tones for "x" or a leading digit; anything else is read as notes. With the
    /// chord c2+e3+g3 (36, 52, 55), "0" gives 36, "2'" gives 67, an octave above the g3, and "x"
    /// gives 52 and 55, all but the first note.
    /// </summary>
    private int[] KeysAt(float beat, string sign)
    {
        if (sign is not ("x" or [>= '0' and <= '9', ..]))
            return Keys(sign);

        // The small margin lets a chord count that starts on the same beat but differs by a
        // rounding error.
        var chord = chords.LastOrDefault(chord => chord.Start <= beat + 0.01f).Keys ?? [];
        var place = sign == "x" ? 1 : sign[0] - '0';
        if (place >= chord.Length)
            throw new FormatException($"At beat {beat} there is no chord with a note for \"{sign}\".");
        return sign == "x" ? chord[1..] : [chord[place] + Octave.Length * sign.Count(mark => mark == '\'')];
    }

    private static int[] Keys(string sign) => [.. sign.Split('+').Select(Key)];

    private static int Key(string name)
    {
        if (name is not [>= 'a' and <= 'g' and var letter, .. ("" or "#" or "b") and var accidental, >= '0' and <= '9' and var octave])
            throw new FormatException($"\"{name}\" is no note.");
        // Octaves count from c, and c4 is 60: a4 gives 12 * 5 + 9 = 69, and "bb3" gives 12 * 4 +
        // 11 - 1 = 58.
        return Octave.Length * (octave - '0' + 1) + Octave.IndexOf(letter) + accidental switch { "#" => 1, "b" => -1, _ => 0 };
    }

    private static float Number(string text)
        => float.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"\"{text}\" is no number.");

    private sealed record Track(string Name, string[] Bars);

    private readonly record struct Step(float Start, float Length, string Sign);
}
