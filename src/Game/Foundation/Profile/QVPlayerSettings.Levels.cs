namespace Vantaro;

public sealed partial class QVPlayerSettings
{
    private LevelSystem Levels => game.Config.Get<LevelSystem>();

    /// <summary>Counted from 0, and never stored: it follows from the career's stars.</summary>
    public int Level() => game.Career.CurrentPlayerLevel.LevelIndex;

    public float LevelProgress() => game.Career.CurrentPlayerLevel.SubProgress;

    public string LevelName() => game.Career.CurrentPlayerLevel.DefinedPoint.LevelName;

    /// <summary>Experience has a scale of its own and doesn't move <see cref="Level"/>.</summary>
    public void EarnXP(float xp)
    {
        Model.GamesWon = Math.Min(Model.GamesWon + xp, Levels.MaxPlayerLevel.TotalXPAtLevel);
        Save();
    }

    public bool IsMaxLevelReached() => Levels.IsMaxLevelReached((int)Model.GamesWon);
}
