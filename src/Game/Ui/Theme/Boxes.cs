namespace Vantaro;

/// <summary>The game's kinds of boxes. <c>Rounded</c> gives any of them another radius.</summary>
public static class Boxes
{
    private const float Round = 1000;

    /// <summary>Navy glass: panels, cards, tiles and rows.</summary>
    public static readonly BoxStyle Glass = new BoxStyle(Color.Hex(0x1F2A78, 0.92f), Color.Hex(0x182060, 0.92f), 20)
        .Lined(Color.White.Faded(0.16f), 2).Shadowed(Palette.Shadow, 12, 4);

    /// <summary>A darker hollow in a panel.</summary>
    public static readonly BoxStyle Well = new BoxStyle(Color.Hex(0x0E1440, 0.7f), 20).Lined(Color.White.Faded(0.1f), 2);

    public static readonly BoxStyle Pill = new BoxStyle(Color.Hex(0x0E1440, 0.82f), Round).Lined(Color.White.Faded(0.16f), 2);
    public static readonly BoxStyle Dialog = Plate(0x2A3794, 0x182062, 28).Shadowed(Palette.Shadow, 32, 12) with { LineWidth = 0 };

    /// <summary>The table's blue.</summary>
    public static readonly BoxStyle Band = new(Color.Hex(0x429FFF), Color.Hex(0x2A80E4), 28) { BottomRadius = 0 };

    public static readonly BoxStyle White = new BoxStyle(Color.White, Color.Hex(0xE6EBFF), 20).Shadowed(Palette.Shadow, 10, 3);
    public static readonly BoxStyle Yours = Plate(0x2FCB6E, 0x179A4E).Lined(Color.White.Faded(0.75f), 3);
    public static readonly BoxStyle Gold = Plate(0xFFD64A, 0xFF9E2E, 22).Lined(Color.White.Faded(0.5f), 3);
    public static readonly BoxStyle Blue = Plate(0x5B7BFF, 0x3A4FE8, 16);
    public static readonly BoxStyle Violet = Plate(0xB06BFF, 0x7B3FE8, 16);

    /// <summary>Your side of a match.</summary>
    public static readonly BoxStyle Coral = Plate(0xFF7A4A, 0xF0452E);

    /// <summary>The rival's side.</summary>
    public static readonly BoxStyle Teal = Plate(0x1FC8B8, 0x0E8FA0);

    public static readonly BoxStyle Track = new BoxStyle(Color.Hex(0x0A0F36), Round).Lined(Color.White.Faded(0.08f), 1.5f);
    public static readonly BoxStyle GreenFill = new(Color.Hex(0x7CF59A), Color.Hex(0x2FC862), Round);
    public static readonly BoxStyle GoldFill = new(Color.Hex(0xFFE27A), Color.Hex(0xFFAE2E), Round);
    public static readonly BoxStyle RedFill = new(Color.Hex(0xFF8080), Color.Hex(0xE8414E), Round);
    public static readonly BoxStyle BlueFill = new(Color.Hex(0x6CC0FF), Color.Hex(0x3A8CFF), Round);

    /// <summary>A bright plate in any two colours, with the usual line and shadow.</summary>
    public static BoxStyle Plate(uint top, uint bottom, float radius = 20)
        => new BoxStyle(Color.Hex(top), Color.Hex(bottom), radius).Lined(Color.White.Faded(0.25f), 2).Shadowed(Palette.Shadow, 10, 3);
}
