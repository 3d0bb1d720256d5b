/*
 * Passes the calls for serving, waiting and receiving on to a RacketOpponent, which moves the
 * racket and plays the shots, while the base class keeps the turn flags.
 */
namespace Vantaro;

/// <summary>The computer as a bare racket.</summary>
public sealed class TableTennisAiPlayerRacket : TableTennisRacketPlayer
{
    private RacketOpponent opponent = null!;

    public override Outfit Outfit => Match.Params.OpponentDefinition is { } known
        ? Game.Outfits.Opponent(known)
        : Game.Outfits.Opponent(Match.Params.AiDefinition?.Name);

    public override void Init(int teamTag, int tableSide, TableTennisMatchController match, bool canAlwaysHit)
    {
        base.Init(teamTag, tableSide, match, canAlwaysHit);
        opponent = Add(new RacketOpponent(this));
    }

    public override void StartServe(PhysicsBall ball)
    {
        // Sets IsInServe first; without it the opponent's swing would end in a HitBall that
        // returns early.
        base.StartServe(ball);
        opponent.StartServe();
    }

    public override void AwaitServe()
    {
        base.AwaitServe();
        opponent.AwaitServe();
    }

    public override void ReceiveBall(PhysicsBall ball)
    {
        base.ReceiveBall(ball);
        opponent.ReceiveBall();
    }
}
