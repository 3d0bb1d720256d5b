/*
 * Parses short scores from text and compares their notes, written as key@start+length in beats, or
 * checks that an error message names the mistake.
 */
namespace Vantaro.Tests;

public sealed class ScoreTests
{
    /// <summary>
    /// A bar has four beats, shared equally by its entries. In the chord case `x` plays the notes
    /// above the lowest, 52 and 55; `2'` takes the second of these, 57, an octave up: 69.
    /// </summary>
    [Theory]
    [InlineData("bell | c4 . a4 - |", "60@0+1 69@2+2")]
    [InlineData("bell | bb3 b3 c#4 . |", "58@0+1 59@1+1 61@2+1")]               // b is a note and a flat
    [InlineData("bell | . c4 | - . |", "60@2+4")]                               // held over the bar line
    [InlineData("bell | x 2' |; chords | c2+e3+g3 d2+f3+a3 |", "52@0+2 55@0+2 69@2+2")]
    [InlineData("chords | c2+e3 | d2+f3 |; bell | 1 |", "52@0+4 53@4+4")]       // a short track repeats
    [InlineData("form B A B\n[A]\nbell | c4 | // d4\n[B]\nbell | e4 |", "64@0+4 60@4+4 64@8+4")]
    public void Reads_keys_with_their_start_and_length(string text, string notes)
        => Assert.Equal(notes, string.Join(' ', Score.Parse(text).Notes.Select(note => $"{note.Key}@{note.Start}+{note.Length}")));

    /// <summary>
    /// Two bars of bass do not go evenly into three of bell, so they cannot repeat to fill them.
    /// </summary>
    [Theory]
    [InlineData("bell | h4 |", "h4")]
    [InlineData("bell | x |", "no chord")]
    [InlineData("tempo fast; bell | c4 |", "fast")]
    [InlineData("form A; bell | c4 |", "[A]")]
    [InlineData("bell | c4 | c4 | c4 |; bass | c2 | c2 |", "bass has 2 bars")]
    public void A_mistake_is_named(string text, string hint)
        => Assert.Contains(hint, Assert.Throws<FormatException>(() => Score.Parse(text)).Message);
}
