namespace Vantaro.Tests;

/// <summary>A match of either generation in which the person is a bare racket, and is about to serve.</summary>
public sealed class RacketMatch : IDisposable
{
    public RacketMatch(bool isOlder, PlayerType rival = PlayerType.Racket, int points = 11)
    {
        var setUp = isOlder
            ? Game.OlderLadder.ToMatchParameters(Game.OlderLadder.Groups[0].Opponents[0])
            : RacketModeBench.SetUp(Game, PlayerType.Racket, rival);
        setUp.PointsToWinGame = points;
        Game.OpenScene(setUp.CreateScene(setUp));
        Run.Frames(2, Game);
        Hand = Game.Scene.Find<RacketHand>()!;
        Player = (IRacketHolder)Hand.Parent!;
    }

    public TestGame Game { get; } = new();
    public RacketHand Hand { get; }
    public IRacketHolder Player { get; }
    public IRacketBall Ball => Player.MatchBall;
    public MatchController Older => Game.Scene.Find<MatchController>()!;

    public MatchScore Score => StagedMatch.ScoreOf(Game)!;
    public (int Own, int Other) Points => (Score[0].TotalPoints, Score[1].TotalPoints);

    public Vector2 PixelOf(float x, float z)
        => Game.Scene.Camera.WorldToScreen(new(x, BareRacket.PlayingHeight, z), Game.Screen.Size).AsVector2();

    /// <summary>Serves at once, straight at a place of the other half.</summary>
    public void ServeTo(float x)
    {
        Player.Racket.LiftServeBall();
        Player.HitBall(Hand.RacketDef.ShotAt(0.5f, Ball.Position, new(x, Table.TabletopY, 0.9f)) with { IsServe = true });
    }

    public void Dispose() => Game.Dispose();
}
