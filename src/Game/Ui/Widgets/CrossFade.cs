namespace Vantaro;

/// <summary>Lets two widgets take turns: it waits, fades from one to the other, and holds.</summary>
public sealed class CrossFade(Widget fadeIn, Widget fadeOut) : WidgetBehaviour
{
    private float time;

    /// <summary>One of the two. It gets one of <see cref="Texts"/> each time before it fades in.</summary>
    public Label? ChangeTextLabel { get; init; }

    public ImmutableArray<string> Texts { get; init; } = [];
    public float CrossFadeDuration { get; init; } = 0.25f;
    public float InitialDelay { get; init; } = 0.5f;
    public float Delay { get; init; } = 1;

    protected override void Step(float seconds)
    {
        if (time == 0 && fadeIn == ChangeTextLabel && !Texts.IsEmpty)
            ChangeTextLabel.Text = Texts[Game.Random.Next(Texts.Length)];

        time += seconds;
        fadeIn.Alpha = MathEx.Clamp01((time - InitialDelay) / CrossFadeDuration);
        fadeOut.Alpha = 1 - fadeIn.Alpha;
        if (time > InitialDelay + CrossFadeDuration + Delay)
        {
            time = 0;
            (fadeIn, fadeOut) = (fadeOut, fadeIn);
        }
    }
}
