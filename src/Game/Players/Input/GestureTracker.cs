namespace Vantaro;

/// <summary>One sample of a swipe.</summary>
/// <param name="Pos">The place in the world.</param>
/// <param name="ScreenPos">The place on the screen, in pixels.</param>
/// <param name="DeltaTime">The seconds since the sample before.</param>
/// <param name="RealTime">When it was taken, on whichever clock its owner uses.</param>
public readonly record struct FingerPos(Vector3 Pos, Vector2 ScreenPos, float DeltaTime, float RealTime);

/// <summary>The trail of one finger, oldest sample first, and the measures that players take from a swipe.</summary>
public sealed class GestureTracker
{
    /// <summary>The sample that strays farthest from the straight line, and by how much, with a sign for the side.</summary>
    public readonly record struct OrtogonalDistance(FingerPos Pos, float Distance);

    private readonly List<FingerPos> samples = [];

    /// <summary>A sample no farther than this from the newest one only adds its time to that.</summary>
    public float MinDistance { get; init; } = 0.05f;

    public float MinDistanceScreen { get; init; }
    public int MaxQueueSize { get; init; } = 50;

    public IReadOnlyList<FingerPos> Queue => samples;
    public int Count => samples.Count;

    public void Clear() => samples.Clear();

    public void AddPos(FingerPos sample)
    {
        if (Count > 0 && samples[^1] is var newest && IsClose(newest, sample))
        {
            samples[^1] = newest with { RealTime = sample.RealTime, DeltaTime = newest.DeltaTime + sample.DeltaTime };
            return;
        }
        samples.Add(sample);
        samples.RemoveRange(0, Math.Max(0, Count - MaxQueueSize));
    }

    /// <summary>Adds the place of a plane that is seen at a pixel; nothing where the plane isn't seen.</summary>
    public void AddScreenPos(Vector2 screenPos, Camera camera, Screen screen, Plane plane, float realTime)
    {
        if (camera.ScreenToPlane(screenPos, screen.Size, plane) is { } place)
            AddPos(new(place, screenPos, 0, realTime));
    }

    /// <summary>On the screen; none without a sample.</summary>
    public Vector2? FirstPos() => Count > 0 ? samples[0].ScreenPos : null;

    public Vector2? LastPos() => Count > 0 ? samples[^1].ScreenPos : null;

    public Vector3 CalculateFirstToLastPoint() => Count < 2 ? default : samples[^1].Pos - samples[0].Pos;

    public Vector2 FirstToLastScreen() => Count < 2 ? default : samples[^1].ScreenPos - samples[0].ScreenPos;

    public float FirstToLastTime() => Count < 2 ? 0 : samples[^1].RealTime - samples[0].RealTime;

    public float FirstToLastSpeed() => CalculateFirstToLastPoint().Length() / MathF.Max(0.001f, FirstToLastTime());

    /// <summary>The mean of the steps' velocities. A step that took no time counts as standing.</summary>
    public Vector3 CalculateAverageVelocity()
    {
        var mean = Vector3.Zero;
        for (var i = 1; i < Count; i++)
        {
            if (samples[i].DeltaTime > 0)
                mean += (samples[i].Pos - samples[i - 1].Pos) / samples[i].DeltaTime / (Count - 1);
        }
        return mean;
    }

    /// <summary>In the upright plane, as a length.</summary>
    public OrtogonalDistance CalculateMaxOrtogonalDistance()
    {
        var way = CalculateFirstToLastPoint();
        return FarthestAlong(new Vector3(way.Y, -way.X, 0).Normalized(), byDirection: false);
    }

    /// <summary>In the table's plane, as the sine of the angle at which the sample is seen from the start.</summary>
    public OrtogonalDistance CalculateMaxOrtogonalDistanceXZPlane()
    {
        var way = CalculateFirstToLastPoint();
        return FarthestAlong(new Vector3(-way.Z, 0, way.X).Normalized(), byDirection: true);
    }

    private bool IsClose(FingerPos a, FingerPos b)
        => Vector3.Distance(a.Pos, b.Pos) <= MinDistance || Vector2.Distance(a.ScreenPos, b.ScreenPos) <= MinDistanceScreen;

    private OrtogonalDistance FarthestAlong(Vector3 across, bool byDirection)
    {
        OrtogonalDistance farthest = default;
        if (Count < 3)
            return farthest;
        foreach (var sample in samples)
        {
            var offset = sample.Pos - samples[0].Pos;
            var distance = Vector3.Dot(across, byDirection ? offset.Normalized() : offset);
            if (MathF.Abs(distance) > MathF.Abs(farthest.Distance))
                farthest = new(sample, distance);
        }
        return farthest;
    }
}
