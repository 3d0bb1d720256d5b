/*
 * Stands in for the rival through a replica, which the match controller moves and lets strike as
 * network messages arrive. Init creates the replica, so it must run before any message is applied.
 */
namespace Vantaro;

/// <summary>The replica of an online rival in a first-generation match.</summary>
public sealed class RemotePlayer : PlayerBase
{
    public RemoteRacket Replica { get; private set; } = null!;

    public override Outfit Outfit => Game.Outfits.Remote(Match.Params.MultiplayerParams);

    public override void Init(int teamTag, int tableSide, MatchController match)
    {
        base.Init(teamTag, tableSide, match);
        Replica = Add(new RemoteRacket(this));
    }

    public override void StartServe()
    {
        base.StartServe();
        Racket.TakeServeBall();
    }
}
