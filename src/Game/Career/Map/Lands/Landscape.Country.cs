/*
 * Draws three lands, hills, mountains and islands, from back to front, so that nearer shapes cover
 * farther ones. Repeated objects stand in slots numbered from -Reach to Reach of their spacing.
 * The slot number also feeds Noise, which varies place and size without using the time. Rotors,
 * glitter and leaves move because time enters their angle, place or strength.
 */
namespace Vantaro;

public readonly partial struct Landscape
{
    private void DrawHills()
    {
        DrawSun(240, 190, 28);
        DrawClouds(30);
        DrawWindFarm(new Ridge(108, 24, 820, 0.66f), 190, 52);
        DrawWindFarm(new Ridge(62, 20, 640, 0.36f), 395, 104);
        var front = new Ridge(22, 12, 520, 0.06f);
        DrawRidge(front);
        for (var tree = -Reach(44); tree <= Reach(44); tree++)
        {
            // Slots with 0.4 or more stay empty, which leaves irregular gaps. The height needs its
            // own number, 33: with 32 again, only values below 0.4 would get here and no tree
            // would pass 29.2.
            if (Noise(tree, 32) < 0.4f)
                DrawTree(On(front, tree * 44), 22 + 18 * Noise(tree, 33), Shade(front.Depth));
        }
    }

    private void DrawWindFarm(Ridge ridge, float spacing, float height)
    {
        var color = Shade(ridge.Depth);
        DrawRidge(ridge);
        for (var mill = -Reach(spacing); mill <= Reach(spacing); mill++)
        {
            // The shift keeps mills off the middle: at a spacing of 190 the nearest two stand at
            // -79.8 and 110.2.
            var foot = On(ridge, (mill + 0.58f) * spacing);
            var hub = foot - new Vector2(0, height);
            // The mast starts 3 below the ridge line, so no gap shows at its foot. At a height of
            // 104 it narrows from 8 to about 3.5.
            canvas.Stroke([new(foot + new Vector2(0, 3), height / 13, color), new(hub, height / 30, color)]);
            canvas.Disc(hub, height / 22, color);
            for (var blade = 0; blade < 3; blade++)
            {
                // Adding the mill's number sets neighbouring rotors one radian apart, so they
                // don't turn in step.
                var (sine, cosine) = MathF.SinCos(0.7f * time + mill + blade * MathF.Tau / 3);
                var reach = new Vector2(cosine, sine) * height / 2;
                canvas.Stroke([new(hub, 2, color), new(hub + reach / 4, height / 15, color), new(hub + reach, 1, color)]);
            }
        }
    }

    private void DrawMountains()
    {
        DrawSun(-240, 175, 36);
        DrawClouds(40);
        DrawRange(210, 150, 225, 0.68f);
        DrawRange(170, 85, 140, 0.38f);
        var front = new Ridge(20, 10, 560, 0.04f);
        DrawRidge(front);
        for (var pine = -Reach(24); pine <= Reach(24); pine++)
        {
            if (Noise(pine, 42) < 0.6f)
                DrawPine(On(front, pine * 24) + new Vector2(0, 4), 26 + 26 * Noise(pine, 43), Shade(front.Depth));
        }
    }

    private void DrawRange(float spacing, float lowest, float highest, float depth)
    {
        const float Root = 30;
        const float SnowShare = 0.2f;
        // One more peak on the left makes up for the shift that noise adds to the places.
        for (var peak = -Reach(spacing) - 1; peak <= Reach(spacing); peak++)
        {
            // The spacing doubles as the noise key, so the two ranges differ in outline. Changing
            // a spacing therefore changes the heights too.
            var height = float.Lerp(lowest, highest, Noise(peak, (int)spacing));
            var top = At((peak + 0.4f * Noise(peak, 44)) * spacing, height, depth);
            // A peak of 150 reaches 180 down from its top and 198 to either side, so neighbours
            // 210 apart overlap at the foot.
            var right = new Vector2(1.1f, 1) * (height + Root);
            var left = right with { X = -right.X };
            var crest = right with { X = 0.2f * right.X };
            canvas.Polygon([top + left, top, top + right], Shade(depth));
            // Paints the shaded side over the full silhouette, right of a crest line that ends at
            // 0.2 of the half width.
            canvas.Polygon([top + crest, top, top + right], Shade(depth - 0.1f));
            // The snow's lower edge is a zigzag: for a slope of 180 it lies 36 down at the outer
            // edge, 28.8 between and 43.2 at the crest.
            canvas.Polygon([top + left * SnowShare, top, top + crest * SnowShare * 1.2f, top + (left + crest) * SnowShare * 0.4f],
                Color.Lerp(Shade(depth), land.Light, depth));
            canvas.Polygon([top + crest * SnowShare * 1.2f, top, top + right * SnowShare, top + (right + crest) * SnowShare * 0.4f],
                Color.Lerp(Shade(depth), land.Light, depth / 2));
        }
    }

    private void DrawPine(Vector2 foot, float height, Color color)
    {
        // Each tier is half the height tall and starts a quarter higher, so tiers overlap and the
        // third ends exactly at the full height.
        for (var tier = 0; tier < 3; tier++)
            DrawPeak(foot - new Vector2(0, tier * height / 4), height * (0.56f - 0.11f * tier), height / 2, color);
    }

    private void DrawIslands()
    {
        const float SeaLevel = 92;
        DrawSun(240, SeaLevel + 26, 38);
        DrawClouds(50);
        // Drawn before the sea and with their feet 1 below its level, so the water covers their
        // lower edge.
        for (var island = -Reach(430); island <= Reach(430); island++)
            DrawPeak(At(island * 430 - 20, SeaLevel - 1, 0.6f), 190 + 90 * Noise(island, 52), 34 + 30 * Noise(island, 53), Shade(0.55f));

        var horizon = At(0, SeaLevel, 0.6f).Y;
        canvas.Gradient(new Rect(0, horizon, area.Width, area.Bottom - horizon), Shade(0.72f), Shade(0.2f));
        for (var wave = -Reach(22); wave <= Reach(22); wave++)
        {
            // One value sets height, depth and length together: at 0 a streak lies 6 up and is 40
            // long, at 1 it lies 86 up, near the horizon, and is 16 long.
            var share = Noise(wave, 54);
            var glitter = land.Light.Faded(0.14f + 0.12f * MathF.Sin(1.3f * time + wave));
            var place = At(wave * 22 + 6 * MathF.Sin(time / 2 + wave), 6 + share * (SeaLevel - 12), 0.6f * share);
            DrawBlock(place, 40 - 24 * share, 2, glitter, 1);
        }
        // Boat 0 is the farthest, about 62 up at depth 0.4; boat 2 is at 26 and 0.2. Counting
        // upwards therefore paints nearer boats last.
        for (var boat = 0; boat < 3; boat++)
            DrawBoat(At(Travel(boat * 530 + 200, 7 + 2 * boat), 62 - 18 * boat + MathF.Sin(1.5f * time + boat), 0.4f - 0.1f * boat));
        for (var beach = -Reach(400); beach <= Reach(400); beach++)
            DrawBeach(At(beach * 400 + 225, 0, 0), beach);
    }

    private void DrawBoat(Vector2 keel)
    {
        canvas.Box(new Rect(keel.X - 19, keel.Y - 6, 40, 9), new BoxStyle(land.Ground) { BottomRadius = 5 });
        canvas.Polygon([keel + new Vector2(-16, -9), keel + new Vector2(0, -42), keel + new Vector2(0, -9)], land.Light.Faded(0.8f));
        canvas.Polygon([keel + new Vector2(3, -9), keel + new Vector2(3, -34), keel + new Vector2(17, -9)], land.Light.Faded(0.5f));
    }

    private void DrawBeach(Vector2 foot, int beach)
    {
        // Only the cap of this disc rises above the foot, by 230 - 210 = 20. The palms start 14
        // up, inside it.
        canvas.Disc(foot + new Vector2(0, 210), 230, land.Ground);
        DrawPalm(foot + new Vector2(-8, -14), new Vector2(-22, -70 - 20 * Noise(beach, 55)));
        DrawPalm(foot + new Vector2(12, -14), new Vector2(24, -52));
    }

    private void DrawPalm(Vector2 foot, Vector2 trunk)
    {
        var color = land.Ground;
        var crown = foot + trunk;
        // The middle point is half way up but only a quarter across, which bends the trunk.
        canvas.Stroke([new(foot, 8, color), new(foot + trunk * new Vector2(0.25f, 0.5f), 6, color), new(crown, 4, color)]);
        for (var leaf = -3; leaf <= 3; leaf++)
        {
            // The outermost leaves reach 1.68 radians from upright, just past level, so they hang.
            // The foot's place in the sway keeps palms out of step.
            var (sine, cosine) = MathF.SinCos(0.56f * leaf + 0.08f * MathF.Sin(time + foot.X));
            var reach = new Vector2(sine, -cosine) * 34;
            canvas.Stroke([
                new(crown, 2, color),
                new(crown + 0.4f * reach, 7, color),
                new(crown + 0.75f * reach + new Vector2(0, 4), 6, color),
                new(crown + reach + new Vector2(0, 13), 0.5f, color),
            ]);
        }
    }
}
