/*
 * Feeds MatchTestPlayers into one shared TesselClone over time. OnStart picks the way of spawning
 * from the two switches, and both ways end in CreateTester, which adds the player as a child; from
 * then on the player searches by itself. The switches are read once at the start, so another
 * choice needs a new instance.
 */
namespace Vantaro.Workbench;

/// <summary>Spawns simulated players: those of its list in turn, random ones of them, or each kind at its own pace.</summary>
public sealed class MultiplayerConnectMain(IReadOnlyList<PlayerDescription> players) : GameComponent
{
    public TesselClone TesselClone { get; } = new();
    public bool ChooseRandomPlayers { get; init; }
    public bool EachPlayerSeparate { get; init; }

    /// <summary>With <see cref="EachPlayerSeparate"/>, one of each kind comes at once.</summary>
    public bool Prewarm { get; init; }

    /// <summary>
    /// Limits both random ways. The list in turn ignores it and ends with its last entry.
    /// </summary>
    public int NumRandomPlayers { get; init; } = 100;

    protected override void OnCreate() => Add(TesselClone);

    /// <summary>
    /// EachPlayerSeparate counts only together with ChooseRandomPlayers. The list in turn keeps
    /// given names and numbers the empty ones by position: the third becomes P-2.
    /// </summary>
    protected override void OnStart() => StartTask((ChooseRandomPlayers, EachPlayerSeparate) switch
    {
        (false, _) => SpawnInTurn(players.Select((desc, index) => desc.Name.Length > 0 ? desc : desc with { Name = $"P-{index}" })),
        (true, false) => SpawnInTurn(Enumerable.Range(0, NumRandomPlayers).Select(RandomPlayer)),
        _ => SpawnSeparately(),
    });

    /// <summary>
    /// Keeps apart players drawn from the same kind: number 4 of Keen is Keen-4, and of a kind
    /// without a name P-4.
    /// </summary>
    private static PlayerDescription Numbered(PlayerDescription desc, int number)
        => desc with { Name = $"{(desc.Name.Length > 0 ? desc.Name : "P")}-{number}" };

    private PlayerDescription RandomPlayer(int number) => Numbered(players[Game.Random.Next(players.Count)], number);

    private IEnumerator<Wait> SpawnInTurn(IEnumerable<PlayerDescription> queue)
    {
        foreach (var desc in queue)
        {
            // A wait of zero is skipped, so such a player comes in the same frame as the one
            // before. The queue is lazy: a random player is drawn when its turn comes.
            if (desc.TimeToWaitTillActive.Random(Game.Random) is > 0 and var seconds)
                yield return Wait.Seconds(seconds);
            CreateTester(desc);
        }
    }

    private IEnumerator<Wait> SpawnSeparately()
    {
        // A countdown of 0 is due in the first pass, whatever the frame's length.
        var countdowns = players.Select(desc => Prewarm ? 0 : desc.TimeToWaitTillActive.Random(Game.Random)).ToArray();
        // The limit is checked once a frame, while count goes up inside the pass: a frame that
        // starts at 99 still lets every kind that is due spawn.
        for (var count = 0; count < NumRandomPlayers;)
        {
            for (var kind = 0; kind < players.Count; kind++)
            {
                countdowns[kind] -= Game.Clock.Delta;
                if (countdowns[kind] > 0)
                    continue;
                countdowns[kind] = -countdowns[kind] + players[kind].TimeToWaitTillActive.Random(Game.Random);
                CreateTester(Numbered(players[kind], count++));
            }
            yield return Wait.NextFrame;
        }
    }

    private void CreateTester(PlayerDescription desc) => Add(new MatchTestPlayer(desc, TesselClone));
}
