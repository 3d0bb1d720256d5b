namespace Vantaro;

/// <summary>Whose turn comes when within each step of a frame. All other components stand at 0.</summary>
public static class FrameOrder
{
    public const int Navigation = -500;
    public const int Input = -400;
    public const int Ball = -300;
    public const int Players = -200;

    /// <summary>In their late update a racket meets the ball.</summary>
    public const int KineticPlans = -100;

    public const int Bodies = 100;

    /// <summary>What follows ball and bodies in the world: trails, marks.</summary>
    public const int Marks = 200;

    public const int Cameras = 300;

    /// <summary>What follows a point of the world on the screen.</summary>
    public const int Overlays = 400;
}
