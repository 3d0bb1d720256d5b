/*
 * Checks the career data for references that lead nowhere and for content that could not be won.
 * The tests walk stages, levels, skills, trainings, seasons and events as loaded from the
 * configuration, and compare indices, names and item types with the tables they point into.
 * MatchesOf reduces a stage to its matches, and AssertPlayable holds the rules that matches of
 * stages, skill challenges and drills have in common.
 */
namespace Vantaro.Tests;

// Look-ups clamp or fall back, so a wrong reference would never show itself in the game.
public sealed partial class ConfigTests
{
    private PlayerCareerStages Ladder => Get<PlayerCareerStages>();

    private ImmutableArray<StageDefinition> AllStages => [.. Ladder.Stages, .. Ladder.OptionalStages];

    [Fact]
    public void Every_opponent_has_a_tuning_and_equipment()
    {
        AssertRising(Roster.Select(player => player.Forehand + player.Backspin));
        Assert.All(Roster, player =>
        {
            Assert.InRange(player.AiPlalyerDefinition, 0, Get<TTAiPlayerDefinitions>().Players.Length - 1);
            // Comparing the type, not just the presence, catches an index that a fallback has
            // turned into some other item.
            Assert.Equal((ItemType.Racket, ItemType.Shoe), (player.GetRacket(Store).Type, player.GetShoe(Store).Type));
        });
    }

    [Fact]
    public void Every_stage_has_a_key_and_a_place_of_its_own()
    {
        Assert.Distinct(AllStages.Select(stage => stage.StageId));
        Assert.Distinct(AllStages.Select(stage => stage.Position));
        // A negative PrevGroup means none. The rest, read along the ladder, must be 0, 1, 2 and so
        // on, with no group left out, repeated or out of order.
        Assert.Equal(Ladder.StageGroups.Index().Select(group => group.Index), Ladder.Stages.Select(stage => stage.PrevGroup).Where(IsSet));
        Assert.All(AllStages, stage => Assert.InRange(stage.NextGroup, -1, Ladder.StageGroups.Length - 1));
        // GetStage must return the very stage that was asked for; a different index would mean
        // that the look-up had fallen back.
        Assert.All(Ladder.OptionalStages, stage => Assert.Equal(stage.PrevStage.Index, Ladder.GetStage(stage.PrevStage).Index));

        static bool IsSet(int group) => group >= 0;
    }

    [Fact]
    public void Every_stage_can_be_played_for_three_stars()
    {
        Assert.All(AllStages, stage =>
        {
            Assert.Equal(stage.Type == StageType.Tournament, stage.HasSubStages);
            Assert.Equal(stage.Type == StageType.HitTargets, stage.GameParams.HitTargetsDefinition is not null);
            Assert.Equal(stage.Type == StageType.ReturnBalls, stage.GameParams.MatchType == MatchType.ReturnBalls);
            // A tournament adds up the stars of its matches, so with four of them 3 * 4 = 12 must
            // be worth three stars.
            if (stage.HasSubStages)
                Assert.Equal(3, stage.GameParams.GetStarCount(3 * stage.SubStages.Length));
            Assert.All(MatchesOf(stage), AssertPlayable);
        });
    }

    [Fact]
    public void The_ladder_meets_the_whole_roster_in_its_order()
    {
        var matches = Ladder.Stages.Where(stage => stage.Type is StageType.OpponentChallenge or StageType.Tournament).SelectMany(MatchesOf);
        // Distinct keeps the first meeting with each opponent. Opponents may come back later, but
        // their first appearances must follow the roster without a gap.
        Assert.Equal(Roster.Select(player => player.PlayerIndex), matches.Select(match => match.Opponent).Distinct());
    }

    [Fact]
    public void Levels_are_numbered_by_their_place_up_to_the_top_of_the_experience_scale()
    {
        var levels = Get<LevelSystem>();

        // Counting starts at level 0, hence one entry more than the highest level: a top level of
        // 30 would need 31 entries.
        Assert.Equal(Enumerable.Range(0, levels.MaxPlayerLevel.Level + 1), levels.Points.Select(point => point.Level));
        Assert.Distinct(levels.Points.Select(point => point.LevelName));
        Assert.All(levels.LevelDefinitions, table => Assert.True(table.SkillPointsToNextLevel.Min() > 0));
    }

    [Fact]
    public void Every_skill_challenge_can_be_reached_and_played_for_three_stars()
    {
        var tree = Get<PlayerSkills>();

        Assert.Distinct(tree.Skills.Select(item => item.NameId));
        Assert.Distinct(tree.Skills.Select(item => (item.Row, item.Column)));
        // Pairs each skill but the last with the Prev of its follower, so the skills form one
        // chain in list order and none is cut off.
        Assert.Equal(tree.Skills.SkipLast(1), tree.Skills.Skip(1).Select(item => tree.GetItem(item.Prev)));
        Assert.Equal(tree.SkillLevels, tree.Skills.Select(tree.GetSkillGroupLevel));
        Assert.All(tree.Skills.SelectMany(item => item.Substages), substage =>
        {
            Assert.Equal(MatchType.HitTargets, substage.GameParams.MatchType);
            AssertPlayable(substage.GameParams);
        });
    }

    [Fact]
    public void Every_training_can_be_unlocked_and_raises_something()
    {
        var catalogue = Get<TrainingConfig>();
        var levels = Get<LevelSystem>();
        var drills = catalogue.TrainingGameDefinitions;

        Assert.Distinct(drills.Select(drill => drill.Name));
        Assert.All(drills, drill => AssertPlayable(drill.GameParameters));
        Assert.All(drills, drill => Assert.Equal(MatchType.HitTargets, drill.GameParameters.MatchType));
        Assert.All(catalogue.SkillTrainings.Concat(catalogue.AttributeTrainings), training =>
        {
            Assert.NotEqual(CurrencyType.Diamonds, training.CurrencyType);
            // The required level must be within reach of the experience that three points for each
            // stage give, optional stages included.
            Assert.InRange(training.LevelRequired, 0, levels.FindLevelForXP(3 * AllStages.Length));
            // Trainings refer to drills by name, so a misspelt one would leave the player a choice
            // that leads to no drill.
            Assert.All(training.AvailableTrainings, name => Assert.Contains(drills, drill => drill.Name == name));
            // The results of a drill show its gain, so that must be there at once.
            Assert.Equal(training.AvailableTrainings.IsEmpty, training.DurationInMinutes > 0);
            // A gain needs a definition to raise, looked up by skill or by attribute according to
            // its kind. The cast gives both branches a common type.
            Assert.All(training.StatUpdateInfo, update => Assert.NotNull(update.TrainingType == TrainingType.Skill
                ? levels.GetSkillLevelDefinition(update.SkillType)
                : (object?)levels.GetAttributeReferencePoint(update.AttrType)));
        });
    }

    [Fact]
    public void Every_month_holds_events_that_exist()
    {
        var seasons = Get<SeasonDefinitions>().Seasons;

        Assert.Distinct(seasons.Select(season => season.SeasonId));
        Assert.All(seasons, season => AssertRising(season.SeasonIntervals.Select(month => (float)month.IntervalId)));
        Assert.All(seasons.SelectMany(season => season.SeasonIntervals), month =>
        {
            // Within a month an event may appear once, as NamedEventId is what tells the entries
            // apart.
            Assert.Distinct(month.EventsForInterval.Select(entry => entry.NamedEventId));
            Assert.All(month.EventsForInterval, entry => Assert.NotNull(entry.GetEvent(Get<EventsDB>())));
        });
    }

    [Fact]
    public void Every_round_of_an_event_has_an_opponent_for_any_number_of_wins()
    {
        var events = Get<EventsDB>();
        Assert.All(events.Tournaments.Concat(events.Exhibitions).SelectMany(entry => entry.TournamentStages), round =>
        {
            // Tiers are told apart by an inclusive upper limit of wins, so these limits have to
            // ascend for each tier to have a range of its own.
            AssertRising(round.Tiers.Select(tier => (float)tier.MaxWinsInclusive));
            // Reading the first opponent also fails for a tier that has none.
            Assert.All(round.Tiers, tier => Assert.InRange(tier.EligibleOpponents[0], 0, Roster.Length - 1));
        });
    }

    private static IEnumerable<GameParameters> MatchesOf(StageDefinition stage)
        => stage.HasSubStages ? stage.SubStages.Select(subStage => subStage.GameParams) : [stage.GameParams];

    private void AssertPlayable(GameParameters match)
    {
        // The best result a player can reach. Returned balls have no upper limit, target games are
        // bounded by their balls, and other matches by points times games: 11 points in 3 games
        // would give 33.
        var bestResult = match.MatchType == MatchType.ReturnBalls
            ? int.MaxValue
            : match.HitTargetsDefinition?.BallsAvailable ?? match.PointsToWinGame * match.GamesToWinMatch;

        Assert.InRange(match.Opponent, 0, Roster.Length - 1);
        // The override counts just when it is switched on; an item missing from the store gives
        // null and fails the comparison.
        Assert.True(!match.RacketOverride.ShouldUseOverride || match.RacketOverride.FindIn(Store)?.Type == ItemType.Racket);
        Assert.True(!match.ShoeOverride.ShouldUseOverride || match.ShoeOverride.FindIn(Store)?.Type == ItemType.Shoe);
        Assert.InRange(match.EnergyRequired, 0, Get<EnergyControlConfig>().MaxEnergy);
        AssertRising([match.PointDifferenceOneStars, match.PointDifferenceTwoStars, match.PointDifferenceTreeStars]);
        // Three stars must be within reach of the best result, so a threshold above it fails here.
        Assert.Equal(3, match.GetStarCountWithZero(bestResult));
    }
}
