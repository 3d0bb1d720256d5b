namespace Vantaro;

/// <summary>The surface of a body, or of the floor. Where two meet, the higher priority counts, and of equal ones the second.</summary>
public sealed class PhysicsBodyDefinition
{
    /// <summary>Between two bodies. The floor's is the sliding friction of all.</summary>
    public float DynamicFrictionCoefficient { get; set; }

    /// <summary>Only the floor's is read.</summary>
    public float RollingFrictionCoefficient { get; set; }

    public float RestitutionCoefficient { get; set; }
    public float DynamicFrictionPriority { get; set; }
    public float CoefficientOfRestitutionPriority { get; set; }

    /// <summary>In radians a second, each second.</summary>
    public float RotationAroundYAxisDragDeceleration { get; set; } = 10;

    /// <summary>The friction of an impact throws the body off along the tangent.</summary>
    public bool ApplyThrow { get; set; }

    /// <summary>A static body meets spheres above their centre, as a cushion does, and so gives them spin.</summary>
    public bool UseHeightOffsetInCollision { get; set; }

    /// <summary>How far above, as a share of the sphere's radius.</summary>
    public float HeightOffsetRadiusFactor { get; set; } = 0.4f;

    public bool UseVelocityFriction { get; set; }

    /// <summary>The a, b and c of a friction that is a + b e^(-c speed).</summary>
    public Vector3 FrictionCoefficients { get; set; }

    public static float Restitution(PhysicsBodyDefinition a, PhysicsBodyDefinition b)
        => (a.CoefficientOfRestitutionPriority > b.CoefficientOfRestitutionPriority ? a : b).RestitutionCoefficient;

    public static float DynamicFriction(PhysicsBodyDefinition a, PhysicsBodyDefinition b) => Rougher(a, b).DynamicFrictionCoefficient;

    public static float DynamicFriction(PhysicsBodyDefinition a, PhysicsBodyDefinition b, float speed)
        => Rougher(a, b).FrictionForVelocity(speed);

    public float FrictionForVelocity(float speed) => UseVelocityFriction
        ? FrictionCoefficients.X + FrictionCoefficients.Y * MathF.Exp(-Math.Abs(speed) * FrictionCoefficients.Z)
        : DynamicFrictionCoefficient;

    public PhysicsBodyDefinition Clone() => (PhysicsBodyDefinition)MemberwiseClone();

    private static PhysicsBodyDefinition Rougher(PhysicsBodyDefinition a, PhysicsBodyDefinition b)
        => a.DynamicFrictionPriority > b.DynamicFrictionPriority ? a : b;
}
