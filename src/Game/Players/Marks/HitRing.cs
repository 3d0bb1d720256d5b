namespace Vantaro;

/// <summary>Hangs in the air where the racket will meet the ball. It is drawn over the world, so that the player never covers it.</summary>
public sealed class HitRing : Widget
{
    private const float Radius = 0.085f;
    private const float LineShare = 0.2f;
    private const float AppearSeconds = 0.12f;

    /// <summary>The outer ring closes by this many radii a second.</summary>
    private const float ClosingSpeed = 5;

    private const float LongestCountdown = 0.6f;

    /// <summary>Once it has closed, it steps back for the ball that is about to fly through it.</summary>
    private const float DimSeconds = 0.07f;

    private const float DimmedAlpha = 0.35f;

    private float appeared;

    public HitRing() => IsVisible = false;

    public Vector3 WorldPosition { get; private set; }

    /// <summary>With a value, a second ring closes in and meets the first when the time is up.</summary>
    public float? Countdown { get; set; }

    /// <summary>Without the dot in its middle, the ring frames a ball that hangs there.</summary>
    public bool HasDot { get; private set; }

    private static Color Yellow => Color.Hex(0xFFDD66);
    private static Color Shade => Color.Hex(0x141238, 0.35f);

    public void ShowAt(Vector3 position, bool hasDot = true)
    {
        appeared = IsVisible ? appeared : 0;
        WorldPosition = position;
        HasDot = hasDot;
        IsVisible = true;
    }

    protected override void Update(float seconds) => appeared = Math.Min(1, appeared + seconds / AppearSeconds);

    protected override void Draw(Canvas canvas)
    {
        var camera = Ui!.App.Scene.Camera;
        var seen = camera.WorldToScreen(WorldPosition, Ui.Size);
        if (seen.Z < camera.Near)
            return;

        var center = new Vector2(seen.X, seen.Y);
        var radius = Radius / camera.UnitAt(seen.Z, Ui.Size) * float.Lerp(0.6f, 1, appeared);
        var line = radius * LineShare;
        var dimmed = MathEx.InverseLerp(0, DimSeconds, -Countdown ?? 0);
        var alpha = appeared * float.Lerp(1, DimmedAlpha, dimmed);
        DrawRing(canvas, center, radius + 1.5f, line + 3, Shade.Faded(alpha));
        DrawRing(canvas, center, radius, line, Yellow.Faded(alpha));
        if (HasDot)
            canvas.Disc(center, radius * 0.3f, Yellow.Faded(appeared * (1 - dimmed)));
        if (Countdown is not (> 0 and < LongestCountdown and var left))
            return;
        var strength = MathEx.InverseLerp(LongestCountdown, LongestCountdown / 2, left);
        DrawRing(canvas, center, radius * (1 + left * ClosingSpeed), line, Color.White.Faded(strength));
    }

    private static void DrawRing(Canvas canvas, Vector2 center, float radius, float width, Color color)
        => canvas.Box(Rect.Around(center, new Vector2(2 * radius)), BoxStyle.Ring(color, width, radius));
}
