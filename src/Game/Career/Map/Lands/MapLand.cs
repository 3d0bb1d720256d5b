namespace Vantaro;

/// <summary>The land behind one group of stages, as wide as the window. It lies in the dark until the way reaches it.</summary>
public sealed class MapLand : Widget
{
    private const float DawnSeconds = 0.8f;

    /// <summary>By how much the horizon lags behind the stages when the map scrolls.</summary>
    private const float Parallax = 0.2f;

    private const float LargestLag = 60;

    private static readonly Color Dark = Color.Hex(0xA0A0C4);

    private readonly LandDefinition land;
    private readonly float skyHeight;
    private float time;
    private float? daylight;

    /// <param name="groundHeight">Bare ground under the group's line.</param>
    public MapLand(LandDefinition land, float skyHeight, float groundHeight)
    {
        (this.land, this.skyHeight) = (land, skyHeight);
        Size = new Vector2(0, skyHeight + groundHeight);
        Clips = true;
        Add(new Drawing(DrawLand));
    }

    public bool IsOpen { get; set; }

    protected override void Update(float seconds)
    {
        time += seconds;
        daylight = daylight is { } before ? Math.Clamp(before + (IsOpen ? seconds : -seconds) / DawnSeconds, 0, 1) : IsOpen ? 1 : 0;
        Color = Color.Lerp(Dark, Color.White, daylight.Value);
    }

    private void DrawLand(Canvas canvas, Rect area)
    {
        var screen = Ui!.Size;
        if (!ScreenRect.Overlaps(new Rect(Vector2.Zero, screen)))
            return;
        var aboveMiddle = screen.Y / 2 - (ScreenRect.Y + skyHeight - Landscape.Height / 2);
        var lag = Math.Clamp(Parallax * aboveMiddle, -LargestLag / 2, LargestLag);
        new Landscape(canvas, land, area with { Height = skyHeight }, time, lag).Draw();
        canvas.Gradient(area with { Y = skyHeight, Height = area.Height - skyHeight }, land.Ground, Palette.Night);
    }
}
