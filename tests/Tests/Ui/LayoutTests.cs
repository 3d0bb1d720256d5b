/*
 * Checks where widgets land, how texts are broken, shrunk and given fonts, and how tweens run.
 * Show adds a widget to the scene and runs one frame, after which its rectangle and text layout
 * can be read. Expected rectangles are in units: the screen is at least 1280 x 720 of them, and
 * other shapes add units in one direction.
 */
namespace Vantaro.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1920, 1080, Hang.Right, 100, 200, 300, 50)]      // the same shape only scales
    [InlineData(1680, 720, Hang.Left, 100, 200, 300, 50)]
    [InlineData(1680, 720, Hang.Middle, 300, 200, 300, 50)]
    [InlineData(1680, 720, Hang.Right, 500, 200, 300, 50)]
    [InlineData(1680, 720, Hang.Wide, 100, 200, 700, 50)]
    [InlineData(1024, 768, Hang.Left, 100, 320, 300, 50)]        // 1280 x 960 units
    [InlineData(1024, 768, Hang.BottomLeft, 100, 440, 300, 50)]
    [InlineData(1024, 768, Hang.Tall, 100, 200, 300, 290)]
    public void A_widget_keeps_to_the_edges_that_it_hangs_on(int width, int height, Hang hang, float x, float y, float wide, float high)
    {
        game.Screen = new Screen(width, height);
        // At 1680 x 720 there are 400 spare units: Left keeps x at 100, Middle adds half, Right
        // adds all, and Wide grows from 300 to 700. At 1024 x 768 the spare 240 are in the height,
        // so Left moves down by 120, BottomLeft by 240, and Tall grows to 290.
        var widget = new Widget().At(100, 200, 300, 50, hang);

        Show(new Widget { new Widget { widget } });

        Assert.Equal(new Rect(x, y, wide, high), widget.ScreenRect);
    }

    [Fact]
    public void A_row_closes_up_over_hidden_children_and_gives_the_rest_to_the_growing_one()
    {
        var (growing, last) = (new Widget().Growing(), new Widget().Sized(40, 20));

        // The hidden child costs neither width nor gap. The first ends at 50, the last starts at
        // 360, and with a gap of 10 on both sides 290 remain for the growing one. A child with a
        // height of its own is centred: (100 - 20) / 2 = 40.
        Show(new Row(10) { new Widget().Sized(50), new Widget().Sized(99).Hidden(), growing, last }.At(0, 0, 400, 100));

        Assert.Equal(new Rect(60, 0, 290, 100), growing.Bounds);
        Assert.Equal(new Rect(360, 40, 40, 20), last.Bounds);
    }

    [Fact]
    public void A_grid_starts_each_row_below_the_highest_cell_of_the_one_before()
    {
        var last = new Widget().Sized(0, 30);

        // Two columns share 210 less the gap, 100 each. The hidden cell is passed over, so the
        // first row is 50 high and the next starts at 60.
        Show(new Grid(2, 10) { new Widget().Sized(0, 20), new Widget().Hidden(), new Widget().Sized(0, 50), last }.At(0, 0, 210, 300));

        Assert.Equal(new Rect(0, 60, 100, 30), last.Bounds);
    }

    [Theory]
    [InlineData("Maximilian", 300, 40, false, 1, false, false)]
    [InlineData("Maximilian", 110, 40, false, 1, true, false)]                  // shrinks first
    [InlineData("Maximilian", 50, 40, false, 1, true, true)]                    // then loses its end
    [InlineData("one two three four", 130, 200, true, 2, false, false)]
    [InlineData("一二三四五六七八", 110, 200, true, 2, false, false)]           // Chinese breaks without blanks
    [InlineData("Donaudampfschiff", 130, 200, true, 2, false, false)]           // a word longer than a line
    [InlineData("one two three four five six seven", 70, 45, true, 2, true, true)]
    [InlineData("one\ntwo", 300, 200, false, 2, false, false)]
    public void A_text_never_leaves_its_room(string text, float width, float height, bool wraps, int lines, bool shrinks, bool isCut)
    {
        var layout = Show(new Label(text, TextStyles.Display(30)) { Wraps = wraps }.At(0, 0, width, height)).Layout;

        Assert.Equal((lines, shrinks, isCut), (layout.LineCount, layout.FittedSize < 30, layout.IsCut));
        Assert.Equal(isCut, layout.Letters[^1].Character == '…');
        // Shrinking stops at size 18; a text that is still too large is cut and ends in an
        // ellipsis.
        Assert.True(layout.Size.X <= width + 0.1f && layout.Size.Y <= height && layout.FittedSize >= 18);
    }

    [Fact]
    public void A_full_stop_takes_a_character_along_to_the_next_line()
    {
        // Four such characters fit into 110, as the eight above fill two lines. The fourth would
        // thus stay on the first line if the full stop did not pull it down.
        var letters = Show(new Label("一二三四。", TextStyles.Display(30)) { Wraps = true }.At(0, 0, 110, 200)).Layout.Letters;

        Assert.Equal(letters[3].Position.Y, letters[4].Position.Y);
        Assert.True(letters[3].Position.Y > letters[2].Position.Y);
    }

    [Fact]
    public void Colour_marks_colour_their_words_and_other_brackets_stay()
    {
        var letters = Show(new Label("a[FFFF00]b[-]c[name]")).Layout.Letters.ToArray();

        // The marks themselves leave no letters behind. A bracket that holds neither a colour nor
        // the closing dash is kept as text.
        Assert.Equal("abc[name]", string.Concat(letters.Select(letter => letter.Character)));
        Assert.Equal([null, Color.Hex(0xFFFF00), null], letters.Take(3).Select(letter => letter.Mark));
    }

    [Fact]
    public void A_word_with_a_missing_letter_changes_its_font_as_a_whole()
    {
        var letters = Show(new Label("Al Śuk 中")).Layout.Letters.ToArray().Where(letter => !letter.IsBlank);

        // Each letter is given by the first character of its font's file name. The u and k follow
        // Ś into the second font, though one word in two fonts would still be readable.
        Assert.Equal("LLBBBN", string.Concat(letters.Select(letter => Path.GetFileName(letter.Font.File)[0])));
    }

    [Theory]
    [InlineData("張喆", "張喆")]       // traditional and rare characters have a font of their own
    [InlineData("Al🏓\uFE0F", "Al★")]
    [InlineData("𠮷田 김", "?田 ?")]
    public void No_name_is_drawn_with_boxes(string name, string expected)
    {
        var letters = Show(new Label(name)).Layout.Letters.ToArray();

        Assert.Equal(expected, string.Concat(letters.Select(letter => letter.Character)));
        // Glyph 0 is a font's sign for a missing character, usually drawn as a box. Characters
        // without a font must be replaced before they get that far, a surrogate pair by a single
        // question mark.
        Assert.DoesNotContain(letters, letter => letter is { Glyph: 0, IsBlank: false });
    }

    [Fact]
    public void Every_accented_Latin_letter_and_every_team_can_be_shown()
    {
        var accented = string.Concat(Enumerable.Range('À', 'ž' - 'À' + 1).Select(code => (char)code).Where(letter => letter != 'ŉ'));
        var teams = string.Concat(GameConstants.Countries.Select(country => country.CountryName));

        Show(new Label(accented + teams, TextStyles.Body()) { Wraps = true });

        game.AssertTextsFit();
        Assert.All(GameConstants.Countries, country => Assert.True(game.Ui.Sprites.Has(country.SpriteName)));
    }

    [Fact]
    public void The_check_of_texts_reports_each_kind_of_fault()
    {
        Show(new Widget
        {
            new Label("far too long").At(0, 0, 40, 40),
            new Label("outside").At(1230, 100, 200, 40),
            new Label("under").At(300, 300, 200, 40),
            new Label("over").At(310, 310, 200, 40),
            new Label("ᚠ").At(600, 600, 200, 40),
        });

        Assert.Equal(
            ["\"far too long\" is cut off", "\"outside\" leaves the screen", "\"under\" overlaps \"over\"",
                "\"ᚠ\" has a letter that no font has"],
            TextFaults.Find(game));
    }

    [Fact]
    public void A_wrong_sprite_name_is_found_without_a_window()
    {
        Show(new Sprite("Energy bar"));

        Assert.Throws<KeyNotFoundException>(() => Show(new Sprite("coins")));
    }

    [Fact]
    public void A_tween_runs_in_real_time_and_replaces_the_one_of_its_kind()
    {
        var widget = Show(new Widget());
        var ends = new List<string>();
        game.Clock.TimeScale.IsPaused = true;

        widget.FadeTo(0.5f, 0.2f).Then(() => ends.Add("replaced"));
        widget.ScaleTo(2, 0.2f);
        // This replaces the first fade, whose Then must not run, while the scaling is of another
        // kind and goes on. Delay, fade and move end after 0.1 + 0.2 + 0.1 = 0.4 seconds, within
        // the 0.5 that are run although the game is paused.
        widget.FadeTo(0, 0.2f).After(0.1f).Then(() => widget.MoveTo(Vector2.One, 0.1f).Then(() => ends.Add("chained")));
        Run.For(0.5f, game);

        Assert.Equal((0f, 2f, Vector2.One, false), (widget.Alpha, widget.Scale, widget.Offset, widget.IsTweening));
        Assert.Equal(["chained"], ends);
    }

    [Fact]
    public void A_still_screen_of_all_widgets_fits_every_window_and_creates_no_objects()
    {
        new WidgetsBench().Open(game);
        // The second lets the screen come to rest, so that the frames measured below are those of
        // a still screen.
        Run.For(1, game);
        game.AssertTextsFit();

        Allocations.AssertNone(() => Run.Frames(30, game));
    }

    private T Show<T>(T widget) where T : Widget
    {
        game.Scene.Add(new WidgetView(widget));
        Run.Frames(1, game);
        return widget;
    }
}
