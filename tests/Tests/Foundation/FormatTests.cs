/*
 * Pins the exact text that QVFormat makes from numbers, ranks, times and names, and the sprite
 * that belongs to a saved flag number. The methods under test are static, so the cases need no
 * game and share no state.
 */
namespace Vantaro.Tests;

public sealed class FormatTests
{
    /// <summary>
    /// Padding fills the leading group to three digits, so 45 000 becomes 045 000. Zeros inside a
    /// number are kept, and -4500 stays ungrouped.
    /// </summary>
    [Theory]
    [InlineData(999, false, "999")]
    [InlineData(1000, false, "1 000")]
    [InlineData(1_234_567, false, "1 234 567")]
    [InlineData(1_000_005, false, "1 000 005")]
    [InlineData(-4500, false, "-4500")]
    [InlineData(5, true, "005")]
    [InlineData(45_000, true, "045 000")]
    public void Prices_and_scores_are_grouped_in_threes(int number, bool isPadded, string text)
    {
        Assert.Equal(text, QVFormat.FormatPrice(number, isPadded));
        // Scores differ from prices only in the separator, so 045 000 is expected as 045,000.
        Assert.Equal(text.Replace(' ', ','), QVFormat.FormatScore(number, isPadded));
    }

    /// <summary>
    /// The call passes the limits 1 000 000 and 10 000: 9999 is below both and stays whole, while
    /// 10 000 reaches the lower one.
    /// </summary>
    [Theory]
    [InlineData(9999, "9999")]
    [InlineData(10_000, "10k")]
    [InlineData(2_999_999, "2M")]   // cut, never rounded up
    public void Winnings_are_shortened(int winnings, string text)
        => Assert.Equal(text, QVFormat.FormatWinnings(winnings, 1_000_000, 10_000));

    /// <summary>
    /// 11 to 13, 111 and 113 take "th" in spite of their last digit, which counts again from 21 and
    /// 101 on. 0 gets no ending.
    /// </summary>
    [Fact]
    public void Ranks_get_their_English_endings() => Assert.Equal(
        "0 1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 23rd 100th 101st 111th 113th",
        string.Join(' ', new[] { 0, 1, 2, 3, 4, 11, 12, 13, 21, 22, 23, 100, 101, 111, 113 }.Select(QVFormat.FormatRank)));

    /// <summary>
    /// The clock leaves out leading days and hours that are zero but keeps the minutes. The words
    /// skip a zero unit in the middle too, so 1 day, 3 minutes and 4 seconds names no hours. "2h "
    /// keeps its trailing space.
    /// </summary>
    [Theory]
    [InlineData("0.00:00:04", "00:04", "4s")]
    [InlineData("0.00:03:04", "03:04", "3m and 4s")]
    [InlineData("0.02:00:00", "02:00:00", "2h ")]
    [InlineData("1.00:03:04", "01:00:03:04", "1d 3m and 4s")]
    [InlineData("-0.00:00:04", "00:00", "")]   // a timer that is read a moment too late
    public void Times_are_shown_as_a_clock_and_in_words(string time, string clock, string words)
    {
        Assert.Equal(clock, QVFormat.FormatTimeSpan(TimeSpan.Parse(time)));
        Assert.Equal(words, QVFormat.FormatTimeSpanHuman(TimeSpan.Parse(time), "h", "m", "s", useAnd: true));
    }

    /// <summary>
    /// The board name is trimmed and in capitals, while the text raises only the first character
    /// and keeps the spaces. Null counts as an empty name.
    /// </summary>
    [Theory]
    [InlineData("ana maria", "ANA", "Hi Ana maria!")]
    [InlineData(" bo ", "BO", "Hi  bo !")]
    [InlineData("é", "É", "Hi É!")]
    [InlineData(null, "", "Hi !")]
    public void Names_are_fitted_to_boards_and_texts(string? name, string onBoard, string inText)
        => Assert.Equal((onBoard, inText), (QVFormat.ScoreNameFormat(name), QVFormat.FormatText("Hi [name]!", name)));

    /// <summary>
    /// -1 can't be a position in a list, yet it must give a sprite, the same one as 57.
    /// </summary>
    [Theory]
    [InlineData(1, "华夏龙队-flag")]
    [InlineData(45, "new-zeland-flag")]
    [InlineData(56, "南方狮-flag")]
    [InlineData(57, "勇士-flag")]
    [InlineData(-1, "勇士-flag")]
    public void Every_saved_flag_number_has_a_sprite(int flag, string sprite)
        => Assert.Equal(sprite, GameConstants.CountryForFlag(flag).SpriteName);
}
