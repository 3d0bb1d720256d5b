/*
 * Runs two complete games in one process, joined by a staged relay with a set lag, so that tests
 * can follow an online match from both ends. The constructor builds the relay, gives each side a
 * game on it, lets them meet, opens the match and puts a script in charge of each player. For and
 * Until then step both games in turn, frame by frame. Each game counts itself as player 0, so
 * scores are mirrored between the two.
 */
using System.Runtime.CompilerServices;

namespace Vantaro.Tests;

/// <summary>Two games in an online match of the first paid room, each played by a script. Home serves first.</summary>
public sealed class OnlinePair : IDisposable
{
    /// <summary>
    /// The diamonds each side owns before the match opens.
    /// </summary>
    public const int Tokens = 100;
    public const int Fee = 10;
    public const int Prize = 18;

    public OnlinePair(float lag = 0.12f, int seed = 1, int points = 11, bool hasIntro = false, float timingSpread = 0.08f)
    {
        Relay = new StagedRelay(seed) { Lag = lag, Jitter = lag / 4 };
        // Seeds 2n and 2n + 1 give the two games different randomness and share none with another
        // pair: 1 makes 2 and 3, 2 makes 4 and 5.
        Home = new(Relay, 2 * seed);
        Away = new(Relay, 2 * seed + 1);
        Sides = [Home, Away];
        StagedMatch.Meet(Relay, Home.Game, Away.Game);
        StagedMatch.Open(Home.Game, Away.Game, setUp => (setUp.PointsToWinGame, setUp.SkipsIntro) = (points, !hasIntro));
        // The script's seed is drawn from its own game's random numbers, so it follows from the
        // pair's seed.
        foreach (var side in Sides)
            StagedMatch.KeepPlaying(side.Game, () => new ScriptedPlayer(side.Game.Random.Next()) { TimingSpread = timingSpread });
    }

    public StagedRelay Relay { get; }
    public Side Home { get; }
    public Side Away { get; }
    public Side[] Sides { get; }
    public Game[] Games => field ??= [Home.Game, Away.Game];

    /// <summary>Both devices have begun the same serve.</summary>
    public bool IsAtServe => Home.Match.ServingPlayer is { } server && Away.Match.ServingPlayer?.TeamTag == 1 - server.TeamTag;

    public bool ShowResults => Home.Match.Ui.GameDone.AnimFinished && Away.Match.Ui.GameDone.AnimFinished;

    public void For(float seconds) => Run.For(seconds, Games);

    /// <summary>
    /// The condition's text is caught here and handed on. Otherwise a failure would only name the
    /// parameter.
    /// </summary>
    public void Until(Func<bool> condition, float limit = 60, [CallerArgumentExpression(nameof(condition))] string what = "")
        => Run.Until(condition, Games, limit, what);

    /// <summary>
    /// Writes to both devices, since each keeps its own score. With 10 to 9, Home holds 10 and 9,
    /// Away 9 and 10.
    /// </summary>
    public void SetScore(int home, int away)
    {
        Home.Match.Rules.Score[0] = Away.Match.Rules.Score[1] = new(home, home, 0);
        Home.Match.Rules.Score[1] = Away.Match.Rules.Score[0] = new(away, away, 0);
    }

    public void AssertScore(int home, int away) => Assert.Equal(((home, away), (away, home)), (Home.Score, Away.Score));

    public void Dispose()
    {
        Home.Game.Dispose();
        Away.Game.Dispose();
    }

    public sealed class Side
    {
        private TableTennisMultiplayerMatchController? match;

        public Side(StagedRelay relay, int seed)
        {
            Game = new TestGame(seed, connect: relay.Connect);
            MenuBench.MakeRegular(Game);
            // Adds only what is missing, and after MakeRegular, so the balance ends at Tokens
            // whatever that has left in the wallet.
            Game.Wallet.AddCurrency(CurrencyType.Diamonds, Tokens - Balance);
        }

        public TestGame Game { get; }
        /// <summary>
        /// The cast fails for a game whose line has been wrapped in another.
        /// </summary>
        public StagedLine Line => (StagedLine)Game.Options.RelayLine!;
        public ScriptedPlayer Script => Game.Scene.Find<ScriptedPlayer>()!;
        public TableTennisHumanPlayer Human => (TableTennisHumanPlayer)Match.Human;
        public (int Own, int Rival) Score => (Match.Rules.Score[0].TotalPoints, Match.Rules.Score[1].TotalPoints);
        public int Balance => Game.Wallet.CurrencyCount(CurrencyType.Diamonds);
        public (int Wins, int Losses) Record => (Game.PlayerSettings.Model.MultiplayerWins, Game.PlayerSettings.Model.MultiplayerLoses);

        /// <summary>
        /// Looked up once and kept until it is destroyed; then the scene is searched again, so a
        /// following match is found too.
        /// </summary>
        public TableTennisMultiplayerMatchController Match
            => match is { IsDestroyed: false } ? match : match = Game.Scene.Find<TableTennisMultiplayerMatchController>()!;
    }
}
