namespace Vantaro;

/// <summary>A stretch of the way. Where it is open, lights run along it towards the next stage.</summary>
public sealed class MapLine(Vector2 from, Vector2 to, Color color) : Widget
{
    private const float DotGap = 22;
    private const float DotSpeed = 14;

    private float drift;

    public Vector2 From => from;
    public Vector2 To => to;
    public float Length => Vector2.Distance(from, to);

    /// <summary>The share of it that is open, from its start.</summary>
    public float Lit { get; set; }

    protected override void Update(float seconds) => drift = (drift + DotSpeed * seconds) % DotGap;

    protected override void Draw(Canvas canvas)
    {
        if (Lit < 1)
        {
            canvas.Line(from, to, 12, Color.Lerp(color, Color.Black, 0.75f).WithAlpha(0.5f));
            DrawDots(canvas, DotGap / 2, Length, 2, Color.White.Faded(0.25f));
        }
        if (Lit <= 0)
            return;
        var end = Vector2.Lerp(from, to, Lit);
        canvas.Line(from, end, 19, Color.Lerp(color, Palette.Night, 0.8f));
        canvas.Line(from, end, 13, Color.Lerp(color, Color.Black, 0.25f));
        DrawDots(canvas, drift, Length * Lit, 3.2f, Color.White);
    }

    private void DrawDots(Canvas canvas, float start, float end, float radius, Color dot)
    {
        for (var along = start; along < end; along += DotGap)
            canvas.Disc(Vector2.Lerp(from, to, along / Length), radius, dot);
    }
}
