namespace Vantaro.Workbench;

/// <summary>The rival plays nothing but lobs, and the player smashes them.</summary>
public sealed class SmashBench : PlayBench
{
    protected override void SetUp()
    {
        Start(opponent: 0);
        Player.Feedback.Hint.Dismiss();
        Match.Add(new Lobber(Match.GetPlayer(1)));
    }
}

/// <summary>The player's returns fly high, and the player backs away from the rival's smash.</summary>
public sealed class LobBench : PlayBench
{
    protected override void SetUp()
    {
        Start(opponent: 12);
        Player.Feedback.Hint.Dismiss();
        Match.Add(new Lobber(Player));
    }
}

/// <summary>Turns each rally shot of one player into a lob as it leaves the racket.</summary>
internal sealed class Lobber(TableTennisPlayerBase hitter) : GameComponent
{
    /// <summary>A shorter lob comes down too far over the table to be smashed.</summary>
    private const float DeepStrength = 0.85f;

    private int lobbedFlight = -1;

    protected override void LateUpdate()
    {
        var ball = hitter.Match.Ball;
        var isHittersReturn = ball is { IsBallInGame: true, IsServeBall: false } && ball.PlayerThatHitBall == hitter;
        if (!isHittersReturn || ball.FlightSequence.Revision == lobbedFlight)
            return;

        var poorest = Game.Config.Get<HitParamsDB>().GetHit(HitParamsDB.HitType.TopspinHit).GetRange(0).GetQualityRange(0);
        var lob = new HitParams { Range = poorest, HeightAboveNet = poorest.HighHeight, Spin = poorest.Spin.Avg, Strength = DeepStrength };
        var shot = new HumanShot(lob, ball.Position, AttackPoints: 0, IsServe: false) { Target = new(0, 0, -hitter.TableSide) };
        ball.Launch(new(shot.FindLaunch(Game.ShotSearch), Game.ShotSearch.SymFlight));
        lobbedFlight = ball.FlightSequence.Revision;
        hitter.Match.Other(hitter)!.ReceiveBall(ball);
    }
}
