namespace Vantaro.Workbench;

/// <summary>A match in which the player hits through the behaviour model, to be held against the own hit.</summary>
public sealed class HitModelBench : PlayBench
{
    protected override void SetUp()
    {
        Start(opponent: 0);
        Player.HitsWithBehaviour = true;
        Switch("Hit by the model", true, isOn => Player.HitsWithBehaviour = isOn);
        Switch("Always loop", false, isOn => Player.LoopParams = new() { ChanceToUse = isOn ? 100 : 0 });
        Slider("Lateness", -0.3f, 0.3f, 0, seconds => Script.Lateness = seconds);
    }
}
