namespace Vantaro;

/// <summary>A listener with up to two arguments, so that listeners of all shapes can stand in one table.</summary>
public interface IEventInfo2;

public sealed record EventInfo2(Action Action) : IEventInfo2;

public sealed record EventInfo2<T>(Action<T> Action) : IEventInfo2;

public sealed record EventInfo2<TFirst, TSecond>(Action<TFirst, TSecond> Action) : IEventInfo2;
