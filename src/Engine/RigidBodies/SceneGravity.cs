namespace Vantaro.Engine;

/// <summary>The pull on everything that falls.</summary>
public static class SceneGravity
{
    public const float Y = -9.81f;

    public static Vector3 Vector => new(0, Y, 0);
}
