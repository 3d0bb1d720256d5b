namespace Vantaro;

/// <summary>Colour tells what to do: orange is the next step, white is chosen, green is yours, gold is a gift. All else is navy.</summary>
public static class Palette
{
    public static readonly Color Navy = Color.Hex(0x1F2A78);
    public static readonly Color Night = Color.Hex(0x10124A);
    public static readonly Color Ink = Color.Hex(0x1A1360);
    public static readonly Color Shadow = Color.Hex(0x05062A, 0.45f);
    public static readonly Color Pale = Color.Hex(0xD6DEFF);
    public static readonly Color Quiet = Color.Hex(0xAEB8EE);
    public static readonly Color Orange = Color.Hex(0xFF5A36);
    public static readonly Color Blue = Color.Hex(0x3E9BFF);
    public static readonly Color Teal = Color.Hex(0x1FC8B8);
    public static readonly Color Green = Color.Hex(0x3FD46B);
    public static readonly Color Energy = Color.Hex(0x7CFF9B);
    public static readonly Color Gold = Color.Hex(0xFFC62E);
    public static readonly Color Yellow = Color.Hex(0xFFD64A);
    public static readonly Color Red = Color.Hex(0xFF5A5A);
}
