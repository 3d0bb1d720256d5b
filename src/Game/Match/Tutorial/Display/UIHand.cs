namespace Vantaro;

public sealed record UIHandConfig
{
    /// <summary>The real seconds of one sweep.</summary>
    public required float Duration { get; init; }

    /// <summary>It starts and ends softly.</summary>
    public required bool UseHermite { get; init; }

    /// <summary>A faint line shows the way that it has come, and dots both ends.</summary>
    public required bool UseLine { get; init; }

    /// <summary>A thin trace follows the fingertip, round a bend too.</summary>
    public required bool UseTrail { get; init; }

    /// <summary>With a value, the share that drives the alpha rises only so far, and falls again.</summary>
    public float? PingPongAlphaLength { get; init; }

    /// <summary>The same for the stroke's length.</summary>
    public float? PingPongHeightLength { get; init; }

    /// <summary>An end far above 1 keeps the hand opaque for most of its way.</summary>
    public required FloatRange AlphaRange { get; init; }

    /// <summary>The stroke's length in shares of the way: what it has from the start, and what it gains.</summary>
    public required FloatRange HeightRange { get; init; }
}

/// <summary>The hand that shows a swipe, over and over. It moves in real time, so also while the match is held.</summary>
public sealed class UIHand : UiComponent
{
    private const float HandSize = 110;
    private const int TracePoints = 16;

    private readonly PointingHand hand = new() { Size = new Vector2(HandSize), Rotation = -0.25f };

    /// <summary>In the world, so that the start follows the camera.</summary>
    private Vector3 origin;

    private float ortoRadius;
    private float time;

    public UIHand(UIHandConfig config) : base(UiDepth.World)
    {
        Config = config;
        Hide(true);
    }

    public UIHandConfig Config { get; set; }
    public SwipeTrail SwipeTrail { get; } = new();

    /// <summary>Called at the end of every sweep.</summary>
    public Action? OnComplete { get; set; }

    /// <summary>The whole way of the sweep on the screen, in layout units.</summary>
    public Vector2 Direction { get; private set; }

    public Vector2 Start => OnScreen(origin);
    public Vector2 Fingertip => PlaceAt(time);

    protected override int Order => FrameOrder.Overlays;

    /// <param name="bulge">How far the way bends aside at its middle, as a share of its length.</param>
    public void PointFromTo(Vector3 from, Vector3 to, float bulge = 0)
    {
        Hide(false);
        origin = from;
        ortoRadius = bulge;
        Direction = OnScreen(to) - OnScreen(from);
        time = 0;
        UpdatePosition();
    }

    public void Hide(bool shouldHide) => IsEnabled = !shouldHide;

    public void SetColor(Color color) => SwipeTrail.SetColor(color);

    protected override Widget Build() => new Widget { new Drawing(DrawWay), SwipeTrail, hand.At(0, 0, HandSize, HandSize, Hang.TopLeft) };

    protected override void LateUpdate()
    {
        time += App.Clock.RealDelta / Config.Duration;
        if (time > 1)
        {
            time = 0;
            OnComplete?.Invoke();
        }
        UpdatePosition();
    }

    private static float PingPong(float share, float? length) => length is { } top ? top - MathF.Abs(share % (2 * top) - top) : share;

    private Vector2 OnScreen(Vector3 point) => Scene.Camera.WorldToScreen(point, App.Screen.SizeInUnits).AsVector2();

    private float Eased(float share) => Config.UseHermite ? MathEx.Hermite(share) : share;

    private Vector2 PlaceAt(float share)
        => Start + Direction * Eased(share) + new Vector2(-Direction.Y, Direction.X) * ortoRadius * float.SinPi(share);

    private void UpdatePosition()
    {
        var share = Eased(time);
        var length = Config.HeightRange.Min + Config.HeightRange.Max * PingPong(share, Config.PingPongHeightLength);
        hand.Offset = Fingertip - hand.Pivot * HandSize;
        hand.Alpha = MathEx.Clamp01(Config.AlphaRange.Lerp(PingPong(share, Config.PingPongAlphaLength)));
        SwipeTrail.Follow(Fingertip, Direction);
        SwipeTrail.SetAlpha(hand.Alpha);
        SwipeTrail.SetHeight(length * Direction.Length());
    }

    private void DrawWay(Canvas canvas, Rect area)
    {
        var faint = Color.White.Faded(0.45f);
        if (Config.UseLine)
        {
            canvas.Line(Start, Start + Direction * Eased(time), 8, faint);
            canvas.Disc(Start, 6, faint);
            canvas.Disc(Start + Direction, 8, faint);
        }
        if (!Config.UseTrail || time == 0)
            return;

        Span<StrokePoint> trace = stackalloc StrokePoint[TracePoints];
        for (var index = 0; index < TracePoints; index++)
            trace[index] = new(PlaceAt(time * index / (TracePoints - 1)), 5, Color.White.Faded((float)index / TracePoints));
        canvas.Stroke(trace);
    }
}
