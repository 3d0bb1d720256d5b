namespace Vantaro.Engine;

/// <summary>A key light with a shadow, light from sky and ground, a rim light, and haze. Directions point at the lights.</summary>
public sealed record Lighting
{
    public Vector3 KeyDirection { get; init; } = new(-0.45f, 1.15f, -0.55f);
    public Color KeyColor { get; init; } = new(1, 0.963f, 0.904f, 1);
    public float KeyStrength { get; init; } = 1.75f;

    public Color SkyColor { get; init; } = new(0.762f, 0.816f, 0.977f, 1);
    public Color GroundColor { get; init; } = new(0.612f, 0.518f, 0.543f, 1);
    public float AmbientStrength { get; init; } = 0.95f;

    public Vector3 RimDirection { get; init; } = new(0.55f, 0.45f, 0.75f);
    public Color RimColor { get; init; } = new(0.877f, 0.944f, 1, 1);
    public float RimStrength { get; init; } = 1.5f;

    public Color HazeColor { get; init; } = new(0.169f, 0.203f, 0.308f, 1);
    public float HazePerMetre { get; init; } = 0.012f;

    /// <summary>Seen where nothing is drawn.</summary>
    public Color Background { get; init; } = new(0.035f, 0.055f, 0.16f, 1);

    /// <summary>How much darker the picture's corners are, from 0 to 1.</summary>
    public float Vignette { get; init; } = 0.3f;

    /// <summary>How far the backdrop is out of focus; each step halves its sharpness.</summary>
    public float BackdropBlur { get; init; } = 0.4f;

    /// <summary>Shadows fall within this ball; the smaller it is, the finer they are. With a radius of 0 there are none.</summary>
    public Vector3 ShadowCenter { get; init; } = new(0, 0.5f, 0);

    public float ShadowRadius { get; init; } = 4.6f;

    /// <summary>From the world to the cube from -1 to 1, as the key light sees it.</summary>
    public Matrix4x4 ShadowProjection()
    {
        var toLight = Vector3.Normalize(KeyDirection);
        var up = MathF.Abs(toLight.Z) < 0.99f ? Vector3.UnitZ : Vector3.UnitY;
        var radius = MathF.Max(ShadowRadius, 0.01f);
        return Matrix4x4.CreateLookToLeftHanded(ShadowCenter, -toLight, up)
            * Matrix4x4.CreateScale(1 / radius, 1 / radius, 1 / (radius + 3));
    }
}
