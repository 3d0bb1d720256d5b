namespace Vantaro;

public sealed partial class FlightSimulator
{
    /// <summary>Of two ends at the same moment, the one that comes first here counts.</summary>
    public enum SimulationEndState
    {
        HitTable,
        HitNet,
        OutOfBounds,
        MaxIterationsReached,
    }

    /// <param name="StartParams">The ball just after the racket.</param>
    /// <param name="FlightToSymulateWith">The model to step; its state is overwritten.</param>
    public readonly record struct SequenceSimulationParams(FlightParams StartParams, BallFlight FlightToSymulateWith)
    {
        public float DeltaTime { get; init; } = 0.1f;

        /// <summary>Without a recording each stage is played by a model of the simulating kind.</summary>
        public bool Record { get; init; } = true;

        public int MaxHops { get; init; } = 4;

        /// <summary>The steps that one hop may take.</summary>
        public int MaxIterations { get; init; } = 250;

        public static SequenceSimulationParams DefaultRecordFlightParams(in FlightParams startParams, BallFlight flightToSymulateWith)
            => new(startParams, flightToSymulateWith);
    }

    public readonly record struct HopSimulationParams(
        FlightParams StartParams,
        float DeltaTime,
        BallFlight Flight,
        CatmullRomSplineBallFlight? FlightRecording,
        int MaxIterations);

    public readonly record struct HopSimulationResult(SimulationEndState EndState, FlightParams EndParams, float Duration)
    {
        public HitObjectTag HitObjectTag => EndState switch
        {
            SimulationEndState.HitTable => HitObjectTag.Table,
            SimulationEndState.HitNet => HitObjectTag.Net,
            _ => HitObjectTag.Floor,
        };
    }

    /// <summary>Something that ends a hop, and the share of the latest step after which it happened.</summary>
    private readonly record struct EndCondition(SimulationEndState EndState, float NormTimeWhenHappened);
}
