namespace Vantaro;

/// <summary>The roster of computer opponents. Stages and events name them by their place in it.</summary>
public sealed record PlayerDB
{
    public required ImmutableArray<TournamentPlayer> Players
    {
        get;
        init => field = [.. value.Select((player, index) => player with { PlayerIndex = index })];
    }

    public TournamentPlayer GetPlayer(int index) => Players.AtClamped(index);
}
