/*
 * A countdown in Update fires a ball at random within the ranges, towards the half of the table
 * across from the shooter. When the ball has been returned, OnBallReturned looks through its new
 * flight for a point that a stroke can reach, moves there and sets the countdown to the ball's
 * arrival. The next shot therefore leaves from where the last return came in. The returned ball
 * must have been launched before that call, because the call reads its flight sequence.
 */
namespace Vantaro.Workbench;

/// <summary>Fires balls at the control rig, and goes to where each return will arrive to fire the next from there.</summary>
public sealed class BallShooter(PhysicsBall ball) : GameComponent, IDrawsGizmos
{
    private const float SearchStep = 0.05f;
    private const float FastestSwing = 3;

    /// <summary>
    /// In seconds. It begins at 0, so the first update fires at once.
    /// </summary>
    private float timeTillShot;

    public event Action? OnShotBall;

    public FloatRange HeightAboveNetRange { get; set; } = new(0.45f, 0.9f);
    public FloatRange StrengthRange { get; set; } = new(0.3f, 0.8f);
    public FloatRange SpinRange { get; set; } = new(-10, 25);
    public float DurationTillShot { get; set; } = 2;

    /// <summary>How far aside it aims, in half widths of the table.</summary>
    public float XRange { get; set; } = 0.5f;

    public void ShootBall()
    {
        var (from, random) = (Transform.Position, Game.Random);
        // The sign sends the ball across the net: a shooter at negative Z aims at the middle of
        // the positive half. With XRange 0.5 the target strays up to half of the half width to
        // either side.
        var target = new Vector3(random.Range(-1, 1) * Table.HalfWidth * XRange, 0, -MathEx.Sign(from.Z) * Table.HalfLength / 2);
        var shot = new TrialShot(from, target, HeightAboveNetRange.Random(random), SpinRange.Random(random), StrengthRange.Random(random));
        ball.Launch(shot.Plan(Game.ShotSearch).Simulation);
        ball.PlaySound("racket drive", 0.6f);
        OnShotBall?.Invoke();
    }

    public void OnBallReturned()
    {
        var stroke = this.Records().GetOrCreateHitAnimationByEnum(HitAnimationsStateEnum.BackhandBackspin1);
        var search = new HitSearch(ball.FlightSequence, Transform.Position.Z, SearchStep, stroke);
        var point = KineticPlan.FindHitPointMinimizeZ(search, Transform.Position, FastestSwing);
        Game.Debug.Log(point.FoundHitPosition ? "Ball returned" : "Hit position not found");
        // Without a point to hit from, the shooter stays where it is and the running countdown
        // goes on.
        if (!point.FoundHitPosition)
            return;
        Transform.Position = point.MaxPosition;
        // The start of the stage plus the time within it: 0.6 and 0.25 make the next shot leave
        // after 0.85 seconds.
        timeTillShot = point.Stage!.StartTime + point.MaxTime;
    }

    public void DrawGizmos(Gizmos gizmos) => gizmos.WireSphere(Transform.Position, 0.08f, Gizmos.Yellow);

    protected override void Update()
    {
        if (timeTillShot <= 0)
        {
            ShootBall();
            // Set after the shot, so it replaces what a listener of OnShotBall may have put there.
            timeTillShot = DurationTillShot;
        }
        timeTillShot -= Game.Clock.Delta;
    }
}
