namespace Vantaro;

/// <summary>All that the search must know of a shot: everything but its speed.</summary>
/// <param name="Contact">Where the ball is hit.</param>
/// <param name="Way">Towards the aim; its height and length don't count.</param>
/// <param name="HeightAboveNet">Of the point over the net at which the launch is pointed.</param>
/// <param name="Spin">Revolutions per second; topspin is positive.</param>
/// <param name="IsServe">It has to bounce on the own half first.</param>
public readonly record struct ShotQuery(Vector3 Contact, Vector3 Way, float HeightAboveNet, float Spin, bool IsServe = false)
{
    public float FastestLaunch { get; init; } = 25;

    public Vector3 Direction => Way.OnGround().Normalized();
    public float Step => StepOf(IsServe);

    /// <summary>In degrees above the level.</summary>
    public float Angle
        => FlightInitialConditionsSearch.GetAngle(HeightAboveNet, FlightInitialConditionsSearch.AimHeightAboveTable, Contact);

    /// <summary>The seconds of one simulated step. A flight lands where its search has said only if both take the same.</summary>
    public static float StepOf(bool isServe) => isServe ? 0.01f : 0.1f;

    /// <param name="sideSpin">About the upright axis.</param>
    public FlightParams Launch(float speed, float sideSpin = 0)
        => FlightInitialConditionsSearch.LaunchOf(Contact, Direction, speed, Angle, Spin, Vector3Ex.Up * sideSpin);
}
