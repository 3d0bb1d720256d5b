namespace Vantaro;

/// <summary>Where a sphere and something else are when they meet, and at what share of the step.</summary>
internal readonly record struct Impact(Vector3 SpherePosition, Vector3 OtherPosition, Vector3 Point, float Time);

/// <summary>A segment in the ground plane.</summary>
internal readonly record struct GroundLine(Vector3 Start, Vector3 End)
{
    public AABBBounds Bounds => new(Start, End);
}

/// <summary>
/// The way of a sphere through one step, in the ground plane. It meets only what it approaches;
/// what it overlaps at the start it meets at once, where it stands.
/// </summary>
internal readonly record struct SweptSphere(Vector3 Start, Vector3 End, float Radius)
{
    private const float Epsilon = 1e-5f;

    public AABBBounds Bounds => new(Start, End, Radius);

    private Vector3 Motion => End - Start;

    public Impact? Meet(in SweptSphere other)
    {
        // Seen from the other sphere, this one is a point that moves towards a circle of both radii.
        var motion = Motion - other.Motion;
        var gap = other.Start - Start;
        var reach = Radius + other.Radius;
        var toClosest = Vector3.Dot(motion.Normalized(), gap);
        var halfChordSquared = reach * reach - (gap.LengthSquared() - toClosest * toClosest);
        if (toClosest <= 0 || halfChordSquared <= 0)
            return null;

        var time = Math.Max(0, toClosest - MathF.Sqrt(halfChordSquared)) / motion.Length();
        if (time > 1)
            return null;

        var position = Start + Motion * time;
        var otherPosition = other.Start + other.Motion * time;
        return new(position, otherPosition, position + (otherPosition - position).Normalized() * Radius, time);
    }

    /// <summary>A sphere that stands still or moves along the segment doesn't meet it.</summary>
    /// <param name="origin">The position of the segment's body.</param>
    public Impact? Meet(in GroundLine line, Vector3 origin)
    {
        var along = line.End - line.Start;
        var across = Vector3.Cross(Vector3Ex.Up, along);
        if (Math.Abs(Vector3.Dot(across, Motion)) < Epsilon)
            return null;

        var normal = across.Normalized() * MathEx.Sign(Vector3.Dot(across, Start - line.Start));
        var distance = Vector3.Dot(normal, Start - line.Start);
        var approach = -Vector3.Dot(normal, Motion);
        var time = approach > 0 ? Math.Max(0, distance - Radius) / approach : 0;
        if (time > 1)
            return null;

        var position = Start + Motion * time;
        var share = Vector3.Dot(position - line.Start, along) / along.LengthSquared();
        var margin = Epsilon / along.Length();
        if (share < -margin || share > 1 + margin)
            return MeetPoint(share > 0 ? line.End : line.Start);
        return approach > 0 ? new(position, origin, line.Start + along * share, time) : null;
    }

    private Impact? MeetPoint(Vector3 point) => Meet(new SweptSphere(point, point, 0));
}
