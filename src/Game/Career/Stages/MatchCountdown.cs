namespace Vantaro;

/// <summary>The wait before a stage's match in words. Asked every frame, it makes a new text once a second.</summary>
public sealed class MatchCountdown(string waitingPrefix, string readyText)
{
    private long shownSeconds = -1;
    private string waitingText = "";

    public string TextFor(TimeSpan wait)
    {
        if (wait <= TimeSpan.Zero)
            return readyText;
        if (shownSeconds != (long)wait.TotalSeconds)
        {
            shownSeconds = (long)wait.TotalSeconds;
            waitingText = waitingPrefix + QVFormat.FormatTimeSpan(wait);
        }
        return waitingText;
    }
}
