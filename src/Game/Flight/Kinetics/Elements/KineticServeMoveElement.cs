namespace Vantaro;

/// <summary>A move before a serve, which can be pinned to the server's line behind the table.</summary>
public sealed class KineticServeMoveElement(MoveAnimationInfo animInfo) : KineticElementMove(animInfo)
{
    public MoveConstraint XMoveConstraint { get; set; }
    public MoveConstraint YMoveConstraint { get; set; }
    public MoveConstraint ZMoveConstraint { get; set; }

    protected override float ClockStep => Plan.Game.Clock.Delta;

    /// <summary>Shifts the whole move, queued or running.</summary>
    public void UpdatePosition(Vector3 positionToAdd)
    {
        StartPosition += positionToAdd;
        Position += positionToAdd;
        XMoveConstraint = XMoveConstraint.Shifted(positionToAdd.X);
        YMoveConstraint = YMoveConstraint.Shifted(positionToAdd.Y);
        ZMoveConstraint = ZMoveConstraint.Shifted(positionToAdd.Z);
    }

    protected override Vector3 Constrain(Vector3 position) => Pinned(position, isAtEnd: false);

    protected override void EndAnimation()
    {
        Position = Pinned(Position, isAtEnd: true);
        base.EndAnimation();
    }

    private Vector3 Pinned(Vector3 position, bool isAtEnd)
        => new(
            XMoveConstraint.Pin(position.X, isAtEnd), YMoveConstraint.Pin(position.Y, isAtEnd), ZMoveConstraint.Pin(position.Z, isAtEnd));
}

/// <summary>Pins one coordinate of the world at the end of a clip, or all through it.</summary>
public readonly record struct MoveConstraint(bool DoConstrain, bool ConstrainThroughtoutAnim, float Position)
{
    public static MoveConstraint AtEnd(float position) => new(true, false, position);

    public static MoveConstraint Throughout(float position) => new(true, true, position);

    public MoveConstraint Shifted(float by) => this with { Position = Position + by };

    public float Pin(float free, bool isAtEnd) => DoConstrain && (isAtEnd || ConstrainThroughtoutAnim) ? Position : free;
}
