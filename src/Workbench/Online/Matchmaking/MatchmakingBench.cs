/*
 * Shows a running matchmaking simulation as text and lets its settings be changed. The switches
 * and sliders write to the fields and, except for the time scale, go through Restart, which throws
 * the running simulation away and builds another from all the fields. The readout draws on the
 * TesselClone of whichever simulation is current: its lobby, open rooms and matches.
 */
namespace Vantaro.Workbench;

/// <summary>Many simulated players look for rivals: who searches, who waits in a room, who has met whom, and how soon.</summary>
public sealed class MatchmakingBench : ToolBench
{
    private const int LinesShown = 6;

    private MultiplayerConnectMain? simulation;
    private bool chooseRandomPlayers = true;
    private bool eachPlayerSeparate;
    private bool prewarm;
    private bool usesDefaults;
    private float playersPerMinute = 30;

    protected override void SetUp()
    {
        Switch("Random players", chooseRandomPlayers, isOn => Restart(() => chooseRandomPlayers = isOn));
        Switch("Each kind separately", eachPlayerSeparate, isOn => Restart(() => eachPlayerSeparate = isOn));
        Switch("Prewarm", prewarm, isOn => Restart(() => prewarm = isOn));
        Switch("One wide phase", usesDefaults, isOn => Restart(() => usesDefaults = isOn));
        Slider("Players a minute", 2, 120, playersPerMinute, value => Restart(() => playersPerMinute = value));
        Slider("Time scale", 0, 10, 1, value => Game.Clock.TimeScale.BaseSpeed = value);
        Restart();
        // Reads the field at each call, so it follows a restart. Restart must have run once
        // before, as the field is null until then.
        Readout(() => Describe(simulation!.TesselClone));
    }

    private static string Describe(TesselClone service)
    {
        var matches = service.ActiveMatches;
        var seconds = Median(matches.SelectMany(room => room.Players).Select(player => player.ConnectDuration));
        // Both indexes exist because a room enters ActiveMatches after its second player is
        // seated. Index 0 is the one who opened it.
        var difference = Median(matches.Select(room => Math.Abs(room.Players[0].SkillLevel - room.Players[1].SkillLevel)));
        return string.Join('\n',
        [
            $"[FFD64A]Lobby: {service.Lobby.Count}[-]",
            string.Join(", ", service.Lobby.Take(LinesShown).Select(player => player.Name)),
            $"[FFD64A]Rooms: {service.Rooms.Count}[-]",
            string.Join(", ", service.Rooms.Take(LinesShown).Select(room => room.Name)),
            $"[FFD64A]Matches: {matches.Count}; median wait {seconds:0.0} s, median difference {difference:0}[-]",
            .. matches.TakeLast(LinesShown).Select(room => string.Join("  with  ", room.Players.Select(Describe))),
        ]);
    }

    private static string Describe(MatchTestPlayer player) => $"{player.Name} ({player.SkillLevel}, {player.ConnectDuration:0.0} s)";

    /// <summary>
    /// Takes the upper of the two middle values when the count is even: 3, 5, 8, 9 gives 8. An
    /// empty list gives 0, so the readout works before the first match.
    /// </summary>
    private static float Median(IEnumerable<float> values) => values.Order().ToArray() is [_, ..] sorted ? sorted[sorted.Length / 2] : 0;

    private void Restart(Action? change = null)
    {
        // The change is applied first, since everything below reads the fields.
        change?.Invoke();
        (string Name, float Rating)[] kinds =
            [("Newcomer", 120), ("Learner", 1000), ("Regular", 1200), ("Keen", 1300), ("Strong", 1600), ("Master", 2100)];
        var search = usesDefaults ? new() { ConnectionTry = [new()] } : Game.Config.Get<RankedConnectionDescription>().GetDefault();
        // At 30 players a minute the mean wait is 2 s. When each of the six kinds has its own
        // countdown it is 12 s, so that together they still come at about 30 a minute. The range
        // below runs from 0 to twice the mean: 0 to 24 s in that case.
        var meanWait = 60 / playersPerMinute * (chooseRandomPlayers && eachPlayerSeparate ? kinds.Length : 1);
        var players = kinds.Select(kind => new PlayerDescription(kind.Name, kind.Rating, new(0, 2 * meanWait), search)).ToArray();

        simulation?.Destroy();
        simulation = Scene.Add(new MultiplayerConnectMain(players)
        {
            ChooseRandomPlayers = chooseRandomPlayers,
            EachPlayerSeparate = eachPlayerSeparate,
            Prewarm = prewarm,
        });
    }
}
