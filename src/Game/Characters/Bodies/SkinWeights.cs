/*
 * Binds mesh points to bones by distance in the rest pose. Bind first shares a point among the
 * recipe's bones, then lets HelperBones move part of that to the helpers, and last keeps the four
 * largest shares, scaled to sum to 1.
 */
namespace Vantaro;

/// <summary>Shares each point of a mesh among the bones that are nearest to it.</summary>
public sealed class SkinWeights(MeshRecipe recipe, IReadOnlyDictionary<Joint, BoneCapsule> capsules)
{
    private const int BonesPerVertex = 4;

    /// <summary>Beyond the body's middle, distances grow this much faster: one leg must not drag the other's cloth.</summary>
    private const float CrossingPenalty = 6;

    private readonly Bone[] bones = [.. recipe.Bones.Select(joint => new Bone(joint, Skeleton.Rest(joint), capsules[joint]))];

    public Vertex Bind(Vertex vertex)
    {
        // Hair that swings hangs on the tail bone alone and keeps the weights it came with.
        if (recipe.Swings)
            return vertex with { Bones = new Vector4(HelperBones.Tail, 0, 0, 0) };

        Span<float> shares = stackalloc float[HelperBones.TotalCount];
        ShareAmongSkeleton(vertex.Position, shares);
        HelperBones.TakeShares(vertex.Position, shares);

        var numbers = Vector4.Zero;
        var weights = Vector4.Zero;
        for (var slot = 0; slot < BonesPerVertex; slot++)
        {
            var largest = IndexOfLargest(shares);
            (numbers[slot], weights[slot]) = (largest, shares[largest]);
            // Cleared so that the next pass finds the runner-up; once all are zero, bone 0 fills
            // the slot with weight 0.
            shares[largest] = 0;
        }
        return vertex with { Bones = numbers, Weights = weights / Vector4.Sum(weights) };
    }

    private void ShareAmongSkeleton(Vector3 point, Span<float> shares)
    {
        var nearest = float.MaxValue;
        foreach (var bone in bones)
            nearest = Math.Min(nearest, bone.DistanceTo(point));
        foreach (var bone in bones)
        {
            // The nearest bone gets 1. With a Blend of 0.05, one 0.025 farther away gets 0.5
            // squared, 0.25, and one 0.05 farther gets nothing.
            var nearness = Math.Max(1 - (bone.DistanceTo(point) - nearest) / recipe.Blend, 0);
            shares[(int)bone.Joint] = nearness * nearness;
        }
    }

    private static int IndexOfLargest(ReadOnlySpan<float> values)
    {
        var largest = 0;
        for (var i = 1; i < values.Length; i++)
        {
            if (values[i] > values[largest])
                largest = i;
        }
        return largest;
    }

    private readonly record struct Bone(Joint Joint, Vector3 Start, BoneCapsule Capsule)
    {
        public float DistanceTo(Vector3 point)
        {
            // Zero for bones that start on the middle plane. For one starting at positive X, a
            // point at X -0.02 counts 0.12 farther away.
            var beyondMiddle = Math.Max(-point.X * Math.Sign(Start.X), 0);
            var way = Capsule.End - Start;
            var along = Math.Clamp(Vector3.Dot(point - Start, way) / way.LengthSquared(), 0, 1);
            return Vector3.Distance(point, Start + way * along) - Capsule.Radius + CrossingPenalty * beyondMiddle;
        }
    }
}
