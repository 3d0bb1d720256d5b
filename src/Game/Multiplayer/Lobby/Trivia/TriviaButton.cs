namespace Vantaro;

/// <summary>One answer of the quiz. It flashes green or red when it is chosen.</summary>
public sealed class TriviaButton() : Button("")
{
    private const string Flash = nameof(Flash);
    private const float BlinkSeconds = 0.1f;
    private const float FlashSeconds = 0.9f;

    public void ShowText(string text, Action onPress)
    {
        StopTween(Flash);
        Text = text;
        Kind = ButtonKind.Blue;
        OnPress = onPress;
        IsVisible = true;
    }

    /// <summary>Three times in the verdict's colour, which then stays.</summary>
    public void ShowAnswerAnim(bool trueAnswer, Action onComplete)
    {
        var verdict = trueAnswer ? ButtonKind.Green : ButtonKind.Red;
        Animate(Flash, FlashSeconds, share => Kind = (int)(share * FlashSeconds / BlinkSeconds) is 1 or 3 ? ButtonKind.Blue : verdict)
            .Then(onComplete);
    }
}
