/*
 * Binds mesh points to bones by distance. Bind measures a point against the recipe's bones, sorts
 * the results and turns up to four of the nearest into weights that sum to 1. Bone does the
 * measuring, from the surface of its capsule.
 */
namespace Vantaro;

/// <summary>Shares each point of a mesh among the bones that are nearest to it.</summary>
public sealed class SkinWeights(MeshRecipe recipe, IReadOnlyDictionary<Joint, BoneCapsule> capsules)
{
    private const int BonesPerVertex = 4;

    /// <summary>Farther than this from the middle, a point ignores the other side's bones: one leg must not drag the other's cloth.</summary>
    private const float MiddleWidth = 0.02f;

    private readonly Bone[] bones = [.. recipe.Bones.Select(joint => new Bone(joint, Skeleton.Rest(joint), capsules[joint]))];

    public Vertex Bind(Vertex vertex)
    {
        if (recipe.Swings)
            return vertex with { Bones = new Vector4(CharacterFigure.TailBone, 0, 0, 0) };

        Span<float> distances = stackalloc float[bones.Length];
        Span<int> joints = stackalloc int[bones.Length];
        for (var i = 0; i < bones.Length; i++)
            (distances[i], joints[i]) = (bones[i].DistanceTo(vertex.Position), (int)bones[i].Joint);
        // The joint numbers are reordered along with their distances, so index 0 is the nearest
        // bone.
        distances.Sort(joints);

        var numbers = Vector4.Zero;
        var weights = Vector4.Zero;
        for (var i = 0; i < Math.Min(bones.Length, BonesPerVertex); i++)
        {
            // With Blend 0.1, a bone 0.05 farther than the nearest gets 0.5, squared 0.25, and
            // ends at 0.2 against 0.8.
            var nearness = Math.Max(1 - (distances[i] - distances[0]) / recipe.Blend, 0);
            numbers[i] = joints[i];
            weights[i] = nearness * nearness;
        }
        return vertex with { Bones = numbers, Weights = weights / Vector4.Sum(weights) };
    }

    private readonly record struct Bone(Joint Joint, Vector3 Start, BoneCapsule Capsule)
    {
        public float DistanceTo(Vector3 point)
        {
            // A bone that starts at X 0 has sign 0, so it counts for both sides.
            if (point.X * Math.Sign(Start.X) < -MiddleWidth)
                return float.MaxValue;
            var way = Capsule.End - Start;
            var along = Math.Clamp(Vector3.Dot(point - Start, way) / way.LengthSquared(), 0, 1);
            // Negative inside the capsule, which still sorts correctly.
            return Vector3.Distance(point, Start + way * along) - Capsule.Radius;
        }
    }
}
