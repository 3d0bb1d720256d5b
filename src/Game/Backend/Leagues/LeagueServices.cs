namespace Vantaro;

public partial class Game
{
    public LeaderboardPositionInfoManager LeaderboardPositions => field ??= new(this);
}
