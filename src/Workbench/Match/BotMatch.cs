/*
 * Plays two computer players against each other frame by frame and keeps figures on the points.
 * Play makes a game from the seed, has SetUp prepare the match and passes both to Run, which steps
 * frames until enough points are in. Each point reaches Count through the OnPoint event, and the
 * properties and ToString read what Count has gathered. StatisticsBench uses SetUp too, without
 * the rest.
 */
using System.Diagnostics;

namespace Vantaro.Workbench;

/// <summary>Two players of the roster play sets of eleven against each other without a window, to tune them by.</summary>
public sealed class BotMatch
{
    private const float SlowPointSeconds = 60;

    /// <summary>A point that takes this long will never end.</summary>
    private const float StuckSeconds = 600;

    /// <summary>
    /// Indexed by team tag, in the same order as names: 0 for the near player, 1 for the far one.
    /// </summary>
    private readonly int[] pointsWon = new int[2];
    private readonly List<int> rallies = [];
    private string[] names = [];
    /// <summary>
    /// Game time at which the previous point ended; zero before the first.
    /// </summary>
    private double pointStart;
    private double timesRealTime;

    /// <summary>The shots of each point, the serve included.</summary>
    public IReadOnlyList<int> Rallies => rallies;

    /// <summary>
    /// An even count takes the upper of the two middle values: 2, 3, 5, 9 gives 5. It throws while
    /// no point has been played.
    /// </summary>
    public int MedianRally => rallies.Order().ElementAt(rallies.Count / 2);
    public int ServeFaults { get; private set; }
    public int SlowPoints { get; private set; }

    public static MatchParams SetUp(Game game, int near, int far)
    {
        var match = MatchParams.CreateAgainst(game, far);
        match.StandIn = game.Config.Get<PlayerDB>().GetPlayer(near);
        (match.Player1Name, match.Player1Flag) = (match.StandIn.PlayerName, (int)match.StandIn.Flag);
        return match;
    }

    public static BotMatch Play(int points, int seed, int near, int far)
    {
        using var game = new ScratchGame(seed);
        var result = new BotMatch();
        result.Run(game, SetUp(game, near, far), points);
        return result;
    }

    public double ShareOf(int tag) => (double)pointsWon[tag] / rallies.Count;

    public override string ToString() => $"""
        points {rallies.Count}
        won by {names[0]} {ShareOf(0):P1}
        won by {names[1]} {ShareOf(1):P1}
        rally median {MedianRally} shots
        rally longest {rallies.Max()} shots
        serve faults {ServeFaults}
        points over {SlowPointSeconds} s {SlowPoints}
        speed {timesRealTime:0} times real time
        """;

    private void Run(Game game, MatchParams match, int points)
    {
        // Keeps the match from being won before enough points are counted.
        match.GamesToWinMatch = int.MaxValue;
        names = [match.Player1Name, match.Player2Name];
        game.OpenScene(new MatchScene(match));
        var rules = game.Scene.Find<TableTennisClassic>()!;
        rules.OnPoint += point => Count(rules, point.PlayerThatWonPoint!.TeamTag, game.Clock.RealTime);

        var watch = Stopwatch.StartNew();
        while (rallies.Count < points)
        {
            game.Frame(ScratchGame.FrameSeconds);
            // Measured in game time, so a slow computer doesn't set it off.
            if (game.Clock.RealTime - pointStart > StuckSeconds)
                throw new InvalidOperationException($"The match stands still after {rallies.Count} points.");
        }
        timesRealTime = game.Clock.RealTime / watch.Elapsed.TotalSeconds;
    }

    private void Count(TableTennisClassic rules, int winnerTag, double now)
    {
        pointsWon[winnerTag]++;
        rallies.Add(rules.NumShotsInPoint);
        // A single shot is the serve alone. It is a fault if the server lost the point; an ace has
        // one shot too, but its hitter won.
        if (rules.NumShotsInPoint == 1 && rules.Match.Ball.PlayerThatHitBall!.TeamTag != winnerTag)
            ServeFaults++;
        if (now - pointStart > SlowPointSeconds)
            SlowPoints++;
        pointStart = now;
    }
}
