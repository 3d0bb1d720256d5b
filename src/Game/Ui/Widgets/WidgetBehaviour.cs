namespace Vantaro;

/// <summary>An unseen child that acts on its parent while that is shown: <c>icon.With(new BlinkWidget())</c>.</summary>
public abstract class WidgetBehaviour : Widget
{
    private long lastFrame = long.MinValue;

    // With a place it takes no room in a row or column.
    protected WidgetBehaviour() => Place = new Place();

    protected Widget Target => Parent!;
    protected Game Game => (Game)Ui!.App;

    /// <summary>Before its first step, and again after each time that it was hidden.</summary>
    protected virtual void OnShown()
    {
    }

    /// <param name="seconds">Of the world's time, which stands still in a pause.</param>
    protected abstract void Step(float seconds);

    protected sealed override void Update(float seconds)
    {
        if (Game.Clock.FrameCount > lastFrame + 1)
            OnShown();
        lastFrame = Game.Clock.FrameCount;
        Step(Game.Clock.Delta);
    }
}
