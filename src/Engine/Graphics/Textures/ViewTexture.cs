namespace Vantaro.Engine;

/// <summary>A picture of something in 3D, with a camera and a light of its own.</summary>
public sealed class ViewTexture(int width, int height, IVisual subject) : Texture(width, height)
{
    public IVisual Subject { get; } = subject;
    public Camera Camera { get; set; } = new() { DesignAspect = 0 };

    public Lighting Lighting { get; set; } =
        new() { Background = Color.Clear, Vignette = 0, HazePerMetre = 0, ShadowCenter = Vector3.UnitY, ShadowRadius = 1.6f };

    /// <summary>A live picture is drawn in every frame, any other only after <see cref="Texture.Redraw"/>.</summary>
    public bool IsLive { get; set; }

    public bool IsBlurred { get; init; }
}
