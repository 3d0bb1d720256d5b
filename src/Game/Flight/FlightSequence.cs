using System.Runtime.InteropServices;

namespace Vantaro;

/// <param name="hitPoint">Where the ball is just after the bounce, or at the end of the last stage.</param>
/// <param name="hitVelocity">Its velocity at that moment.</param>
/// <param name="hitObject">What it has reached.</param>
public delegate void StageEndHandler(Vector3 hitPoint, Vector3 hitVelocity, HitObjectTag hitObject);

/// <summary>
/// The whole plan of a shot, known from the moment of the hit: its stages, and a clock that counts from the hit.
/// Fill it with <see cref="ClearStages"/>, <see cref="AddStage"/> and <see cref="Reset"/>, then update it each frame.
/// </summary>
public sealed partial class FlightSequence : BallFlight
{
    private readonly List<FlightPlanStage> stages = [];
    private int passedStageEnds;

    public event StageEndHandler? OnCollision;

    public int StageCount { get; private set; }
    public float FlightDuration { get; private set; }

    /// <summary>The planned landing; only tosses and racket-mode shots tell it.</summary>
    public float TimeToLand { get; set; }

    public Vector3 LandingPos { get; set; }
    public NetHit NetHitInfo { get; set; }

    public int ActiveStageIndex => Math.Max(0, Math.Min(passedStageEnds, StageCount - 1));
    public bool IsActive => FlightTime < FlightDuration;

    /// <summary>Whether there is a plan and all its events have been raised.</summary>
    public bool HasRunOut => StageCount > 0 && passedStageEnds == StageCount;

    /// <summary>The stages in use, in the order of the flight.</summary>
    public ReadOnlySpan<FlightPlanStage> Stages => CollectionsMarshal.AsSpan(stages)[..StageCount];

    /// <summary>Changes whenever the plan is cleared or started anew.</summary>
    public int Revision { get; private set; }

    /// <summary>The stage owns the flight from now on, and gives it back to its pool when it is cleared.</summary>
    public FlightPlanStage AddStage(BallFlight flight, in FlightParams startParams, float duration, HitObjectTag hitObjectTag)
    {
        if (StageCount == stages.Count)
            stages.Add(new());

        var stage = stages[StageCount++];
        stage.Fill(flight, startParams, FlightDuration, duration, hitObjectTag);
        FlightDuration = stage.EndTime;
        return stage;
    }

    public void ClearStages()
    {
        foreach (var stage in Stages)
            stage.Clear();
        StageCount = 0;
        FlightDuration = 0;
        ResetStages();
    }

    public override void Reset()
    {
        base.Reset();
        ResetStages();
    }

    /// <summary>Plays on, and raises the event of every stage end that is passed, unless a listener replaces the plan.</summary>
    public override void Update(float deltaTime)
    {
        if (passedStageEnds == StageCount)
            return;

        base.Update(deltaTime);
        CatchUp(stages[passedStageEnds]);

        var revision = Revision;
        while (revision == Revision && passedStageEnds < StageCount && FlightTime >= stages[passedStageEnds].EndTime)
            PassStageEnd();
    }

    public FlightPlanStage? GetActiveStage() => StageCount > 0 ? stages[ActiveStageIndex] : null;

    public FlightPlanStage? GetFirstStage() => StageCount > 0 ? stages[0] : null;

    public FlightPlanStage? LastStage() => StageCount > 0 ? stages[StageCount - 1] : null;

    /// <summary>The first stage that starts on the side of the net with this sign of z.</summary>
    public FlightPlanStage? GetStageThatStartsFromTableSide(float tableSide)
    {
        foreach (var stage in Stages)
        {
            if (MathEx.Sign(stage.StartParams.Position.Z) == MathEx.Sign(tableSide))
                return stage;
        }
        return null;
    }

    /// <summary>The stage after the first bounce on a half. The first one that starts there may be a mere fall from the net.</summary>
    public FlightPlanStage? GetStageAfterBounceOn(float tableSide)
    {
        for (var i = 1; i < StageCount; i++)
        {
            if (GetHitObjectTag(i - 1) == HitObjectTag.Table && MathEx.Sign(Stages[i].StartParams.Position.Z) == MathEx.Sign(tableSide))
                return stages[i];
        }
        return null;
    }

    public bool BouncesOnTableSide(float tableSide) => GetStageAfterBounceOn(tableSide) is not null;

    /// <summary>Seconds from the hit to the start of a stage; the whole duration when the stage is not part of the plan.</summary>
    public float GetTimeToStage(FlightPlanStage? endStage)
        => endStage is not null && stages.IndexOf(endStage, 0, StageCount) >= 0 ? endStage.StartTime : FlightDuration;

    /// <summary>The last stage for all later times, and -1 when there is none.</summary>
    public int GetStageIndexForTime(float time)
    {
        for (var index = 0; index < StageCount; index++)
        {
            if (time < stages[index].EndTime)
                return index;
        }
        return StageCount - 1;
    }

    public HitObjectTag GetHitObjectTag(int stageIndex)
        => StageCount > 0 ? stages[Math.Clamp(stageIndex, 0, StageCount - 1)].HitObjectTag : HitObjectTag.None;

    /// <summary>Whether the plan has used up its stages on the net, before the floor or a bounce too many could end the rally.</summary>
    public bool EndsUndecided(bool isServe)
    {
        if (GetHitObjectTag(StageCount - 1) is HitObjectTag.Floor or HitObjectTag.None)
            return false;

        var bounces = 0;
        foreach (var stage in Stages)
        {
            if (stage.HitObjectTag == HitObjectTag.Table)
                bounces++;
        }
        return bounces <= (isServe ? 2 : 1);
    }

    public override Vector3 Position() => GetActiveStage()?.Flight.Position() ?? Vector3.Zero;

    public override Vector3 Velocity() => GetActiveStage()?.Flight.Velocity() ?? Vector3.Zero;

    public override Vector3 AngularVelocity() => GetActiveStage()?.Flight.AngularVelocity() ?? Vector3.Zero;

    public override Vector3 PositionAt(float time)
        => StageAt(time) is { } stage ? stage.Flight.PositionAt(time - stage.StartTime) : Vector3.Zero;

    public override Vector3 VelocityAt(float time)
        => StageAt(time) is { } stage ? stage.Flight.VelocityAt(time - stage.StartTime) : Vector3.Zero;

    public override Vector3 AngularVelocityAt(float time)
        => StageAt(time) is { } stage ? stage.Flight.AngularVelocityAt(time - stage.StartTime) : Vector3.Zero;

    private FlightPlanStage? StageAt(float time) => StageCount > 0 ? stages[GetStageIndexForTime(time)] : null;

    private void ResetStages()
    {
        Revision++;
        passedStageEnds = 0;
        foreach (var stage in Stages)
            stage.Flight.Reset();
    }

    private void PassStageEnd()
    {
        var hitObject = stages[passedStageEnds++].HitObjectTag;
        var hit = FlightParams();
        if (passedStageEnds < StageCount)
            CatchUp(stages[passedStageEnds]);
        OnCollision?.Invoke(hit.Position, hit.Velocity, hitObject);
    }

    /// <summary>Brings a stage's own clock up to that of the sequence, but never beyond the stage's end.</summary>
    private void CatchUp(FlightPlanStage stage)
        => stage.Flight.Update(Math.Min(FlightTime - stage.StartTime, stage.Duration) - stage.Flight.FlightTime);
}
