namespace Vantaro;

/// <summary>A time that is left, as a text that is made anew only when its second has changed.</summary>
public sealed class CountdownText(string prefix = "")
{
    private long? seconds;
    private string text = "";

    public string For(TimeSpan timeLeft)
    {
        if (seconds != (long)timeLeft.TotalSeconds)
            (seconds, text) = ((long)timeLeft.TotalSeconds, prefix + QVFormat.FormatTimeSpan(timeLeft));
        return text;
    }
}
