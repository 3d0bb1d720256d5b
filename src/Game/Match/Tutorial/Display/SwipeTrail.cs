namespace Vantaro;

/// <summary>The stroke behind the pointing hand: a round head under the fingertip, and a tail that thins out.</summary>
public sealed class SwipeTrail : Widget
{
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

    protected override void Draw(Canvas canvas)
    {
        if (height > 1)
            canvas.Stroke([new(head + backwards * height, width / 4, color.Faded(0.25f)), new(head, width, color)]);
        canvas.Disc(head, width / 2, color);
    }
}
