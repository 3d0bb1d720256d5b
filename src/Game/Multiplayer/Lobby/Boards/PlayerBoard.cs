/*
 * Builds a card from a live portrait, a plate with the texts and a badge square left free for the
 * subclass. A subclass passes its data to Fill and may add to Details. The card is only a widget,
 * placed by the lobby, while this component keeps the portrait running behind it, so both have to
 * be in use.
 */
namespace Vantaro;

/// <summary>One of the lobby's two boards: a living figure that rises over its plate, above name, wins and rating.</summary>
public abstract class PlayerBoard : GameComponent
{
    public const float Width = 280;
    public const float Height = 404;

    private const float TurnDegrees = 20;

    /// <summary>The square before the name, for a flag or a player's picture.</summary>
    protected static readonly Rect Badge = new(26, 264, 46, 46);

    private static readonly Vector2 FigureSize = new(400, 336);

    private readonly CharacterPortrait portrait;
    private readonly Label name = new("", TextStyles.Display(30), Align.Start) { ObeysMarks = false };
    private readonly Label wins = new("", TextStyles.Body(20), Align.Start);
    private readonly Label rating = new("", TextStyles.Display(23).Colored(Color.Hex(0xFFE27A)), Align.Start);

    protected PlayerBoard(Game game, bool isLeft)
    {
        // Starts without an outfit; Fill dresses the figure once the player is known.
        portrait = Add(new CharacterPortrait(game, Outfit.Nothing, PortraitFraming.HalfLength, 400, 336, Gesture.RacketUp));
        // The sign turns the left and right figures by 20 degrees in opposite directions, as
        // mirror images.
        portrait.Character.Transform.Rotation = QuaternionEx.AngleAxis(isLeft ? -TurnDegrees : TurnDegrees, Vector3.UnitY);
        // The figure is wider than the card: (280 - 400) / 2 = -60, so it stands out by 60 on both
        // sides, and by 72 at the top. Its lower edge is at -72 + 336 = 264, and the pivot there
        // keeps that edge still when it is scaled.
        Figure = new Picture(portrait.Texture) { Pivot = new Vector2(0.5f, 1) }
            .At((Width - FigureSize.X) / 2, -72, FigureSize.X, FigureSize.Y);
        Place = new LeaderboardPositionDisplay(game, textSize: 20, Align.End);
        Details = new Widget
        {
            name.At(80, 266, 178, 42),
            wins.At(28, 314, 96, 28),
            Place.At(124, 314, 134, 28),
            rating.At(28, 348, 226, 30),
        };
        // The order matters: the dark plate begins at 254 and comes after the figure, so it covers
        // the figure's last 10 units, where the picture is cut off.
        Card = new Box(Plate(0x3B47B0, 0x232C86))
        {
            Figure,
            new Box(new BoxStyle(Color.Hex(0x1C2670), 20).Lined(Color.White.Faded(0.16f), 2)).At(12, 254, Width - 24, 138),
            Details,
        };
    }

    /// <summary>For the lobby to place.</summary>
    public Box Card { get; }

    /// <summary>
    /// Fill doesn't set this one. It is public, so that whoever holds the board can, and it is
    /// cleared on disabling.
    /// </summary>
    public LeaderboardPositionDisplay Place { get; }

    protected Widget Figure { get; }
    protected Widget Details { get; }

    public void Act(Gesture gesture) => portrait.Character.Motion.ActOnce(gesture);

    protected static BoxStyle Plate(uint top, uint bottom) => Boxes.Plate(top, bottom, 28).Lined(Color.White.Faded(0.7f), 4);

    protected void Fill(Outfit outfit, string playerName, int winCount, float eloRating)
    {
        portrait.Dress(outfit);
        name.Text = QVFormat.ScoreNameFormat(playerName);
        wins.Text = $"Wins: {winCount}";
        rating.Text = EloRankButton.Describe(Game, eloRating);
    }

    protected override void OnDisable() => Place.Forget();

    protected override void LateUpdate()
    {
        // Copied in each frame, since hiding Figure doesn't tell the portrait, which would
        // otherwise stay live for a picture that isn't shown.
        portrait.IsLive = Figure.IsVisible;
        portrait.FitTo(FigureSize);
    }
}
