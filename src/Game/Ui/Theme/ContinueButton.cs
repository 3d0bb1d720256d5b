namespace Vantaro;

/// <summary>The orange button at the bottom middle that leads on from a screen over the match. It is hidden until it works.</summary>
public sealed class ContinueButton : Button
{
    private const float BreathSeconds = 1.2f;
    private const float BreathScale = 1.02f;

    public ContinueButton(string text, Action onPress) : base(text, onPress, ButtonKind.Orange)
    {
        (IsVisible, TextSize) = (false, 30);
        this.Around(640, 660, 300, 60);
    }

    public void Appear()
    {
        IsVisible = true;
        Focus();
        Pop().Then(() => ScaleTo(BreathScale, BreathSeconds / 2, Ease.InOut).PingPong());
    }
}
