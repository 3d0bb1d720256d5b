namespace Vantaro;

/// <summary>
/// The ball of the first generation. It flies its plan and reports each change of stage as a bounce on the table.
/// Then it is a loose body, and whatever it touches counts as the floor.
/// </summary>
public sealed partial class Ball : GameComponent, IRacketBall
{
    /// <summary>Degrees that it is seen to turn for each metre of its way.</summary>
    private const float RotMult = 10;

    private const float LostBelow = -0.5f;

    /// <summary>A soft contact isn't reported, so a ball that has been loose and silent for so long is on the floor.</summary>
    private const float RollingSeconds = 1;

    private float secondsSinceContact;

    public event Action<Vector3, HitObjectTag>? OnCollision;

    public BallFlightPlan FlightPlan { get; } = new();

    /// <summary>A single flight outside any plan, for whoever fires the ball and moves it by hand.</summary>
    public GravityFlight GravityFlight { get; } = new();

    /// <summary>Whether the rally is live. The match says so.</summary>
    public bool IsBallInGame { get; set; }

    public bool IsKinematic { get; private set; } = true;
    public Vector3 PrevPosition { get; set; }
    public PhysicMaterial MyMaterial => Config.BallMaterial;

    public Vector3 Position
    {
        get => Transform.Position;
        set => Transform.Position = PrevPosition = value;
    }

    public Vector3 Velocity => !IsKinematic ? Body.Velocity
        : FlightPlan is { IsActive: true, ActiveStage.Flight: var flight } ? flight.Velocity(flight.TimeOfFlight)
        : Vector3.Zero;

    IBallHitter? IRacketBall.PlayerThatHitBall => FlightPlan.PlayerThatHitBall;
    float IRacketBall.FlightTime => FlightPlan.FlightTime;
    float IRacketBall.FlightDuration => FlightPlan.GetTotalDuration();
    float IRacketBall.ClockRate => FlightPlan.TotalTimeScale;

    protected override int Order => FrameOrder.Ball;

    private PhysicsBallConfig Config => field ??= Game.Config.Get<PhysicsBallConfig>();
    private SphereBody Body => field ??= DeadBall.CreateBody(Config, OnBodyBounce);

    public void TakeBall()
    {
        MakeKinematic();
        FlightPlan.Stop();
    }

    public void MakeKinematic()
    {
        IsKinematic = true;
        Game.RigidBodies.Remove(Body);
    }

    /// <summary>Hands the ball to its body, or else starts <see cref="GravityFlight"/> with the spin as an extra pull.</summary>
    public void Fire(Vector3 velocity, Vector3 spin, bool useMotorPhysic)
    {
        MakeKinematic();
        if (!useMotorPhysic)
        {
            GravityFlight.Fire(Position, velocity, SceneGravity.Vector + spin);
            return;
        }
        IsKinematic = false;
        secondsSinceContact = 0;
        Body.MoveTo(Position);
        Body.Velocity = velocity;
        Body.AngularVelocity = Vector3.Zero;
        Game.RigidBodies.Add(Body);
    }

    protected override void OnDisable() => MakeKinematic();

    protected override void Update()
    {
        PrevPosition = Position;
        if (FlightPlan.IsActive)
            FollowPlan();
        else if (!IsKinematic)
            FollowBody();
        var turn = QuaternionEx.AngleAxis(Velocity.Length() * Game.Clock.Delta * RotMult, Vector3.Cross(Vector3Ex.Up, Velocity));
        Transform.Rotation = Quaternion.Normalize(turn * Transform.Rotation);
    }

    private void FollowPlan()
    {
        var before = FlightPlan.ActiveStage!;
        FlightPlan.Update(Game.Clock.Delta);
        if (FlightPlan.ActiveStage is not { Flight: var flight } stage)
        {
            // From the stage's very end: on a slow frame the overshoot would already be inside the table.
            Transform.Position = before.Flight.Position(before.Duration);
            Fire(before.Flight.Velocity(before.Duration), before.Flight.Gravity, useMotorPhysic: true);
            return;
        }

        Transform.Position = flight.Position(flight.TimeOfFlight);
        if (stage == before)
            return;
        Game.Audio.PlayAt(Config.BallHitTableSound, flight.InitialPosition, volume: 1);
        OnCollision?.Invoke(flight.InitialPosition, HitObjectTag.Table);
    }

    private void FollowBody()
    {
        Transform.Position = Body.PositionBetweenSteps(Game.RigidBodies.ShareOfStep);
        secondsSinceContact += Game.Clock.Delta;
        if (Position.Y <= LostBelow)
            MakeKinematic();
        if (IsKinematic || secondsSinceContact > RollingSeconds)
            ReportFloor();
    }

    private void OnBodyBounce(HitObjectTag hitObject, float speed)
    {
        Game.Audio.PlayAt(Config.SoundOf(hitObject), Position, MathEx.Clamp01(speed / Config.FullVolumeBounceSpeed));
        ReportFloor();
    }

    private void ReportFloor()
    {
        secondsSinceContact = 0;
        OnCollision?.Invoke(Position, HitObjectTag.Floor);
    }
}
