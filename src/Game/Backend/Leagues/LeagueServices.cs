/*
 * Creates the leagues' place cache and prize backend on first use and keeps them, passing the
 * latter through Stepped.
 */
namespace Vantaro;

public partial class Game
{
    public LeaderboardPositionInfoManager LeaderboardPositions => field ??= new(this);
    public QVPrizesBackend Prizes => field ??= Stepped.Add(new QVPrizesBackend(this));

    /// <summary>The open scene's.</summary>
    public WinningsCaller WinningsCaller => Scene.Find<WinningsCaller>() ?? Scene.Add(new WinningsCaller());
}
