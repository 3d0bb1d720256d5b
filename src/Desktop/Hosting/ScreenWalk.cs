using System.Diagnostics;

namespace Vantaro.Desktop;

/// <summary>Taps its way to a screen by what stands on the buttons. It runs in real time, so that a server's replies can come.</summary>
public sealed class ScreenWalk(Game game, Launch launch)
{
    private const float LongestWait = 60;

    /// <summary>So long a widget must have been there: it has slid into its place by then.</summary>
    private const float SecondsToSettle = 0.5f;

    private IEnumerable<Widget> Shown => game.Ui.Roots.SelectMany(root => root.Tree()).Where(widget => widget.IsShown);

    public void Tap(string text) => game.Input.PostTap(WaitFor(text, CanBeTapped).ScreenRect.Center * game.Ui.PixelsPerUnit);

    public void WaitFor(string text) => WaitFor(text, _ => true);

    private static bool Has(Widget widget, string text) => widget.Name == text || (widget is Label label && label.Text.Contains(text));

    private bool CanBeTapped(Widget widget)
        => !game.Ui.IsInputBlocked && game.Ui.WidgetAt(widget.ScreenRect.Center) is Control control && widget.IsInside(control);

    private Widget WaitFor(string text, Func<Widget, bool> isReady)
    {
        var watch = Stopwatch.StartNew();
        var settled = 0f;
        for (var seconds = 0f; seconds < LongestWait; seconds += ScratchGame.FrameSeconds)
        {
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, seconds - watch.Elapsed.TotalSeconds)));
            launch.Frame(game, ScratchGame.FrameSeconds);
            var found = Shown.LastOrDefault(widget => Has(widget, text) && isReady(widget));
            settled = found is null ? 0 : settled + ScratchGame.FrameSeconds;
            if (settled >= SecondsToSettle)
                return found!;
        }
        var texts = Shown.OfType<Label>().Select(label => label.Text).Where(shown => shown.Length > 0);
        throw new StartException($"'{text}' did not come within {LongestWait} s. The screen shows: {string.Join(" | ", texts)}");
    }
}
