namespace Vantaro;

/// <summary>The wait before a stage's match in words, or what is said when there is none.</summary>
public sealed class MatchCountdown(string waitingPrefix, string readyText)
{
    private readonly CountdownText waiting = new(waitingPrefix);

    public string TextFor(TimeSpan wait) => wait > TimeSpan.Zero ? waiting.For(wait) : readyText;
}
