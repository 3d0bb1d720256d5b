/*
 * Checks what guides the player's eye: the tutorial overlay, the highlighter that lifts a widget
 * over a dialog, the pointing hand and the speech bubble. The constructor shows two buttons, and
 * IsReached asks which widget a touch at a button's centre would get, without pressing it.
 */
namespace Vantaro.Tests;

public sealed class HighlightTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly Button wanted = new Button("WANTED").At(100, 100, 200, 80);
    private readonly Button other = new Button("OTHER", kind: ButtonKind.Orange).At(100, 400, 200, 80);

    public HighlightTests()
    {
        game.Scene.Add(new WidgetView(new Widget { wanted, other }));
        Run.Frames(1, game);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Under_the_tutorials_highlight_only_its_widget_takes_pointer_and_keys()
    {
        var overlay = game.Navigation.Layer<HighlightDisplayObject>();
        // The overlay is the sole layer in the history, and a plain Pop leaves the last layer in
        // place, so force is needed to close it.
        wanted.OnPress = () => game.Navigation.Pop(force: true);
        overlay.ItemToHighlight = wanted;
        game.Navigation.PushModal(overlay);
        Run.For(0.5f, game);

        Assert.Equal([wanted], game.Ui.Focus.Reachable);
        Assert.False(IsReached(other));
        game.Tap(wanted);

        Assert.True(IsReached(other));
        Assert.Null(overlay.ItemToHighlight);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_lifted_widget_goes_back_when_its_time_is_up_or_the_highlighter_is_switched_off(bool isCutShort)
    {
        var (highlighter, calls) = (game.Scene.Add(new ElementHighlighter()), 0);
        game.Dialog.ShowOk("", "Covered", "Ok");
        highlighter.HighlightItem(wanted, () => calls++, 0.5f);
        Run.For(0.4f, game);
        Assert.True(IsReached(wanted));

        // When cut short, this switches the highlighter off for a moment, and the check follows at
        // 0.42 seconds, before the time of 0.5 is up, so the callback must stay silent. Otherwise
        // the check comes at 0.55 and expects one call.
        highlighter.IsEnabled = !isCutShort;
        highlighter.IsEnabled = true;
        Run.For(isCutShort ? 0.02f : 0.15f, game);

        Assert.Equal((false, isCutShort ? 0 : 1), (IsReached(wanted), calls));
    }

    [Theory]
    [InlineData(0.5f, 0.5f)]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    public void The_hand_swings_to_its_widget_and_back(float seconds, float shareOfDisplacement)
    {
        // The hand starts at the full displacement, reaches the widget after one second and is
        // back after two, so at 0.5 it is 30, 20 away.
        var pointer = game.Scene.Add(new PointTo());
        pointer.StartPointing(wanted, new Vector2(60, 40));

        Run.For(seconds, game);

        var tip = Vector2.Transform(pointer.Hand.Bounds.Size * pointer.Hand.Pivot, pointer.Hand.ToScreen);
        Assert.InRange(Vector2.Distance(wanted.ScreenRect.Center + new Vector2(60, 40) * shareOfDisplacement, tip), 0, 1);
    }

    [Theory]
    [InlineData(1270, 400)]
    [InlineData(10, 5)]
    public void A_bubble_at_the_edge_leans_into_the_screen_and_ends_in_time(float x, float y)
    {
        var speaker = new Transform { LocalPosition = game.Scene.Camera.ScreenToWorld(new Vector2(x, y), 5, game.Ui.Size) };
        var notification = game.Scene.Add(new UINotification());

        notification.ShowOnTransform(speaker, Vector3.Zero, "Good shot!", 1);
        Run.For(0.9f, game);
        var rect = notification.Bubble.ScreenRect;
        // For x = 1270 the speaker is 630 from the middle, so the bubble's centre must be less
        // than 590 from it.
        Assert.True(rect.Y >= 0 && Math.Abs(rect.Center.X - 640) < Math.Abs(x - 640) - 40, $"{rect}");

        Run.For(0.2f, game);
        Assert.False(game.Shows("Good shot!"));
    }

    private bool IsReached(Widget widget) => game.Ui.WidgetAt(widget.ScreenRect.Center) == widget;
}
