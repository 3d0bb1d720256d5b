namespace Vantaro.Engine;

public sealed record SphereBodySettings
{
    /// <summary>The share of its speed towards a surface with which the sphere comes back.</summary>
    public required float Bounciness { get; init; }

    /// <summary>How hard a surface grips, as a share of the force with which it is pressed.</summary>
    public required float Friction { get; init; }

    /// <summary>The share of its speed that a second of rolling costs.</summary>
    public required float RollingLoss { get; init; }

    /// <summary>A slower contact is no bounce.</summary>
    public required float LeastBounceSpeed { get; init; }

    /// <summary>A sphere that rolls slower stops.</summary>
    public required float RestSpeed { get; init; }
}
