using System.Diagnostics;

namespace Vantaro.Desktop;

/// <summary>Taps its way to a screen by what stands on the buttons. It runs in real time, so that a server's replies can come.</summary>
public sealed class ScreenWalk(Game game, Launch launch)
{
    private const float LongestWait = 60;

    /// <summary>So long a widget must have been there: it has slid into its place by then.</summary>
    private const float SecondsToSettle = 0.5f;

    private IEnumerable<Widget> Shown => game.Ui.Roots.SelectMany(root => root.Tree()).Where(widget => widget.IsShown);

    private string ShownTexts => string.Join(" | ", Shown.OfType<Label>().Select(label => label.Text).Where(text => text.Length > 0));

    public void Tap(string text) => game.Input.PostTap(WaitFor(text, CanBeTapped).ScreenRect.Center * game.Ui.PixelsPerUnit);

    public void Type(string text)
    {
        RunUntil("A field to type in", () => game.Ui.Focus.Current is TextField);
        game.Input.Post(InputEvent.Typed(text));
    }

    /// <returns>All texts on the screen.</returns>
    public string WaitFor(string text)
    {
        WaitFor(text, _ => true);
        return $"Shown: {ShownTexts}";
    }

    /// <summary>Waits for a match, and plays it with a beginner's timing, so that the rallies end.</summary>
    /// <returns>The score, the own points first, and the most strokes in one of the rallies.</returns>
    public string Play(int points)
    {
        RunUntil("A match", () => game.Scene.Find<TableTennisClassic>() is not null);
        var rules = game.Scene.Find<TableTennisClassic>()!;
        game.Scene.Add(new ScriptedPlayer(game.Options.Seed) { TimingSpread = 0.1f });
        var strokes = 0;
        for (var point = 1; point <= points && !rules.IsGameWon; point++)
        {
            RunUntil($"Point {point}", () =>
            {
                strokes = Math.Max(strokes, rules.NumShotsInPoint);
                return rules.IsGameWon || rules.Score[0].TotalPoints + rules.Score[1].TotalPoints >= point;
            });
        }
        return $"Score: {rules.ScoreString}, longest rally: {strokes}";
    }

    private static bool Has(Widget widget, string text) => widget.Name == text || (widget is Label label && label.Text.Contains(text));

    private bool CanBeTapped(Widget widget)
        => !game.Ui.IsInputBlocked && game.Ui.WidgetAt(widget.ScreenRect.Center) is Control control && widget.IsInside(control);

    private Widget WaitFor(string text, Func<Widget, bool> isReady)
    {
        Widget? found = null;
        var settled = 0f;
        RunUntil($"'{text}'", () =>
        {
            found = Shown.LastOrDefault(widget => Has(widget, text) && isReady(widget));
            settled = found is null ? 0 : settled + ScratchGame.FrameSeconds;
            return settled >= SecondsToSettle;
        });
        return found!;
    }

    private void RunUntil(string what, Func<bool> hasCome)
    {
        var watch = Stopwatch.StartNew();
        for (var seconds = 0f; seconds < LongestWait; seconds += ScratchGame.FrameSeconds)
        {
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, seconds - watch.Elapsed.TotalSeconds)));
            launch.Frame(game, ScratchGame.FrameSeconds);
            if (hasCome())
                return;
        }
        throw new StartException($"{what} did not come within {LongestWait} s. The screen shows: {ShownTexts}");
    }
}
