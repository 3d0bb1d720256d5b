namespace Vantaro;

/// <summary>The time of ball and players: the world's clock, stretched once more by an online match to hide the network's delay.</summary>
public sealed class QVGameTime(Game game)
{
    public const float MinTimescale = 0.02f;

    public float GameTimescale
    {
        get;
        set => field = value > MinTimescale ? value : MinTimescale;
    } = 1;

    public float DeltaTime => game.Clock.Delta * GameTimescale;
}
