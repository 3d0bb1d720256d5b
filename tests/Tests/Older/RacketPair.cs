/*
 * Builds two games on one simulated relay, brings them into the same match and has scripts play
 * them. The order in the constructor matters: relay and sides first, then the meeting, then the
 * scenes, and last the players. The static helpers read the person and the points from either
 * game.
 */
namespace Vantaro.Tests;

public enum RacketPairing { FirstGeneration, TwoRackets, RacketAndCharacter }

/// <summary>Two games in an online match with a bare racket, each played by a script. Home is a racket, and serves first.</summary>
public sealed class RacketPair : IDisposable
{
    public RacketPair(RacketPairing pairing, float lag = 0.12f, int seed = 1, int points = 5)
    {
        Relay = new StagedRelay(seed) { Lag = lag, Jitter = lag / 4 };
        // Gives the two sides different seeds that no other pair seed repeats: 1 gives 2 and 3, 2
        // gives 4 and 5.
        Home = new(Relay, 2 * seed);
        Away = new(Relay, 2 * seed + 1);
        Games = [Home.Game, Away.Game];
        var awayType = pairing == RacketPairing.RacketAndCharacter ? PlayerType.Avatar : PlayerType.Racket;
        StagedMatch.Meet(Relay, Home.Game, Away.Game);
        StagedMatch.Open(Home.Game, Away.Game, setUp =>
        {
            // Either side may be the first player of a set-up, so the types are swapped by
            // InitPlayerTag; that way both games agree on who is the racket.
            setUp.PointsToWinGame = points;
            (setUp.P1Type, setUp.P2Type) = setUp.InitPlayerTag == 0 ? (PlayerType.Racket, awayType) : (awayType, PlayerType.Racket);
            if (pairing == RacketPairing.FirstGeneration)
                setUp.CreateScene = match => new OlderMatchScene(match);
        });
        StagedMatch.KeepPlaying(Home.Game, () => new ScriptedHand(seed) { PlaceSpread = 0.4f });
        StagedMatch.KeepPlaying(Away.Game, () => awayType == PlayerType.Avatar
            ? new ScriptedPlayer(seed) { TimingSpread = 0.08f }
            : new ScriptedHand(seed + 1000) { PlaceSpread = 0.4f });
    }

    public StagedRelay Relay { get; }
    public OnlinePair.Side Home { get; }
    public OnlinePair.Side Away { get; }
    public Game[] Games { get; }

    public bool ShowResults => Games.All(game => game.Scene.Find<MultiplayerGameDone>() is { IsEnabled: true, AnimFinished: true });

    /// <summary>
    /// Needs a RacketHand in the scene, so it doesn't suit away when that side plays a character.
    /// </summary>
    public static IRacketHolder HumanOf(Game game) => (IRacketHolder)game.Scene.Find<RacketHand>()!.Parent!;

    public static (int Own, int Rival) PointsOf(Game game) => (StagedMatch.ScoreOf(game)![0].Points, StagedMatch.ScoreOf(game)![1].Points);

    public void Dispose() => Array.ForEach(Games, game => game.Dispose());
}
