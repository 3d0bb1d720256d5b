/*
 * Eases the camera to an offset from a remembered ball position. OnStart hands the controller two
 * callbacks: the first supplies the ball's transform, and until then Update leaves the camera
 * alone; the second fixes the position and switches to the final offset and rotation.
 */
namespace Vantaro;

/// <summary>Stays with the ball in the server's hand, and takes a second place when it is tossed.</summary>
public sealed class TTCameraBehaviourPrepareForAction : TTCameraBehaviour
{
    private Transform? waitTransform;
    private Vector3 waitPosition;
    private bool isWaitDone;

    public Vector3 InitialPosOffsetFromBallAtStart { get; init; }
    public Vector3 FinalPosOffsetFromBallAtStart { get; init; }

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 InitialRotation { get; init; }

    public Vector3 FinalRotation { get; init; }

    /// <summary>Smaller movements of the hand leave the camera alone.</summary>
    public float WaitMovementSensitivity { get; init; }

    public override void Update(float seconds)
    {
        if (waitTransform is null)
            return;
        if (isWaitDone)
        {
            EaseTowards(waitPosition + FinalPosOffsetFromBallAtStart, QuaternionEx.Euler(FinalRotation), seconds);
            return;
        }

        // Measured from the remembered place, not the last frame, so slow drift adds up: with 0.1,
        // a shift of 0.06 is ignored, and one of 0.12 is taken over whole.
        if (Vector3.Distance(waitTransform.Position, waitPosition) >= WaitMovementSensitivity)
            waitPosition = waitTransform.Position;
        EaseTowards(waitPosition + InitialPosOffsetFromBallAtStart, QuaternionEx.Euler(InitialRotation), seconds);
    }

    protected override void OnStart()
    {
        (waitTransform, isWaitDone) = (null, false);
        Controller.OnWaitTransformSet = SetWaitTransformAtStart;
        Controller.OnWaitDone = WaitDone;
    }

    private void SetWaitTransformAtStart(Transform ball) => (waitTransform, waitPosition) = (ball, ball.Position);

    private void WaitDone()
    {
        // Reads the ball once more, whatever the sensitivity; afterwards Update ignores the
        // transform, so the toss doesn't carry the camera along.
        if (waitTransform is not null)
            (isWaitDone, waitPosition) = (true, waitTransform.Position);
    }
}
