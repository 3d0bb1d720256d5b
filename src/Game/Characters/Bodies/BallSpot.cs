namespace Vantaro;

/// <summary>The place of the screen around which a body turns see-through. The default is no spot.</summary>
/// <param name="Center">In pixels, like the radius and the screen's size.</param>
/// <param name="Distance">From the camera to the ball: only what is nearer fades.</param>
public readonly record struct BallSpot(Vector2 Center, float Radius, Vector2 ScreenSize, float Distance)
{
    private const float ShareOfScreenWidth = 0.01f;

    public static BallSpot Around(Vector3 ball, Camera camera, Screen screen)
    {
        var seen = camera.WorldToScreen(ball, screen.Size);
        return new(new(seen.X, seen.Y), ShareOfScreenWidth * screen.Width, screen.Size, Vector3.Distance(ball, camera.Position));
    }

    public void ApplyOn(Material material) => material
        .Set("_x", Center.X)
        .Set("_y", Center.Y)
        .Set("_radius", Radius)
        .Set("_screenWidth", ScreenSize.X)
        .Set("_screenHeight", ScreenSize.Y)
        .Set("_distance", Distance);
}
