namespace Vantaro;

/// <summary>How the controller is held for a calibration sample.</summary>
public enum PositionType { PointAtScreen }

/// <summary>Where the racket stands while the controller is held in one way.</summary>
public sealed record ReferencePointDefinition
{
    public required PositionType Type { get; init; }
    public required Vector3 Position { get; init; }
    public required Vector3 RotationEulerAngles { get; init; }
}

/// <summary>One step of a calibration.</summary>
public sealed record Callibration
{
    public required PositionType Type { get; init; }
    public required string Instructions { get; init; }
}

public sealed record RacketCallibrationDB
{
    public required ImmutableArray<ReferencePointDefinition> ReferencePoints { get; init; }
    public required ImmutableArray<Callibration> Callibrations { get; init; }

    public ReferencePointDefinition? GetDefinitionForType(PositionType type) => ReferencePoints.FirstOrDefault(point => point.Type == type);
}
