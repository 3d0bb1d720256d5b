namespace Vantaro;

/// <summary>A ponytail as a weight on a damped spring: it lags behind the head, swings on and hangs down.</summary>
public sealed class HairSwing
{
    private const float Stiffness = 110;
    private const float Damping = 7;
    private const float LongestStep = 1 / 30f;

    /// <summary>How much of the head's tilt the tail gives back to gravity.</summary>
    private const float Droop = 0.5f;

    /// <summary>In the rest pose: how far the tip may swing towards the neck, and in any other way.</summary>
    private const float ForwardRoom = 0.03f;
    private const float Room = 0.16f;

    private static readonly Vector3 Tie = new(0, 1.607f, -0.15f);
    private static readonly Vector3 Tip = new(0, 1.40f, -0.24f);

    private Vector3? tip;
    private Vector3 velocity;

    /// <param name="head">From the rest pose to the world.</param>
    /// <param name="seconds">Since the last call.</param>
    /// <returns>The turn around the tie, in the rest pose.</returns>
    public Matrix4x4 Follow(Matrix4x4 head, float seconds)
    {
        if (!Matrix4x4.Invert(head, out var intoRestPose))
            return Matrix4x4.Identity;

        var tie = Vector3.Transform(Tie, head);
        var carried = Vector3.Transform(Tip, head);
        var target = Vector3.Lerp(carried, carried with { Y = tie.Y - Vector3.Distance(tie, carried) }, Droop);
        var step = Math.Min(seconds, LongestStep);
        var place = tip ?? target;
        velocity += ((target - place) * Stiffness - velocity * Damping) * step;

        var offset = Vector3.Transform(place + velocity * step, intoRestPose) - Tip;
        offset = Vector3.Clamp(offset, new Vector3(-Room), new Vector3(Room, Room, ForwardRoom));
        tip = Vector3.Transform(Tip + offset, head);

        var turn = HelperBones.ShortestTurn(Tip - Tie, Tip + offset - Tie);
        return Matrix4x4.CreateTranslation(-Tie) * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(Tie);
    }
}
