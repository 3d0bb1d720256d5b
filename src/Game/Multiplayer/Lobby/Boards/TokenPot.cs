/*
 * Draws a pile of fifteen tokens whose state follows from one number, the share of the filling
 * that has passed. Fill animates that share from 0 to 1. Show turns it into glow, price and sound,
 * and DrawTokens places the tokens by the same StartOf, so the price rises as a token touches the
 * pile.
 */
namespace Vantaro;

/// <summary>The prize between the boards: tokens fly in from both sides and pile up, while the number under them counts.</summary>
public sealed class TokenPot : Widget
{
    public const float Width = 304;
    public const float Height = 260;

    private const int Rows = 5;
    private const int Count = Rows * (Rows + 1) / 2;
    private const float TokenSize = 58;
    private const float PileBottom = 146;

    /// <summary>The share of the whole filling for which one token is in the air.</summary>
    private const float FlightShare = 0.35f;

    private readonly Label potLabel = new("", TextStyles.Display(84).Outlined(Color.Hex(0x47209A), 5, 5));
    private readonly Sprite glow = new("glow") { Color = Palette.Gold };
    private string sprite = "";
    private float filled;
    private int landed;

    public TokenPot() => this.With(glow.Around(Width / 2, 110, 380, 380), new Drawing(DrawTokens), potLabel.At(0, 172, Width, 88));

    public void Fill(RoomInfo room, float delay, float seconds)
    {
        sprite = room.CoinSprite;
        IsVisible = true;
        Show(0, room.Prize);
        Animate(nameof(Fill), seconds, share => Show(share, room.Prize)).After(delay);
    }

    /// <summary>
    /// Starts are spread over the first 0.65 of the filling: token 0 sets out at 0, token 7 at
    /// 0.325 and token 14 at 0.65, which leaves the last one its whole flight of 0.35.
    /// </summary>
    private static float StartOf(int token) => (1 - FlightShare) * token / (Count - 1);

    private void Show(float share, int prize)
    {
        filled = share;
        glow.Alpha = 0.8f * share;
        var count = 0;
        // The small allowance keeps rounding from leaving the last token uncounted at share 1.
        while (count < Count && StartOf(count) + FlightShare <= share + 0.001f)
            count++;
        potLabel.IsVisible = count > 0;
        if (count > landed)
        {
            // Multiplying as long avoids overflow, and dividing last keeps the end exact: a prize
            // of 1000 gives 466 after 7 tokens and 1000 after 15.
            potLabel.Text = QVFormat.FormatPrice((long)prize * count / Count);
            potLabel.Pop(1.12f, 0.15f);
            Ui?.App.Audio.Play(count == Count ? "purchase" : "coin");
        }
        landed = count;
    }

    private void DrawTokens(Canvas canvas, Rect area)
    {
        var token = 0;
        for (var row = 0; row < Rows; row++)
        {
            for (var place = 0; place < Rows - row; place++, token++)
            {
                var way = MathEx.Clamp01((filled - StartOf(token)) / FlightShare);
                var from = new Vector2(token % 2 == 0 ? -60 : area.Width + 60, 70);
                var to = new Vector2(area.Center.X + 46 * (place - (Rows - row - 1) / 2f), PileBottom - 24 * row);
                // The path is lifted by 420 * way * (1 - way): 105 halfway, nothing at either end.
                var center = Vector2.Lerp(from, to, way) - Vector2.UnitY * 420 * way * (1 - way);
                if (way > 0)
                    canvas.Sprite(sprite, Rect.Around(center, new Vector2(TokenSize * Math.Min(1, 0.4f + 2 * way))), Color.White);
            }
        }
    }
}
