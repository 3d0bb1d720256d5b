using System.Text.Json.Serialization;

namespace Vantaro;

/// <summary>The table of one kind of hit.</summary>
public sealed record Hit
{
    public required HitParamsDB.HitType Type { get; init; }

    /// <summary>The skill whose points count for this hit.</summary>
    public required SkillType SkillType { get; init; }

    public required FloatRange TimingInSecs { get; init; }
    public required ImmutableArray<HitRange> Ranges { get; init; }

    /// <summary>The timing from -1 to 1 in this hit's own window, which a short flight narrows.</summary>
    public float GetNormTiming(float timing, float stageStart, float stageDuration)
    {
        var earliest = MathF.Max(TimingInSecs.Min, -0.8f * stageStart);
        var latest = MathF.Min(TimingInSecs.Max, 0.5f * stageDuration);
        return new FloatRange(earliest, latest).InverseLerpZeroCenter(timing);
    }

    public HitRange GetRange(float timing)
    {
        foreach (var range in Ranges)
        {
            if (range.TimingRange.Spans(timing))
                return range;
        }
        return Ranges[^1];
    }

    public HitParams GetHitParams(float timing, float quality, int shotsInPoint, GaussDistribution gauss)
        => GetRange(timing).GetHitParams(timing, quality, shotsInPoint, gauss);
}

/// <summary>The shots of one kind within a range of timing, in seconds from the ideal moment.</summary>
public sealed record HitRange
{
    /// <summary>A shot that is to miss is hit this hard: beyond the end line.</summary>
    private const float OverHitStrength = 1.3f;

    public required FloatRange TimingRange { get; init; }
    public required float AddDefenseSkillPoints { get; init; }
    public required ImmutableArray<QualityRange> Ranges { get; init; }

    public QualityRange GetQualityRange(float quality)
    {
        foreach (var range in Ranges)
        {
            if (range.Edges.Spans(quality))
                return range;
        }
        return Ranges[^1];
    }

    /// <summary>Draws a shot. The order of the draws must stay, or a seed no longer gives the same match.</summary>
    public HitParams GetHitParams(float timing, float quality, int shotsInPoint, GaussDistribution gauss)
    {
        var row = GetQualityRange(quality);
        var byTiming = TimingRange.InverseLerp(timing);
        var byQuality = row.GetNormQuality(quality);

        var misses = gauss.GetDecissionWithSuccess(row.MissShotRange.Lerp(byQuality) / 100)
            && row.ShotsTillMiss.Lerp(byQuality) <= shotsInPoint;
        var widestError = row.XRandomRange.Lerp(byQuality) * Table.HalfWidth;
        var errorSide = gauss.GetDecissionWithSuccess(0.5f) ? -1 : 1;
        var sideError = errorSide * MathF.Min(MathF.Abs(gauss.Next(0, MathF.Abs(widestError))), widestError);
        var goesHigh = !misses && row.CanGoHigh && gauss.GetDecissionWithSuccess(row.ChanceToGoHigh.Lerp(byQuality) / 100);

        return new HitParams
        {
            Range = row,
            ShouldMissShot = misses,
            Strength = misses ? OverHitStrength : row.Strength.Lerp(byTiming),
            HeightAboveNet = goesHigh ? row.HighHeight : row.HeightAboveNet.Lerp(byQuality),
            Spin = row.Spin.Lerp(byTiming),
            XRange = row.XRange.Lerp(byQuality),
            XRange2 = row.XRange2.Lerp(byQuality),
            XRandomRange = sideError,
            SkillPointsReductionFactor = row.SkillPointsReductionFactor.Lerp(byQuality),
            OpponentDefensePoints = row.OpponentDefensePoints.Lerp(byQuality),
            ReturnSpeed = row.ReturnSpeed.Lerp(byQuality),
            ReturnZAdjust = row.ReturnZAdjust.Lerp(byQuality),
            ReturnXAdjust = row.ReturnXAdjust.Lerp(byQuality),
        };
    }
}

/// <summary>The shots of one band of quality. Spin and strength run from early to late, all else from worst to best.</summary>
public sealed record QualityRange
{
    [JsonPropertyName("qualityRange")]
    public required FloatRange Edges { get; init; }

    public required FloatRange HeightAboveNet { get; init; }
    public required FloatRange Spin { get; init; }
    public required FloatRange Strength { get; init; }

    /// <summary>The chance of a miss in percent, which never comes before <see cref="ShotsTillMiss"/> shots of a rally.</summary>
    public required FloatRange MissShotRange { get; init; }

    public required FloatRange ShotsTillMiss { get; init; }

    /// <summary>The side error may carry the ball wide of the table.</summary>
    public required bool CanMissSide { get; init; }

    /// <summary>How many half widths aside a swipe may point and still be pulled onto the table.</summary>
    public required FloatRange XRange { get; init; }

    /// <summary>How far to the side a shot can be aimed.</summary>
    public required FloatRange XRange2 { get; init; }

    public required FloatRange XRandomRange { get; init; }
    public required FloatRange SkillPointsReductionFactor { get; init; }
    public required FloatRange OpponentDefensePoints { get; init; }
    public required FloatRange ReturnSpeed { get; init; }
    public required FloatRange ReturnZAdjust { get; init; }
    public required FloatRange ReturnXAdjust { get; init; }
    public required float RacketInfluenceGreen { get; init; }
    public float RacketInfluenceYellow { get; init; }

    /// <summary>A poor shot may fly high, with a chance in percent, and invite a smash.</summary>
    public bool CanGoHigh { get; init; }

    public FloatRange ChanceToGoHigh { get; init; }
    public float HighHeight { get; init; } = 1.1f;

    /// <summary>The names of the racket's sounds.</summary>
    public required ImmutableArray<string> HitClips { get; init; }

    public float GetNormQuality(float quality) => Edges.InverseLerp(quality);

    public string? GetClip(Random random) => HitClips.IsEmpty ? null : HitClips[random.Next(HitClips.Length)];
}

/// <summary>One drawn shot.</summary>
public readonly record struct HitParams
{
    /// <summary>The row that it was drawn from.</summary>
    public required QualityRange Range { get; init; }

    public bool ShouldMissShot { get; init; }
    public float Strength { get; init; }
    public float HeightAboveNet { get; init; }
    public float Spin { get; init; }
    public float XRange { get; init; }
    public float XRange2 { get; init; }

    /// <summary>The side error that was drawn, with its sign.</summary>
    public float XRandomRange { get; init; }

    /// <summary>This and <see cref="OpponentDefensePoints"/> fly with the ball and enter the rival's skill difference.</summary>
    public float SkillPointsReductionFactor { get; init; }

    public float OpponentDefensePoints { get; init; }
    public float ReturnSpeed { get; init; }
    public float ReturnZAdjust { get; init; }
    public float ReturnXAdjust { get; init; }

    public bool CanMissSide => Range.CanMissSide;
    public float RacketInfluenceGreen => Range.RacketInfluenceGreen;
    public float RacketInfluenceYellow => Range.RacketInfluenceYellow;

    /// <summary>What flies with the ball.</summary>
    public HitParameters ForBall(float attackPoints, float quality)
        => new(attackPoints, SkillPointsReductionFactor, OpponentDefensePoints, quality);

    /// <summary>The number that is shown for the shot. A poor shot by a weak player makes it negative.</summary>
    public int PointsFor(float attackPoints)
        => (int)MathF.Floor(SkillPointsReductionFactor * (attackPoints - OpponentDefensePoints + 1) * 10);
}
