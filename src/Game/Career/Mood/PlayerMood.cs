/*
 * Keeps the mood as a stored value plus the moment of its last boost, and works out the loss since
 * then on each read, so nothing has to tick.
 */
namespace Vantaro;

/// <summary>The player's mood from 0 to 1: friends raise it, time lowers it.</summary>
public sealed class PlayerMood(Game game)
{
    private const float MinMood = 0;
    private const float MaxMood = 1;
    private const float MoodLossRatePerDay = 0.5f;

    private PlayerModel Model => game.PlayerSettings.Model;

    public float GetMood()
    {
        // Held at 0 or more, so a clock set back before the saved moment can't raise the mood.
        var days = Math.Max(0, (game.Clock.Now - SavedTime.FromTicks(Model.LastTimeMoodBoost)).TotalDays);
        return Math.Max(MinMood, Model.Mood - MoodLossRatePerDay * (float)days);
    }

    public void UpdateMood(float moodToAdd)
    {
        // Adds to the decayed mood, so it must be read before the timestamp moves: 0.8 stored a
        // day ago counts as 0.3, and a boost of 0.2 saves 0.5.
        Model.Mood = Math.Min(MaxMood, GetMood() + moodToAdd);
        Model.LastTimeMoodBoost = game.Clock.Now.Ticks;
        game.PlayerSettings.Save();
    }
}
