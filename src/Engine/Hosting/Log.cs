namespace Vantaro.Engine;

/// <summary>Lines for the developer. The last ones are kept for crash reports and tests.</summary>
public sealed class Log(Action<string>? write)
{
    private const int KeptLines = 200;

    private readonly Queue<string> recent = new();

    public IReadOnlyCollection<string> Recent => recent;

    public void Info(string text) => Add(text);

    public void Warning(string text) => Add($"Warning: {text}");

    public void Error(string text) => Add($"Error: {text}");

    /// <summary>Shows nothing, but a crash report will hold the line.</summary>
    public void Keep(string line)
    {
        if (recent.Count == KeptLines)
            recent.Dequeue();
        recent.Enqueue(line);
    }

    private void Add(string line)
    {
        Keep(line);
        write?.Invoke(line);
    }
}
