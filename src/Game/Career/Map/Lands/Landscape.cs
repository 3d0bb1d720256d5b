namespace Vantaro;

/// <summary>
/// Draws a land as silhouettes before its sky. Places are given by x from the middle and height above the ground, and by a depth
/// from 0 (in front, dark) to 1 (the horizon, pale), which also says how much a thing lags behind while the map scrolls.
/// </summary>
public readonly partial struct Landscape(Canvas canvas, LandDefinition land, Rect area, float time, float lag)
{
    /// <summary>The height that the sceneries are designed for. Above it is only sky.</summary>
    public const float Height = 280;

    private const float RidgeStep = 20;

    private float HalfWidth => area.Width / 2;

    public void Draw()
    {
        DrawSky();
        switch (land.Kind)
        {
            case LandKind.Village:
                DrawVillage();
                break;
            case LandKind.City:
                DrawCity();
                break;
            case LandKind.Hills:
                DrawHills();
                break;
            case LandKind.Mountains:
                DrawMountains();
                break;
            case LandKind.Islands:
                DrawIslands();
                break;
            case LandKind.Stadium:
                DrawStadium();
                break;
        }
    }

    /// <summary>From 0 to 1, and always the same for the same two numbers.</summary>
    private static float Noise(int index, int salt)
    {
        var bits = unchecked((uint)index * 0x9E3779B1 + (uint)salt * 0x85EBCA6B);
        bits = unchecked((bits ^ bits >> 15) * 0x2C1B3C6D);
        bits = unchecked((bits ^ bits >> 12) * 0x297A2D39);
        return (bits >> 8) / (float)(1 << 24);
    }

    private Vector2 At(float x, float height, float depth) => new(area.Center.X + x, area.Bottom - height + lag * depth);

    private Color Shade(float depth) => Color.Lerp(land.Ground, land.Horizon, depth * 0.8f);

    /// <summary>How many things of a row stand to each side of the middle, so that the row fills the window.</summary>
    private int Reach(float spacing) => (int)(HalfWidth / spacing) + 1;

    /// <summary>The x of something that travels across the window and comes in again at the other side.</summary>
    private float Travel(float start, float speed) => (start + HalfWidth + 200 + time * speed) % (area.Width + 400) - HalfWidth - 200;

    private void DrawSky()
    {
        var top = area.Bottom - Height;
        canvas.Fill(area with { Height = top + 1 }, land.Sky);
        canvas.Gradient(area with { Y = top, Height = Height }, land.Sky, Color.Lerp(land.Sky, land.Horizon, 1.15f));
        for (var star = -Reach(26); star <= Reach(26); star++)
        {
            var height = float.Lerp(170, area.Height + 40, Noise(star, 1));
            var twinkle = 0.4f + 0.3f * MathF.Sin(time * (0.8f + 1.6f * Noise(star, 2)) + star);
            canvas.Disc(At(star * 26, height, 1), 0.8f + Noise(star, 3), Color.White.Faded(twinkle));
        }
    }

    private void DrawSun(float x, float height, float radius)
    {
        var center = At(x, height, 1);
        var disc = new BoxStyle(Color.Lerp(land.Light, Color.White, 0.5f), land.Light, radius);
        canvas.Disc(center, radius * 1.7f, land.Light.Faded(0.07f));
        canvas.Box(Rect.Around(center, new Vector2(2 * radius)), disc.Shadowed(land.Light.Faded(0.7f), 2 * radius, 0));
    }

    private void DrawClouds(int salt)
    {
        var color = Color.Lerp(land.Sky, Color.Lerp(land.Horizon, Color.White, 0.3f), 0.42f);
        for (var cloud = 0; cloud < 4; cloud++)
        {
            var center = At(Travel((cloud + Noise(cloud, salt)) * area.Width / 3.2f, 5 + cloud), 195 + 50 * Noise(cloud, salt + 1), 0.9f);
            canvas.Box(Rect.Around(center, new Vector2(130, 18)), new BoxStyle(color, 9));
            canvas.Box(Rect.Around(center + new Vector2(-14, -9), new Vector2(64, 26)), new BoxStyle(color, 13));
            canvas.Box(Rect.Around(center + new Vector2(22, -5), new Vector2(50, 20)), new BoxStyle(color, 10));
        }
    }

    private void DrawRidge(Ridge ridge)
    {
        var color = Shade(ridge.Depth);
        var foot = Shade(Math.Min(1, ridge.Depth * 1.3f));
        for (var step = -Reach(RidgeStep); step < Reach(RidgeStep); step++)
        {
            var left = On(ridge, step * RidgeStep);
            var right = On(ridge, (step + 1) * RidgeStep);
            canvas.Quad([left, right, right with { Y = area.Bottom }, left with { Y = area.Bottom }], [color, color, foot, foot]);
            // A quad has hard edges; the line smooths the upper one.
            canvas.Line(left, right, 2, color);
        }
    }

    private Vector2 On(Ridge ridge, float x) => At(x, ridge.HeightAt(x), ridge.Depth);

    /// <summary>A box that stands on a point.</summary>
    private void DrawBlock(Vector2 foot, float width, float height, Color color, float radius = 0)
        => canvas.Box(new Rect(foot.X - width / 2, foot.Y - height, width, height), new BoxStyle(color, radius) { BottomRadius = 0 });

    private void DrawPeak(Vector2 foot, float width, float height, Color color)
        => canvas.Polygon([foot - new Vector2(width / 2, 0), foot - new Vector2(0, height), foot + new Vector2(width / 2, 0)], color);

    /// <summary>A line of rolling hills.</summary>
    private readonly record struct Ridge(float Level, float Swing, float Wavelength, float Depth)
    {
        public float HeightAt(float x)
        {
            var phase = MathF.Tau * x / Wavelength + Level;
            return Level + Swing * (0.7f * MathF.Sin(phase) + 0.3f * MathF.Sin(2.3f * phase));
        }
    }
}
