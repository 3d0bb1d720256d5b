/*
 * Creates both achievement services on first use, one of each per game.
 */
namespace Vantaro;

public partial class Game
{
    public QVStoryAchivementsController Achievements => field ??= new(this);
    public AchievementReports AchievementReports => field ??= new(this);
}
