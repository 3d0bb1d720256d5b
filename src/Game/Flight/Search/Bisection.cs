/*
 * Simulates both ends and the middle of a range, then keeps halving it by comparing how the three
 * hops were classified. This relies on the results running from Short through In to Long as the
 * value grows. Each halving costs one more simulation, and the steps of all of them are added up
 * for the caller.
 */
using static Vantaro.SimResultClasification;

namespace Vantaro;

/// <summary>Narrows a range down to the smallest or the largest value whose hop is in.</summary>
internal static class Bisection
{
    private const int MaxHalvings = 15;

    /// <summary>The context is passed through, so that callers need no closure and a search creates no objects.</summary>
    public static MaxResult Find<TContext>(
        SearchBoundaryFloat range,
        OptimumSearchType searchType,
        TContext context,
        Func<TContext, float, SimResult> evaluate)
    {
        var wantsMax = searchType == OptimumSearchType.SearchMax;
        var upper = evaluate(context, range.Max);
        var lower = evaluate(context, range.Min);
        var mid = evaluate(context, (range.Max + range.Min) / 2);
        var totalSteps = upper.Simulation.Steps + lower.Simulation.Steps + mid.Simulation.Steps;

        for (var halving = 0; halving < MaxHalvings; halving++)
        {
            // With 6 to 9 in and a range of 0 to 20, a search for the maximum tries 10 (Long), 5
            // (Short), 7.5 (In) and 8.75 (In), and so closes in on 9 from below.
            var keep = HalfToKeep(lower.ResultClasification, mid.ResultClasification, upper.ResultClasification, wantsMax);
            if (keep == Half.Neither)
                break;

            if (keep == Half.Upper)
                lower = mid;
            else
                upper = mid;
            mid = evaluate(context, (lower.Magnitude + upper.Magnitude) / 2);
            totalSteps += mid.Simulation.Steps;
        }

        ReadOnlySpan<SimResult> bestFirst = wantsMax ? [upper, mid, lower] : [lower, mid, upper];
        foreach (var candidate in bestFirst)
        {
            if (candidate.ResultClasification == In)
                return new(candidate.Magnitude, totalSteps, candidate);
        }
        // Nothing was in, so the magnitude is only where the search stopped, and a default result
        // stands in place of a hop.
        return new(upper.Magnitude, totalSteps, default);
    }

    private static Half HalfToKeep(SimResultClasification lower, SimResultClasification mid, SimResultClasification upper, bool wantsMax)
        => (lower, mid, upper) switch
        {
            (Short, Short, _) => Half.Upper,
            (_, Long, Long) => Half.Lower,
            (Short or In, In, _) when wantsMax => Half.Upper,
            (_, In, Long or In) when !wantsMax => Half.Lower,
            _ => Half.Neither,
        };

    private enum Half
    {
        Neither,
        Lower,
        Upper,
    }
}
