namespace Vantaro;

/// <summary>Rules that count nothing: whenever the ball is dead, the two stroll back and the near player serves again.</summary>
public sealed class ShowcaseRules : TableTennisGameTypeBase
{
    public override void StartMatch(int activePlayer)
    {
        IsMatchReady = true;
        Match.StartServe(Match.GetPlayer(activePlayer));
    }

    public override void OnPlayerHitBall(TableTennisPlayerBase player, in HitBallParamsPhysicsFlight hit)
    {
        NumShotsInPoint++;
        Match.Ball.IsBallInGame = true;
    }

    public override void OnBallHitObject(PhysicsBall ball, Vector3 position, Vector3 velocity, HitObjectTag hitObject)
    {
        // A ball that dies on the table never reports the floor.
        if (ball.IsBallInGame && (hitObject == HitObjectTag.Floor || ball.FlightSequence.HasRunOut))
            Match.AwardPoint(default);
    }

    public override void ContinueFromLastPoint(AwardPointParams lastPoint)
    {
        (NumShotsInPoint, Match.Ball.IsBallInGame) = (0, false);
        foreach (var player in Match.Players)
            player.PlayerPosition = player.ServeCentralPosition;
        this.WaitAndExecute(Game.Config.Get<IntroConfig>().SecondsBetweenRallies, ServeAgain);
    }

    protected override void ServeAgain() => Match.StartServe(Match.GetPlayer(0));
}
