/*
 * Draws random targets from a list of kinds and moves through that list as hits are counted. Draw
 * reads the current kind and can be called any number of times; only CountHit changes the place in
 * the list. A target already drawn therefore stays as it is when the kind changes.
 */
namespace Vantaro;

/// <summary>Draws a drill's targets: of each kind until it has had its hits, and of the last kind for good.</summary>
public sealed class TargetSequence(ImmutableArray<TargetDefinition> targets, Random random)
{
    /// <summary>
    /// An empty list gives way to one default kind, so CurrentTarget has something to return.
    /// </summary>
    private readonly ImmutableArray<TargetDefinition> kinds = targets.IsEmpty ? [new TargetDefinition()] : targets;
    private readonly GaussDistribution gauss = new(random);
    private int targetIndex;
    private int hits;

    public TargetDefinition CurrentTarget => kinds[targetIndex];

    public void CountHit()
    {
        hits++;
        // With 20 hits to go, the twentieth moves on. The last kind returns here however many hits
        // it has.
        if (hits < CurrentTarget.HitsBeforeContinue || targetIndex == kinds.Length - 1)
            return;
        targetIndex++;
        hits = 0;
    }

    /// <summary>A new target in metres, wholly on the far half.</summary>
    public HighlightDefinition Draw()
    {
        var kind = CurrentTarget;
        var (along, depth) = DrawLength(kind);
        var across = kind is { ChooseXFromList: true, XList.IsEmpty: false }
            ? kind.XList[random.Next(kind.XList.Length)]
            : kind.X.Random(random);
        var target = new HighlightDefinition
        {
            Width = kind.Width.Random(random) * Table.HalfWidth,
            Height = depth * Table.HalfLength,
            Text = kind.Text,
            ShouldMove = kind.ShouldMove,
            Speed = new Vector2(kind.XSpeedRange.Random(random), kind.YSpeedRange.Random(random)),
            XMoveRange = kind.XMovementRange,
            YMoveRange = kind.YMovementRange,
        };
        // KeptOnTable needs the size, so the place is set in a second step. A target as deep as
        // the whole half always ends up with its centre at 0.5 half lengths.
        return target with { PositionOnTable = target.KeptOnTable(new(across * Table.HalfWidth, along * Table.HalfLength)) };
    }

    private (float Along, float Depth) DrawLength(TargetDefinition kind)
    {
        if (!kind.AlternateTopBackSpin)
            return (kind.Y.Random(random), kind.Height.Random(random));
        var isShort = gauss.GetDecissionWithSuccess(kind.ChanceForBackspin);
        // 0 is the net and 1 the end line. KeptOnTable later draws the centre in by half the
        // depth: with a depth of 0.4 to 0.2 or 0.8, so the target just touches that line.
        return isShort ? (0, kind.BottomHeight.Random(random)) : (1, kind.TopHeight.Random(random));
    }
}
