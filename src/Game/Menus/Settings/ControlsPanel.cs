/*
 * Shows the same list of moves on two tabs, one for pointer and one for keys. The constructor
 * calls Page twice with a selector that picks the matching text, and gives each page to its tab
 * button. The buttons go into the UITabController, while their layers are added to the panel
 * itself.
 */
namespace Vantaro;

/// <summary>The controls of a match, with a tab for each way of playing.</summary>
public sealed class ControlsPanel : Panel
{
    /// <summary>
    /// The order here is the order of the rows on both tabs, and a new entry appears on both.
    /// </summary>
    private static readonly ImmutableArray<Move> Moves =
    [
        new("serve", "Serve", "Tap to toss, swipe up at the top of the toss", "Space to toss, Space at the top of the toss"),
        new("topspin", "Topspin", "Swipe up just as the white ring closes", "Space just as the white ring closes"),
        new("backspin", "Backspin", "Swipe down", "Hold Down, then Space"),
        new("target", "Aim", "Slant the swipe", "Hold Left or Right"),
        new("pause", "Pause", "The button at the top left", "Escape"),
        new("chat", "Chat", "Online: the button at the bottom", "Online: C"),
    ];

    public ControlsPanel()
    {
        var pointer = new UITabButton("Mouse or finger", Page(move => move.ByPointer));
        var keys = new UITabButton("Keys", Page(move => move.ByKeys));
        this.With(
            new Label("How to play", TextStyles.Display(30).Colored(Palette.Yellow), Align.Start).At(28, 18, 230, 56),
            new UITabController(pointer, keys) { IsDefault = true }.At(272, 18, 416, 56),
            pointer.Layer,
            keys.Layer);
    }

    /// <summary>
    /// Six rows of 44 fill the height of 264 exactly, so a seventh move needs lower rows or a
    /// taller page.
    /// </summary>
    private static Column Page(Func<Move, string> howTo) => new Column(0).At(28, 86, 660, 264).With(Moves.Select(move => new Row(12)
    {
        new Sprite(move.Icon).Sized(36),
        new Label(move.Name, TextStyles.Display(26), Align.Start).Sized(130, 36),
        new Label(howTo(move), TextStyles.Body(), Align.Start).Growing(),
    }.Sized(0, 44)));

    private sealed record Move(string Icon, string Name, string ByPointer, string ByKeys);
}
