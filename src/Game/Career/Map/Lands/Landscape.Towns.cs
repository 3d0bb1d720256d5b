/*
 * Paints the village and the city, both from back to front, so that nearer shapes cover the feet
 * of farther ones. The two scenes place rows of trees, houses or piers with Reach and vary many of
 * them through Noise, whose salts keep one trait independent of another. Only clouds, city windows
 * and the train change with time. DrawSkyline also serves the stadium, with its windows turned
 * off.
 */
namespace Vantaro;

public readonly partial struct Landscape
{
    private void DrawVillage()
    {
        DrawSun(235, 205, 24);
        DrawClouds(10);
        var far = new Ridge(112, 26, 760, 0.66f);
        DrawRidge(far);
        for (var tree = -Reach(54); tree <= Reach(54); tree++)
        {
            // Plants a little over half of the places. The trees share the ridge's shade and so
            // grow out of its outline.
            if (Noise(tree, 11) < 0.55f)
                DrawTree(On(far, (tree + Noise(tree, 12)) * 54), 20 + 12 * Noise(tree, 13), Shade(far.Depth));
        }

        // The ridge is needed now to place things on it, but is drawn after them: it hides the
        // house bottoms, which are sunk by 6, and the tree feet, sunk by 4.
        var street = new Ridge(42, 10, 620, 0.26f);
        for (var plot = -Reach(104); plot <= Reach(104); plot++)
        {
            DrawTree(On(street, plot * 104 + 54), 42 + 26 * Noise(plot, 14), Shade(0.38f));
            DrawHouse(On(street, plot * 104) + new Vector2(0, 6), plot, Shade(street.Depth));
        }
        DrawRidge(street);
        DrawFence();
    }

    private void DrawTree(Vector2 foot, float height, Color color)
    {
        // The trunk reaches almost half the height, far enough into the crown, whose main disc
        // begins at 0.38 of it.
        DrawBlock(foot + new Vector2(0, 4), height / 9, height / 2, color);
        canvas.Disc(foot - new Vector2(0, 0.68f * height), 0.3f * height, color);
        canvas.Disc(foot - new Vector2(0.2f * height, 0.48f * height), 0.22f * height, color);
        canvas.Disc(foot - new Vector2(-0.2f * height, 0.5f * height), 0.24f * height, color);
    }

    private void DrawHouse(Vector2 foot, int plot, Color color)
    {
        var width = 44 + 20 * Noise(plot, 15);
        var height = 30 + 14 * Noise(plot, 16);
        DrawBlock(foot, width, height, color);
        // Starts at the top of the wall, and the roof covers its lower part. With a width of 44
        // about 7 of its 22 units stick out.
        DrawBlock(foot + new Vector2(width / 4, -height), 7, 22, color);
        DrawPeak(foot - new Vector2(0, height - 1), width + 14, 25, color);
        // One window on either side of the middle. Its light depends on the plot alone, so it
        // never flickers.
        for (var side = -1; side <= 1; side += 2)
            DrawBlock(foot + new Vector2(side * width / 5, 18 - height), 9, 11,
                land.Light.Faded(Noise(plot, side) < 0.7f ? 0.8f : 0.12f), 3);
    }

    private void DrawFence()
    {
        DrawRidge(new Ridge(10, 4, 400, 0));
        canvas.Fill(new Rect(0, area.Bottom - 21, area.Width, 3), land.Ground);
        for (var post = -Reach(15); post <= Reach(15); post++)
            DrawBlock(At(post * 15, 0, 0), 6, 28, land.Ground, 3);
    }

    private void DrawCity()
    {
        DrawSun(-245, 215, 20);
        // From row to row the houses get wider, lower and darker and their windows brighter, which
        // leaves the farther roofs in view.
        DrawSkyline(46, 100, 200, 0.7f, 0);
        DrawSkyline(70, 70, 165, 0.38f, 0.3f);
        DrawSkyline(96, 30, 85, 0.1f, 0.6f);
        DrawRailway();
    }

    /// <param name="windowLight">0 for houses too far away to show windows.</param>
    private void DrawSkyline(float spacing, float lowest, float highest, float depth, float windowLight)
    {
        // Extends the houses below the ground line. MapLand's lag can go down to -30, which lifts
        // a house at depth 0.7 by 21 and would otherwise bare its foot.
        const float Cellar = 40;
        for (var house = -Reach(spacing); house <= Reach(spacing); house++)
        {
            // The spacing sets the rows apart: house 0 has seed 4600 in one row and 7000 in the
            // next, so they don't repeat each other.
            var seed = house + 100 * (int)spacing;
            var width = MathF.Round(spacing * (0.65f + 0.25f * Noise(seed, 20)));
            var height = MathF.Round(float.Lerp(lowest, highest, Noise(seed, 21)));
            var roof = At(house * spacing, height, depth);
            DrawBlock(roof + new Vector2(0, height + Cellar), width, height + Cellar, Shade(depth));
            // Both tests read the same number: below 0.2 a house gets the box and the mast, from
            // there up to 0.45 the box alone.
            if (Noise(seed, 22) < 0.45f)
                DrawBlock(roof, width / 2, 9, Shade(depth));
            if (Noise(seed, 22) < 0.2f)
                DrawBlock(roof, 2, 30, Shade(depth));
            if (windowLight > 0)
                DrawWindows(new Rect(roof.X - width / 2, roof.Y, width, height), seed, land.Light.Faded(windowLight));
        }
    }

    private void DrawWindows(Rect front, int seed, Color light)
    {
        // A front of 60 by 90 gets 4 columns and 6 rows. One narrower than 13 has a count of 0, so
        // the division by columns is never reached.
        var columns = (int)(front.Width / 13);
        var count = columns * (int)(front.Height / 15);
        for (var window = 0; window < count; window++)
        {
            // Now and then somebody comes home or goes to bed.
            var evening = (int)(time / 20 + Noise(seed, window));
            var (row, column) = Math.DivRem(window, columns);
            // A new evening draws the lot again, with 38 in 100 windows lit. The 3 centres panes 5
            // wide in steps of 11: four columns span -19 to 19.
            if (Noise(seed + evening, window + 50) < 0.38f)
                canvas.Fill(new Rect(front.Center.X + (column - columns / 2f) * 11 + 3, front.Y + 8 + row * 15, 5, 7), light);
        }
    }

    private void DrawRailway()
    {
        canvas.Fill(new Rect(0, area.Bottom - 24, area.Width, 5), land.Ground);
        for (var pier = -Reach(64); pier <= Reach(64); pier++)
            DrawBlock(At(pier * 64, 0, 0), 8, 22, land.Ground);
        for (var carriage = 0; carriage < 4; carriage++)
        {
            // The carriages share one Travel value and so keep 56 apart. The train reaches about
            // 111 from its middle, less than Travel's margin of 200, so it jumps back unseen.
            var foot = At(Travel(0, 70) + (carriage - 1.5f) * 56, 25, 0);
            DrawBlock(foot, 53, 16, Shade(0.9f), 6);
            DrawBlock(foot - new Vector2(0, 6), 41, 5, land.Light, 2);
        }
    }
}
