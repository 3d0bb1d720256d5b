namespace Vantaro.Workbench;

/// <summary>Swipes that are all early or all late: what ring, word and meter make of them, and how the stroke hurries.</summary>
public sealed class TimingBench : PlayBench
{
    protected override void SetUp()
    {
        Start(opponent: 12);
        Script.Lateness = -0.2f;
        Button("Too early", () => Script.Lateness = -0.2f);
        Button("On time", () => Script.Lateness = 0);
        Button("Late", () => Script.Lateness = 0.13f);
        Button("Too late", () => Script.Lateness = 0.3f);
    }
}
