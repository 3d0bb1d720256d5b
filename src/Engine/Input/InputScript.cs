namespace Vantaro.Engine;

/// <summary>
/// Plays a player from a text, one event a line, each after its time in seconds: <c>down X Y</c>, <c>move X Y</c>,
/// <c>up X Y</c>, <c>tap X Y</c>, <c>wheel X Y NOTCHES</c>, <c>key NAME</c>, <c>text WORDS</c>. A # starts a comment line.
/// </summary>
public sealed class InputScript
{
    private readonly Queue<(double Time, InputEvent Event)> events;

    private InputScript(IEnumerable<(double Time, InputEvent Event)> events) => this.events = new(events.OrderBy(entry => entry.Time));

    /// <exception cref="FormatException">Names the first line that is no event.</exception>
    public static InputScript Parse(string text)
    {
        var events = new List<(double, InputEvent)>();
        foreach (var (index, line) in text.Split('\n', StringSplitOptions.TrimEntries).Index())
        {
            if (line.Length == 0 || line[0] == '#')
                continue;
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (!double.TryParse(words[0], out var time) || !double.IsFinite(time) || EventsOf(words[1..]) is not { } parsed)
                throw new FormatException($"line {index + 1} is no event such as '0.5 down 640 360' or '1.2 key Escape': {line}");
            events.AddRange(parsed.Select(input => (time, input)));
        }
        return new InputScript(events);
    }

    /// <summary>Posts all that is due in a frame which ends at the given time.</summary>
    public void PostUntil(double time, Input input)
    {
        while (events.TryPeek(out var next) && next.Time <= time + 1e-5)
            input.Post(events.Dequeue().Event, Math.Max(0, time - next.Time));
    }

    private static InputEvent[]? EventsOf(string[] words) => words switch
    {
        ["down", var x, var y] when Point(x, y) is { } at => [InputEvent.Down(at)],
        ["move", var x, var y] when Point(x, y) is { } at => [InputEvent.Move(at)],
        ["up", var x, var y] when Point(x, y) is { } at => [InputEvent.Up(at)],
        ["tap", var x, var y] when Point(x, y) is { } at => [InputEvent.Down(at), InputEvent.Up(at)],
        ["wheel", var x, var y, var notches] when Point(x, y) is { } at && Point("0", notches) is { } by => [InputEvent.Wheel(at, by)],
        ["key", var name] when char.IsLetter(name[0]) && Enum.TryParse(name, true, out Key key)
            => [InputEvent.KeyDown(key), InputEvent.KeyUp(key)],
        ["text", _, ..] => [InputEvent.Typed(string.Join(' ', words[1..]))],
        _ => null,
    };

    private static Vector2? Point(string x, string y)
        => float.TryParse(x, out var left) && float.TryParse(y, out var top) && float.IsFinite(left + top) ? new(left, top) : null;
}
