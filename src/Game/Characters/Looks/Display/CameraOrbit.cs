namespace Vantaro;

/// <summary>The places to which a camera can be swung around a character, starting from one pose.</summary>
public readonly record struct CameraOrbit(Vector3 StartPosition, Quaternion StartRotation, Vector3 LookAtPoint)
{
    /// <summary>The pivot is the point on the camera's line of sight that is as far away as the character.</summary>
    public static CameraOrbit Around(Vector3 character, Vector3 position, Quaternion rotation)
    {
        const float leastFacing = 0.1f;
        var way = (character - position).OnGround();
        var forward = rotation.Rotate(Vector3.UnitZ);
        var facing = Math.Max(Vector3.Dot(forward, way.Normalized()), leastFacing);
        return new(position, rotation, position + forward * way.Length() / facing);
    }

    /// <param name="degrees">The turn about the vertical, and the tilt.</param>
    /// <param name="extension">Metres farther from the pivot.</param>
    public (Vector3 Position, Quaternion Rotation) PoseAt(Vector2 degrees, float extension)
    {
        var offset = StartPosition - LookAtPoint;
        var tiltAxis = Vector3.Cross(-offset.OnGround(), Vector3.UnitY);
        var swing = QuaternionEx.AngleAxis(degrees.X, Vector3.UnitY) * QuaternionEx.AngleAxis(degrees.Y, tiltAxis);
        return (LookAtPoint + swing.Rotate(offset + offset.Normalized() * extension), swing * StartRotation);
    }
}
