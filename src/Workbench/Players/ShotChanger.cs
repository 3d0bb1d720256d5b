namespace Vantaro.Workbench;

/// <summary>Puts another shot in the place of each rally shot of one player, as it leaves the racket.</summary>
/// <param name="choose">Is given the table of topspin hits.</param>
internal sealed class ShotChanger(TableTennisPlayerBase hitter, Func<Hit, (HitParams Shot, float TargetX)> choose) : GameComponent
{
    /// <summary>A shorter lob comes down too far over the table to be smashed.</summary>
    private const float DeepStrength = 0.85f;

    private int changedFlight = -1;

    public static ShotChanger Lobbing(TableTennisPlayerBase hitter) => new(hitter, table =>
    {
        var poorest = table.GetRange(0).GetQualityRange(0);
        return (new() { Range = poorest, HeightAboveNet = poorest.HighHeight, Spin = poorest.Spin.Avg, Strength = DeepStrength }, 0);
    });

    protected override void LateUpdate()
    {
        var ball = hitter.Match.Ball;
        var isHittersReturn = ball is { IsBallInGame: true, IsServeBall: false } && ball.PlayerThatHitBall == hitter;
        if (!isHittersReturn || ball.FlightSequence.Revision == changedFlight)
            return;

        var (drawn, x) = choose(Game.Config.Get<HitParamsDB>().GetHit(HitParamsDB.HitType.TopspinHit));
        var shot = new HumanShot(drawn, ball.Position, AttackPoints: 0, IsServe: false) { Target = new(x, 0, -hitter.TableSide) };
        ball.Launch(new(shot.FindLaunch(Game.ShotSearch), Game.ShotSearch.SymFlight));
        changedFlight = ball.FlightSequence.Revision;
        hitter.Match.Other(hitter)!.ReceiveBall(ball);
    }
}
