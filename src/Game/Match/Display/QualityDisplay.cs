namespace Vantaro;

/// <summary>
/// The timing meter: a band for each quality around the ideal moment, early above and late below, and a thumb for the last hit.
/// The word at the end towards which that hit erred is lit.
/// </summary>
public class QualityDisplay : Widget
{
    /// <summary>So long that it narrows no timing window.</summary>
    public const float AmpleTime = 200;

    private const float GrowSeconds = 0.1f;
    private const float ThumbSeconds = 0.25f;
    private const float ThumbStartScale = 2;
    private const float DesignedWidth = 44;

    private static readonly TextStyle UnlitEnd = TextStyles.Outlined(17).Colored(Palette.Pale);

    private readonly HitParamsDB tables;
    private readonly List<QualityLayer> layers = [];
    private float age;
    private float thumbAge = ThumbSeconds;

    public QualityDisplay(HitParamsDB tables)
    {
        this.tables = tables;
        Add(Early);
        Add(Late);
        SetRanges(0, 0, AmpleTime, showThumb: false);
    }

    /// <summary>From the best band outwards.</summary>
    public IReadOnlyList<QualityLayer> Layers => layers;

    public Label Early { get; } = new Label("EARLY").Sized(92, 36);
    public Label Late { get; } = new Label("LATE").Sized(92, 36);

    /// <summary>False for a small picture of the meter.</summary>
    public bool HasWords
    {
        get => Early.IsVisible;
        init => Early.IsVisible = Late.IsVisible = value;
    }

    /// <summary>None after a hit in the best band.</summary>
    public Label? LitEnd { get; private set; }

    /// <summary>From -1, the earliest hit that counts, to 1.</summary>
    public float ThumbTiming { get; private set; }

    public bool IsThumbShown { get; private set; }

    /// <param name="timing">Seconds from the ideal moment.</param>
    /// <param name="maxTiming">The flight time, which narrows the window of a fast ball.</param>
    public void SetRanges(float skillDifference, float timing, float maxTiming, bool showThumb)
    {
        layers.Clear();
        foreach (var band in tables.Timing.Ranges)
        {
            // A late band stands for its early twin too.
            if (Math.Min(band.Edges.Min, band.Edges.Max) < 0)
                continue;
            var edges = band.GetSkillDifferenceModifiedTimingRange(skillDifference, tables);
            layers.Add(new QualityLayer(band.Color, Math.Max(edges.Min, edges.Max)));
        }
        ThumbTiming = Math.Clamp(tables.Timing.GetNormTiming(timing, maxTiming), -1, 1);
        IsThumbShown = showThumb;

        var isOff = showThumb && MathF.Abs(ThumbTiming) > layers[0].Share;
        LitEnd = !isOff ? null : ThumbTiming < 0 ? Early : Late;
        Early.Style = Late.Style = UnlitEnd;
        LitEnd?.Style = TextStyles.Word(24, tables.Judge(timing, skillDifference, maxTiming).Band.Color);
    }

    public void StartThumbAnimation() => thumbAge = IsShown ? 0 : thumbAge;

    protected override void Update(float seconds)
    {
        (age, thumbAge) = (age + seconds, thumbAge + seconds);
        ShowEnd(Early, -1);
        ShowEnd(Late, 1);
    }

    /// <summary>From the meter's middle to the word at its early (-1) or late (1) end.</summary>
    protected virtual Vector2 WayToEnd(float timing) => new(0, timing * (Bounds.Height / 2 + 22));

    protected override void Draw(Canvas canvas)
    {
        var unit = Bounds.Width / DesignedWidth;
        var track = Area.Grown(-8 * unit);
        canvas.Box(Area, Boxes.Glass.Rounded(18 * unit));
        if (HasWords)
        {
            DrawPlate(canvas, Early);
            DrawPlate(canvas, Late);
        }
        for (var index = layers.Count - 1; index >= 0; index--)
        {
            var (color, share) = layers[index];
            var size = track.Size with { Y = track.Height * share * MathEx.Clamp01(age / GrowSeconds) };
            var style = new BoxStyle(Color.Lerp(color, Color.White, 0.12f), color.WithBrightness(0.92f), 11 * unit * share * share);
            canvas.Box(Rect.Around(track.Center, size), style);
        }
        if (IsThumbShown)
            DrawThumb(canvas, track.Center + new Vector2(0, ThumbTiming * track.Height / 2), unit);
    }

    private void ShowEnd(Label end, float timing)
    {
        end.Offset = WayToEnd(timing);
        end.Alpha = end == LitEnd ? 1 : 0.75f;
        end.Stretch = new Vector2(end == LitEnd ? float.Lerp(1.4f, 1, Ease.Out.At(thumbAge / ThumbSeconds)) : 1);
    }

    /// <summary>The words would drown in the lettering of the boards behind them.</summary>
    private void DrawPlate(Canvas canvas, Label end)
    {
        var size = (end == LitEnd ? new Vector2(86, 34) : new Vector2(64, 26)) * end.Stretch;
        canvas.Box(Rect.Around(Area.Center + end.Offset, size), Boxes.Glass.Rounded(size.Y / 2));
    }

    private void DrawThumb(Canvas canvas, Vector2 center, float unit)
    {
        var arrived = Ease.Out.At(thumbAge / ThumbSeconds);
        var size = new Vector2(60, 18) * unit * float.Lerp(ThumbStartScale, 1, arrived);
        var style = new BoxStyle(Color.White.Faded(arrived), size.Y).Lined(Palette.Ink.Faded(arrived), 2.5f * unit);
        canvas.Box(Rect.Around(center, size), style.Shadowed(Palette.Shadow.Faded(arrived), 6, 2));
    }
}

/// <summary>One band of the meter, and its share of the meter's length.</summary>
public readonly record struct QualityLayer(Color Color, float Share);
