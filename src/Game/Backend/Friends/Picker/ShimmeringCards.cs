/*
 * Draws the cards directly from the time added up in Update, so they need no widgets or state of
 * their own.
 */
namespace Vantaro;

/// <summary>Six empty cards with a wave of light, in the place of the friends who are being fetched.</summary>
public sealed class ShimmeringCards : Widget
{
    private const int Count = 6;
    private const float Gap = 12;
    private const float CardHeight = 88;

    private float time;

    protected override void Update(float seconds) => time += seconds;

    protected override void Draw(Canvas canvas)
    {
        // At a width of 800 the step is 406, so the cards are 394 wide and the second column ends
        // exactly at 800.
        var step = (Bounds.Width + Gap) / 2;
        for (var index = 0; index < Count; index++)
        {
            var (row, column) = Math.DivRem(index, 2);
            // The opacity swings between 0.04 and 0.14. Cards with the same sum of row and column
            // share a phase, so the light moves diagonally.
            var light = Color.White.Faded(0.09f + 0.05f * MathF.Sin(5 * time - 0.8f * (row + column)));
            var card = new Rect(column * step, row * (CardHeight + Gap), step - Gap, CardHeight);
            canvas.Box(card, new BoxStyle(light, 20));
            canvas.Box(new Rect(card.X + 12, card.Y + 11, 66, 66), new BoxStyle(light, 16));
            canvas.Box(new Rect(card.X + 94, card.Y + 34, 170, 20), new BoxStyle(light, 10));
        }
    }
}
