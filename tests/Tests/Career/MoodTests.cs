/*
 * Checks how mood follows from a boost and the hours since, and that reading it leaves the disk
 * alone.
 */
namespace Vantaro.Tests;

public sealed class MoodTests
{
    /// <summary>
    /// The boost is added to 0.5, and a day takes 0.5 away: 0.3 gives 0.8, then 0.3 after 24 hours.
    /// Results stay within 0 and 1.
    /// </summary>
    [Theory]
    [InlineData(0.7, 0, 1)]
    [InlineData(0.3, 24, 0.3)]
    [InlineData(0.3, 48, 0)]
    [InlineData(0.3, -48, 0.8)]  // setting the clock back cheers nobody up
    public void Mood_falls_by_half_a_day_and_reading_it_writes_nothing(float boost, int hoursLater, float expected)
    {
        using var game = new TestGame();
        game.Mood.UpdateMood(boost);
        game.Clock.ShiftCalendar(TimeSpan.FromHours(hoursLater));
        var file = Path.Combine(game.DataFolder, SavedFiles.Player);
        // The update has written the file, so it is deleted here: if it exists again later,
        // reading the mood has saved.
        File.Delete(file);

        Assert.Equal(expected, game.Mood.GetMood(), 0.001f);
        Assert.False(File.Exists(file));
    }
}
