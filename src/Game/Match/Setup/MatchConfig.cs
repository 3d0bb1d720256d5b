namespace Vantaro;

public sealed record MatchConfig
{
    /// <summary>The base speed of play.</summary>
    public required float TimeScale { get; init; }

    public required float SecondsBeforeLetIsServedAgain { get; init; }

    /// <summary>From the end of the last banner until the result is shown.</summary>
    public required float SecondsForWinner { get; init; }

    /// <summary>One more than this forfeits an online match.</summary>
    public required int MaxMultiplayerServeTimeouts { get; init; }

    public required CrowdSoundConfig Crowd { get; init; }

    /// <summary>The arena of each <see cref="RoomLook"/>.</summary>
    public required ImmutableArray<string> RoomArenas { get; init; }

    public string ArenaOf(MatchParams setUp) => setUp.ArenaName ?? RoomArenas.AtClamped((int)setUp.RoomLook);
}
