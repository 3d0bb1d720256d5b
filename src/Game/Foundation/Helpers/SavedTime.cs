namespace Vantaro;

public static class SavedTime
{
    /// <summary>A saved time may be any number: what lies beyond the calendar becomes its first or last moment.</summary>
    public static DateTime FromTicks(long ticks) => new(Math.Clamp(ticks, 0, DateTime.MaxValue.Ticks));
}
