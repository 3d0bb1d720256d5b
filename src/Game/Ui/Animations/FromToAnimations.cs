/*
 * Lets screens and sequences play the fade, move and scale tweens as elements; each Play asks for
 * fresh steps, so a replay starts again from the first value.
 */
namespace Vantaro;

public sealed class UIFadeFromToAnimation(Widget target, float fadeFrom, float fadeTo, float duration, Ease curve = Ease.Linear)
    : UIAnimationElement
{
    protected override IEnumerator<Wait> Steps() => UIAnimTools.DoFadeFromTo(target, fadeFrom, fadeTo, duration, curve);
}

public sealed class UIMoveFromToAnimation(Widget target, Vector2 moveFrom, Vector2 moveTo, float duration, Ease curve = Ease.Linear)
    : UIAnimationElement
{
    /// <summary>
    /// Both ends are absolute offsets, not distances from where the widget is.
    /// </summary>
    protected override IEnumerator<Wait> Steps() => UIAnimTools.DoMoveFromTo(target, moveFrom, moveTo, duration, curve);
}

public sealed class UIScaleFromToAnimation(Widget target, float scaleFrom, float scaleTo, float duration, Ease curve = Ease.Linear)
    : UIAnimationElement
{
    /// <summary>
    /// With a duration of 0 or less, scaleTo is set at once.
    /// </summary>
    protected override IEnumerator<Wait> Steps() => UIAnimTools.DoScaleFromTo(target, scaleFrom, scaleTo, duration, curve);
}
