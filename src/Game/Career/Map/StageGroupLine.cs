/*
 * Draws the frame of a stage group on the career board and holds the plate, name and padlock as
 * children on top of it. The constructor works out the geometry once from the layout and the
 * group's position. SetOpen restyles only the plate, label and padlock; the bracket that Draw
 * paints keeps the group's full colour either way. The plate starts with a default style, so
 * SetOpen has to run once before it gets its look.
 */
namespace Vantaro;

/// <summary>The bracket around a group of stages, with the group's name on a plate where the way enters it.</summary>
public sealed class StageGroupLine : Widget
{
    private const float Thickness = 6;

    private readonly Color color;
    private readonly Rect bracket;
    private readonly Box plate = new(default);
    private readonly Label label;
    private readonly Widget padlock = new Box(Boxes.Plate(0x35439E, 0x1F2A78, 16)) { new Sprite("lock").Sized(18) };

    /// <param name="height">Up to the next group's line.</param>
    public StageGroupLine(StageGroupDefinition group, MapLayout layout, float height)
    {
        var place = layout.ToBoard(group.Position);
        color = group.Color;
        // The group's position is the bottom of the bracket, which is centred on the board and
        // reaches up by height: with place.Y 900 and height 300 it spans 600 to 900.
        bracket = new Rect((MapLayout.BoardWidth - layout.LineWidth) / 2, place.Y - height, layout.LineWidth, height);
        label = new Label(group.Name.ToUpperInvariant(), TextStyles.Outlined(27));
        Add(plate.Around(place.X, place.Y, 112, 46).With(label.At(11, 0, 90, 46), padlock.Around(108, 0, 30, 30)));
    }

    public void SetOpen(bool isOpen)
    {
        // A closed group is pulled 68 % towards night here, and both plate colours below derive
        // from this face, so they darken together.
        var face = isOpen ? color : Color.Lerp(color, Palette.Night, 0.68f);
        plate.Style = new BoxStyle(Color.Lerp(face, Color.White, isOpen ? 0.15f : 0), Color.Lerp(face, Palette.Night, 0.25f), 16)
            .Lined(Color.White.Faded(isOpen ? 0.7f : 0.2f), 2.5f).Shadowed(Palette.Shadow, 10, 4);
        label.Color = isOpen ? Color.White : Palette.Quiet;
        padlock.IsVisible = !isOpen;
    }

    protected override void Draw(Canvas canvas)
    {
        var edge = bracket with { Width = Thickness };
        canvas.Gradient(edge, color.WithAlpha(0), color);
        canvas.Gradient(edge.Moved(bracket.Width - Thickness, 0), color.WithAlpha(0), color);
        // Centred on the bracket's lower edge, so with Bottom 900 and a thickness of 6 the bar
        // covers 897 to 903 and closes both side edges.
        var line = new Rect(bracket.X, bracket.Bottom - Thickness / 2, bracket.Width, Thickness);
        canvas.Box(line, new BoxStyle(Color.Lerp(color, Color.Black, 0.25f), Thickness));
    }
}
