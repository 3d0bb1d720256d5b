/*
 * Writes the input events of each frame as text and draws the pointers' events as discs. Note
 * fills two lists, lines for the label and marks for DrawMarks, and both show just the latest
 * entries. The label is written again only in frames that had events.
 */
namespace Vantaro.Workbench;

/// <summary>Every event of mouse, fingers and keys with its time, and the way that each pointer has gone.</summary>
public sealed class PointersBench : Bench
{
    private const int ShownEvents = 14;
    private const int ShownMarks = 200;

    private readonly List<string> lines = ["Click, touch, drag or type."];
    /// <summary>
    /// Oldest first, and cut back to ShownMarks after each noted event.
    /// </summary>
    private readonly List<InputEvent> marks = [];

    public override void Build(Game game)
    {
        var list = new Label(lines[0], TextStyles.Body(), Align.Start) { Wraps = true };
        game.Scene.Add(new WidgetView(new Widget
        {
            WidgetsBench.Backdrop(),
            new Drawing((canvas, _) => DrawMarks(canvas, game.Screen.Scale)),
            list.At(24, 24, 560, 460, Hang.Left),
        }));
        game.Scene.Add(new EachFrame(() =>
        {
            foreach (var input in game.Input.Events)
                Note(input, game.Input.IsPressed(input.Pointer));
            if (!game.Input.Events.IsEmpty)
                list.Text = string.Join('\n', lines.TakeLast(ShownEvents));
        }));
        // Empties the marks but leaves the written lines.
        Button("Clear", marks.Clear);
    }

    private void Note(InputEvent input, bool isPressed)
    {
        // A mouse moves without a press nearly all the time, and those events would push the
        // others out of both lists.
        if (input.Kind == InputKind.PointerMove && !isPressed)
            return;
        // Typed text is shown as it is, and a key without text by its name.
        var what = input.IsPointer ? $"{input.Pointer} at {input.Position.X:0}, {input.Position.Y:0}" : input.Text ?? $"{input.Key}";
        lines.Add($"{input.Time:0.000} s   {input.Kind} {what}");
        if (input.IsPointer)
            marks.Add(input);
        // Drops the oldest: of 203 marks the first 3 go. With 200 or fewer the count is 0 and
        // nothing is removed.
        marks.RemoveRange(0, Math.Max(0, marks.Count - ShownMarks));
    }

    private void DrawMarks(Canvas canvas, float scale)
    {
        foreach (var mark in marks)
        {
            // Green begins a press, orange ends one, and white is what lies between.
            var color = mark.Kind == InputKind.PointerDown ? Palette.Green : mark.EndsPress ? Palette.Orange : Color.White;
            // Events come in screen pixels and the canvas has scaled units, so at scale 2 an x of
            // 300 is drawn at 150.
            canvas.Disc(mark.Position / scale, mark.Kind == InputKind.PointerMove ? 4 : 12, color);
        }
    }
}
