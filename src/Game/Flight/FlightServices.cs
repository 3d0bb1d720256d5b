/*
 * Each service is built when first read and then kept, so the simulator works with the same pool
 * that FlightPool returns.
 */
namespace Vantaro;

public partial class Game
{
    public FlightPool FlightPool => field ??= new(Config.Get<BallFlightConstants>());

    public FlightSimulator FlightSimulator => field ??= new(FlightPool, Config.Get<BallFlightConstants>());

    public ShotSearch ShotSearch => field ??= new(Config.Get<BallFlightConstants>());

    public AnalyticFlightTrajectory AnalyticFlightTrajectory => field ??= new(this);
}
