/*
 * Drives buttons, lists, sliders, tabs, toggles and text inputs with scripted pointer and key
 * input and checks how they answer. Show puts a widget on the scene and runs a frame, the test
 * then drags, taps, presses or types, and Run.For lets glides and springs settle. Buttons made by
 * the Button helper write their text into pressed, so that list holds the presses in order.
 */
namespace Vantaro.Tests;

public sealed class ControlTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly List<string> pressed = [];

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(120, 120, 120, 120, true, true)]
    [InlineData(95, 120, 95, 120, true, true)]       // a small button reacts within 72 x 72
    [InlineData(120, 120, 400, 400, false, true)]    // let go elsewhere
    [InlineData(400, 400, 120, 120, false, false)]   // a swipe that ends on the button stays a swipe
    public void A_press_belongs_to_where_it_went_down(float x, float y, float endX, float endY, bool presses, bool isClaimed)
    {
        // A unit is 1.5 pixels on this screen, while button and drag are given in units. The
        // button spans 100 to 156; widened to 72 about its centre at 128 it spans 92 to 164, so 95
        // still hits.
        game.Screen = new Screen(1920, 1080);
        Show(Button("pause").At(100, 100, 56, 56));

        game.Drag(new Vector2(x, y), new Vector2(endX, endY));

        // The last event is the release: a press that began on the button stays claimed even when
        // letting go at 400, 400 presses nothing.
        Assert.Equal((presses, isClaimed), (pressed.Count == 1, game.Input.Events[^1].IsClaimed));
    }

    [Fact]
    public void A_disabled_button_and_a_blocked_screen_take_no_press()
    {
        var button = Show(Button("buy", ButtonKind.Orange).Sized(200, 80));

        button.IsEnabled = false;
        game.Tap("buy");
        game.Press(Key.Enter);
        button.IsEnabled = true;
        game.Ui.BlockInput(this);
        game.Tap("buy");
        game.Press(Key.Enter);
        Assert.Empty(pressed);

        // The block is lifted with the object that set it. The same tap then counts, so the
        // earlier ones were refused and did not merely miss.
        game.Ui.UnblockInput(this);
        game.Tap("buy");
        Assert.Single(pressed);
    }

    [Fact]
    public void A_finger_or_key_that_was_down_before_a_dialog_opened_does_not_count()
    {
        var point = Show(Button("below").At(660, 420, 260, 80)).ScreenRect.Center;
        game.Input.Post(InputEvent.Down(point));
        Run.Frames(1, game);

        game.Dialog.ShowYesNo("", "Buy?", "Yes", "No", _ => pressed.Add("answered"));
        Run.For(0.5f, game);
        game.Input.Post(InputEvent.Up(point));
        // A repeat comes from a key that is already held, so it must not answer the dialog as a
        // fresh Enter would.
        game.Input.Post(new InputEvent(InputKind.KeyRepeat) { Key = Key.Enter });
        Run.Frames(1, game);

        Assert.Empty(pressed);
    }

    [Theory]
    [InlineData("career")]
    [InlineData("online", Key.Down)]
    [InlineData("season", Key.Down, Key.Down, Key.Right)]
    [InlineData("spin", Key.Down, Key.Down, Key.Right, Key.Right)]
    [InlineData("settings", Key.Right)]
    [InlineData("career", Key.Left)]
    [InlineData("online", Key.Tab)]
    public void Arrows_go_from_the_orange_button_to_the_nearest_part_and_Enter_presses(string expected, params Key[] keys)
    {
        // Focus starts on career. Down, Down, Right passes online and training to season, and one
        // more Right reaches spin although it lies lower. Left from career finds nothing and stays
        // there.
        Show(new Widget
        {
            Button("settings").At(1200, 20, 56, 56),
            Button("career", ButtonKind.Orange).At(24, 216, 400, 112),
            Button("online").At(24, 354, 400, 84),
            Button("training").At(24, 462, 192, 76),
            Button("season").At(232, 462, 192, 76),
            Button("spin").At(1000, 566, 256, 104),
        });

        foreach (var key in keys.Append(Key.Enter))
            game.Press(key);

        Assert.Equal([expected], pressed);
        Assert.True(game.Ui.Focus.IsRingShown);
    }

    [Fact]
    public void Space_is_left_to_the_game_while_no_button_asks_for_it()
    {
        Show(Button("pause").Sized(56));

        game.Press(Key.Space);

        Assert.Empty(pressed);
        Assert.True(game.Input.WasPressed(Key.Space));
    }

    [Fact]
    public void A_drag_scrolls_a_list_without_pressing_and_it_springs_back_from_its_end()
    {
        var list = ShowList();

        // The finger moves 200, yet the list must rest at 250 or more, because it glides on after
        // the release.
        game.Drag(new Vector2(200, 350), new Vector2(200, 150), frames: 20);
        Run.For(3, game);
        Assert.InRange(list.Position, 250, list.MaxPosition);

        game.Drag(new Vector2(200, 110), new Vector2(200, 700));
        Assert.True(list.Position < 0);
        Run.For(3, game);
        Assert.Equal(0, list.Position);
        Assert.Empty(pressed);
    }

    [Fact]
    public void Keys_reach_the_last_row_of_a_list_and_bring_it_into_view()
    {
        var list = ShowList();

        for (var press = 0; press < 20; press++)
            game.Press(Key.Down);
        Run.For(2, game);

        Assert.Equal(("row 19", list.MaxPosition), (game.Focused, list.Position));
    }

    [Fact]
    public void Arrows_scroll_a_list_that_has_nothing_to_press()
    {
        var list = new ScrollView(new Widget().Sized(0, 2000)).At(24, 100, 600, 500);
        Show(new Widget { Button("done", ButtonKind.Orange).At(24, 20, 200, 60), list });

        game.Press(Key.Down);
        Run.For(1, game);

        Assert.True(list.Position > 50);
    }

    [Theory]
    [InlineData(5, 340)]
    [InlineData(0, 0)]
    [InlineData(19, 1090)]   // never past the end
    public void A_list_lines_up_with_a_row_as_far_as_its_ends_allow(int row, float position)
    {
        var list = ShowList();

        // Rows lie 70 apart, so row 5 starts at 350 and, less the padding, gives 340. Row 0 would
        // give -10 and is held at 0; row 19 would give 1320 and is held at 1090.
        UITools.AlignToTopOnScroll(list.Content.Children[row], list, padding: 10);
        // Sideways this list has nothing to scroll, so the position just set must survive.
        UITools.AlignToLeftOnScroll(list.Content.Children[9], list);
        Run.For(2, game);

        Assert.Equal(position, list.Position);
    }

    [Fact]
    public void A_snapping_list_comes_to_rest_on_a_whole_step()
    {
        var list = ShowList();
        list.SnapStep = 70;

        game.Drag(new Vector2(200, 350), new Vector2(200, 253), frames: 30);
        Run.For(2, game);

        Assert.Equal(140, list.Position);
    }

    [Fact]
    public void Slider_tabs_and_toggle_tell_what_the_player_changes()
    {
        var slider = new Slider(0.5f).At(100, 100, 244, 44);
        Show(new Widget
        {
            slider,
            new Tabs(["A", "B", "C"], tab => pressed.Add($"tab {tab}")).At(100, 200, 360, 56),
            new Toggle("switch", false, isOn => pressed.Add($"on {isOn}")).At(100, 300, 200, 80),
        });

        game.Drag(new Vector2(222, 120), new Vector2(272, 600));
        game.Press(Key.Left);
        game.Press(Key.Left);
        game.Tap("C");
        game.Tap("C");
        game.Tap("switch");

        Assert.Equal(0.7f, slider.Value, 0.001f);
        Assert.Equal(["tab 2", "on True"], pressed);
    }

    [Fact]
    public void A_text_input_edits_at_its_caret_and_keeps_out_what_would_break_a_label()
    {
        var input = Show(new TextInput("Ann") { MaxLength = 8 }.Sized(400, 80));
        Assert.True(game.Input.WantsText);

        game.Press(Key.Left);
        game.Press(Key.Backspace);
        // The caret stands between A and n. Brackets, the line break and the direction mark U+202E
        // are dropped, and typing stops at 8 characters, with the emoji counted as one though it
        // takes two chars.
        game.Type("[ś]\n😀\u202E龙123456");
        Assert.Equal("Aś😀龙123n", input.Text);

        foreach (var key in (Key[])[Key.Home, Key.Right, Key.Right, Key.Right, Key.Backspace])
            game.Press(key);
        Assert.Equal("Aś龙123n", input.Text);
    }

    private Button Button(string text, ButtonKind? kind = null) => new(text, () => pressed.Add(text), kind);

    /// <summary>
    /// Twenty rows of 60 with 19 gaps of 10 make 1390; a view of 300 leaves a MaxPosition of 1090.
    /// </summary>
    private ScrollView ShowList()
        => Show(new ScrollView(new Column(10).With(Enumerable.Range(0, 20).Select(row => Button($"row {row}").Sized(0, 60))))
            .At(100, 100, 300, 300));

    private T Show<T>(T widget) where T : Widget
    {
        game.Scene.Add(new WidgetView(widget));
        Run.Frames(1, game);
        return widget;
    }
}
