namespace Vantaro;

/// <summary>Each device has its own player at the near end, with team tag 0. This turns the rival's view into ours.</summary>
public static class RemoteSpace
{
    /// <summary>A half turn about the upright axis, not a mirror: velocities and spins turn the same way.</summary>
    public static Vector3 RemoteToLocalPos(Vector3 position) => new(-position.X, position.Y, -position.Z);

    /// <summary>Nobody, which is -1, stays nobody.</summary>
    public static int RemoteToLocalPlayerTag(int tag) => tag < 0 ? tag : 1 - tag;
}
