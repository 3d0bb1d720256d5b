/*
 * Lays out one player's card for the results: picture or flag, star badge, name and rating, with a
 * plate above the top edge for the winner. The constructor creates the widgets and mirrors them by
 * isLeft; later calls change texts, pictures and visibility, and may add a line. Fill puts the
 * card in its plain state, Pronounce then reveals frame and plate, and ShowWinnings swaps the
 * plate's cup for the prize.
 */
namespace Vantaro;

/// <summary>One player on the results screen. The winner's card gets a gold frame, and on it a plate with the prize.</summary>
public sealed class ResultsCard : Widget
{
    public const float Width = 380;
    public const float Height = 132;

    private readonly Box frame = new Box(BoxStyle.Ring(Palette.Yellow, 5, 28)).Hidden();
    private readonly Box plate = new Box(Boxes.Gold with { Radius = 26, Sheen = 0.2f }).Hidden();
    private readonly Sprite flag = new();
    private readonly Picture picture = new(radius: 18);
    private readonly Label name;
    private readonly Label rating;
    private readonly Label winnings = new("", PlateText(42));
    private readonly Sprite trophy = new Sprite("cup-gold").Sized(56);
    private readonly Row prize;
    private readonly Column lines;

    public ResultsCard(bool isLeft)
    {
        // The right card mirrors the left: the picture spans x 32 to 120 on the left card and 260
        // to 348 on the right, and the text turns its alignment towards it.
        var align = isLeft ? Align.Start : Align.End;
        name = new Label("", TextStyles.Outlined(42), align) { ObeysMarks = false }.Sized(220, 50);
        rating = new Label("", TextStyles.Body(24), align).Sized(220, 30);
        prize = new Row(6) { Token.Sized(54), winnings };
        lines = new Column(0) { name, rating };
        this.With(
            new Box(Boxes.Glass.Rounded(26)),
            frame.At(-2, -2, Width + 4, Height + 4),
            flag.At(isLeft ? 28 : Width - 124, 36, 96, 64),
            picture.At(isLeft ? 32 : Width - 120, 24, 88, 88),
            Star.At(isLeft ? -10 : Width - 48, 6, 58, 58),
            lines.At(isLeft ? 142 : 18, 14, 220, Height - 22),
            plate.At(0, -70, Width, 80).With(new Row(16) { trophy, new Label("WINNER!", PlateText(44)), prize }.Padded(14, 0)));
    }

    public StarBadge Star { get; } = new(textSize: 24);

    /// <summary>Where the prize flies to.</summary>
    public Sprite Token { get; } = new("token");

    /// <summary>
    /// A null elo hides the rating line. Frame, plate and prize are hidden so that a card can be
    /// filled again after a win; the flag's visibility is left to SetPicture.
    /// </summary>
    public void Fill(string playerName, int flagIndex, string? elo, string level, bool hideStar)
    {
        (name.Text, flag.SpriteName) = (playerName, GameConstants.CountryForFlag(flagIndex).SpriteName);
        (rating.Text, rating.IsVisible) = ($"Rating: {elo}", elo is not null);
        (Star.Text, Star.IsVisible) = (level, !hideStar);
        frame.IsVisible = false;
        plate.IsVisible = false;
        prize.IsVisible = false;
    }

    /// <summary>In place of the flag.</summary>
    public void SetPicture(Texture? texture) => (picture.Texture, flag.IsVisible) = (texture, texture is null);

    /// <summary>There is room for one, below the rating.</summary>
    public void AddLine(Widget line) => lines.Add(line.Sized(220, 28));

    public void Pronounce()
    {
        frame.IsVisible = true;
        plate.IsVisible = true;
        // ShowWinnings hides the cup, so it has to be brought back for a card that is used again.
        trophy.IsVisible = true;
        frame.SlideIn(Vector2.Zero, 0.3f);
        plate.SlideIn(new Vector2(0, -60), 0.25f);
        plate.Pop(from: 1.5f, 0.45f);
    }

    /// <summary>
    /// Shows only once Pronounce has made the plate visible. Called before Pronounce, it would
    /// leave cup and prize side by side.
    /// </summary>
    public void ShowWinnings(int amount)
    {
        winnings.Text = QVFormat.FormatWinnings(amount);
        (prize.IsVisible, trophy.IsVisible) = (true, false);
    }

    private static TextStyle PlateText(float size) => TextStyles.Display(size).Outlined(Color.Hex(0x9A4E08), 3, 3);
}
