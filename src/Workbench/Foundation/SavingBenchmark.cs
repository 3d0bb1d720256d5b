/*
 * Times the saving of a full player profile and the decoding of its bytes. Measure builds one
 * profile, saves it repeatedly through a scratch game's ProtoIO, then serialises it once and
 * decodes those bytes again and again. It is an iterator, so the work runs as the caller asks for
 * figures, and the scratch game is disposed when the enumeration ends.
 */
namespace Vantaro.Workbench;

public sealed class SavingBenchmark : Benchmark
{
    /// <summary>
    /// One decode of so small a record is too short to time well, so a hundred are timed together.
    /// </summary>
    private const int DecodesPerRun = 100;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        var profile = FullProfile(game.Clock.UtcNow.Ticks);
        var saveMilliseconds = MedianMilliseconds(200, () => game.ProtoIO.SaveToFileCloudSync(SavedFiles.Player, profile));
        yield return new("save.profile.ms", saveMilliseconds, "ms");

        var bytes = ProtoSerializer.Serialize(profile);
        // The median is in milliseconds for a run of 100 decodes; dividing by 1000 turns it into
        // seconds.
        var seconds = MedianMilliseconds(200, () => Decode(bytes)) / 1000;
        // With 1500 bytes a run decodes 0.15 MB, so a run of 0.001 s gives 150 MB/s.
        yield return new("record.decode.mb_per_s", bytes.Length * DecodesPerRun / 1e6 / seconds, "MB/s");
    }

    private static void Decode(byte[] bytes)
    {
        for (var i = 0; i < DecodesPerRun; i++)
            ProtoSerializer.Deserialize<PlayerModel>(bytes);
    }

    /// <summary>The profile of somebody who has played for months: about a kilobyte and a half.</summary>
    private static PlayerModel FullProfile(long now) => new()
    {
        Version = 2,
        CreationTime = now,
        Name = "Mei Lindqvist",
        Flag = 8,
        Coins = 48_250,
        QvDollars = 320,
        Diamonds = 1500,
        Energy = 37.5f,
        LastTimeTookEnergy = now,
        Mood = 0.8f,
        LastTimeMoodBoost = now,
        TimeToTrainingFinished = now,
        TimeToNextDailyCoins = now,
        EloRating = 1634.5f,
        MultiplayerWins = 412,
        MultiplayerLoses = 377,
        ShownTutorial = true,
        SfxVolume = 100,
        MusicVolume = 60,
        Skills = Many(7, i => new SkillLevel { SkillTypeInt = i, Level = 40 + i }),
        Attributes = Many(4, i => new SkillLevel { SkillTypeInt = i, Level = 25 + i }),
        ActiveTraining = Many(3, i => new Training { TrainingType = TrainingType.Skill, StatIndex = i, StatVal = 1.5f }),
        Look = Many(9, i => new CharacterLookProperty { Type = i, ActiveIndex = 2 }),
        UsedItems = Many(6, i => new UsedItemProperty { Type = i, ActiveId = $"Racket{i}" }),
        Purchases = Many(30, i => new InAppPurchaseDAO { ProductId = $"vantaro.coins.{i}", TimeUtc = now - i }),
        MultiplayerMessages = Many(10, i => $"Well played, rally {i}!"),
    };

    /// <summary>
    /// The function receives 0 to count - 1, so the seven skills get levels 40 to 46.
    /// </summary>
    private static List<T> Many<T>(int count, Func<int, T> make) => [.. Enumerable.Range(0, count).Select(make)];
}
