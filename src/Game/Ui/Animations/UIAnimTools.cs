namespace Vantaro;

/// <summary>The widgets' tweens as steps of a resumable task. They run in real time and always end exactly on their last value.</summary>
public static class UIAnimTools
{
    public static IEnumerator<Wait> DoFillFromTo(Bar bar, float from, float to, float duration)
        => Tween(bar, nameof(Bar.Fill), duration, share => bar.Fill = float.Lerp(from, to, share));

    /// <param name="stringTemplate">"{0}" in it stands for the number.</param>
    public static IEnumerator<Wait> DoFillLabelFromTo(Label label, int from, int to, string stringTemplate, float duration)
    {
        int? shown = null;
        return Tween(label, nameof(Label.Text), duration, share =>
        {
            var number = (int)double.Lerp(from, to, share);
            if (number != shown)
                label.Text = string.Format(stringTemplate, number);
            shown = number;
        });
    }

    public static IEnumerator<Wait> DoScaleFromTo(Widget widget, float from, float to, float duration, Ease curve = Ease.Linear)
        => Tween(widget, nameof(Widget.Scale), duration, share => widget.Scale = float.Lerp(from, to, share), curve);

    /// <summary>From one offset to another.</summary>
    public static IEnumerator<Wait> DoMoveFromTo(Widget widget, Vector2 from, Vector2 to, float duration, Ease curve = Ease.Linear)
        => Tween(widget, nameof(Widget.Offset), duration, share => widget.Offset = Vector2.Lerp(from, to, share), curve);

    public static IEnumerator<Wait> DoFadeFromTo(Widget widget, float from, float to, float duration, Ease curve = Ease.Linear)
        => Tween(widget, nameof(Widget.Alpha), duration, share => widget.Alpha = MathEx.Lerp(from, to, share), curve);

    public static IEnumerator<Wait> DoWaitRealTime(float duration)
    {
        if (duration > 0)
            yield return Wait.RealSeconds(duration);
    }

    public static IEnumerator<Wait> DoRealTimeWait(float duration) => DoWaitRealTime(duration);

    private static IEnumerator<Wait> Tween(Widget widget, string kind, float duration, Action<float> apply, Ease curve = Ease.Linear)
    {
        if (duration <= 0)
        {
            widget.StopTween(kind);
            apply(1);
            yield break;
        }

        apply(0);
        var tween = widget.Animate(kind, duration, apply, curve);
        try
        {
            // The tweens of a hidden widget stand still, and nobody must wait for those.
            yield return Wait.Until(() => tween.IsDone || !widget.IsShown);
            if (!tween.IsDone)
                apply(1);
        }
        finally
        {
            tween.Stop();
        }
    }
}
