namespace Vantaro;

/// <summary>Offers the level-up overlay to every scene.</summary>
public sealed class LevelUpLayer(Game game)
{
    public LevelUpDisplayControl LevelUpDisplay => game.Navigation.Layer<LevelUpDisplayControl>();

    /// <summary>Without a gain nothing is shown, and <paramref name="onDone"/> is not called.</summary>
    public void DoShowLevelProgress(LevelProgressInfo before, LevelProgressInfo now, Action? onDone = null)
        => LevelUpDisplay.ShowAnim(new(before, now, onDone));

    /// <summary>After a gift. Levels come from stars, which no gift brings as yet, so the overlay stays away.</summary>
    public void OnQVMessageExecuted()
    {
        var level = LevelProgressInfo.Of(game);
        DoShowLevelProgress(level, level);
    }
}
