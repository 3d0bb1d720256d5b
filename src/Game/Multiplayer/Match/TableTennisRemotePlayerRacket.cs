/*
 * Passes the rival's position reports and hits on to a RemoteRacket, which exists only after Init,
 * so Init must run before either kind of message is handled.
 */
namespace Vantaro;

/// <summary>The replica of an online rival who is a bare racket.</summary>
public sealed class TableTennisRemotePlayerRacket : TableTennisRacketPlayer, RemotePlayerMessageHandlers
{
    private RemoteRacket replica = null!;

    public override Outfit Outfit => Game.Outfits.Remote(Match.Params.MultiplayerParams);

    public override void Init(int teamTag, int tableSide, TableTennisMatchController match, bool canAlwaysHit)
    {
        base.Init(teamTag, tableSide, match, canAlwaysHit);
        replica = Add(new RemoteRacket(this));
    }

    public override void StartServe(PhysicsBall ball)
    {
        base.StartServe(ball);
        // Follows the base call, so the racket takes the ball once the serve has been set up
        // there.
        Racket.TakeServeBall();
    }

    public void SetPosition(in MRemotePosInfo report) => replica.SetPosition(report);

    public void HitBall(PhysicsBall ball, in MHitBall hit) => replica.HitBall(hit.Hit);
}
