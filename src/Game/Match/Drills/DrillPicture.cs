/*
 * Turns a drill's first kind of target into fixed sample rectangles and paints them on a plan of
 * the half table. Show works the samples out once and keeps them, and Draw scales them to whatever
 * size the box has. The net is at the bottom, so depth on the table runs up the picture.
 */
namespace Vantaro;

/// <summary>The far half from above, with the places that count in a drill: its task can be seen without reading.</summary>
public sealed class DrillPicture() : Box(Boxes.Band.Rounded(24) with { BottomRadius = null })
{
    private const float Rim = 24;
    private const float LineWidth = 3;

    private static readonly BoxStyle Target
        = new BoxStyle(Color.Hex(0xFFD64A), Color.Hex(0xF2A02E), 10).Lined(Color.White.Faded(0.8f), 2.5f);

    private ImmutableArray<HighlightDefinition> targets = [];

    // Takes in the first kind of target and leaves out the others. A null drill clears the picture
    // down to the empty table.
    public void Show(HitTargetsDefinition? drill) => targets = [.. (drill?.Targets ?? []).Take(1).SelectMany(TypicalTargets)];

    protected override void Draw(Canvas canvas)
    {
        base.Draw(canvas);
        var half = Area.Grown(-Rim);
        canvas.Box(half, new BoxStyle(Color.Hex(0x1C5FD0), 3).Lined(Color.White, LineWidth));
        canvas.Line(half.Center with { Y = half.Y }, half.Center with { Y = half.Bottom }, LineWidth / 2, Color.White);
        // The net, laid across the lower edge and 10 wider than the table on either side.
        canvas.Box(new Rect(half.X - 10, half.Bottom - 4, half.Width + 20, 8), new BoxStyle(Color.White, 4));

        // The scale in y is negative because table depth grows away from the net while canvas y
        // grows downwards. Sizes need its absolute value below, or the rectangles would have a
        // negative height.
        var scale = half.Size / new Vector2(Table.Width, -Table.HalfLength);
        foreach (var target in targets)
        {
            // Table positions count from the middle of the net, so that point is the origin here.
            var center = new Vector2(half.Center.X, half.Bottom) + target.KeptOnTable(target.RealPositionOnTable) * scale;
            var rect = Rect.Around(center, target.RealSize * Vector2.Abs(scale)).Grown(-5);
            canvas.Box(rect, Target);
            if (!target.ShouldMove)
                continue;
            // Arrows on both sides mark a target that moves sideways.
            canvas.Sprite("back", Rect.Around(center with { X = rect.X - 24 }, new Vector2(36)), Palette.Yellow);
            canvas.Sprite("next", Rect.Around(center with { X = rect.Right + 24 }, new Vector2(36)), Palette.Yellow);
        }
    }

    /// <summary>One for each place that a kind of target takes, as far as they can be told apart.</summary>
    private static IEnumerable<HighlightDefinition> TypicalTargets(TargetDefinition kind)
    {
        // The lower area gets at most what the upper one leaves, so they do not overlap: with
        // averages of 0.6 above and 0.5 below, the lower one is drawn 0.4 deep.
        if (kind.AlternateTopBackSpin)
            return [At(0, 1, kind.TopHeight.Avg), At(0, 0, Math.Min(kind.BottomHeight.Avg, 1 - kind.TopHeight.Avg))];
        // A range is shown by its two ends. If they are equal, Distinct leaves one target instead
        // of two on the same spot.
        IEnumerable<float> places = kind.ChooseXFromList ? kind.XList : new[] { kind.X.Min, kind.X.Max }.Distinct();
        // Depth and size are drawn at the middle of their ranges, so the picture stays the same
        // each time the drill is shown.
        return places.Select(x => At(x, kind.Y.Avg, kind.Height.Avg));

        HighlightDefinition At(float x, float y, float depth) => new()
        {
            UseTableDimensions = true,
            PositionOnTable = new Vector2(x, y),
            Width = kind.Width.Avg,
            Height = depth,
            ShouldMove = kind.ShouldMove,
        };
    }
}
