/*
 * Runs an endless task that puts the character at its start, adds one element for the chosen clip
 * to the character's plan, waits until that is finished, and pauses. The factors go into an
 * element when it is created, so a change shows in the next round, while the gizmos read them at
 * each drawing and follow at once. A stroke is played as a hit timed by a clock in place of a
 * ball's flight; other clips are plain moves.
 */
namespace Vantaro.Workbench;

/// <summary>Replays one clip again and again, stretched and with its hand pulled aside, so that its ranges can be judged by eye.</summary>
public sealed class KineticAnimationPreview(PlayerCharacter character) : GameComponent, IDrawsGizmos
{
    private readonly StillFlight clock = new();

    public KineticAnimationsStateEnum AnimEnum { get; set; } = KineticAnimationsStateEnum.HopLeftShort;
    public float DurationBetweenLoop { get; set; } = 0.5f;
    public bool UseSmoothStep { get; set; }

    /// <summary>All factors run from -1 to 1 over the record's ranges. These shift the contact.</summary>
    public Vector3 HitAdjust { get; set; }

    public float XAdjust { get; set; }
    public float ZAdjust { get; set; }
    public float AngleAdjust { get; set; }

    /// <summary>A stroke starts as near to the table as it may.</summary>
    public Vector3 StartMovePosition => Record is HitAnimationInfo hit
        ? ToolBench.Home with { Z = -Table.HalfLength - hit.MinDistanceFromTable }
        : ToolBench.Home;

    private MoveAnimationInfo Record => this.Record(AnimEnum);

    public void PlayMoveElement()
    {
        // Ends the running loop first, so that a second call starts the clip over and does not
        // leave two loops feeding one plan.
        StopTasks();
        StartTask(Loop());
    }

    public void StopMoveElement()
    {
        StopTasks();
        character.PutAt(ToolBench.Home, Quaternion.Identity);
    }

    public void DrawGizmos(Gizmos gizmos)
    {
        gizmos.FloorMark(StartMovePosition + Record.PositionChange + Record.GetAdjustVector(XAdjust, ZAdjust), Gizmos.Yellow);
        if (Record is HitAnimationInfo hit)
            gizmos.WireSphere(Contact(hit), BallFlight.BallRadius, Gizmos.Green);
    }

    protected override void Update() => clock.Update(Game.GameTime.DeltaTime);

    /// <summary>
    /// Gizmo and hit element both take the contact from here, so the green ball marks the very
    /// place to which the hand is sent.
    /// </summary>
    private Vector3 Contact(HitAnimationInfo hit) => StartMovePosition + hit.HitPosition + new Vector3(
        hit.XHitAdjustRange.LerpMinMax(HitAdjust.X),
        hit.YHitAdjustRange.LerpMinMax(HitAdjust.Y),
        hit.ZHitAdjustRange.LerpMinMax(HitAdjust.Z));

    private IEnumerator<Wait> Loop()
    {
        while (true)
        {
            character.PutAt(StartMovePosition, Quaternion.Identity);
            // The hit is due at the record's HitTime on this clock, so the clock has to start over
            // together with the clip.
            clock.Reset();
            var element = CreateElement();
            element.StartPosition = StartMovePosition;
            element.AdjustPosition = Record.GetAdjustVector(XAdjust, ZAdjust);
            character.KineticPlan.AddElement(element);
            yield return Wait.Until(() => element.IsFinished);
            yield return Wait.Seconds(DurationBetweenLoop);
        }
    }

    private KineticElementMove CreateElement()
    {
        var degrees = Record.AngleAdjustRange.LerpMinMax(AngleAdjust);
        // A hit record whose clip is no Stroke has no racket contact to aim at, so it is played as
        // a plain move.
        if (Record is not HitAnimationInfo hit || Game.Motions.Clips[hit.AnimatorStateName] is not Stroke)
            return new(Record) { AdjustAngleDegrees = degrees, UseSmoothStep = UseSmoothStep };

        return new KineticElementHit(hit)
        {
            AdjustAngleDegrees = degrees,
            UseSmoothStep = UseSmoothStep,
            UseIK = true,
            HitPosition = hit.RubberPoint(Contact(hit), Quaternion.Identity),
            TrackFlight = clock,
            FlightTimeWhenHit = hit.HitTime,
            OnHit = _ => Game.Audio.Play("racket drive"),
        };
    }
}
