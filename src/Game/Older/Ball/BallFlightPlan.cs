namespace Vantaro;

/// <summary>The parabolas of a first-generation shot, from bounce to bounce, and a clock that runs through them.</summary>
public sealed class BallFlightPlan
{
    /// <summary>Stages are reused: keep none beyond the next hit.</summary>
    public sealed class FlightPlanStage
    {
        public GravityFlight Flight { get; } = new();
        public float Duration { get; set; }
    }

    private readonly List<FlightPlanStage> stages = [];
    private int activeStage;
    private bool isRunning;

    public int StageCount { get; private set; }
    public PlayerBase? PlayerThatHitBall { get; set; }
    public bool IsServeBall { get; set; }
    public Vector3 LandingPos { get; set; }
    public float TimeToLand { get; set; }

    /// <summary>The stage that the receiver plays; none when the shot misses the table.</summary>
    public FlightPlanStage? ReboundStage { get; set; }

    /// <summary>Makes up for a network's delay.</summary>
    public float TimeScale { get; set; } = 1;

    public float RacketTimeScale { get; set; } = 1;
    public float TotalTimeScale => TimeScale * RacketTimeScale;

    /// <summary>Since the hit, on the plan's own clock.</summary>
    public float FlightTime { get; private set; }

    /// <summary>None once the plan has run out.</summary>
    public FlightPlanStage? ActiveStage => activeStage < StageCount ? stages[activeStage] : null;

    public FlightPlanStage LastStage => stages[StageCount - 1];
    public bool IsActive => isRunning && ActiveStage is not null;

    public void Reset()
    {
        ReboundStage = null;
        PlayerThatHitBall = null;
        IsServeBall = false;
        isRunning = false;
        StageCount = 0;
        activeStage = 0;
        FlightTime = 0;
        TimeScale = 1;
        RacketTimeScale = 1;
    }

    public FlightPlanStage AddStage(in Arc arc)
    {
        if (StageCount == stages.Count)
            stages.Add(new());
        var stage = stages[StageCount++];
        stage.Flight.Fire(arc.Start, arc.Velocity, arc.Gravity);
        stage.Duration = arc.Duration;
        return stage;
    }

    public void Start() => isRunning = true;

    public void Stop() => isRunning = false;

    public float GetTotalDuration() => GetDurationTillStage(null);

    /// <summary>The whole duration when the stage is no part of the plan.</summary>
    public float GetDurationTillStage(FlightPlanStage? desiredStage)
    {
        var seconds = 0f;
        for (var i = 0; i < StageCount && stages[i] != desiredStage; i++)
            seconds += stages[i].Duration;
        return seconds;
    }

    /// <summary>Passes one stage's end at most, so that every bounce is seen in a frame of its own.</summary>
    public void Update(float deltaTime)
    {
        if (!isRunning || ActiveStage is not { } stage)
            return;
        var step = deltaTime * TotalTimeScale;
        FlightTime += step;
        stage.Flight.TimeOfFlight += step;
        if (stage.Flight.TimeOfFlight < stage.Duration)
            return;
        activeStage++;
        ActiveStage?.Flight.TimeOfFlight = stage.Flight.TimeOfFlight - stage.Duration;
    }
}
