/*
 * Keeps position, velocity and spin in three splines over the same times and answers each query
 * from its own spline. Control points have to be added before a query means anything, and the
 * launch state plays no part in the answers.
 */
namespace Vantaro;

/// <summary>Plays a hop that the simulator has recorded. Its control points alone define it.</summary>
public sealed class CatmullRomSplineBallFlight : BallFlight
{
    private readonly SplineVector3 positionSpline = new();
    private readonly SplineVector3 velocitySpline = new();
    private readonly SplineVector3 angularVelocitySpline = new();

    /// <summary>
    /// All three splines get the point at the same time; skipping one would let the motion and its
    /// speed drift apart.
    /// </summary>
    public void AddControlPoint(in FlightParams newPoint, float time)
    {
        positionSpline.Add(newPoint.Position, time);
        velocitySpline.Add(newPoint.Velocity, time);
        angularVelocitySpline.Add(newPoint.AngularVelocity, time);
    }

    public void SetIsDeltaTimeBetweenControllPointsConstant(bool isConstant)
    {
        positionSpline.IsDeltaTimeBetweenAllSplinePointsConstant = isConstant;
        velocitySpline.IsDeltaTimeBetweenAllSplinePointsConstant = isConstant;
        angularVelocitySpline.IsDeltaTimeBetweenAllSplinePointsConstant = isConstant;
    }

    public void Clear()
    {
        positionSpline.Clear();
        velocitySpline.Clear();
        angularVelocitySpline.Clear();
    }

    /// <summary>
    /// The pool doesn't clean what it takes back, so without this the next recording would be added
    /// to the old points.
    /// </summary>
    public override void ReturnToPool()
    {
        base.ReturnToPool();
        Clear();
    }

    public override Vector3 PositionAt(float time) => positionSpline.ValueAtTime(time);

    public override Vector3 VelocityAt(float time) => velocitySpline.ValueAtTime(time);

    public override Vector3 AngularVelocityAt(float time) => angularVelocitySpline.ValueAtTime(time);
}
