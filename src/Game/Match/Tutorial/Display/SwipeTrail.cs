namespace Vantaro;

/// <summary>The stroke behind the pointing hand: a round head under the fingertip, and a tail that thins out.</summary>
public sealed class SwipeTrail : Widget
{
    private const float Edge = 3;

    private Color color = Palette.Green;
    private Vector2 head;
    private Vector2 backwards;
    private float height;
    private float width = 34;

    public void SetAlpha(float alpha) => Alpha = alpha;

    /// <summary>The length of the tail.</summary>
    public void SetHeight(float length) => height = length;

    public void SetWidth(float across) => width = across;

    public void SetColor(Color tint) => color = tint with { A = color.A };

    public void Follow(Vector2 fingertip, Vector2 direction)
    {
        head = fingertip;
        backwards = direction == Vector2.Zero ? direction : -Vector2.Normalize(direction);
    }

    /// <summary>With a white edge, since some tables are green too.</summary>
    protected override void Draw(Canvas canvas)
    {
        DrawStroke(canvas, width + 2 * Edge, Color.White, tailAlpha: 0);
        DrawStroke(canvas, width, color, tailAlpha: 0.4f);
    }

    private void DrawStroke(Canvas canvas, float across, Color ink, float tailAlpha)
    {
        if (height > 1)
            canvas.Stroke([new(head + backwards * height, across / 4, ink.Faded(tailAlpha)), new(head, across, ink)]);
        canvas.Disc(head, across / 2, ink);
    }
}
