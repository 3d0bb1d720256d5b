/*
 * Keeps a stack of idle flights for each concrete type. A request pops one or creates it, and
 * BallFlight.ReturnToPool pushes it back.
 */
namespace Vantaro;

/// <summary>
/// Recycles flight models, so that planning a shot creates no objects. A flight comes out with the state it went in with.
/// </summary>
public sealed class FlightPool
{
    private const int PreparedRecordings = 5;

    private readonly Dictionary<Type, Stack<BallFlight>> ballFlightPool = [];
    private readonly BallFlightConstants constants;

    public FlightPool(BallFlightConstants constants)
    {
        this.constants = constants;
        for (var count = 0; count < PreparedRecordings; count++)
            ReturnFlightToPool(new CatmullRomSplineBallFlight());
    }

    public T GetFlightFromPool<T>()
        where T : BallFlight
        => (T)GetFlightFromPool(typeof(T));

    public BallFlight GetFlightFromPool(Type type)
    {
        var flight = IdleFlights(type).TryPop(out var idle) ? idle : Create(type);
        // Set at every handout, since the prepared recordings were pushed without a pool and
        // ReturnToPool does nothing while this is null.
        flight.Pool = this;
        return flight;
    }

    /// <summary>
    /// Filed under the runtime type, so a flight held as BallFlight still lands in its own stack.
    /// </summary>
    internal void ReturnFlightToPool(BallFlight flight) => IdleFlights(flight.GetType()).Push(flight);

    private Stack<BallFlight> IdleFlights(Type type)
    {
        if (!ballFlightPool.TryGetValue(type, out var flights))
            ballFlightPool[type] = flights = new();
        return flights;
    }

    /// <summary>
    /// This model needs the constants; any other type must have a public constructor without
    /// parameters.
    /// </summary>
    private BallFlight Create(Type type) => type == typeof(MagnusForceAndAirResistanceSquaredBallFlight)
        ? new MagnusForceAndAirResistanceSquaredBallFlight(constants)
        : (BallFlight)Activator.CreateInstance(type)!;
}
