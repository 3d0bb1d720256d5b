/*
 * Keeps one ball flying along a planned shot. Prepare runs on creation and whenever Shot is set:
 * it plans, hits, then raises OnPlanned, so listeners find the new Plan and flight in place.
 * Update counts down and calls Hit again, which reuses the Plan.
 */
namespace Vantaro.Workbench;

/// <summary>Plays one shot over and over, and at once when it is changed.</summary>
public sealed class ShotRange(TrialShot firstShot) : GameComponent
{
    private const float SecondsOfDeadBall = 1;

    private TrialShot shot = firstShot;
    private float secondsToNextShot;

    public event Action? OnPlanned;

    public PhysicsBall Ball { get; } = new();
    public PlannedShot Plan { get; private set; }

    public TrialShot Shot
    {
        get => shot;
        set
        {
            shot = value;
            Prepare();
        }
    }

    protected override void OnCreate()
    {
        Add(Ball);
        Prepare();
    }

    protected override void Update()
    {
        secondsToNextShot -= Game.Clock.Delta;
        if (secondsToNextShot <= 0)
            Hit();
    }

    private void Prepare()
    {
        Plan = shot.Plan(Game.ShotSearch);
        Hit();
        OnPlanned?.Invoke();
    }

    private void Hit()
    {
        Ball.IsServeBall = shot.IsServe;
        Ball.Launch(Plan.Simulation);
        Ball.PlaySound("racket drive", 1);
        // A flight of 1.4 s gives 2.4 s between hits.
        secondsToNextShot = Ball.FlightSequence.FlightDuration + SecondsOfDeadBall;
    }
}
