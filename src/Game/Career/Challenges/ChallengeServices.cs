/*
 * Creates the skill challenges on first access and keeps them.
 */
namespace Vantaro;

public partial class Game
{
    public SkillChallenges Challenges => field ??= new(this);
}
