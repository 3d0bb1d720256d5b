namespace Vantaro.Engine;

// Tweens run in real time while the widget is shown. It has one of each kind: a new one replaces the old, whose end is then never told.
public partial class Widget
{
    private List<Tween>? tweens;
    private Vector2 slideFrom;
    private float slideLeft;

    public bool IsTweening => tweens?.Count > 0;

    public Tween FadeTo(float alpha, float seconds, Ease ease = Ease.Linear)
    {
        var from = Alpha;
        return Animate(nameof(Alpha), seconds, share => Alpha = float.Lerp(from, alpha, share), ease);
    }

    public Tween MoveTo(Vector2 offset, float seconds, Ease ease = Ease.Out)
    {
        var from = Offset;
        return Animate(nameof(Offset), seconds, share => Offset = Vector2.Lerp(from, offset, share), ease);
    }

    public Tween ScaleTo(float scale, float seconds, Ease ease = Ease.Out)
    {
        var from = Scale;
        return Animate(nameof(Scale), seconds, share => Scale = float.Lerp(from, scale, share), ease);
    }

    public Tween RotateTo(float rotation, float seconds, Ease ease = Ease.Linear)
    {
        var from = Rotation;
        return Animate(nameof(Rotation), seconds, share => Rotation = float.Lerp(from, rotation, share), ease);
    }

    public Tween TintTo(Color color, float seconds, Ease ease = Ease.Linear)
    {
        var from = Color;
        return Animate(nameof(Color), seconds, share => Color = Color.Lerp(from, color, share), ease);
    }

    /// <summary>Jumps to a scale and swings from there to its own size.</summary>
    public Tween Pop(float from = 0.9f, float seconds = 0.22f)
    {
        Scale = from;
        return ScaleTo(1, seconds, Ease.Overshoot);
    }

    /// <summary>Fades in while it comes from a distance to its place. Its own alpha and offset stay as they are.</summary>
    public Tween SlideIn(Vector2 from, float seconds = 0.22f, float delay = 0)
    {
        (slideFrom, slideLeft) = (from, 1);
        return Animate(nameof(SlideIn), seconds, share => slideLeft = 1 - share, Ease.Out).After(delay);
    }

    /// <summary>A tween of anything: <paramref name="apply"/> gets the eased share, from 0 to 1.</summary>
    public Tween Animate(string kind, float seconds, Action<float> apply, Ease ease = Ease.Linear)
    {
        StopTween(kind);
        var tween = new Tween(kind, seconds, apply, ease);
        (tweens ??= []).Add(tween);
        return tween;
    }

    /// <summary>Leaves the value where it is. The kind of a built-in tween is the name of its property.</summary>
    public void StopTween(string kind)
    {
        for (var index = 0; index < tweens?.Count; index++)
        {
            if (tweens[index].Kind == kind)
                tweens[index].Stop();
        }
    }

    public void StopTweens()
    {
        tweens?.ForEach(static tween => tween.Stop());
        slideLeft = 0;
    }

    private void AdvanceTweens(float seconds)
    {
        if (tweens is null)
            return;
        // What the end of a tween starts gets its first step in the next frame.
        for (int index = 0, count = tweens.Count; index < count; index++)
            tweens[index].Advance(seconds);
        tweens.RemoveAll(static tween => tween.IsDone);
    }
}
