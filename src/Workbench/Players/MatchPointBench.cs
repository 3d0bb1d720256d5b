/*
 * Starts a one-set match and then overwrites its score, so that the deciding points come at once.
 * Each button begins a new match this way.
 */
namespace Vantaro.Workbench;

/// <summary>The last points of a match.</summary>
public sealed class MatchPointBench : PlayBench
{
    protected override void SetUp()
    {
        StartAt(10, 8);
        Button("10 : 8", () => StartAt(10, 8));
        Button("10 : 10", () => StartAt(10, 10));
        Button("8 : 10", () => StartAt(8, 10));
    }

    private void StartAt(int own, int rivals)
    {
        Start(opponent: 0, sets: 1);
        // Only after Start, since the score belongs to the new match's rules.
        var rules = (TableTennisClassic)Match.GameType;
        (rules.Score[0], rules.Score[1]) = (new(own, own, Games: 0), new(rivals, rivals, Games: 0));
        rules.ShowScore();
    }
}
