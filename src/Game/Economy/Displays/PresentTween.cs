/*
 * Scales its target up and back once per cycle, then rests for a random 0.5 to 3 seconds.
 */
namespace Vantaro;

/// <summary>Lets a gift swell now and then.</summary>
public sealed class PresentTween(float minSize = 1, float maxSize = 1.25f, float tweenCycleTime = 1) : WidgetBehaviour
{
    private static readonly FloatRange pause = new(0.5f, 3);

    private float timeBetweenCycles;
    private float timer;

    protected override void OnShown() => BeginCycle();

    protected override void Step(float seconds)
    {
        timer += seconds;
        if (timer >= timeBetweenCycles + tweenCycleTime)
            BeginCycle();
        // With a cycle time of 1, timer 0.25 gives 0.5, 0.5 gives 1, and 1 or later gives 0, which
        // is the pause.
        var swell = Math.Max(0, 1 - Math.Abs(1 - 2 * timer / tweenCycleTime));
        Target.Scale = float.Lerp(minSize, maxSize, swell);
    }

    private void BeginCycle() => (timer, timeBetweenCycles) = (0, pause.Random(Game.Random));
}
