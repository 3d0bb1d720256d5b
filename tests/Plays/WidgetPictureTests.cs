/*
 * Draws widgets into an offscreen window and checks single pixels. Picture puts the content into
 * the shared game's scene, runs one frame and then has the window draw, so a test only describes
 * widgets and picks points whose colour tells right from wrong.
 */
using SkiaSharp;

namespace Vantaro.Plays;

public sealed class WidgetPictureTests : IDisposable
{
    private readonly OffscreenWindow window = new();
    private readonly ScratchGame game = new();

    public void Dispose()
    {
        game.Dispose();
        window.Dispose();
    }

    [Fact]
    public void Boxes_are_rounded_blended_and_clipped_at_their_places()
    {
        var red = new BoxStyle(new Color(1, 0, 0), 40);
        using var picture = Picture(new Widget
        {
            new Box(new BoxStyle(Color.Black)),
            new Box(red).At(100, 100, 200, 100),
            new Box(red) { Alpha = 0.5f }.At(400, 100, 200, 100),
            new Widget { Clips = true }.With(new Box(red).At(0, 0, 200, 200)).At(100, 300, 200, 100),
        });

        Assert.Equal(SKColors.Red, picture.GetPixel(200, 150));
        // Three pixels inside the box's corner the background must still show, as the corner is
        // rounded.
        Assert.Equal(SKColors.Black, picture.GetPixel(103, 103));
        // Half of red over black is 255 * 0.5 = 127.5, with some room for rounding.
        Assert.InRange(picture.GetPixel(500, 150).Red, 126, 129);
        // The red box is 200 high, but its parent clips it to y 300 to 399.
        Assert.Equal(SKColors.Red, picture.GetPixel(200, 399));
        Assert.Equal(SKColors.Black, picture.GetPixel(200, 400));
    }

    [Fact]
    public void A_row_that_clips_still_melts_at_the_edge_of_its_list()
    {
        var row = new Widget { Clips = true }.With(new Box(new BoxStyle(Color.White))).Sized(200, 1000);

        using var picture = Picture(new Widget { new Box(new BoxStyle(Color.Black)), new ScrollView(row).At(100, 100, 200, 300) });

        Assert.Equal(SKColors.White, picture.GetPixel(200, 200));
        // The list ends at y 400, so this pixel lies 28 above the edge and must be partly faded.
        Assert.InRange(picture.GetPixel(200, 372).Red, 100, 150);
    }

    [Fact]
    public void A_frame_with_more_sprites_than_the_atlas_holds_still_shows_its_last_text()
    {
        var label = new Label("I", TextStyles.Display(200)).At(900, 200, 200, 200);
        // Sixteen different sizes, 600 to 615, so no two sprites are alike.
        var sprites = Enumerable.Range(0, 16).Select(index => new Sprite("coin").At(0, 0, 600 + index, 600 + index));

        using var picture = Picture(new Widget().With(sprites).With(label));

        Assert.Equal(SKColors.White, picture.GetPixel(1000, 300));
    }

    private SKBitmap Picture(Widget content)
    {
        game.Scene.Add(new WidgetView(content));
        game.Frame(ScratchGame.FrameSeconds);
        return window.Picture(game);
    }
}
