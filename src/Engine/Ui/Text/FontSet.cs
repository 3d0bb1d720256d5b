using System.Text;

namespace Vantaro.Engine;

/// <summary>The typefaces with those that step in for missing letters. Each file is read when it is first needed.</summary>
public sealed class FontSet(string folder)
{
    private Font Display => field ??= Load("LilitaOne-Regular");
    private Font Body => field ??= Load("Fredoka-SemiBold");
    private Font AccentedDisplay => field ??= Load("Baloo2-ExtraBold");
    private Font AccentedBody => field ??= Load("Baloo2-SemiBold");
    private Font OtherScripts => field ??= Load("NotoSansSC-Black");
    private Font RareChinese => field ??= Load("NotoSansSC-Black-Rare");

    public static bool IsChinese(char letter) => letter >= '\u2E80';

    /// <summary>What is drawn for a character that no font has: a star for an emoji or another symbol, else a question mark.</summary>
    public static char StandInFor(Rune character) => Rune.IsSymbol(character) ? '★' : '?';

    public Font Main(Typeface face) => face == Typeface.Display ? Display : Body;

    /// <summary>A word with a letter that the typeface lacks changes its font as a whole, so that it looks of one piece.</summary>
    public Font ForWord(Typeface face, ReadOnlySpan<char> word)
    {
        foreach (var letter in word)
        {
            if (char.IsLetter(letter) && !IsChinese(letter) && !Main(face).Has(letter))
                return Accented(face);
        }
        return Main(face);
    }

    public Font ForLetter(Typeface face, Font wordFont, char letter)
    {
        if (wordFont.Has(letter))
            return wordFont;
        if (!IsChinese(letter))
            return Accented(face).Has(letter) ? Accented(face) : OtherScripts;
        return OtherScripts.Has(letter) || char.IsSurrogate(letter) ? OtherScripts : RareChinese;
    }

    private Font Accented(Typeface face) => face == Typeface.Display ? AccentedDisplay : AccentedBody;

    private Font Load(string name) => new(Path.Combine(folder, name + ".ttf"));
}
