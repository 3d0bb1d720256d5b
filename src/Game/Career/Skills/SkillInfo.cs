/*
 * Turns a StatCard into a button that hands its skill to the callback.
 */
namespace Vantaro;

public sealed class SkillInfo(Game game, SkillType skillType, Action<SkillType> onSelectTraining)
    : StatCard(game, skillType, Palette.Green, () => onSelectTraining(skillType));
