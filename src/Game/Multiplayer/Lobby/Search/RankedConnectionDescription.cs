namespace Vantaro;

/// <summary>How the ranked lobby looks for a rival.</summary>
public sealed record RankedConnectionDescription
{
    public required ImmutableArray<ConnectionDescription> Connect { get; init; }

    public ConnectionDescription GetDefault() => Connect[0];
}

public sealed record ConnectionDescription
{
    /// <summary>The phases of the search. The last one should reach everybody, or a newcomer and an old hand never meet.</summary>
    public required ImmutableArray<ConnectionTry> ConnectionTry { get; init; }

    /// <summary>The phase of each cycle, without end: each as often as it says, and the last for ever.</summary>
    public IEnumerable<ConnectionTry> Cycles()
    {
        for (var index = 0; ; index = Math.Min(index + 1, ConnectionTry.Length - 1))
        {
            var phase = ConnectionTry[index];
            for (var repeats = 0; phase.RepeatTimes < 0 || repeats < Math.Max(1, phase.RepeatTimes); repeats++)
                yield return phase;
        }
    }
}

/// <summary>A phase of the search. Its cycle tries the waiting rooms with a widening window, then waits in a room of its own.</summary>
public sealed record ConnectionTry
{
    /// <summary>The steps by which the window widens, so there is one attempt more.</summary>
    public int NumConnectionTries { get; init; } = 10;

    public float TimeBetweenConnectTries { get; init; } = 0.1f;

    /// <summary>Half the width of the widest window.</summary>
    public float MaxSkillLevelDifference { get; init; } = 1000;

    public FloatRange WaitInRoom { get; init; } = new(8, 13);

    /// <summary>Negative for ever.</summary>
    public int RepeatTimes { get; init; } = 1;

    public QVNetwork.ServerType ServerType { get; init; }

    /// <summary>Half the window of an attempt. A phase without steps makes its one attempt with the widest.</summary>
    public float WindowAt(int tryIndex) => MaxSkillLevelDifference * (NumConnectionTries > 0 ? (float)tryIndex / NumConnectionTries : 1);

    /// <summary>Both bounds are exclusive, and never so close that an equal rating falls out.</summary>
    public string FilterAt(int tryIndex, int skillLevel)
    {
        var reach = Math.Max(1, (int)MathF.Ceiling(WindowAt(tryIndex)));
        return FormattableString.Invariant($"C0 > {skillLevel - reach} AND C0 < {skillLevel + reach}");
    }
}
