namespace Vantaro;

/// <summary>A normally distributed setting. <c>Sigma2</c> is two standard deviations: 95 % of the draws lie within it.</summary>
public sealed record GaussParams(float Mean, float Sigma2)
{
    public float Random(GaussDistribution gauss) => gauss.Next(Mean, Sigma2 / 2);
}

/// <summary>A normally distributed setting that leans to its best when its owner is behind, and to its worst when ahead.</summary>
public sealed record GaussParamsExtended(float Median, float Sigma2)
{
    public bool UseScoreAdjustForBest { get; init; }
    public float BestMedian { get; init; }
    public float BestSigma2 { get; init; }
    public int ScoreDiffForBest { get; init; }

    public bool UseScoreAdjustForWorst { get; init; }
    public float WorstMedian { get; init; }
    public float WorstSigma2 { get; init; }
    public int ScoreDiffForWorst { get; init; }

    /// <param name="scoreDiff">The owner's points less the rival's, in the running set.</param>
    public float Random(GaussDistribution gauss, int scoreDiff)
    {
        var (median, sigma2) = scoreDiff switch
        {
            < 0 when UseScoreAdjustForBest => LeanTo(BestMedian, BestSigma2, (float)-scoreDiff / ScoreDiffForBest),
            > 0 when UseScoreAdjustForWorst => LeanTo(WorstMedian, WorstSigma2, (float)scoreDiff / ScoreDiffForWorst),
            _ => (Median, Sigma2),
        };
        return gauss.Next(median, sigma2 / 2);
    }

    private (float, float) LeanTo(float median, float sigma2, float share)
        => (MathEx.Lerp(Median, median, share), MathEx.Lerp(Sigma2, sigma2, share));
}
