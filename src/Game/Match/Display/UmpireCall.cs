namespace Vantaro;

/// <summary>Says in a word why a ball was not good, or is played again. It stands on the upper edge of the score banner.</summary>
public sealed class UmpireCall : UiComponent
{
    private const float FadeSeconds = 0.15f;

    private readonly Label text = new("", TextStyles.Dark(28));
    private readonly Box plate = new Box(Boxes.White).Padded(18, 0).Sized(0, 42).Hidden();
    private float secondsLeft;

    public void Show(string call)
    {
        text.Text = call;
        plate.IsVisible = true;
        plate.Alpha = 1;
        secondsLeft = Game.Config.Get<MatchDisplayConfig>().CallSeconds;
        plate.Pop(from: 0.6f);
    }

    public void Hide() => plate.IsVisible = false;

    protected override Widget Build()
        => new Row { plate.With(new Row { new Sprite("whistle") { Color = Palette.Navy }.Sized(28), text }) }
            .At(340, 506, 600, 42, Hang.Bottom);

    protected override void Update()
    {
        secondsLeft -= Game.Clock.Delta;
        if (!plate.IsVisible || secondsLeft > 0)
            return;
        plate.Alpha -= Game.Clock.RealDelta / FadeSeconds;
        plate.IsVisible = plate.Alpha > 0;
    }
}
