using static Vantaro.Engine.Kinematics;

namespace Vantaro.Engine;

/// <summary>One leg of a pose: the ball of the foot is at its target, and the heel rises around it.</summary>
public readonly struct Leg
{
    private readonly Joint thigh;
    private readonly Vector3 heel, kneeDirection;
    private readonly Matrix4x4 footTurn;

    public Leg(in Pose pose, BodySide side)
    {
        var isLeft = side == BodySide.Left;
        thigh = isLeft ? Joint.ThighL : Joint.ThighR;
        heel = isLeft ? pose.HeelL : pose.HeelR;
        kneeDirection = isLeft ? pose.KneeL : pose.KneeR;
        footTurn = Euler(heel with { Z = 0 });

        var ballOfFoot = Skeleton.Rest(thigh + 3) with { Y = 0 };
        Hip = pose.Hips + (Skeleton.Rest(thigh) - Skeleton.Rest(Joint.Hips)).Turned(Euler(pose.HipTurn));
        Ankle = (isLeft ? pose.FootL : pose.FootR) + (Skeleton.Rest(thigh + 2) - ballOfFoot).Turned(footTurn);
    }

    public Vector3 Hip { get; }

    /// <summary>Where the ankle should be, even if the leg is too short for it.</summary>
    public Vector3 Ankle { get; }

    public void Write(Span<Matrix4x4> bones)
    {
        var (knee, ankle) = Bend(Hip, Ankle, Skeleton.Thigh, Skeleton.Shin, kneeDirection);
        var hinge = Vector3.Cross(ankle - Hip, kneeDirection);
        var restHinge = Vector3.Cross(RestBone(0), Vector3.UnitZ);

        // Under a lifted heel the toes stay flat on the ball of the foot, or they would dig into the floor.
        var toeTurn = Euler(new(MathF.Min(heel.X, 0), heel.Y, 0));
        var toeAboveBall = Vector3.UnitY * Skeleton.Rest(thigh + 3).Y;
        var toe = ankle + (RestBone(2) - toeAboveBall).Turned(footTurn) + toeAboveBall.Turned(toeTurn);

        bones[(int)thigh] = Skin(thigh, Map(RestBone(0), restHinge, knee - Hip, hinge), Hip);
        bones[(int)thigh + 1] = Skin(thigh + 1, Map(RestBone(1), restHinge, ankle - knee, hinge), knee);
        bones[(int)thigh + 2] = Skin(thigh + 2, footTurn, ankle);
        bones[(int)thigh + 3] = Skin(thigh + 3, toeTurn, toe);
    }

    private Vector3 RestBone(int index) => Skeleton.Rest(thigh + index + 1) - Skeleton.Rest(thigh + index);
}
