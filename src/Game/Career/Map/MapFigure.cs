namespace Vantaro;

/// <summary>The player on the map, with a name plate under the feet.</summary>
public sealed class MapFigure : Widget
{
    public static readonly Vector2 PortraitSize = new(170, 214);

    private const float HopLength = 48;
    private const float HopHeight = 16;
    private const float SoleMargin = 8;

    private const float PlateRoom = 400;
    private const float EdgeMargin = 24;

    private readonly Picture body;
    private readonly Pill plate = new("", "", 30) { Style = Boxes.Yours.Rounded(15) };

    public MapFigure(Texture portrait)
    {
        body = new Picture(portrait).At(-PortraitSize.X / 2, SoleMargin - PortraitSize.Y, PortraitSize.X, PortraitSize.Y);
        plate.Label.Style = TextStyles.Display(20).Outlined(ButtonKind.Green.Lip, 1.6f, 1);
        plate.Label.ObeysMarks = false;
        this.At(0, 0, 1, 1).With(body, new Row { plate }.At(-PlateRoom / 2, 0, PlateRoom, 30));
    }

    public string PlayerName
    {
        get => plate.Label.Text;
        set => plate.Label.Text = value;
    }

    public void StandAt(Vector2 feet) => (Offset, body.Offset) = (feet, Vector2.Zero);

    /// <summary>Puts it at a share of the way, which it takes in whole hops.</summary>
    public void Hop(Vector2 from, Vector2 to, float share)
    {
        var hops = MathF.Ceiling(Vector2.Distance(from, to) / HopLength);
        Offset = Vector2.Lerp(from, to, share);
        body.Offset = new Vector2(0, -HopHeight * Math.Abs(MathF.Sin(MathF.PI * hops * share)));
    }

    /// <summary>A long name keeps off the edges of the map.</summary>
    protected override void ArrangeChildren()
    {
        base.ArrangeChildren();
        var reach = plate.Bounds.Width / 2 + EdgeMargin;
        plate.Offset = new Vector2(Math.Clamp(Offset.X, reach, MapLayout.BoardWidth - reach) - Offset.X, 0);
    }
}
