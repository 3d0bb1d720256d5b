using System.Collections;

namespace Vantaro;

/// <summary>The limits of a searched quantity. Enumerating it gives <see cref="Steps"/> even values, or the maximum alone.</summary>
public sealed class SearchBoundaryFloat : IEnumerable<float>
{
    public float Min { get; set; }
    public float Max { get; set; }
    public int Steps { get; set; }

    public IEnumerator<float> GetEnumerator()
    {
        for (var index = 0; index < Steps - 1; index++)
            yield return Min + (Max - Min) * index / (Steps - 1);
        yield return Max;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
