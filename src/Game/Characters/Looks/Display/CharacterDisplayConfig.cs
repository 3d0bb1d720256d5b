namespace Vantaro;

public enum ViewType
{
    ProfileView,
    IntroView,
    NameSelectView,
}

public sealed record CharacterDisplayConfig
{
    /// <summary>Where the menu's character stands in the hall.</summary>
    public required Vector3 CharacterPosition { get; init; }

    public required float FieldOfViewDegrees { get; init; }

    /// <summary>The share of the way to its goal that the camera would cover in a second, if it kept its pace.</summary>
    public required float CameraMoveSpeed { get; init; }

    public required float CameraRotationSpeed { get; init; }

    /// <summary>After a drag, the swing's speed is divided by this sixty times a second.</summary>
    public required float Friction { get; init; }

    public required ImmutableDictionary<ViewType, CustomisationView> Views { get; init; }

    /// <summary>The view that shows a type of look best.</summary>
    public required ImmutableDictionary<LookSetType, CustomisationView> LookViews { get; init; }
}

/// <summary>How the menu's character is framed. Places count from its feet, along the world's axes.</summary>
public sealed record CustomisationView
{
    public required Vector3 Camera { get; init; }
    public required Vector3 LooksAt { get; init; }

    /// <summary>Where the character appears, also while it is circled: from -1 at the picture's left edge to 1 at its right.</summary>
    public float Aside { get; init; }

    /// <summary>At 0 it faces +z, where the cameras are.</summary>
    public float CharacterTurnDegrees { get; init; }

    public RotationControllerSettings Settings { get; init; } = new();
}

/// <summary>How far a drag may take the camera, in degrees. A positive tilt lowers it.</summary>
public sealed record RotationControllerSettings
{
    public bool UseHorizontalLimits { get; init; }
    public FloatRange HorizontalAngleLimits { get; init; }
    public bool UseVerticalLimits { get; init; } = true;
    public FloatRange VerticalAngleLimits { get; init; } = new(-30, 30);

    /// <summary>The metres by which the camera backs off over the tilts of <see cref="ExtensionAngleRange"/>.</summary>
    public FloatRange Extension { get; init; } = new(0.2f, 0);

    public FloatRange ExtensionAngleRange { get; init; } = new(-30, 0);

    public Vector2 Clamp(Vector2 turnAndTilt) => new(
        UseHorizontalLimits ? HorizontalAngleLimits.Clamp(turnAndTilt.X) : turnAndTilt.X,
        UseVerticalLimits ? VerticalAngleLimits.Clamp(turnAndTilt.Y) : turnAndTilt.Y);
}
