namespace Vantaro;

/// <summary>
/// The coefficients of air, table and net. Both ends of an online match calculate every flight from them,
/// so a change needs a new version of the match messages.
/// </summary>
public sealed record BallFlightConstants
{
    public required float AirDensity { get; init; }
    public required float DragCoeff { get; init; }
    public required float LiftCoeff { get; init; }
    public required float CoeffRestitution { get; init; }
    public required float CoeffFriction { get; init; }
    public required float HysteresisFactor { get; init; }

    /// <summary>What the net leaves of the speed towards it, and of the spin.</summary>
    public required float CoeffRestitutionNet { get; init; }

    /// <summary>Degrees by which the top of the net gives way for each metre per second.</summary>
    public required float NetElasticityFactor { get; init; }

    public required float NetFrictionFactor { get; init; }

    /// <summary>In degrees.</summary>
    public required float MaxNetBendingAngle { get; init; }

    /// <summary>How far below its top the net still gives way.</summary>
    public required float MaxNetBendingHeightInRadiusMultiples { get; init; }
}
