namespace Vantaro;

/// <summary>Swings its widget between two alphas.</summary>
/// <param name="duration">The seconds of one way.</param>
public sealed class BlinkWidget(float startAlpha = 0.5f, float endAlpha = 1, float duration = 1) : WidgetBehaviour
{
    private float time;

    protected override void Step(float seconds)
    {
        time = (time + seconds / duration) % 2;
        Target.Alpha = float.Lerp(startAlpha, endAlpha, 1 - Math.Abs(1 - time));
    }
}
