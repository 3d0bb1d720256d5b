/*
 * Checks how widgets take their look from the active style sheet and change it when the sheet
 * changes. The fact methods share one game per test instance, disposed afterwards, while the
 * theory builds its own. Each puts widgets into a scene, switches class or sheet, and reads back
 * sprite names or visible text.
 */
namespace Vantaro.Tests;

public sealed class StyleTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_class_of_every_sheet_names_what_exists()
    {
        var screen = game.Scene.Add(new WidgetView(new Widget())).Root;
        foreach (var file in game.Content.List("styles", "*.json"))
        {
            game.Styles.ChangeStyle(Path.GetFileNameWithoutExtension(file));
            // One button per style in the sheet, so a style naming something missing throws within
            // the two frames below.
            screen.With(game.Styles.Sheet.Styles.Select(style => new Button("").With(new UIStyledItem(style.StyleName))));
            Assert.Null(Record.Exception(() => Run.Frames(2, game)));
        }
    }

    [Fact]
    public void A_widget_wears_its_class_from_its_first_layout_and_follows_the_sheet()
    {
        var star = new Sprite("ball");
        UITools.ChangeStyle(star, "Star.Active");
        game.Scene.Add(new WidgetView(star));
        game.Ui.Arrange();
        Assert.Equal("star_gold", star.SpriteName);

        // A hand-set sprite shows whether styling runs again: naming the class already worn must
        // leave "ball" alone, even after a frame.
        star.SpriteName = "ball";
        UITools.ChangeStyle(star, "Star.Active");
        Run.Frames(1, game);
        Assert.Equal("ball", star.SpriteName);

        // A sheet change does overwrite the hand-set sprite. An unknown sheet gives "star_gold",
        // the look the starting sheet gave.
        foreach (var (sheet, sprite) in new[] { ("Gilded", "crown"), ("No such sheet", "star_gold") })
        {
            game.Styles.ChangeStyle(sheet);
            Run.Frames(1, game);
            Assert.Equal(sprite, star.SpriteName);
        }
        // An unknown class leaves the last look in place.
        UITools.ChangeStyle(star, "No such class");
        Assert.Equal("star_gold", star.SpriteName);
    }

    [Fact]
    public void Tabs_show_one_layer_and_restyle_what_belongs_to_them()
    {
        var star = new Sprite();
        var (first, second) = (new UITabButton("One", new Label("first")), new UITabButton("Two", new Label("second"))
        {
            Styles = [new(star, "Star.Active", "Star.NotActive")],
        });
        var heard = new List<UITabButton>();
        second.OnSelected += heard.Add;
        game.Scene.Add(new WidgetView(new Column { new UITabController(first, second), first.Layer, second.Layer, star }));
        // The first tab is selected without a tap, so the second tab's style entry already puts
        // its inactive class on the star.
        Assert.Equal((true, false, "star_black"), (game.Shows("first"), game.Shows("second"), star.SpriteName));

        game.Tap("Two");

        Assert.Equal((false, true, "star_gold"), (game.Shows("first"), game.Shows("second"), star.SpriteName));
        Assert.Equal([second], heard);
    }

    [Theory]
    [InlineData("UIStyle", "star_gold")]
    [InlineData("Gilded", "crown")]
    public void The_won_stars_of_a_result_wear_the_sheets_look(string sheet, string sprite)
    {
        using var styled = new TestGame();
        styled.Scene.Add(new WidgetView(new StarRow(40) { Count = 2 }));

        // The row is in the scene before the switch, so its stars must restyle, not just start
        // right.
        styled.Styles.ChangeStyle(sheet);

        Assert.Equal(2, styled.ShownWidgets.OfType<Sprite>().Count(star => star.SpriteName == sprite));
    }
}
