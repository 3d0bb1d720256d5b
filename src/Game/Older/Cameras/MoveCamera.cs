namespace Vantaro;

/// <summary>Moves a camera over the floor by as much as the pressed pointer has moved on it.</summary>
public sealed class MoveCamera(Camera camera) : GameComponent
{
    private static readonly Plane Ground = new(Vector3.UnitY, 0);

    private readonly InputTracker input = new(InputTracker.WholeScreen);
    private Vector3 startTouchPosition;
    private Vector3 cameraStartPosition;

    protected override void Update()
    {
        var wasTracking = input.TrackingTouch;
        input.Poll(Game);
        if (!input.TrackingTouch)
            return;
        if (!wasTracking)
            cameraStartPosition = camera.Position;

        // The rays are cast from where the drag began: from the moved camera, a still pointer would carry it on for ever.
        camera.Position = cameraStartPosition;
        if (!wasTracking)
            startTouchPosition = GroundAt(input.FirstTouchPosition);
        camera.Position += (GroundAt(input.MousePosition) - startTouchPosition).OnGround();
    }

    private Vector3 GroundAt(Vector2 pixel) => camera.ScreenToPlane(pixel, Game.Screen.Size, Ground) ?? Vector3.Zero;
}
