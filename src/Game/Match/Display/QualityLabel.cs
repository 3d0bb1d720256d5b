namespace Vantaro;

/// <summary>The word for the player's last hit: how well it was timed, or what became of it.</summary>
public sealed class QualityLabel() : FloatingLabel(textSize: 62)
{
    private const float BannerRoom = 190;

    private static readonly FrozenDictionary<string, string> Words = new Dictionary<string, string>
    {
        ["TOO LATE"] = "过晚了",
        ["LUCKY"] = "运气球",
        ["GREAT"] = "很棒",
        ["LATE"] = "晚了",
        ["EARLY"] = "早了",
        ["LOOP"] = "旋球",
        ["TOO SOON"] = "过早了",
        ["WIDE"] = "超出范围",
    }.ToFrozenDictionary(StringComparer.OrdinalIgnoreCase);

    private float yielded;

    /// <summary>While the score banner stands, the word keeps above it and above the umpire's call.</summary>
    public bool YieldsToBanner { get; set; }

    protected override float RoomBelow => BannerRoom * Ease.Out.At(yielded);

    public static string LittleChange(string word) => Words.GetValueOrDefault(word) ?? word.ToUpperInvariant();

    public void SetQuality(string quality, Color color, Vector3 worldPosition)
        => Show(LittleChange(quality), color, worldPosition, Config.LabelSeconds + Config.LabelFadeSeconds);

    protected override void Update()
        => yielded = MathEx.Clamp01(yielded + (YieldsToBanner ? 1 : -1) * Game.Clock.RealDelta / Config.LabelFadeSeconds);

    protected override void Shape() => Label.Stretch = new Vector2(1, Ease.Overshoot.At(Age / (2 * Config.LabelFadeSeconds)));
}
