namespace Vantaro.Engine;

/// <summary>From where the world is seen. Places on the screen count from its top left, in the units of the size that is given.</summary>
public sealed class Camera
{
    public Vector3 Position { get; set; } = new(0.12f, 2.78f, -5.95f);
    public Quaternion Rotation { get; set; } = Quaternion.CreateFromAxisAngle(Vector3.UnitX, 0.346f);

    /// <summary>From top to bottom in a picture of <see cref="DesignAspect"/> or wider. A higher one shows more.</summary>
    public float FieldOfViewDegrees { get; set; } = 35;

    /// <summary>Width by height of the picture that was framed: no window cuts any of it off. 0 keeps only the height.</summary>
    public float DesignAspect { get; set; } = 16f / 9;

    public float Near { get; set; } = 0.2f;
    public float Far { get; set; } = 80;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public void Place(Vector3 position, Vector3 target, float fieldOfViewDegrees)
    {
        Position = position;
        FieldOfViewDegrees = fieldOfViewDegrees;
        LookAt(target);
    }

    public void LookAt(Vector3 target) => Rotation = Transform.LookRotation(target - Position);

    /// <summary>The place on the screen, and as z the metres in front of the camera: negative for a point behind it.</summary>
    public Vector3 WorldToScreen(Vector3 point, Vector2 screenSize)
    {
        var local = Vector3.Transform(point - Position, Quaternion.Conjugate(Rotation));
        var unit = UnitAt(MathF.Max(MathF.Abs(local.Z), 1e-4f), screenSize);
        return new(screenSize / 2 + new Vector2(local.X, -local.Y) / unit, local.Z);
    }

    /// <summary>The way from the camera's position through a place on the screen, one metre long.</summary>
    public Vector3 ScreenToRay(Vector2 place, Vector2 screenSize) => Vector3.Normalize(ScreenToWorld(place, 1, screenSize) - Position);

    /// <summary>The point of a plane that is seen at a place on the screen; none above the plane's horizon.</summary>
    public Vector3? ScreenToPlane(Vector2 place, Vector2 screenSize, Plane plane)
    {
        var ray = ScreenToRay(place, screenSize);
        var distance = -Plane.DotCoordinate(plane, Position) / Plane.DotNormal(plane, ray);
        return distance > 0 && float.IsFinite(distance) ? Position + ray * distance : null;
    }

    public Vector3 ScreenToWorld(Vector2 place, float depth, Vector2 screenSize)
    {
        var aside = (place - screenSize / 2) * UnitAt(depth, screenSize);
        return Position + Vector3.Transform(new Vector3(aside.X, -aside.Y, depth), Rotation);
    }

    /// <summary>The metres that one unit of the screen spans so far in front of the camera.</summary>
    public float UnitAt(float depth, Vector2 screenSize) => 2 * depth * HalfHeight(screenSize.X / screenSize.Y) / screenSize.Y;

    /// <summary>From the world to the cube from -1 to 1 that OpenGL draws.</summary>
    public Matrix4x4 ViewProjection(float aspect)
    {
        var zoom = 1 / HalfHeight(aspect);
        var projection = new Matrix4x4
        {
            M11 = zoom / aspect,
            M22 = zoom,
            M33 = (Far + Near) / (Far - Near),
            M34 = 1,
            M43 = -2 * Far * Near / (Far - Near),
        };
        return Matrix4x4.CreateTranslation(-Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Rotation)) * projection;
    }

    private float HalfHeight(float aspect)
        => MathF.Tan(float.DegreesToRadians(FieldOfViewDegrees) / 2) * MathF.Max(1, DesignAspect / aspect);
}
