namespace Vantaro;

public partial class Game
{
    public FlightPool FlightPool => field ??= new(Config.Get<BallFlightConstants>());

    public FlightSimulator FlightSimulator => field ??= new(FlightPool, Config.Get<BallFlightConstants>());

    /// <summary>The search that human players share: set its ranges before each use.</summary>
    public FlightInitialConditionsSearch ShotSearch => field ??= new(Config.Get<BallFlightConstants>());

    public AnalyticFlightTrajectory AnalyticFlightTrajectory => field ??= new(this);
}
