/*
 * Passes each phase of play on to a RacketOpponent, after the base class has updated the ball and
 * serve flags. Init creates that opponent, so it has to run before a serve or a ball is announced.
 */
namespace Vantaro;

/// <summary>The computer in a first-generation match.</summary>
public sealed class AiPlayer : PlayerBase
{
    private RacketOpponent opponent = null!;

    public override Outfit Outfit => Game.Outfits.Opponent(Match.Params.Player2Name);

    public override void Init(int teamTag, int tableSide, MatchController match)
    {
        base.Init(teamTag, tableSide, match);
        opponent = Add(new RacketOpponent(this));
    }

    public override void StartServe()
    {
        base.StartServe();
        opponent.StartServe();
    }

    public override void ReceiveServe()
    {
        base.ReceiveServe();
        opponent.AwaitServe();
    }

    public override void ReceiveBall()
    {
        base.ReceiveBall();
        opponent.ReceiveBall();
    }
}
