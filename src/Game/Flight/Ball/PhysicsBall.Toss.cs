namespace Vantaro;

public sealed partial class PhysicsBall
{
    private const float MissedServeHeight = Table.TabletopY * 0.5f;

    /// <summary>Raised when a toss has fallen too low to be hit.</summary>
    public event Action? OnMissedServe;

    /// <summary>A toss is in the air.</summary>
    public bool StartedServe { get; private set; }

    /// <summary>Seconds since the toss began.</summary>
    public float Timer { get; private set; }

    /// <summary>The speed of this toss: the <see cref="FramerateScale"/> of the machine on which it was thrown.</summary>
    public float RemoteFrameTimescale { get; private set; } = 1;

    /// <summary>Tosses the ball from where it is. Only a remote player's toss comes with a time scale.</summary>
    public void StartServe(Vector3 velocity, float remoteFrameTimescale = -1)
    {
        Game.Debug.Log($"start serve velocity: {velocity}");
        RemoteFrameTimescale = remoteFrameTimescale > 0 ? remoteFrameTimescale : FramerateScale;
        SetKinematic(true);
        LetGo();
        FlightSequence.ClearStages();

        var start = new FlightParams(Position, velocity, Game.Random.InsideUnitSphere() * Config.MaxServeSpin);
        var flight = Game.FlightPool.GetFlightFromPool<GravityBallFlight>();
        flight.Gravity = SceneGravity.Vector;
        flight.Launch(start);
        var duration = Math.Max(0, flight.TimeToReachHeight(0));
        Game.Debug.Log($"{start.AngularVelocity}");
        Game.Debug.Log($"serve flight duration: {duration}");

        FlightSequence.AddStage(flight, start, duration, HitObjectTag.None);
        FlightSequence.TimeToLand = duration;
        FlightSequence.LandingPos = Position.OnGround();
        FlightSequence.Reset();
        Timer = 0;
        StartedServe = true;
    }

    /// <summary>The server has hit the toss, and is about to plan its flight.</summary>
    public void HitOnServe()
    {
        SetKinematic(true);
        StartedServe = false;
    }

    /// <summary>Unlike a shot's step it has no limit, so that both ends of an online match see the same toss.</summary>
    private float TakeTossStep()
    {
        var step = Game.GameTime.DeltaTime * RemoteFrameTimescale;
        Timer += step;
        if (Position.Y < MissedServeHeight)
        {
            Game.Debug.Log("missed serve");
            StartedServe = false;
            OnMissedServe?.Invoke();
        }
        return step;
    }
}
