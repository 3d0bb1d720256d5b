/*
 * Checks how a record is kept twice, as bytes in its file and as Base64 text in the preference
 * folder, and what loading makes of the two when one is missing, empty, outdated or damaged.
 * Arrange puts both into a chosen State, LoadStage loads the record and reduces it to its stage
 * number, and AssertFileAndCopyHold reads both back from disk. The tests write to FilePath and
 * CopyPath directly, so the two must match the places that ProtoIO uses.
 */
using System.Text;

namespace Vantaro.Tests;

public sealed class SavingTests : IDisposable
{
    private const string Name = SavedFiles.CareerScore;

    private readonly TestGame game = new();

    /// <summary>
    /// What Put writes: Good is a record with stage 2, Older one with stage 1, Empty a file of no
    /// bytes, Garbled two bytes that can't be decoded. Missing writes nothing.
    /// </summary>
    public enum State
    {
        Missing,
        Good,
        Older,
        Empty,
        Garbled,
    }

    private string FilePath => Path.Combine(game.DataFolder, Name);
    private string CopyPath => Path.Combine(game.DataFolder, PreferenceStore.FolderName, Name);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The file is saved before the copy. A death at the file's temporary therefore leaves stage 1
    /// everywhere, while a death at the copy's finds stage 2 already in the file.
    /// </summary>
    [Theory]
    [InlineData(false, 0.0, 1)]     // the file's temporary is begun,
    [InlineData(false, 0.5, 1)]     // half written,
    [InlineData(false, 1.0, 1)]     // whole, but not yet renamed;
    [InlineData(true, 0.0, 2)]      // then the same for the copy
    [InlineData(true, 0.5, 2)]
    [InlineData(true, 1.0, 2)]
    public void A_game_that_dies_during_a_save_starts_with_the_old_or_the_new_record(bool diesAtCopy, double written, int stage)
    {
        game.ProtoIO.SaveToFileCloudSync(Name, Career(1));
        var temporary = (diesAtCopy ? CopyPath : FilePath) + ".tmp";
        // The copy's temporary holds Base64 text, the file's the plain bytes.
        var bytes = diesAtCopy ? CopyOf(Career(2)) : ProtoSerializer.Serialize(Career(2));

        // A folder in the place of the temporary file stops the real save at that step.
        Directory.CreateDirectory(temporary);
        Assert.False(game.ProtoIO.SaveToFileCloudSync(Name, Career(2)));
        Directory.Delete(temporary);
        // Leaves what a death at this point would: with 0.5, the first half of the bytes.
        File.WriteAllBytes(temporary, bytes[..(int)(bytes.Length * written)]);

        using var next = game.StartAgain();
        Assert.Equal(stage, LoadStage(next));
        // A leftover temporary file is no damage and must not be reported.
        Assert.False(next.BrokenFiles.HasUntold);
        // The leftover must not block the next save either.
        Assert.True(next.ProtoIO.SaveToFileCloudSync(Name, Career(3)));
        AssertFileAndCopyHold(Career(3));
    }

    /// <summary>
    /// A readable file wins and its copy is rewritten without a report, even a garbled one. A
    /// missing file is restored silently, a damaged one with a report. Two empty files are valid,
    /// because a record with stage 0 encodes to no bytes.
    /// </summary>
    [Theory]
    [InlineData(State.Good, State.Missing, 2, false)]
    [InlineData(State.Good, State.Older, 2, false)]
    [InlineData(State.Good, State.Garbled, 2, false)]
    [InlineData(State.Good, State.Empty, 2, false)]
    [InlineData(State.Missing, State.Good, 2, false)]
    [InlineData(State.Garbled, State.Good, 2, true)]
    [InlineData(State.Empty, State.Good, 2, true)]      // a power cut
    [InlineData(State.Empty, State.Empty, 0, false)]    // a record that really is empty
    public void Loads_the_file_or_else_the_copy_and_mends_the_other(State file, State copy, int stage, bool isReported)
    {
        Arrange(file, copy);

        Assert.Equal(stage, LoadStage(game));

        // Loading also mends: afterwards both places must hold the loaded record.
        AssertFileAndCopyHold(Career(stage));
        Assert.Equal(isReported ? [new BrokenFile(Name, FilePath + ".broken", IsRestored: true)] : [], game.BrokenFiles.TakeUntold());
    }

    [Theory]
    [InlineData(State.Garbled, State.Garbled)]
    [InlineData(State.Garbled, State.Missing)]
    [InlineData(State.Missing, State.Garbled)]
    [InlineData(State.Empty, State.Garbled)]
    public void What_cannot_be_read_is_kept_and_reported_once(State file, State copy)
    {
        Arrange(file, copy);
        // The bytes are remembered before loading moves them away, and only for the files that
        // exist.
        var damaged = new[] { FilePath, CopyPath }.Where(File.Exists).ToDictionary(path => path, File.ReadAllBytes);

        Assert.Null(LoadStage(game));
        // The second load and the save after it must neither report again nor overwrite what was
        // set aside.
        Assert.Null(LoadStage(game));
        game.ProtoIO.SaveToFile(Name, Career(1));

        Assert.All(damaged, old => Assert.Equal(old.Value, File.ReadAllBytes(old.Key + ".broken")));
        // One report covers the record, even when file and copy are both damaged.
        Assert.False(Assert.Single(game.BrokenFiles.TakeUntold()).IsRestored);
        Assert.False(game.BrokenFiles.HasUntold);
    }

    [Fact]
    public void A_first_start_has_nothing_to_report()
    {
        Assert.Null(LoadStage(game));
        Assert.False(game.BrokenFiles.HasUntold);
    }

    [Fact]
    public void A_second_damage_does_not_replace_the_first_kept_file()
    {
        // Neither text can be decoded, and both are set aside from the same path, so the second
        // needs a name of its own.
        foreach (var text in new[] { "\0first", "\0second" })
        {
            File.WriteAllText(FilePath, text);
            LoadStage(game);
        }

        Assert.Equal(["\0first", "\0second"], game.BrokenFiles.TakeUntold().Select(file => File.ReadAllText(file.KeptPath!)));
    }

    [Fact]
    public void A_huge_file_is_set_aside_without_being_read()
    {
        game.ProtoIO.SaveToFile(Name, Career(1));
        // SetLength makes the file too large without writing its content, and the block closes it
        // before the load. 4L keeps the product from overflowing an int.
        using (var file = File.OpenWrite(FilePath))
            file.SetLength(4L * RecordLimits.MaxBytes);
        // Read after the preparations, so only the load is measured.
        var before = GC.GetAllocatedBytesForCurrentThread();

        // The stage comes from the copy, because the file is over the limit.
        Assert.Equal(1, LoadStage(game));

        // Reading the file would allocate at least its size, four times MaxBytes, so staying below
        // a quarter of MaxBytes proves that it wasn't read into memory.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, RecordLimits.MaxBytes / 4);
    }

    [Fact]
    public void A_record_that_cannot_be_encoded_leaves_its_file_alone()
    {
        game.ProtoIO.SaveToFile(SavedFiles.Player, new PlayerModel { Coins = 5 });

        // 7 is a skill type that can't be encoded. The save must fail before it touches the file,
        // which still has the 5 coins.
        Assert.False(game.ProtoIO.SaveToFile(SavedFiles.Player, new PlayerModel { Skills = [new() { Type = (SavedSkillType)7 }] }));

        Assert.True(game.ProtoIO.LoadFromFile<PlayerModel>(SavedFiles.Player, out var model));
        Assert.Equal(5, model.Coins);
    }

    /// <summary>
    /// A parent folder, a subfolder and an empty name are refused by returning false, without an
    /// exception.
    /// </summary>
    [Theory]
    [InlineData("../outside.bytes")]
    [InlineData("prefs/cs.bytes")]
    [InlineData("")]
    public void A_name_cannot_lead_to_another_folder(string name)
    {
        Assert.False(game.ProtoIO.SaveToFile(name, Career(1)));
        Assert.False(game.ProtoIO.LoadFromFile<CareerScoreDAO>(name, out _));
        Assert.False(game.Preferences.SetString(name, "text"));
    }

    [Fact]
    public void A_cache_has_no_copy_and_loses_its_expired_entries_at_every_save()
    {
        var now = game.Clock.Now.Ticks;
        // The border case: an entry that expires at this very tick is already gone, one tick later
        // it stays.
        var cache = new RequestCache
        {
            Requests = [new() { Key = "old", TicksToExpire = now }, new() { Key = "new", TicksToExpire = now + 1 }],
        };

        game.ProtoIO.SaveToFile(SavedFiles.ImageCache, cache);

        Assert.True(game.ProtoIO.LoadFromFile<RequestCache>(SavedFiles.ImageCache, out var loaded));
        Assert.Equal("new", Assert.Single(loaded.Requests).Key);
        Assert.False(game.Preferences.HasKey(SavedFiles.ImageCache));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("no id")]
    public void An_install_without_a_valid_id_gets_one_of_its_own_and_keeps_it(string? saved)
    {
        if (saved is not null)
            game.FileIO.Write(SavedFiles.InstallId, saved);
        // A game with a data folder of its own, to show that two installs don't get the same id.
        using var other = new TestGame();

        var id = game.Uid.InstallId();

        using var next = game.StartAgain();
        // The usual form of a GUID in lower case: groups of 8, 4, 4, 4 and 12 hexadecimal digits.
        Assert.Matches("^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$", id);
        Assert.Equal(id, next.Uid.InstallId());
        Assert.NotEqual(id, other.Uid.InstallId());
    }

    private static CareerScoreDAO Career(int stage) => new() { MaxStageReached = stage };

    private static byte[] CopyOf(CareerScoreDAO career) => Encoding.ASCII.GetBytes(ProtoIO.SerializeToByte64(career));

    /// <summary>
    /// Null means that nothing could be loaded, which differs from 0, the stage of an empty record.
    /// </summary>
    private static int? LoadStage(Game game)
        => game.ProtoIO.LoadFromFile<CareerScoreDAO>(Name, out var career) ? career.MaxStageReached : null;

    private void Arrange(State file, State copy)
    {
        Put(FilePath, file, ProtoSerializer.Serialize);
        Put(CopyPath, copy, CopyOf);
    }

    /// <summary>
    /// The encoder is passed in because file and copy store the same record in different forms.
    /// </summary>
    private static void Put(string path, State state, Func<CareerScoreDAO, byte[]> encode)
    {
        byte[]? bytes = state switch
        {
            State.Good => encode(Career(2)),
            State.Older => encode(Career(1)),
            State.Empty => [],
            State.Garbled => [0xFF, 0xFF],
            _ => null,
        };
        if (bytes is not null)
            SafeFile.Write(path, bytes);
    }

    private void AssertFileAndCopyHold(CareerScoreDAO career)
    {
        // Compares with freshly encoded bytes, so a record that merely decodes to the same stage
        // is not enough.
        Assert.Equal(ProtoSerializer.Serialize(career), File.ReadAllBytes(FilePath));
        Assert.Equal(CopyOf(career), File.ReadAllBytes(CopyPath));
    }
}
