namespace Vantaro;

/// <param name="ball">The ball that has reached the end of a stage.</param>
/// <param name="hitPoint">Where it is just after the bounce, or at the end of the last stage.</param>
/// <param name="hitVelocity">Its velocity at that moment.</param>
/// <param name="hitObject">What it has reached.</param>
public delegate void BallCollisionHandler(PhysicsBall ball, Vector3 hitPoint, Vector3 hitVelocity, HitObjectTag hitObject);

/// <summary>
/// The match ball. It is held, tossed, in planned flight or dead: it plays its <see cref="FlightSequence"/>,
/// reports each stage end, and rolls away as a loose body when the plan has run out. Its look is a component that follows it.
/// </summary>
public sealed partial class PhysicsBall : GameComponent
{
    /// <summary>On slower frames the ball slows down rather than jumps.</summary>
    private const float LongestStep = 1 / 24f;

    private const float VisualSpinStepsPerSecond = 60;

    private bool wasFlightActiveAtLastUpdate;
    private Vector3 lastVelocity;
    private Vector3 lastAngularVelocity;
    private long updateCount = 1;

    public PhysicsBall() => FlightSequence.OnCollision += ReportCollision;

    /// <summary>Raised at every stage end but those of a toss that can still be hit.</summary>
    public event BallCollisionHandler? OnCollision;

    public FlightSequence FlightSequence { get; } = new();

    public IBallMatch? Match { get; set; }
    public IBallHitter? PlayerThatHitBall { get; set; }
    public HitParameters HitParams { get; set; }
    public bool IsServeBall { get; set; }

    /// <summary>Whether the rally is live. The match says so; the ball flies all the same.</summary>
    public bool IsBallInGame { get; set; }

    public float Pitch { get; set; } = 1;
    public float BaseTimeScale { get; set; } = 1;
    public float RacketTimeScale { get; set; } = 1;
    public float TotalTimeScale => BaseTimeScale * RacketTimeScale;

    /// <summary>The average share of a frame's time that the ball has used: below 1 on a slow machine.</summary>
    public float FramerateScale { get; private set; } = 1;

    /// <summary>Setting it puts the ball there, which doesn't count as travel.</summary>
    public Vector3 Position
    {
        get => Transform.Position;
        set
        {
            Transform.Position = value;
            NotePlaced();
        }
    }

    public Vector3 LocalPosition
    {
        get => Transform.LocalPosition;
        set
        {
            Transform.LocalPosition = value;
            NotePlaced();
        }
    }

    /// <summary>Where the ball was before this frame's step.</summary>
    public Vector3 PrevPosition { get; set; }

    /// <summary>A hand or a machine carries the ball, until it is next tossed, hit or dropped.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>The flight time beyond which the ball doesn't fly on: it waits there for an online rival's hit.</summary>
    public float? StopsAt { get; set; }

    public bool IsStopped { get; private set; }

    public PhysicMaterial MyMaterial => Config.BallMaterial;
    public PhysicMaterial TablePhysicMaterial => Config.TableMaterial;
    public string ShoeSqueek => Config.ShoeSqueekSound;

    protected override int Order => FrameOrder.Ball;

    private PhysicsBallConfig Config => field ??= Game.Config.Get<PhysicsBallConfig>();

    public void ResetTimescale()
    {
        Game.GameTime.GameTimescale = 1;
        BaseTimeScale = 1;
        RacketTimeScale = 1;
    }

    /// <summary>Ends any flight. The ball stays where it is and moves with its holder from now on.</summary>
    public void ParentToObject(Transform parent)
    {
        SetKinematic(true);
        FlightSequence.ClearStages();
        StartedServe = false;
        MoveUnder(parent);
        IsHeld = true;
    }

    /// <summary>Plans the whole flight from a launch state and starts it, whatever the ball was doing.</summary>
    public void Launch(in FlightSimulator.SequenceSimulationParams shot)
    {
        HitOnServe();
        LetGo();
        Position = shot.StartParams.Position;
        Game.FlightSimulator.FillFlightSequence(FlightSequence, shot);
        FlightSequence.Reset();
    }

    /// <summary>Plays the plan on. The ball does so each frame; a hitter calls it for the part of the frame after the contact.</summary>
    public void Advance(float seconds)
    {
        FlightSequence.Update(seconds);
        if (FlightSequence.IsActive)
            FollowPlan();
        else if (wasFlightActiveAtLastUpdate)
            Die();
    }

    public void PlaySound(string sound, float volume) => Game.Audio.PlayAt(sound, Position, volume, Pitch);

    protected override void OnCreate() => ResetTimescale();

    protected override void Update()
    {
        if (Position.Y < FlightSequence.Radius)
            Position = Position.OnGround(FlightSequence.Radius);
        PrevPosition = Position;

        var step = TakeGameStep();
        if (StartedServe)
            step = TakeTossStep();
        if (!IsKinematic)
            FollowBody();
        IsStopped = FlightSequence.FlightTime + step >= StopsAt;
        Advance(IsStopped ? Math.Max(0, StopsAt!.Value - FlightSequence.FlightTime) : step);
    }

    private float TakeGameStep()
    {
        var frame = Game.GameTime.DeltaTime * TotalTimeScale;
        var step = Math.Min(frame, Game.Clock.TimeScale.Value * Game.GameTime.GameTimescale * LongestStep * TotalTimeScale);
        if (frame > 0)
            FramerateScale += (step / frame - FramerateScale) / (updateCount + 1);
        updateCount++;
        return step;
    }

    private void FollowPlan()
    {
        if (!IsKinematic)
            SetKinematic(true);
        LetGo();

        lastVelocity = FlightSequence.Velocity();
        lastAngularVelocity = FlightSequence.AngularVelocity();
        wasFlightActiveAtLastUpdate = true;
        Transform.Position = FlightSequence.Position();

        var degreesPerSecond = lastAngularVelocity * 360 * Config.VisualSpinMultiplier + ForwardRoll() * VisualSpinStepsPerSecond;
        Turn(QuaternionEx.Euler(degreesPerSecond * Game.Clock.Delta));
    }

    private Vector3 ForwardRoll() => Config.VisualSpinMinimum * Vector3.Cross(Vector3Ex.Up, FlightSequence.Velocity().Normalized());

    private void Turn(Quaternion by) => Transform.Rotation = Quaternion.Normalize(by * Transform.Rotation);

    private void ReportCollision(Vector3 position, Vector3 velocity, HitObjectTag hitObject)
    {
        Game.Audio.PlayAt(Config.SoundOf(hitObject), position, 1, Pitch);
        if (StartedServe)
            return;

        OnCollision?.Invoke(this, position, velocity, hitObject);
        // Nobody judges a dead ball, so the rally would never end.
        if (FlightSequence.HasRunOut && FlightSequence.EndsUndecided(IsServeBall))
            OnCollision?.Invoke(this, position, velocity, HitObjectTag.Floor);
    }

    private void NotePlaced()
    {
        PrevPosition = Position;
        if (!IsKinematic)
            Body.MoveTo(Position);
    }

    private void LetGo()
    {
        if (IsHeld)
            MoveUnder(Parent?.Transform);
        IsHeld = false;
    }

    private void MoveUnder(Transform? parent)
    {
        var (position, rotation) = (Transform.Position, Transform.Rotation);
        Transform.Parent = parent;
        (Transform.Position, Transform.Rotation) = (position, rotation);
    }
}
