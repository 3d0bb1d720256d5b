/*
 * Lays out one statistic as a row, with the description between the values of tag 0 on the left
 * and tag 1 on the right. The values are read once, in the constructor, so a row does not follow
 * later changes. It starts transparent and stays so until AnimateIn is called.
 */
namespace Vantaro;

/// <summary>One row of the statistics screen. The better of its two values stands on white.</summary>
public sealed class StatsButton : Box
{
    public const float Width = 620;
    public const float Height = 64;

    private const float ValueWidth = 112;
    private const float Margin = 8;
    private const float EntrySeconds = 0.4f;
    private static readonly Vector2 EntryStretch = new(4, 0);

    public StatsButton(GameStatBase stat) : base(new BoxStyle(Color.White.Faded(0.08f), 18))
    {
        (Size, Alpha) = (new Vector2(Width, Height), 0);
        // One value for the whole match needs no sides, so tag 0 is asked for it and no value is
        // highlighted.
        if (stat.IsSingleValueResult)
        {
            Add(new Label($"{stat.Description}: {stat.ValueOf(0)}", TextStyles.Outlined(30)));
            return;
        }

        // 112 + 2 * 8 = 128 on each side, which leaves 620 - 256 = 364 for the description.
        const float side = ValueWidth + 2 * Margin;
        this.With(
            Value(stat, 0).At(Margin, Margin, ValueWidth, Height - 2 * Margin),
            new Column(0) { new Label(stat.Description, TextStyles.Outlined(30)), new Label(stat.Gloss, TextStyles.Gloss) }
                .At(side, 0, Width - 2 * side, Height),
            Value(stat, 1).At(Width - Margin - ValueWidth, Margin, ValueWidth, Height - 2 * Margin));
    }

    public void AnimateIn() => Animate(nameof(AnimateIn), EntrySeconds, Enter, Ease.Out);

    /// <summary>
    /// On a tie BetterTag is null and matches neither tag, so both values stay quiet.
    /// </summary>
    private static Widget Value(GameStatBase stat, int tag) => stat.BetterTag == tag
        ? new Box(Boxes.White.Rounded(14)).With(new Label(stat.ValueOf(tag), TextStyles.Dark(38)))
        : new Label(stat.ValueOf(tag), TextStyles.Display(34).Colored(Palette.Quiet));

    /// <summary>
    /// Goes from four times the width and no height at share 0 to the normal size at 1.
    /// </summary>
    private void Enter(float share) => (Alpha, Stretch) = (share, Vector2.Lerp(EntryStretch, Vector2.One, share));
}
