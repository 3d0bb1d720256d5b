namespace Vantaro;

public static partial class MathEx
{
    /// <summary>Up to two roots of a parabola, in the order in which they were found.</summary>
    public readonly struct NullPoints
    {
        private readonly float first;
        private readonly float second;

        private NullPoints(int count, float first, float second)
        {
            Count = count;
            this.first = first;
            this.second = second;
        }

        public int Count { get; }

        /// <summary>The smallest root, or 0 when there is none.</summary>
        public float Min => Count == 2 ? Math.Min(first, second) : first;

        /// <summary>The largest root, or 0 when there is none.</summary>
        public float Max => Count == 2 ? Math.Max(first, second) : first;

        /// <summary>The roots that are not below zero.</summary>
        public NullPoints OnlyPositive => Clamp(0, float.PositiveInfinity);

        public float this[int index]
        {
            get
            {
                ArgumentOutOfRangeException.ThrowIfNegative(index);
                ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, Count);
                return index == 0 ? first : second;
            }
        }

        /// <summary>The roots that lie within the limits.</summary>
        public NullPoints Clamp(float min, float max)
        {
            NullPoints kept = default;
            for (var index = 0; index < Count; index++)
            {
                if (min <= this[index] && this[index] <= max)
                    kept = kept.With(this[index]);
            }
            return kept;
        }

        internal NullPoints With(float root) => Count == 0 ? new(1, root, 0) : new(2, first, root);
    }
}
