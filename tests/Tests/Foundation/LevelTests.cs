/*
 * Checks how stored numbers turn into levels: stars into the player's level, experience into a
 * name, points into skill and attribute levels. The shipped LevelSystem takes part, so a change to
 * its tables can change the expected values here. The composite skill test needs no game data and
 * uses a SkillProvider with fixed values instead.
 */
namespace Vantaro.Tests;

public sealed class LevelTests : IDisposable
{
    private readonly TestGame game = new();

    private LevelSystem Levels => game.Config.Get<LevelSystem>();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Level 1 needs 2 stars, so 1 star is half of the way. At the top level the progress stays at
    /// 1 and doesn't fall back to 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 0, 0.5)]
    [InlineData(2, 1, 0)]
    [InlineData(104, 13, 13 / 14f)]
    [InlineData(500, 14, 1)]
    public void Stars_make_the_players_level(int stars, int level, float progress)
    {
        // The stars are spread over two scores, so the level has to come from their sum. The
        // second takes the remainder of the integer division: 1 star is split into 0 and 1.
        game.Career.GetStageScore("a stage").Stars = stars / 2;
        game.Career.GetStageScore("a challenge").Stars = stars - stars / 2;

        Assert.Equal((level, progress), (game.PlayerSettings.Level(), game.PlayerSettings.LevelProgress()));
    }

    /// <summary>
    /// 25 and 26, like 4999 and 5000, lie on either side of a border; the higher number already has
    /// the new name.
    /// </summary>
    [Theory]
    [InlineData(0, "Newcomer")]
    [InlineData(25, "Newcomer")]
    [InlineData(26, "Beginner")]
    [InlineData(4999, "World Class")]
    [InlineData(5000, "Legend")]
    public void Experience_has_a_name_on_its_whole_scale(int experience, string name)
        => Assert.Equal(name, Levels.FindLevelName(experience));

    /// <summary>
    /// The last case is 77.5 points and 2.5 levels above the one before, which makes 31 points a
    /// level.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 1)]
    [InlineData(3.5, 1.5)]
    [InlineData(120, 10)]
    [InlineData(197.5, 12.5)]  // past the table, in steps of its last level
    public void Points_make_a_skills_level(float points, float value)
    {
        game.Stats.UpdateSkill(points, SkillType.进攻);
        // The second value shows that points for one skill don't leak into another.
        Assert.Equal((value, 0), (game.Stats.GetSkillValue(SkillType.进攻), game.Stats.GetSkillValue(SkillType.防守)));
    }

    /// <summary>
    /// 25 points are exactly level 5 with progress 0, so a border belongs to the upper level. None
    /// has no level, whatever the points.
    /// </summary>
    [Theory]
    [InlineData(AttributeType.Speed, 6.5, 2, 0.5)]
    [InlineData(AttributeType.Speed, 25, 5, 0)]
    [InlineData(AttributeType.Speed, 400, 10, 1)]
    [InlineData(AttributeType.None, 25, 0, 0)]
    public void Points_make_an_attributes_level(AttributeType attribute, float points, int level, float progress)
    {
        Assert.Equal((level, progress), (Levels.GetAttributeValue(attribute, points), Levels.GetAttributeProgress(attribute, points)));

        game.Stats.UpdateAttribute(points, attribute);
        // The same points, once stored, must give the same level as the direct lookup above.
        Assert.Equal(level, (int)game.Stats.GetAttributeValue(attribute));
    }

    [Fact]
    public void A_composite_skill_is_never_below_the_mean_of_its_parts()
    {
        var simple = new FixedSkills(new() { [SkillType.进攻] = 2.5f, [SkillType.上旋] = 1, [SkillType.下旋] = 8 });
        var extended = new FixedSkills(simple.Values) { SkillConfig = SkillConfig.ExtendedPlayerConfig };

        // The own value 1 is raised to 2.5, while 8 is already higher and stays.
        Assert.Equal((2.5f, 8), (simple.GetSkillValue(SkillType.上旋), simple.GetSkillValue(SkillType.下旋)));
        // With the extended config this skill is itself a composite and is raised from its own 2.5
        // to 3.
        Assert.Equal(3, extended.GetSkillValue(SkillType.进攻));
    }

    private sealed class FixedSkills(Dictionary<SkillType, float> values) : SkillProvider
    {
        public Dictionary<SkillType, float> Values => values;

        /// <summary>
        /// A skill that isn't in the dictionary counts as 0.
        /// </summary>
        protected override float DoGetSkillValue(SkillType skill) => values.GetValueOrDefault(skill);
    }
}
