namespace Vantaro.Workbench;

/// <summary>What the tools for moves and hits ask of a kinetic plan.</summary>
public static class ToolMoves
{
    public static KineticAnimationInfoDB Records(this GameComponent tool) => tool.Game.Config.Get<KineticAnimationInfoDB>();

    public static MoveAnimationInfo Record(this GameComponent tool, KineticAnimationsStateEnum state)
        => (MoveAnimationInfo)tool.Records().GetOrCreateAnimationByEnum(state)!;

    /// <summary>Ends all that the character does, and stands it somewhere without a walk.</summary>
    public static void PutAt(this PlayerCharacter character, Vector3 position, Quaternion rotation)
    {
        character.KineticPlan.CancelAll();
        (character.KineticPlan.Transform.Position, character.KineticPlan.Transform.Rotation) = (position, rotation);
        character.Body.Snap();
    }

    /// <summary>Queues one clip that starts wherever the character is by then.</summary>
    public static void AddMove(this KineticPlan plan, MoveAnimationInfo hop, Vector3 end, float speed, float crossFade)
        => plan.AddElement(new KineticElementMove(hop)
        {
            StartFromCurrentPosition = true,
            UseDesiredEnd = true,
            DesiredEndPosition = end,
            AnimatorSpeed = speed,

            // A clip ends early by its fade times its speed, so a fast one would lose most of its way.
            CrossFadeDuration = crossFade / Math.Max(speed, 1),
        });

    public static void AddPath(this KineticPlan plan, AnimSearchSolution path, float speed, float crossFade)
    {
        foreach (var (hop, _, to) in path.Legs())
            plan.AddMove(hop, to, speed, crossFade);
    }

    public static void AddAirSwing(this KineticPlan plan, HitAnimationInfo stroke, float speed, float crossFade)
        => plan.AddElement(new KineticElementHit(stroke)
        {
            StartFromCurrentPosition = true,
            AnimatorSpeed = speed,
            CrossFadeDuration = crossFade,
        });

    /// <summary>The next clip can be queued without a gap, and won't wait behind another.</summary>
    public static bool EndsWithThisFrame(this KineticPlan plan) => plan.ActiveElement is not { } active
        || (plan.Count == 1 && active.EllapsedTime + active.AnimatorSpeed * plan.Game.Clock.Delta >= active.Length);

    /// <summary>The point of a ball that the rubber touches.</summary>
    public static Vector3 RubberPoint(this HitAnimationInfo stroke, Vector3 ball, Quaternion facing)
        => ball - facing.Rotate(stroke.RacketFacingAtHit) * BallFlight.BallRadius;

    /// <summary>WASD or the arrows: x to the right, z towards the net.</summary>
    public static Vector3 HeldDirection(this Input input)
    {
        return new(Held(Key.D, Key.Right) - Held(Key.A, Key.Left), 0, Held(Key.W, Key.Up) - Held(Key.S, Key.Down));

        int Held(Key letter, Key arrow) => input.IsHeld(letter) || input.IsHeld(arrow) ? 1 : 0;
    }

    public static void FloorMark(this Gizmos gizmos, Vector3 place, Color color)
        => gizmos.Circle(place.OnGround(), Vector3.UnitX * 0.09f, Vector3.UnitZ * 0.09f, color);
}

/// <summary>The clock of a ball that stands still, by which a swing can be timed all the same.</summary>
public sealed class StillFlight : BallFlight;
