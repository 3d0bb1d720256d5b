/*
 * Fills the kinetic plan with the movements around a serve: stance, side steps, standing up,
 * waiting, toss and stroke. The public methods look up a record by its state and add an element
 * through AddServeMove or AddServeHit, so the order of calls is the order of the serve.
 * TossBallInAir alone clears the plan first.
 */
namespace Vantaro;

public sealed partial class PlayerAnimationsController
{
    private const float UntimedServeSpeed = 1.5f;

    /// <summary>
    /// The signed x shift of the very record that the step plays. A state without a record gets a
    /// blank one here, which makes the distance 0.
    /// </summary>
    public float ServeStepLeftDistance => Records.GetOrCreateServeMoveAnimationByEnum(Config.ServeMoveLeft.StartServeEnum).PositionChange.X;
    public float ServeStepRightDistance
        => Records.GetOrCreateServeMoveAnimationByEnum(Config.ServeMoveRight.StartServeEnum).PositionChange.X;

    /// <summary>Goes into the serve's stance and stays in it.</summary>
    public void FillStartServePlan()
    {
        foreach (var move in Config.ServeStartAnim)
            AddServeMove(move, continueWithIdle: false);
    }

    public void FillServeMoveLeftPlan(bool isInCrouch, float zPos) => FillServeStep(Config.ServeMoveLeft, isInCrouch, zPos);

    public void FillServeMoveRightPlan(bool isInCrouch, float zPos) => FillServeStep(Config.ServeMoveRight, isInCrouch, zPos);

    public void FillStandUp(float zPos) => AddServeMove(Config.ServeGetUp, MoveConstraint.AtEnd(zPos));

    /// <summary>Steps along the line at <paramref name="zPos"/> and goes back into the stance.</summary>
    public void FillServeMoveSideways(ServeMoveAnimationsStateEnum move, float walkSpeed, float zPos)
    {
        AddServeMove(new(move, walkSpeed), MoveConstraint.Throughout(zPos));
        FillStartServePlan();
    }

    public void FillServeWait() => AddServeMove(Config.ServeWait);

    /// <summary>Drops whatever is planned and tosses. The callback lets go of the ball.</summary>
    public void TossBallInAir(float animationSpeed, Action<KineticServeHitElement>? onToss)
    {
        // Has to come before the toss is added, or it would cancel that too.
        kineticPlan.CancelAll();
        AddServeHit(Records.GetOrCreateServeHitAnimationByEnum(ServeHitAnimationsStateEnum.ServeToss), animationSpeed, onToss);
    }

    /// <summary>Queues a toss or a serve's stroke that calls back <paramref name="hitTime"/> seconds after its start.</summary>
    public void FillServeToss(
        ServeHitAnimationsStateEnum hitEnum, Action<KineticServeHitElement>? onHit, float hitTime, float timeScale = 1)
    {
        var hitInfo = Records.GetOrCreateServeHitAnimationByEnum(hitEnum);
        // Scales the clip so that its contact falls at hitTime: a HitTime of 0.6 with a hitTime of
        // 0.3 gives speed 2. Zero or less can't be divided by and takes the fixed speed. The time
        // scale multiplies either, so 0.5 doubles the wait.
        var speed = (hitTime > 0 ? hitInfo.HitTime / hitTime : UntimedServeSpeed) * timeScale;
        AddServeHit(hitInfo, speed, onHit);
    }

    private void FillServeStep(ServeStartMoveParams step, bool isInCrouch, float zPos)
    {
        // Standing up has to be queued before the step. It is held to zPos only at its end, which
        // brings the player onto the line that the step then keeps throughout.
        if (isInCrouch)
            FillStandUp(zPos);
        FillServeMoveSideways(step.StartServeEnum, step.AnimationSpeed, zPos);
    }

    private void AddServeMove(ServeStartMoveParams move, MoveConstraint depth = default, bool continueWithIdle = true)
        => kineticPlan.AddElement(new KineticServeMoveElement(Records.GetOrCreateServeMoveAnimationByEnum(move.StartServeEnum))
        {
            StartFromCurrentPosition = true,
            CrossFadeDuration = Config.CrossFadeDuration,
            AnimatorSpeed = move.AnimationSpeed,
            ContinueWithIdle = continueWithIdle,
            ZMoveConstraint = depth,
        });

    private void AddServeHit(HitAnimationInfo hitInfo, float speed, Action<KineticServeHitElement>? onHit)
        => kineticPlan.AddElement(new KineticServeHitElement(hitInfo)
        {
            StartFromCurrentPosition = true,
            AnimatorSpeed = speed,
            ContinueWithIdle = false,
            OnHit = onHit,
        });
}
