/*
 * Checks the helpers that scale, line up or move widgets, and the corners of a ribbon, mostly by
 * calling Arrange directly without a game.
 */
namespace Vantaro.Tests;

public sealed class FittingTests
{
    /// <summary>
    /// The content is 800 long in a panel of 1000. Centred it grows to nine tenths, 900; with
    /// ShrinkOnly it may not grow and stays at 800.
    /// </summary>
    [Theory]
    [InlineData(true, false, 900)]
    [InlineData(true, true, 800)]
    [InlineData(false, false, 800)]
    public void Content_is_scaled_to_its_share_of_the_panel(bool centers, bool shrinkOnly, float length)
    {
        var (wide, tall) = (new Widget().Sized(800, 50), new Widget().Sized(50, 800));
        var panel = new Rect(0, 0, 1000, 1000);

        new ScaleToFitHorizontally(wide) { Centers = centers, ShrinkOnly = shrinkOnly }.Arrange(panel);
        new ScaleToFitInPanel(tall) { Centers = centers, ShrinkOnly = shrinkOnly }.Arrange(panel);

        Assert.Equal((length, length, panel.Center), (wide.ScreenRect.Width, tall.ScreenRect.Height, wide.ScreenRect.Center));
    }

    [Fact]
    public void Shown_cells_share_a_row_in_whole_widths_and_in_the_order_of_their_names()
    {
        Widget[] cells = [new Widget().Named("c"), new Widget().Named("a"), new Widget().Named("b"), new Widget().Hidden()];

        // A third of 100 is cut to 33, so a, b and c have their centres at 16.5, 49.5 and 82.5.
        // The hidden cell takes no share.
        new QVUIHorizontalLayout(cells).Arrange(new Rect(0, 0, 100, 40));

        Assert.Equal([82.5f, 16.5f, 49.5f], cells[..3].Select(cell => cell.Bounds.Center.X));
    }

    [Fact]
    public void A_grid_is_moved_once_however_long_it_is_shown()
    {
        using var game = new TestGame();
        var (panel, grid) = (new Widget().Sized(800, 400), new Grid(2));
        game.Scene.Add(new WidgetView(panel.With(grid.With(new FitGridInPanel(panel)))));

        Run.Frames(5, game);

        // Were the move repeated in each of the five frames, the offset would have grown to -1000.
        Assert.Equal(new Vector2(-200, 0), grid.Offset);
    }

    [Fact]
    public void A_ribbon_has_four_joined_pieces_between_two_points()
    {
        var ribbon = new UISplineSprite("star", 10);
        ribbon.AddPoint(Vector2.Zero);
        Assert.Equal(0, ribbon.Corners.Length);

        ribbon.AddPoint(new Vector2(100, 0));
        ribbon.AddPoint(new Vector2(100, 100));

        // Three points make two stretches of four pieces with four corners each. Corners 1 and 2
        // of a piece are its far edge and must meet corners 0 and 3 of the next, or gaps would
        // show.
        var corners = ribbon.Corners.ToArray().Chunk(4).ToArray();
        Assert.Equal(8, corners.Length);
        Assert.All(corners.Zip(corners[1..]), pair => Assert.Equal((pair.First[1], pair.First[2]), (pair.Second[0], pair.Second[3])));
        Assert.Equal(new Vector2(100, 100), (corners[^1][1] + corners[^1][2]) / 2);
    }
}
