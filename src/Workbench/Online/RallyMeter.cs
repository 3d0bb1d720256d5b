namespace Vantaro.Workbench;

/// <summary>Measures how well an online match hides its delay, from the ball as it is drawn and from the player's own swipes.</summary>
public sealed class RallyMeter(TableTennisMultiplayerMatchController match) : GameComponent
{
    private Vector3 lastDrawn;
    private float lastWay;
    private int lastRevision;
    private float restedSeconds;
    private float flightTime;
    private (double RealTime, float FlightTime) swipe;

    /// <summary>At each of the rival's returns: from the ball as last drawn to where it leaves his racket, less one frame's way.</summary>
    public List<double> JumpCentimetres { get; } = [];

    /// <summary>How long the ball has been seen to rest before each of them.</summary>
    public List<double> HoldMilliseconds { get; } = [];

    /// <summary>From the ball to the middle of his racket as it is drawn, when the ball leaves it.</summary>
    public List<double> RacketGapCentimetres { get; } = [];

    /// <summary>At each own return: the real time from the swipe to the contact, in percent of the flight time between them.</summary>
    public List<double> StrokeShares { get; } = [];

    protected override int Order => FrameOrder.Overlays;

    private FlightSequence Flight => match.Ball.FlightSequence;

    protected override void OnCreate()
    {
        var human = (TableTennisHumanPlayer)match.Human;
        human.OnSwipeToHit += _ => swipe = (Game.Clock.RealTime, Flight.FlightTime);
        human.OnHit += hit =>
        {
            if (!hit.IsServe && flightTime > swipe.FlightTime)
                StrokeShares.Add(100 * (Game.Clock.RealTime - swipe.RealTime) / (flightTime - swipe.FlightTime));
        };
    }

    protected override void Update() => flightTime = Flight.FlightTime;

    protected override void LateUpdate()
    {
        var drawn = match.BallLook.Transform.Position;
        var way = Vector3.Distance(drawn, lastDrawn);
        restedSeconds += way == 0 ? Game.Clock.RealDelta : 0;
        if (Flight.Revision != lastRevision && match.Ball is { IsBallInGame: true, IsServeBall: false } && match.Human.BallFlyingTowardsMe)
        {
            var contact = Flight.PositionAt(0);
            JumpCentimetres.Add(100 * Math.Max(0, Vector3.Distance(lastDrawn, contact) - lastWay));
            HoldMilliseconds.Add(1000 * restedSeconds);
            RacketGapCentimetres.Add(100 * Vector3.Distance(match.GetAvatar(1).Body.Rubber, contact));
        }
        if (way > 0)
            restedSeconds = 0;
        lastDrawn = drawn;
        lastWay = way;
        lastRevision = Flight.Revision;
    }
}
