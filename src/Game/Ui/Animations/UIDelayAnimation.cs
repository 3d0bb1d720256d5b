namespace Vantaro;

/// <summary>Waits in the world's time, so it alone of the animations stands still in a pause.</summary>
public sealed class UIDelayAnimation(float duration) : UIAnimationElement
{
    protected override IEnumerator<Wait> Steps()
    {
        yield return Wait.Seconds(duration);
    }
}
