namespace Vantaro.Workbench;

/// <summary>Draws strokes as a hand does with a mouse: it starts slowly, and is reported 125 times a second at any frame rate.</summary>
public sealed class ScriptedStroke(Game game)
{
    private const float StrokeSeconds = 0.12f;
    private const float ReportSeconds = 0.008f;

    private Vector2 from;
    private Vector2 to;
    private double start;
    private int reports;

    public bool IsDown { get; private set; }

    /// <summary>Input goes into the next frame, which is taken to last as long as this one.</summary>
    private double NextFrame => game.Clock.RealTime + game.Clock.RealDelta;

    /// <param name="age">The seconds from the press and the first move to the next frame.</param>
    public void Start(Vector2 press, Vector2 release, float age)
    {
        from = press;
        to = release;
        start = NextFrame - age;
        reports = 0;
        IsDown = true;
        game.Input.Post(InputEvent.Down(from), age);
        DrawOn();
    }

    public void DrawOn()
    {
        while (IsDown && NextFrame - (start + reports * ReportSeconds) is >= 0 and var age)
        {
            var share = ++reports * ReportSeconds / StrokeSeconds;
            IsDown = share < 1;
            game.Input.Post(IsDown ? InputEvent.Move(Vector2.Lerp(from, to, share * share)) : InputEvent.Up(to), age);
        }
    }
}
