namespace Vantaro;

/// <summary>A bubble that shows a line of chat for a moment. A new one takes the old one's place, and its time starts anew.</summary>
public sealed class MessageDisplay : SpeechBubble
{
    public const float Width = 280;
    public const float Height = 62;
    private const float TailLength = 20;
    private const float FadeSeconds = 0.2f;
    private const float ReadingSeconds = 2;

    private readonly Label label = new("", TextStyles.Dark(30)) { ObeysMarks = false };

    public MessageDisplay(bool pointsUp) : base(new Vector2(Width / 2, pointsUp ? -TailLength : Height + TailLength))
    {
        IsVisible = false;
        Add(label.At(16, 0, Width - 32, Height));
    }

    public void TweenMessage(string message)
    {
        StopTweens();
        label.Text = message;
        IsVisible = true;
        Alpha = 0;
        Pop(from: 0.7f);
        FadeTo(1, FadeSeconds).Then(() => FadeTo(0, FadeSeconds).After(ReadingSeconds).Then(() => IsVisible = false));
    }
}
