namespace Vantaro.Tests;

/// <summary>Two computer players in the match scene, for tests of what lies over it.</summary>
public sealed class DisplayedMatch : IDisposable
{
    public DisplayedMatch(int points = 11, int sets = 1)
    {
        var setUp = BotMatch.SetUp(Game, 0, 1);
        (setUp.Player1Name, setUp.Player2Name) = ("Milo van Dam", "Ana");
        (setUp.PointsToWinGame, setUp.GamesToWinMatch) = (points, sets);
        var scene = new MatchScene(setUp);
        Game.OpenScene(scene);
        Match = scene.Starter.Match!;
        Run.For(0.3f, Game);
    }

    public TestGame Game { get; } = new();
    public TableTennisMatchController Match { get; }

    public MatchUI Ui => Match.Ui;
    public TableTennisClassic Rules => (TableTennisClassic)Match.GameType;
    public string Boards => $"{Ui.ScoreBoards[0].ShownScore}:{Ui.ScoreBoards[1].ShownScore}";

    /// <summary>Lets the next ball that is hit fall to the floor: without a bounce, or after the good ones.</summary>
    public void GivePointTo(int tag)
    {
        var ball = Match.Ball;
        Run.Until(() => ball.IsBallInGame, Game);
        var server = ball.PlayerThatHitBall!;
        if (server.TeamTag == tag)
        {
            Touch(HitObjectTag.Table, server.TableSide);
            Touch(HitObjectTag.Table, -server.TableSide);
        }
        Touch(HitObjectTag.Floor, -3 * server.TableSide);
        Run.Frames(1, Game);
    }

    public void Touch(HitObjectTag what, float z) => Match.OnBallHitObject(Match.Ball, new Vector3(0, 0, z), Vector3.Zero, what);

    public void Dispose() => Game.Dispose();
}
