namespace Vantaro;

/// <summary>How a counter runs from one amount to another.</summary>
/// <param name="Template">"{0}" in it stands for the number.</param>
/// <param name="Max">The amount that fills the bar.</param>
public readonly record struct CounterChange(double From, double To, string Template, double Max);

/// <summary>
/// Shows a gain or a payment: icons fly between a counter and the widget that caused it, while the counter stands above all dialogs
/// and neither pointer, keys nor the back key are heard. It runs in real time, so that no pause can leave the input blocked.
/// </summary>
/// <param name="sound">Played for each icon that arrives.</param>
public sealed class PanelLayerControl(CurrencyPill display, string sound) : UiComponent(UiDepth.Overlay)
{
    private const float RestSeconds = 0.2f;

    private Particle2D particles = null!;
    private Action? whenDone;
    private int arrivals;

    public bool IsAnimating { get; private set; }

    /// <summary>A gain flies from the cause to the counter's icon, a loss the other way, while number and bar run.</summary>
    /// <param name="duration">For how long icons set out.</param>
    /// <param name="onComplete">Also told when the effect is cut short, unless the scene ends.</param>
    public void ShowParticlesOnFill(Widget cause, CounterChange change, float duration, Action? onComplete = null)
    {
        Widget icon = display.Icon;
        var (from, to) = change.To < change.From ? (icon, cause) : (cause, icon);
        if (AnimationStart(from, to, display.Icon.SpriteName, duration, onComplete) is not { } seconds)
            return;
        StartTask(UIAnimTools.DoFillLabelFromTo(display.Amount, (int)change.From, (int)change.To, change.Template, seconds));
        StartTask(UIAnimTools.DoFillFromTo(display.Bar, (float)(change.From / change.Max), (float)(change.To / change.Max), seconds));
        StartTask(EndAfter(seconds + RestSeconds));
    }

    /// <summary>The flight alone, between any two widgets.</summary>
    public void ShowParticles(Widget from, Widget to, string spriteName, float duration, Action? onComplete = null)
    {
        if (AnimationStart(from, to, spriteName, duration, onComplete) is { } seconds)
            StartTask(EndAfter(seconds));
    }

    protected override Widget Build()
    {
        particles = new Particle2D(Game.Config.Get<ParticlesConfig>().FlyIn, autoStart: false) { UsesRealTime = true }.Sized(48);
        particles.OnParticleEnd += OnArrival;
        return new Widget { new Lift(display), particles };
    }

    protected override void OnCreate() => View.IsEnabled = false;

    protected override void OnDisable()
    {
        // Whoever hides the counter is in the middle of a change of screens, which the callback must not run into.
        if (AnimationEnd() is { } callback)
            Scene.StartTask(CallInNextFrame(callback));
    }

    private static IEnumerator<Wait> CallInNextFrame(Action callback)
    {
        yield return Wait.NextFrame;
        callback();
    }

    /// <returns>The seconds until the last icon has arrived; null when the counter can't be seen, and all is over already.</returns>
    private float? AnimationStart(Widget from, Widget to, string spriteName, float duration, Action? onComplete)
    {
        if (!IsActive || !display.IsShown)
        {
            onComplete?.Invoke();
            return null;
        }

        // An effect that is still running gives way, and its caller is told at the end of this one.
        StopTasks();
        whenDone += onComplete;
        IsAnimating = true;
        View.IsEnabled = true;
        arrivals = 0;
        App.Ui.BlockInput(this);
        App.Ui.Arrange();

        var settings = particles.Settings with { Duration = duration, Sprites = [spriteName] };
        (particles.Settings, particles.TravelTo) = (settings, to);
        particles.MoveToScreenPoint(from.ScreenRect.Center);
        particles.Play();
        return Math.Min(duration, settings.SpawnRate * settings.MaxParticles) + settings.LifeTime.Max;
    }

    private IEnumerator<Wait> EndAfter(float seconds)
    {
        var end = App.Clock.RealTime + seconds;
        yield return Wait.Until(() => App.Clock.RealTime >= end || !display.IsShown);
        AnimationEnd()?.Invoke();
    }

    /// <returns>What waits for the end.</returns>
    private Action? AnimationEnd()
    {
        var callback = whenDone;
        IsAnimating = false;
        View.IsEnabled = false;
        whenDone = null;
        App.Ui.UnblockInput(this);
        return callback;
    }

    private void OnArrival()
    {
        App.Audio.Play(sound, 0.6f, 1 + 0.04f * arrivals++);
        if (particles.TravelTo == display.Icon)
            display.Icon.Pop(1.25f, 0.18f);
    }
}
