using System.Runtime.CompilerServices;

namespace Vantaro.Engine;

/// <summary>Solids that are added, carved and clipped in their order.</summary>
public sealed record GroupSolid : Solid
{
    public required ImmutableArray<Solid> Of { get; init; }

    /// <summary>The frame in which the members are written: its origin and three unit axes at right angles.</summary>
    public Vector3 Origin { get; init; }

    public Vector3 X { get; init; } = Vector3.UnitX;
    public Vector3 Y { get; init; } = Vector3.UnitY;
    public Vector3 Z { get; init; } = Vector3.UnitZ;

    protected override DistanceField BuildPlain(SolidLibrary library)
    {
        var group = new GroupField([.. Of.Select(solid => new GroupField.Member(solid.Build(library), solid.Mode, solid.Blend))]);
        var frame = Matrix4x4.Create(new Vector4(X, 0), new Vector4(Y, 0), new Vector4(Z, 0), new Vector4(Origin, 1));
        return frame.IsIdentity ? group : new FramedField(group, frame);
    }

    private sealed class FramedField(DistanceField inner, Matrix4x4 frame) : DistanceField(inner.Bounds.Transformed(frame))
    {
        private readonly Matrix4x4 intoFrame = Matrix4x4.Invert(frame, out var inverse)
            ? inverse
            : throw new InvalidDataException("The axes of a group must stand at right angles.");

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public override float DistanceTo(Vector3 point) => inner.DistanceTo(Vector3.Transform(point, intoFrame));
    }
}

internal sealed class GroupField(GroupField.Member[] members) : DistanceField(BoundsOf(members))
{
    private const float Far = 10;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override float DistanceTo(Vector3 point)
    {
        var distance = Far;
        foreach (var (field, mode, blend) in members)
        {
            if (mode == SolidMode.Clip)
                distance = -Join(-distance, -field.DistanceTo(point), blend);
            else if (mode == SolidMode.Carve)
                distance = -Join(-distance, field.DistanceTo(point), blend);
            else if (IsWithin(field, point, distance + blend))
                distance = Join(distance, field.DistanceTo(point), blend);
        }
        return distance;
    }

    /// <summary>Most members are too far from a point to matter, and their boxes tell that cheaply.</summary>
    private static bool IsWithin(DistanceField field, Vector3 point, float reach)
        => field.Bounds.SquaredDistanceTo(point) <= reach * float.MaxNative(reach, 0);

    /// <summary>The smaller of two distances, rounded where they differ by less than <paramref name="blend"/>.</summary>
    private static float Join(float first, float second, float blend)
    {
        var overlap = blend - Math.Abs(first - second);
        var nearer = float.MinNative(first, second);
        return overlap > 0 ? nearer - overlap * overlap / (4 * blend) : nearer;
    }

    /// <summary>A rounded seam swells by a quarter of its width at most.</summary>
    private static FieldBounds BoundsOf(Member[] members)
    {
        var added = members.Where(member => member.Mode == SolidMode.Add).ToList();
        var bounds = added.Select(member => member.Field.Bounds).Aggregate((all, next) => all.Union(next));
        return bounds.Grown(added.Max(member => member.Blend) / 4);
    }

    public readonly record struct Member(DistanceField Field, SolidMode Mode, float Blend);
}
