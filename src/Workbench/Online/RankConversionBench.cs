/*
 * Shows the conversion of an old rank and a progress within it to a level, and converts that level
 * back, so that the two directions can be compared as the sliders move.
 */
namespace Vantaro.Workbench;

/// <summary>A rank of the older scheme as one of today's levels, and back.</summary>
public sealed class RankConversionBench : ToolBench
{
    private int oldRank = 1;
    private float progress;

    protected override void SetUp()
    {
        var table = Game.Config.Get<RankConversion>();
        // The last entry of the map sets the upper end, so the map can't be empty. The slider
        // gives fractions, and 2.6 counts as rank 3.
        Slider("Old rank", 1, table.Map[^1].OldRank, oldRank, value => oldRank = (int)MathF.Round(value));
        Slider("Progress", 0, 1, progress, value => progress = value);
        Readout(() => Describe(table));
    }

    private string Describe(RankConversion table)
    {
        var level = table.FindNewRank(oldRank, progress);
        return $"Old rank {oldRank} becomes level {LevelSystem.DisplayLevel(level)}\nThat falls under old rank {table.FindOldRank(level)}";
    }
}
