/*
 * HitBall puts the character back home, queues the hops that bring it near the ball and then the
 * stroke, whose contact is timed on a clock of its own. UpdateBallPos must have placed the ball
 * before that, as the whole plan is built from its position. At the contact the HitMeter is told
 * the planned point, to compare it with the racket's. The bench below ties the settings to
 * controls and strikes once at the start.
 */
namespace Vantaro.Workbench;

/// <summary>Tries one stroke on a ball that hangs in the air: the character hops to where it can meet it, and strikes.</summary>
public sealed class HitBallDemo(PlayerCharacter character, Transform ball) : GameComponent, IDrawsGizmos
{
    /// <summary>
    /// The limits of the playing speed, both for the hops and for the stroke.
    /// </summary>
    private static readonly FloatRange AnimatorSpeeds = new(0.25f, 2);

    /// <summary>
    /// Stands in the plan where a ball's flight would be: the ball hangs still, but the stroke
    /// still needs a running time to meet.
    /// </summary>
    private readonly StillFlight clock = new();

    public HitAnimationsStateEnum HitAnimEnum { get; set; } = HitAnimationsStateEnum.ForehandTopspin1;
    public float CrossFadeDuration { get; set; } = 0.05f;
    public float DesiredSpeed { get; set; } = 4;

    /// <summary>Without it the body plays the clip as it is, which shows how well the record fits.</summary>
    public bool UseIK { get; set; } = true;

    /// <summary>Across and along the table from -1 to 1, up from 0 to 1.</summary>
    public Vector3 BallPlace { get; set; } = new(0, 0.5f, 0);

    public HitMeter Meter { get; } = new(character.Body);
    /// <summary>
    /// The end of the last hop that was queued, or home when the path has none.
    /// </summary>
    public Vector3 MovePositionOnFloor { get; private set; } = ToolBench.Home;

    /// <summary>
    /// Height 0.5 is 2.5 net heights over the table. Along the table, 0 is the near end, -1 half
    /// way from there to the net, and 1 half a half length behind the end.
    /// </summary>
    public void UpdateBallPos() => ball.Position = new(
        BallPlace.X * Table.HalfWidth,
        Table.TabletopY + BallPlace.Y * 5 * Table.NetHeight,
        -Table.HalfLength * (1 + BallPlace.Z / 2));

    public void HitBall()
    {
        var plan = character.KineticPlan;
        var hit = this.Records().GetOrCreateHitAnimationByEnum(HitAnimEnum);
        // Where the feet must be for the stroke's own hit position to fall on the ball.
        var target = (ball.Position - hit.HitPosition).OnGround();
        var path = plan.FindPathToGetToPosition(new(ToolBench.Home, target, Quaternion.Identity, hit));

        // Starting from home each time makes one try comparable with the next, and matches the
        // start that the path was planned from.
        character.PutAt(MovePositionOnFloor = ToolBench.Home, Quaternion.Identity);
        foreach (var (hop, from, to) in path.Legs())
        {
            var adjust = hop.GetAdjustVector(path.XAdjust, path.ZAdjust);
            Game.Log.Info($"Anim {hop.AnimatorStateName} Adjust vector {adjust} desired change {path.DesiredPositionChange}");
            plan.AddMove(hop, MovePositionOnFloor = to, SpeedFor(to - from, hop.ClipLength), CrossFadeDuration);
        }

        // The stroke itself covers what the hops have left over. At 4 m/s, 0.3 seconds and 0.8 m
        // give a speed of 1.5; with hardly any way left the upper limit of 2 applies.
        var speed = SpeedFor(target - MovePositionOnFloor, hit.HitTime);
        // The time of the contact below counts from now, so the clock has to start at 0 together
        // with the plan.
        clock.Reset();
        // The duration is read before the stroke joins the queue, so it covers the hops alone.
        // Only a slowed stroke shifts the contact: a hit time of 0.3 counts as 0.6 at speed 0.5,
        // but stays 0.3 at speed 2.
        plan.AddElement(new KineticElementHit(hit)
        {
            StartFromCurrentPosition = true,
            CrossFadeDuration = CrossFadeDuration,
            UseDesiredEnd = true,
            DesiredEndPosition = target,
            AnimatorSpeed = speed,
            UseIK = UseIK,
            HitPosition = hit.RubberPoint(ball.Position, Quaternion.Identity),
            TrackFlight = clock,
            FlightTimeWhenHit = plan.GetTransformStateAfterAllAnimationsFinish().Duration + hit.HitTime / Math.Min(speed, 1),
            OnHit = Meter.Measure,
        });
    }

    public void DrawGizmos(Gizmos gizmos) => gizmos.FloorMark(MovePositionOnFloor, Gizmos.Yellow);

    protected override void OnCreate()
    {
        Add(Meter);
        UpdateBallPos();
    }

    protected override void Update()
    {
        // Without this the flight time would stand still and never reach the contact.
        clock.Update(Game.GameTime.DeltaTime);
        character.Body.Motion.LookAt = ball.Position;
    }

    /// <summary>Covers the way at the desired speed, as far as a clip can be hurried.</summary>
    private float SpeedFor(Vector3 way, float seconds) => AnimatorSpeeds.Clamp(DesiredSpeed * seconds / Math.Max(way.Length(), 0.001f));
}

/// <summary>
/// Connects the demo with its controls: the ball moves as soon as a slider does, while the other
/// settings wait for the next press of Hit, when HitBall reads them.
/// </summary>
public sealed class HitBallBench : ToolBench
{
    protected override void SetUp()
    {
        var demo = Scene.Add(new HitBallDemo(AddCharacter(), Scene.Add(new BallModel()).Transform));
        LookFromTheFront();
        Readout(() => $"Planned {Text(demo.Meter.CalculatedHitPoint)}\nRacket {Text(demo.Meter.RealHitPoint)}"
            + $"\n{demo.Meter.Distance * 100:0.0} cm apart\nHops end at {Text(demo.MovePositionOnFloor)}");
        demo.HitBall();

        Button("Hit", demo.HitBall);
        Choice("Stroke", demo.HitAnimEnum, stroke => demo.HitAnimEnum = stroke);
        Slider("Ball aside", -1, 1, demo.BallPlace.X, x => Place(demo.BallPlace with { X = x }));
        Slider("Ball height", 0, 1, demo.BallPlace.Y, y => Place(demo.BallPlace with { Y = y }));
        Slider("Ball back", -1, 1, demo.BallPlace.Z, z => Place(demo.BallPlace with { Z = z }));
        Switch("Bend to the ball", demo.UseIK, isOn => demo.UseIK = isOn);
        Slider("Metres a second", 0.5f, 6, demo.DesiredSpeed, speed => demo.DesiredSpeed = speed);
        Slider("Cross-fade", 0, 0.2f, demo.CrossFadeDuration, share => demo.CrossFadeDuration = share);
        TimeScaleSlider(1);

        // BallPlace alone moves nothing, so each change is followed by UpdateBallPos.
        void Place(Vector3 place)
        {
            demo.BallPlace = place;
            demo.UpdateBallPos();
        }
    }
}
