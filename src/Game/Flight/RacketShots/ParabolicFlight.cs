namespace Vantaro;

/// <summary>
/// Solves a shot without air: which launch carries the ball to a landing point, over the net at a given height?
/// Spin counts as a constant acceleration. Heights are measured from the playing surface.
/// </summary>
public struct ParabolicFlight
{
    /// <summary>A natural time below this is the rounding error of a straight line, and would give a ball of absurd speed.</summary>
    private const float ShortestNaturalTime = 0.05f;

    private const float WeakestPull = 0.0001f;

    private readonly Vector3 way;
    private readonly float startHeight;

    /// <summary>The share of the flight after which the ball is at the net.</summary>
    private readonly float netShare;

    public ParabolicFlight(Vector3 initialPos, Vector3 landingPos, float hn, Vector3 spin, float playingSurfaceTopY)
    {
        way = landingPos - initialPos.OnGround();
        startHeight = initialPos.Y - playingSurfaceTopY;
        netShare = Math.Abs(initialPos.Z * way.Z) / way.LengthSquared();
        Spin = spin;
        Hn = hn;
    }

    /// <summary>The height at the net; never below the straight line from the start to the landing.</summary>
    public float Hn
    {
        readonly get;
        set => field = Math.Max(value, MinHn);
    }

    /// <summary>The acceleration beside gravity.</summary>
    public Vector3 Spin { get; set; }

    public readonly float MinHn => startHeight - netShare * startHeight;

    /// <summary>The whole vertical acceleration.</summary>
    public readonly float G => SceneGravity.Y + Spin.Y;

    /// <summary>How bent the path is: the vertical acceleration times the square of the flight time.</summary>
    public readonly float C => 2 * (Hn - MinHn) / (netShare * (netShare - 1));

    /// <summary>Needs a natural time.</summary>
    public readonly Vector3 InitialVelocity => InitialVelocityWithTime(NaturalTimeToLand());

    /// <summary>A toss that rises or falls to a height and then comes down on a point; zero when it can't get there.</summary>
    public static Vector3 InitialVelocityForSimpleCase(Vector3 initialPosition, Vector3 landingPosition, float apexHeight)
    {
        var rise = apexHeight - initialPosition.Y;
        var upwards = MathEx.Sign(rise) * MathF.Sqrt(2 * Math.Abs(rise * SceneGravity.Y));
        var time = MathEx.FindParabolaNullPoints(0.5f * SceneGravity.Y, upwards, initialPosition.Y - landingPosition.Y).Max;
        return time > 0 ? ((landingPosition - initialPosition) / time) with { Y = upwards } : Vector3.Zero;
    }

    /// <summary>How long the flight takes with the spin as it is; 0 when it has no such time and one must be chosen for it.</summary>
    public readonly float NaturalTimeToLand()
    {
        var time = Math.Abs(G) < WeakestPull ? 0 : MathF.Sqrt(C / G);
        return time >= ShortestNaturalTime ? time : 0;
    }

    /// <summary>The upward speed that puts the ball at <see cref="Hn"/> over the net, in a flight of this duration.</summary>
    public readonly float Vy(float time) => (2 * (Hn - startHeight) - G * netShare * netShare * time * time) / (2 * netShare * time);

    public readonly Vector3 InitialVelocityWithTime(float time) => (way / time - Spin * time / 2) with { Y = Vy(time) };

    public readonly float HnToMatchTime(float time) => MinHn + 0.5f * time * time * G * netShare * (netShare - 1);

    public readonly float SpinYToMatchTime(float time) => C / (time * time) - SceneGravity.Y;

    public void SetSpinYToMatchTime(float time) => Spin = Spin with { Y = SpinYToMatchTime(time) };
}
