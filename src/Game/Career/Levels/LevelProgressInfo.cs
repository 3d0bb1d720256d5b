namespace Vantaro;

/// <param name="LevelProgress">The level, counted from 0, plus the part of the way to the next.</param>
public readonly record struct LevelProgressInfo(float LevelProgress, string LevelName)
{
    /// <summary>A full bar at the highest level must not read as one level more.</summary>
    private const float AlmostWhole = 0.999f;

    public int LevelIndex => (int)LevelProgress;
    public float Fraction => LevelProgress - LevelIndex;

    public static LevelProgressInfo Of(Game game)
    {
        var level = game.Career.CurrentPlayerLevel;
        return new(level.LevelIndex + Math.Min(level.SubProgress, AlmostWhole), level.DefinedPoint.LevelName);
    }

    public static string Caption(int levelIndex) => $"Level {LevelSystem.DisplayLevel(levelIndex)}";
}
