using System.Globalization;

namespace Vantaro.Engine;

/// <summary>Turns a filter such as <c>C0 &gt; 1400 AND C0 &lt; 1600</c> into the ranges of a search. No query text travels.</summary>
public static class RoomFilter
{
    private const char LastValue = (char)('0' + RelayRequest.MaxNumbers / 2 - 1);

    /// <returns>A lowest and a highest number for each value, both included; none for a text of any other form.</returns>
    public static ImmutableArray<int>? Parse(string filter)
    {
        var ranges = new List<int>();
        foreach (var condition in filter.Split(" AND ", StringSplitOptions.RemoveEmptyEntries))
        {
            if (condition.Split(' ') is not [['C', >= '0' and <= LastValue and var digit], var sign, var number]
                || sign is not (">" or "<")
                || !int.TryParse(number, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var bound)
                || bound is int.MinValue or int.MaxValue)
            {
                return null;
            }

            var lowest = 2 * (digit - '0');
            while (ranges.Count <= lowest)
                ranges.AddRange(int.MinValue, int.MaxValue);
            if (sign == ">")
                ranges[lowest] = Math.Max(ranges[lowest], bound + 1);
            else
                ranges[lowest + 1] = Math.Min(ranges[lowest + 1], bound - 1);
        }
        return [.. ranges];
    }
}
