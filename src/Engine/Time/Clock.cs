namespace Vantaro.Engine;

/// <summary>Tells the seconds of this frame, scaled for the world and real for menus, and the date.</summary>
public sealed class Clock(DateTime? startDate)
{
    private TimeSpan calendarShift;

    public TimeScale TimeScale { get; } = new();

    /// <summary>The world takes no more of one frame than this, so that a hitch of the machine costs nobody a point.</summary>
    public float LongestStep { get; set; } = 0.2f;

    public float Delta { get; private set; }
    public float RealDelta { get; private set; }

    /// <summary>The sum of all <see cref="Delta"/>.</summary>
    public double Time { get; private set; }

    /// <summary>The sum of all <see cref="RealDelta"/>.</summary>
    public double RealTime { get; private set; }

    public long FrameCount { get; private set; }

    public DateTime UtcNow => (startDate?.AddSeconds(RealTime) ?? TimeProvider.System.GetUtcNow().UtcDateTime) + calendarShift;

    /// <summary>The local date. A calendar with a start date of its own is the same in every time zone.</summary>
    public DateTime Now => startDate is null ? UtcNow.ToLocalTime() : DateTime.SpecifyKind(UtcNow, DateTimeKind.Local);

    /// <summary>Moves the date forward or back, as a player who sets the machine's clock does.</summary>
    public void ShiftCalendar(TimeSpan by) => calendarShift += by;

    internal void Advance(float seconds)
    {
        RealDelta = seconds;
        Delta = MathF.Min(seconds, LongestStep) * TimeScale.Value;
        RealTime += RealDelta;
        Time += Delta;
        FrameCount++;
    }
}
