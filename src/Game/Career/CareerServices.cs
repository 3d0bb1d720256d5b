/*
 * Gives the game its career services, each created on first access with the game as its owner and
 * kept in its property's backing field.
 */
namespace Vantaro;

public partial class Game
{
    public PlayerCareer Career => field ??= new(this);
    public CareerStages Stages => field ??= new(this);
    public LevelUpLayer LevelUp => field ??= new(this);
    public TournamentCareerStats CareerStats => field ??= new(this);
    public EnergyManager Energy => field ??= new(this);
    public PlayerStats Stats => field ??= new(this);
    public PlayerTraining Training => field ??= new(this);
    public PlayerMood Mood => field ??= new(this);
}
