namespace Vantaro.Tests;

/// <summary>A match against the computer, with a scripted person who is exact until a test says otherwise.</summary>
public sealed class HumanMatch : IDisposable
{
    public HumanMatch(int seed = 1, int opponent = 0)
    {
        Game = new TestGame(seed);
        Game.OpenMatch(MatchParams.CreateAgainst(Game, opponent));
        Script = Game.Scene.Add(new ScriptedPlayer(seed) { TimingSpread = 0, AimSpreadDegrees = 0 });
        Player = Game.Scene.Find<TableTennisHumanPlayer>()!;
        Player.OnHit += Hits.Add;
        Run.Until(() => Player.IsInServe, Game);
    }

    public TestGame Game { get; }
    public ScriptedPlayer Script { get; }
    public TableTennisHumanPlayer Player { get; }
    public List<HitBallParamsPhysicsFlight> Hits { get; } = [];

    public TableTennisClassic Rules => (TableTennisClassic)Player.Match.GameType;
    public FlightSequence Flight => Player.Match.Ball.FlightSequence;

    /// <summary>Where the ball that is flying first bounces on the rival's half.</summary>
    public Vector3? Landing => Flight.GetStageAfterBounceOn(1)?.StartParams.Position;

    public HitBallParamsPhysicsFlight NextHit(bool isServe = false, float frameSeconds = ScratchGame.FrameSeconds)
    {
        var (known, end) = (Hits.Count, Game.Clock.RealTime + 120);
        while (Hits.Count == known || Hits[^1].IsServe != isServe)
        {
            Assert.True(Game.Clock.RealTime < end, "The hit never came.");
            Game.Frame(frameSeconds);
        }
        return Hits[^1];
    }

    /// <summary>Plays until a ball within reach is so long before its ideal moment, and leaves it to the test.</summary>
    public void TakeOver(float secondsBeforeIdeal = 0)
    {
        Script.Returns = false;
        Run.Until(() => Player.BallFlyingTowardsMe && Player.Feedback.MarkerSphere.IsVisible, Game);
        Script.IsEnabled = false;
        Run.Until(() => Flight.FlightTime >= Player.PerfectHitTime - secondsBeforeIdeal, Game);
    }

    public void Post(params ReadOnlySpan<InputEvent> events)
    {
        foreach (var input in events)
            Game.Input.Post(input);
    }

    public void Dispose() => Game.Dispose();
}
