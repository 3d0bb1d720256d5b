/*
 * Groups the three colours that a button is painted with, offers the game's ready sets, and finds
 * a set by its name. Button takes a kind apart by position when it draws, so the order top,
 * bottom, lip must hold here and in Of. A name that matches none, including one in another case,
 * gives null.
 */
namespace Vantaro;

/// <summary>The colours of a button.</summary>
public readonly record struct ButtonKind(Color Top, Color Bottom, Color Lip)
{
    /// <summary>The next step: once on a screen. It takes the focus.</summary>
    public static readonly ButtonKind Orange = Of(0xFF8A4A, 0xFF4A2E, 0xA81F1A);

    /// <summary>
    /// A Button made without a kind gets this one.
    /// </summary>
    public static readonly ButtonKind Blue = Of(0x5B7BFF, 0x3A4FE8, 0x1F2A9A);
    public static readonly ButtonKind Teal = Of(0x23D0C0, 0x0E9AA8, 0x08606E);
    public static readonly ButtonKind Violet = Of(0xB06BFF, 0x7B3FE8, 0x47209A);
    public static readonly ButtonKind Green = Of(0x5CE07A, 0x1FB84E, 0x0E6E34);
    public static readonly ButtonKind Gold = Of(0xFFD64A, 0xFF9E2E, 0xA85A0C);
    public static readonly ButtonKind Red = Of(0xFF6A72, 0xE0303E, 0x8E1626);
    /// <summary>
    /// Toggle rests on this one and shows Green while it is on.
    /// </summary>
    public static readonly ButtonKind Navy = Of(0x35439E, 0x263280, 0x141A52);
    /// <summary>
    /// Button shows it in place of its own kind while disabled.
    /// </summary>
    public static readonly ButtonKind Grey = Of(0x676E9E, 0x474E80, 0x2A2F58);

    /// <summary>For data files, which call the kinds as the code does.</summary>
    public static ButtonKind? Named(string name) => name switch
    {
        nameof(Orange) => Orange,
        nameof(Blue) => Blue,
        nameof(Teal) => Teal,
        nameof(Violet) => Violet,
        nameof(Green) => Green,
        nameof(Gold) => Gold,
        nameof(Red) => Red,
        nameof(Navy) => Navy,
        nameof(Grey) => Grey,
        _ => null,
    };

    public static ButtonKind Of(uint top, uint bottom, uint lip) => new(Color.Hex(top), Color.Hex(bottom), Color.Hex(lip));
}
