/*
 * Saves a well-filled career, overwrites its numbers with extreme ones and checks that the game
 * still starts, plays and recovers. SaveEverythingWith first plays through the menus to create
 * entries, then sends each record through Spoil and writes it to its file. A second game started
 * from the first reads those files. A smaller test covers how the highest open stage is repaired
 * on loading.
 */
using System.Collections;

namespace Vantaro.Tests;

/// <summary>Well-formed files with numbers that no game would have written, as a cloud or a friend may bring them.</summary>
public sealed class AbsurdRecordTests : IDisposable
{
    /// <summary>These tell which entry or format it is. With others in their place the entry would simply never be found.</summary>
    private static readonly ImmutableArray<string> Keys =
        ["SkillTypeInt", "Type", "StatIndex", "NamedEventId", "EventId", "SeasonId", "SeasonIntervalId"];

    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Read as DateTime ticks, the second row is a valid date thousands of years ahead, while
    /// long.MaxValue is beyond what a DateTime can hold. The two can fail in different places.
    /// </summary>
    [Theory]
    [InlineData(int.MaxValue, long.MaxValue, float.NaN)]
    [InlineData(int.MaxValue, 3_000_000_000_000_000_000, float.PositiveInfinity)]
    [InlineData(int.MinValue, long.MinValue, float.NegativeInfinity)]
    [InlineData(-1, -1, float.MaxValue)]
    public void The_game_starts_and_a_match_can_be_played(int number, long ticks, float amount)
    {
        SaveEverythingWith(number, ticks, amount);

        using var next = game.StartAgain().StartToMenu();
        // The seed is fixed, so a failing row makes the same choices when it is run again.
        var monkey = new Monkey(next, seed: 1);
        next.Menu!.PushCareer();
        for (var deed = 0; deed < 150; deed++)
            monkey.Act();

        // After one more day, energy, training and daily coins must be available again. A saved
        // time in the far future must not lock them.
        next.Clock.ShiftCalendar(TimeSpan.FromDays(1));
        Run.Frames(1, next);
        Assert.True(next.Energy.HasEnoughEnergy(10) && next.Training.IsTrainingFinished && next.Wallet.IsDailyCoinsActive);
        var match = next.OpenMatch(next.Stages.GetMatchParameters(next.Career.Ladder.Stages[0]));
        next.Scene.Add(new ScriptedPlayer());
        Run.For(10, next);
        // NaN or infinity in a skill or attribute would spread into the movement and show up as a
        // position that is not finite.
        Assert.All([match.GetPlayer(0), match.GetPlayer(1)], player => Assert.True(float.IsFinite(player.Transform.Position.Length())));
    }

    [Theory]
    [InlineData(0, 5)]
    [InlineData(-7, 5)]
    [InlineData(9, 9)]
    public void The_stage_after_the_last_one_with_stars_is_open(int saved, int loaded)
    {
        // A star on stage 4 opens stage 5. Loading takes the higher of that and the saved number,
        // so 0 and -7 become 5 while 9 stays.
        game.Career.GetStageScore(game.Career.Ladder.Stages[4].StageId).Stars = 1;
        game.Career.ScoreDAO.MaxStageReached = saved;
        game.Career.Save();

        game.SavedRecords.ReloadAll();

        Assert.Equal(loaded, game.Career.MaxStageReached);
    }

    private void SaveEverythingWith(int number, long ticks, float amount)
    {
        // The steps up to the file list give the records entries of many kinds, since an empty
        // list would leave Spoil nothing to change in it.
        MenuBench.MakeRegular(game);
        SampleCareer.Reach(game, game.Career.Ladder.Stages[8]);
        var actions = new ProfileActions(game);
        actions.WinEventRound();
        actions.Train(Enum.GetValues<SkillType>()[0]);
        actions.WaitAnHour();
        Run.Frames(1, game);
        actions.GoToGym();
        foreach (var stage in game.Career.Ladder.Stages)
            game.Career.GetStageProgress(stage.StageId).Stage.SubStages.Add(new());
        var profile = game.PlayerSettings.Model;
        profile.Skills.Add(new());
        profile.Attributes.Add(new());
        profile.Look.Add(new());

        (string Name, object Record)[] files =
        [
            (SavedFiles.Player, profile),
            (SavedFiles.CareerScore, game.Career.ScoreDAO),
            (SavedFiles.CareerProgress, game.Career.ProgressDAO),
            (SavedFiles.TournamentCareerStats, game.CareerStats.TournamentCareer),
            (SavedFiles.AppRate, game.RateSettings.Model),
        ];
        foreach (var (name, record) in files)
        {
            Spoil(record);
            game.FileIO.Write(name, ProtoSerializer.Serialize(record));
        }

        // Changes the record in place and descends into nested records and list items. It relies
        // on records that do not refer back to themselves, as the recursion has no other end.
        void Spoil(object record)
        {
            foreach (var property in record.GetType().GetProperties().Where(property => property.CanWrite && !Keys.Contains(property.Name)))
            {
                var value = property.GetValue(record);
                // As value is an object, the switch yields an object too and each number keeps its
                // own type. Were they unified to float, SetValue would refuse them for int and
                // long properties. Enums and other types are put back as they were.
                property.SetValue(record, value switch { int => number, long => ticks, float => amount, _ => value });
                foreach (var inner in (value as IList)?.Cast<object>() ?? [value!])
                {
                    // Strings and value types hold nothing to descend into; a null ends the
                    // branch.
                    if (inner is not (null or string or ValueType))
                        Spoil(inner);
                }
            }
        }
    }
}
