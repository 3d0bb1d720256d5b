/*
 * Lays out one side of the event screen and renders a live character into a picture on its plate.
 * The constructor places the widgets, mirrored by isOwn, and OnCreate makes the portrait and hands
 * its texture to the picture. Dress needs that portrait, so it must come after OnCreate.
 * LateUpdate keeps fitting the portrait to the figure's size.
 */
namespace Vantaro;

/// <summary>One of the two players of the event screen: the living figure outside, the skills towards the middle.</summary>
public sealed class EventCompetitor : GameComponent
{
    public const float Width = 540;
    public const float Height = 372;

    private const float PlateWidth = 240;
    private const float Overhang = 24;
    private const float TurnDegrees = 18;

    /// <summary>
    /// Taller than the plate by the overhang, and placed that much higher, so the head rises 24
    /// above the plate while the feet end level with it.
    /// </summary>
    private static readonly Vector2 FigureSize = new(320, Height + Overhang);

    private readonly bool isOwn;
    private readonly Box plate = new(PlayerPlate.Own);
    private readonly Picture figure = new();
    private CharacterPortrait portrait = null!;

    public EventCompetitor(bool isOwn)
    {
        this.isOwn = isOwn;
        // The own plate stands at 0 with the skills from 246 on; the other's stands at 540 - 240 =
        // 300 with the skills from 0 to 294. The figure is 80 wider than the plate, so it sticks
        // out by 40 on both sides.
        var plateX = isOwn ? 0 : Width - PlateWidth;
        Card = new Widget
        {
            Skills.At(isOwn ? PlateWidth + 6 : 0, 0, Width - PlateWidth - 6, Height),
            plate.At(plateX, 0, PlateWidth, Height),
            figure.At(plateX + (PlateWidth - FigureSize.X) / 2, -Overhang, FigureSize.X, FigureSize.Y),
        };
    }

    /// <summary>For the screen to place.</summary>
    public Widget Card { get; }

    public CompetitorCard Skills { get; } = new();

    public void Dress(Outfit outfit)
    {
        portrait.Dress(outfit);
        // The own plate keeps its fixed style, whatever the outfit.
        if (!isOwn)
            plate.Style = PlayerPlate.ColorsFor(outfit);
    }

    protected override void OnCreate()
    {
        var (width, height) = ((int)FigureSize.X, (int)FigureSize.Y);
        portrait = Add(new CharacterPortrait(Game, Outfit.Nothing, PortraitFraming.KneesUp, width, height, Gesture.HandsOnHips));
        portrait.IsLive = true;
        // The two sides turn by opposite angles, which keeps the pair mirrored.
        portrait.Character.Transform.Rotation = QuaternionEx.AngleAxis(isOwn ? -TurnDegrees : TurnDegrees, Vector3.UnitY);
        figure.Texture = portrait.Texture;
    }

    protected override void LateUpdate() => portrait.FitTo(FigureSize);
}
