namespace Vantaro;

public sealed partial class PhysicsBall
{
    /// <summary>The body begins by repeating the contact on which the plan has ended, and that one has been heard.</summary>
    private bool isNextBounceSilent;

    /// <summary>False for a dead ball, which is left to gravity.</summary>
    public bool IsKinematic { get; private set; } = true;

    /// <summary>Held balls and balls at rest have none.</summary>
    public Vector3 Velocity => !IsKinematic ? Body.Velocity : FlightSequence.IsActive ? FlightSequence.Velocity() : Vector3.Zero;

    private SphereBody Body => field ??= DeadBall.CreateBody(Config, PlayBounce);

    /// <summary>Takes the ball out of gravity's hands, or drops it from where it is.</summary>
    public void SetKinematic(bool isKinematic)
    {
        wasFlightActiveAtLastUpdate = false;
        IsKinematic = isKinematic;
        if (isKinematic)
        {
            Game.RigidBodies.Remove(Body);
            Body.Velocity = Vector3.Zero;
            Body.AngularVelocity = Vector3.Zero;
            isNextBounceSilent = false;
            return;
        }

        LetGo();
        Body.MoveTo(Position);
        if (IsActive)
            Game.RigidBodies.Add(Body);
    }

    protected override void OnEnable()
    {
        if (!IsKinematic)
            Game.RigidBodies.Add(Body);
    }

    protected override void OnDisable() => Game.RigidBodies.Remove(Body);

    private void Die()
    {
        var end = FlightSequence.HasRunOut ? FlightSequence.Position() : Position;
        Transform.Position = end.OnGround(Math.Max(end.Y, FlightSequence.Radius));
        SetKinematic(false);
        Body.Velocity = lastVelocity;
        Body.AngularVelocity = lastAngularVelocity * MathF.Tau * Config.VisualSpinMultiplier + ForwardRoll();
        isNextBounceSilent = FlightSequence.HasRunOut;
    }

    private void FollowBody()
    {
        Transform.Position = Body.PositionBetweenSteps(Game.RigidBodies.ShareOfStep);
        Turn(QuaternionEx.AngleAxis(float.RadiansToDegrees(Body.AngularVelocity.Length()) * Game.Clock.Delta, Body.AngularVelocity));
    }

    private void PlayBounce(HitObjectTag hitObject, float speed)
    {
        if (!isNextBounceSilent)
            PlaySound(Config.SoundOf(hitObject), MathEx.Clamp01(speed / Config.FullVolumeBounceSpeed));
        isNextBounceSilent = false;
    }
}
