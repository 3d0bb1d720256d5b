namespace Vantaro;

/// <summary>A player who is a whole character: a body that walks, tosses and strikes by a kinetic plan.</summary>
public abstract partial class TableTennisAvatarPlayer(PlayerCharacter character) : TableTennisPlayerBase
{
    public PlayerCharacter Character => character;
    public KineticPlan KineticPlan => character.KineticPlan;
    public PlayerAnimationsController AnimController => character.AnimController;
    public PlayerBody Body => character.Body;
    public MoveToPositionPlan MovePlan { get; } = new();

    public override Outfit Outfit => character.Look.Model.Outfit;

    public override Vector3 PlayerPosition
    {
        get => KineticPlan.Transform.Position;
        set => KineticPlan.Transform.Position = value;
    }

    public override void Init(int teamTag, int tableSide, TableTennisMatchController match, bool canAlwaysHit)
    {
        KineticPlan.Transform.Rotation = KineticPlan.FacingNet(tableSide);
        base.Init(teamTag, tableSide, match, canAlwaysHit);
        Body.Ball = match.Ball;
    }

    public override void Reset()
    {
        CancelMovePlan();
        KineticPlan.CancelAll();
    }

    public void CancelMovePlan()
    {
        MovePlan.Cancel();
        KineticPlan.SetWalkVelocity(Vector3.Zero);
    }

    protected void StepMovePlan()
    {
        var seconds = Game.GameTime.DeltaTime;
        if (!MovePlan.IsActive || seconds <= 0)
            return;

        if (MovePlan.EllapsedTime == 0)
            Body.WalkTo(MovePlan.DesiredPosition);
        var next = MovePlan.Advance(seconds);
        KineticPlan.Animator.SetBool(AnimatorNames.ServeCrouch, false);
        KineticPlan.SetWalkVelocity((next - PlayerPosition) / seconds);
        PlayerPosition = next;
        if (!MovePlan.HasArrived)
            return;
        CancelMovePlan();
        MovePlan.OnMoveDone?.Invoke();
    }

    protected void WalkTo(Vector3 goal, float speed)
        => MovePlan.MoveToPosition(PlayerPosition, goal, Vector3Ex.HorizontalDistance(PlayerPosition, goal) / speed);

    /// <summary>Walks to where a stroke is planned, and takes the racket back for it without letting it go.</summary>
    protected void ApproachFor(HitPlan plan, float runSpeed)
    {
        (HitPosition, PlayerPositionWhenHit) = (plan.HitPoint.MaxPosition, plan.EndPosition);
        var runSeconds = Vector3Ex.HorizontalDistance(PlayerPosition, plan.StartAnimPosition) / runSpeed;
        var seconds = MathF.Max(runSeconds, 0.5f * plan.HitPoint.Stage!.StartTime);
        MovePlan.MoveToPosition(PlayerPosition, PlayerPositionWhenHit, seconds, plan.HitInfo, plan.HitFlightTime);
        Body.Prepare(plan);
    }

    /// <summary>Moves the player together with a clip that is playing, which would otherwise put it back.</summary>
    protected void Shift(Vector3 step)
    {
        PlayerPosition += step;
        if (KineticPlan.ActiveElement is KineticServeMoveElement stance)
            stance.UpdatePosition(step);
        else if (KineticPlan.ActiveElement is KineticElementHit stroke)
            stroke.StartPosition += step;
    }

    /// <summary>After a shot: part of the way back to the middle, and a little back from the table.</summary>
    protected void WalkBack(in HitParams shot, float runSpeed)
    {
        if (shot.ReturnSpeed <= 0)
            return;
        var depth = MathF.Min(MathF.Abs(shot.ReturnZAdjust + MathF.Abs(PlayerPosition.Z)), Table.Length);
        WalkTo(new Vector3(shot.ReturnXAdjust * PlayerPosition.X, 0, depth * TableSide), shot.ReturnSpeed * runSpeed);
        KineticPlan.GetFirstElementOfType<KineticServeHitElement>()?.CanMove = false;
    }
}
