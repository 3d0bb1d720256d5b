namespace Vantaro.Engine;

/// <summary>A shape that stands still, and that loose things bounce off.</summary>
public interface ICollider
{
    /// <summary>How a sphere touches the shape, if it does.</summary>
    Contact? Touch(Vector3 centre, float radius);
}

/// <summary>The way out of a shape, and how far a sphere has to go along it.</summary>
public readonly record struct Contact(Vector3 Normal, float Depth);
