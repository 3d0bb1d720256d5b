/*
 * Checks the labels that a player can see for cut text, letters without a font, text off the
 * screen and text on other text. InAllWindows gives the game one window shape after another, has
 * Find inspect each and then restores the game's own. Find compares labels by their SeenPart, and
 * both walk a label's ancestors through Lineage.
 */
namespace Vantaro.Tests;

/// <summary>Finds texts that a player could not read. What lies under the topmost modal widget doesn't count.</summary>
public static class TextFaults
{
    public static List<string> InAllWindows(TestGame game)
    {
        var own = game.Screen;
        var faults = new List<string>();
        foreach (var screen in new Screen[] { new(1280, 720), new(1920, 1080), new(2560, 1080), new(1024, 768) })
        {
            game.Screen = screen;
            // Find is lazy; AddRange runs it to its end here, while this screen is still set.
            faults.AddRange(Find(game).Select(fault => $"{screen.Width} x {screen.Height}: {fault}"));
        }
        game.Screen = own;
        game.Ui.Arrange();
        return faults;
    }

    public static IEnumerable<string> Find(TestGame game)
    {
        var widgets = game.ShownWidgets.ToList();
        // Widgets come from below, so the last modal one is the topmost. Without one the index is
        // -1 and Skip drops nothing.
        var labels = widgets.Skip(widgets.FindLastIndex(widget => widget.IsModal)).OfType<Label>()
            .Where(label => label.Text.Length > 0 && Lineage(label).All(widget => widget.Alpha > 0.1f))
            .ToList();
        var screen = new Rect(Vector2.Zero, game.Ui.Size).Grown(0.5f);

        foreach (var (index, label) in labels.Index())
        {
            var seen = SeenPart(label);
            if (label.Layout.IsCut)
                yield return $"{label} is cut off";
            if (label.Layout.Letters.ToArray().Any(letter => letter.IsStandIn))
                yield return $"{label} has a letter that no font has";
            // A union larger than the screen means that the text sticks out somewhere. A text that
            // a list clips away entirely is spared.
            if (!seen.IsEmpty && screen.Union(seen).Size.Length() > screen.Size.Length() + 0.01f)
                yield return $"{label} leaves the screen";
            // Starting after this label reports each pair once.
            foreach (var other in labels.Skip(index + 1).Where(other => IsPopUp(other) == IsPopUp(label) && SeenPart(other).Overlaps(seen)))
                yield return $"{label} overlaps {other}";
        }
    }

    /// <summary>It may lie on the edge of a screen for a moment.</summary>
    private static bool IsPopUp(Label label) => label.FindParent<AchievementBanner>() is not null;

    /// <summary>Without the air above and below the letters, and without what a list clips.</summary>
    private static Rect SeenPart(Label label)
    {
        var letters = label.TextRect.Inset(new Edges(0.5f, 0.16f * label.Layout.FittedSize)).Transformed(label.ToScreen);
        return Lineage(label).Where(widget => widget.Clips).Aggregate(letters, (rect, clip) => rect.Intersect(clip.ScreenRect));
    }

    private static IEnumerable<Widget> Lineage(Widget widget) => widget.Parent is null ? [widget] : Lineage(widget.Parent).Append(widget);
}
