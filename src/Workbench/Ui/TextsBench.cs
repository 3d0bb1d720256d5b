/*
 * Puts labels to the test in two columns on a backdrop. The left one, made with Left, goes through
 * styles, scripts and colour codes and then repeats one line at growing sizes. The right one, made
 * with Framed, puts texts into boxes that get too narrow or too low for them.
 */
namespace Vantaro.Workbench;

/// <summary>Texts at all sizes, in all scripts, and in rooms that are too small for them.</summary>
public sealed class TextsBench : Bench
{
    /// <summary>
    /// Framed at widths of 500, 260 and 130 with the same height, so that width alone makes the
    /// difference.
    /// </summary>
    private const string LongName = "Maximiliane Wiśniewska";

    /// <summary>
    /// The repeated line has the sizes 18, 21, 24, 27, 30 and 33, from 18 + 3 * step.
    /// </summary>
    public override void Build(Game game) => game.Scene.Add(new WidgetView(new Widget
    {
        WidgetsBench.Backdrop(),
        new Column(10, Align.Start)
        {
            Left("VANTARO", TextStyles.Logo),
            Left("SETTINGS 装备商店", TextStyles.Title),
            Left("完美! Perfect", TextStyles.Word(62, Color.Hex(0x7CFF6B))),
            Left("Łukasz Dvořák, Gülşen, Nguyễn, Søren", TextStyles.Display(34)),
            Left("Пётр 击败 Jisu 以获胜! 11 分", TextStyles.Display(34)),
            Left("Win [FFFF00]150 tokens[-] and [00FF00]3 stars[-]", TextStyles.Display(34)),
        }.With(Enumerable.Range(0, 6).Select(step => Left("Quick brown fox, Łódź, 乒乓球 0123456789", TextStyles.Body(18 + 3 * step))))
            .At(24, 24, 700, 672),
        new Column(12, Align.Start)
        {
            Framed(LongName, 500, 48),
            Framed(LongName, 260, 48),
            Framed(LongName, 130, 48),
            Framed("A longer text breaks at its blanks, and gets smaller until all of its lines fit into the box.", 500, 130),
            Framed("较长的中文句子在任何两个字之间都可以换行，但是标点符号不会出现在一行的开头。", 500, 130),
            Framed("What is too long even at the smallest size loses its last lines, and says so with three dots at the end.", 300, 72),
        }.At(756, 24, 500, 672),
    }));

    private static Label Left(string text, TextStyle style) => new(text, style, Align.Start);

    /// <summary>
    /// The height decides whether the text may break: a box of 48 keeps it on one line, those of 72
    /// and 130 let it wrap. All ask for size 34, which is more than most of them have room for.
    /// </summary>
    private static Box Framed(string text, float width, float height)
        => new Box(Boxes.Well) { new Label(text, TextStyles.Display(34)) { Wraps = height > 60 } }.Padded(12, 4).Sized(width, height);
}
