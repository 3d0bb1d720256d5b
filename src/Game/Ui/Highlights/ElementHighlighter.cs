/*
 * Lends one widget to a lift on the overlay for a number of real-time seconds, then releases it
 * and runs the callback.
 */
namespace Vantaro;

/// <summary>Shows one widget above all screens and dialogs for a while.</summary>
public sealed class ElementHighlighter() : UiComponent(UiDepth.Overlay)
{
    private readonly Lift lift = new();

    public void HighlightItem(Widget item, Action? callback, float durationInSec)
    {
        // An earlier highlight has to end first, or its finally would clear the new target when
        // its own time ran out.
        StopTasks();
        IsEnabled = true;
        StartTask(Highlight(item, callback, durationInSec));
    }

    protected override Widget Build() => lift;

    private IEnumerator<Wait> Highlight(Widget item, Action? callback, float seconds)
    {
        lift.Target = item;
        try
        {
            yield return Wait.For(UIAnimTools.DoWaitRealTime(seconds));
        }
        finally
        {
            lift.Target = null;
        }
        // A highlight that is stopped early doesn't get here, so its callback isn't run.
        callback?.Invoke();
    }
}
