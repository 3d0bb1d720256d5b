/*
 * Checks the stack of screens and dialogs that a NavigationManager keeps, and the change from one
 * scene to the next. Page is a minimal layer whose State shows whether it is entered or merely
 * visible; the State of the test joins those of a, b and c. The constructor puts a at the bottom,
 * so the history starts at 1. Later tests load scenes through game.ScreenNavigation and route
 * requests to screens.
 */
namespace Vantaro.Tests;

public sealed class NavigationTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly Page a = new("A");
    private readonly Page b = new("B");
    private readonly Page c = new("C");
    private readonly NavigationManager navigation;

    public NavigationTests() => navigation = game.Scene.Add(new NavigationManager(a));

    public void Dispose() => game.Dispose();

    /// <summary>The entered page in capitals, those that are only seen in small letters.</summary>
    private string State => string.Concat(new[] { a, b, c }.Select(page => page.State));

    [Theory]
    [InlineData("push B", "B", 2, 1)]
    [InlineData("push A", "A", 1, 0)]
    [InlineData("modal B", "aB", 2, 1)]
    [InlineData("modal B, pop", "A", 1, 2)]
    [InlineData("push B, replace C, pop", "A", 1, 3)]
    [InlineData("pop", "A", 1, 0)]
    [InlineData("force", "", 0, 1)]
    [InlineData("force, replace B", "B", 1, 2)]
    [InlineData("path", "", 3, 2)]
    [InlineData("path, pop", "B", 2, 3)]
    [InlineData("modal B, push C", "C", 3, 2)]          // nothing shows through a screen
    [InlineData("modal B, push C, pop", "aB", 2, 3)]
    [InlineData("push B, modal C, close B", "aC", 2, 2)] // a screen closes itself, not the dialog that has come up over it
    [InlineData("push B, close B, close B", "A", 1, 2)]
    public void Only_the_top_layer_is_entered(string steps, string state, int size, int changes)
    {
        var told = 0;
        // Counts changes of the top layer. Pushing the page that is on top, or popping the last
        // one without force, must not be told; nor is closing B beneath the dialog C.
        navigation.OnLayerChanged += () => told++;

        foreach (var step in steps.Split(", "))
        {
            // The page is chosen by the step's last letter. For pop, force and path this yields c,
            // which those steps do not use.
            var page = step[^1] switch { 'A' => a, 'B' => b, _ => c };
            Action act = step.Split(' ')[0] switch
            {
                "push" => () => navigation.Push(page),
                "modal" => () => navigation.PushModal(page),
                "close" => page.Close,
                "replace" => () => navigation.ReplaceOnTop(page),
                "path" => () => navigation.PushLayers([b, c], shouldEnableLast: false),
                _ => () => navigation.Pop(force: step == "force"),
            };
            act();
        }

        Assert.Equal((state, size, changes), (State, navigation.HistorySize, told));
    }

    [Fact]
    public void One_press_of_the_back_key_closes_one_screen_whatever_their_order_in_the_frame()
    {
        // Registering c ahead of b is meant to vary their order in the frame. If c closed and left
        // the key unclaimed, b would be on top in the same frame and close as well.
        navigation.Register(c);
        navigation.PushLayers([b, c]);

        game.Press(Key.Escape);
        Assert.Equal("B", State);
        Assert.False(game.Input.WasBackPressed);

        navigation.EnableEscape = false;
        game.Press(Key.Escape);
        Assert.Equal("B", State);

        navigation.EnableEscape = true;
        game.Tap("back");
        game.Press(Key.Escape);
        // One of these two presses closes B; the other finds A alone and leaves it, as the last
        // screen stays.
        Assert.Equal("A", State);
    }

    [Fact]
    public void A_screen_opens_on_its_orange_button_and_comes_back_with_the_focus_where_it_was()
    {
        Run.Frames(1, game);
        game.Press(Key.Down);
        navigation.Push(b);
        Run.Frames(1, game);
        Assert.Equal("B first", game.Focused);

        game.Press(Key.Down);
        game.Press(Key.Escape);
        Assert.Equal("A second", game.Focused);

        // A screen that is uncovered gets its old focus back, but one that is pushed again starts
        // on its orange button, even though it was left on its second.
        navigation.Push(b);
        Run.Frames(1, game);
        Assert.Equal("B first", game.Focused);
    }

    [Fact]
    public void A_screen_pushed_over_a_dialog_can_be_used()
    {
        navigation.PushModal(b);
        game.Dialog.ShowOk("", "Go to the store?", "Ok");
        navigation.Push(c);

        game.Tap("C first");

        Assert.Equal("C first", game.Focused);
    }

    [Fact]
    public void Only_the_last_load_of_a_paused_scene_happens_and_nothing_can_be_pressed_meanwhile()
    {
        var wanted = new GameScene();
        navigation.Push(b);
        game.Clock.TimeScale.IsPaused = true;

        // The function that makes a scene runs later, behind the cover, so a replaced load must
        // never call it; here the call would throw.
        game.ScreenNavigation.LoadScene(() => throw new InvalidOperationException("This load was replaced."));
        Run.For(0.2f, game);
        game.ScreenNavigation.LoadScene(() => wanted);
        game.Press(Key.Escape);
        // During the load Escape does not close B and nothing has the focus. The pause is lifted
        // as well.
        Assert.Equal(("B", null, 1f), (State, game.Focused, game.Clock.TimeScale.Value));

        Run.For(0.3f, game);
        Assert.Same(wanted, game.Scene);
        Assert.NotSame(navigation, game.Navigation);
        Assert.Empty(game.ShownTexts);
    }

    [Fact]
    public void A_slow_scene_is_made_behind_a_full_cover_and_its_long_first_frame_does_not_skip_the_fade()
    {
        var (old, next) = (game.Scene.Add(new NavigationManager()), new GameScene());
        next.Add(new NavigationManager());
        var lastDrawnCover = 0f;

        game.ScreenNavigation.LoadScene(() => next);
        for (var frame = 0; frame < 20 && game.Scene != next; frame++)
        {
            // Read before the frame runs, since that frame may exchange the scene. The last value
            // kept is therefore the cover that was on screen while the new scene was made.
            lastDrawnCover = old.Loading!.Root.Alpha;
            game.Frame(0.04f);
        }
        // A whole second in one frame would finish the fade if it counted in full; at least half
        // the cover must remain.
        game.Frame(1);

        Assert.Equal(1, lastDrawnCover);
        Assert.InRange(game.Navigation.Loading!.Root.Alpha, 0.5f, 1);
    }

    [Fact]
    public void The_loading_text_gains_a_dot_at_a_time_and_starts_over()
    {
        var label = new Label();
        game.Scene.Add(new LoadingText(label, "Loading"));
        var texts = new List<string>();

        // Each wait is slightly longer than the second or so that a dot takes, so a reading does
        // not fall on the change itself. After three dots the text starts again without any.
        for (var step = 0; step < 5; step++)
        {
            texts.Add(label.Text);
            Run.For(1.1f, game);
        }

        Assert.Equal(["Loading", "Loading.", "Loading..", "Loading...", "Loading"], texts);
    }

    [Fact]
    public void A_request_opens_its_screen_only_in_a_scene_that_has_a_route_for_it()
    {
        Assert.False(navigation.Open(new PageRequest(b)));

        navigation.Route<PageRequest>(request => navigation.Push(request.Page));

        Assert.True(navigation.Open(new PageRequest(c)));
        // B is absent, so the request that found no route was dropped and not kept for later.
        Assert.Equal("C", State);
    }

    [Fact]
    public void Taking_back_one_request_to_the_menu_leaves_the_other()
    {
        var wishes = game.ScreenNavigation.MenuParams;
        wishes.ShowCareer = true;
        wishes.MultiplayerPush = false;

        Assert.True(game.ScreenNavigation.TakeMenuParams().ShowCareer);
        // Taking the wishes also clears them, so the menu follows a wish once.
        Assert.False(game.ScreenNavigation.TakeMenuParams().ShowCareer);
    }

    private sealed record PageRequest(Page Page) : ScreenRequest;

    private sealed class Page(string name) : UILayer
    {
        /// <summary>
        /// Entered comes first because it is the stronger state; a page beneath a dialog is active
        /// without being entered.
        /// </summary>
        public string State => IsEntered ? name : IsActive ? name.ToLowerInvariant() : "";

        protected override Widget Build() => new Widget
        {
            new ScreenHeader(name),
            new Button($"{name} first", kind: ButtonKind.Orange).At(24, 200, 400, 80),
            new Button($"{name} second").At(24, 300, 400, 80),
        };
    }
}
