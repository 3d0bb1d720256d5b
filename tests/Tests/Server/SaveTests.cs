/*
 * Plays uploads against a test server and checks which of them it keeps. With a snapshot number
 * and guid in the query, the whole save is taken or refused at once; without them, each file is
 * judged by its own revision. An answer that carries no files means the snapshot was stored, and a
 * refused one brings back what the server holds. Summary folds number, guid and files into one
 * tuple, so a single assertion covers all three.
 */
using System.Net;
using static Vantaro.Records.CloudSyncData;

namespace Vantaro.Tests;

public sealed class SaveTests : ServerTests
{
    [Theory, MemberData(nameof(Kinds))]
    public void A_snapshot_is_stored_only_when_it_follows_the_held_one(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var player = new TestPlayer(server);
        Assert.Equal((-1, "", ""), Summary(player.Load()));

        // With nothing held, shown as -1, the first snapshot may have any number, here 4. From
        // then on only the next one is taken.
        Assert.Equal((4, "a", ""), Summary(player.Save(4, "a", ("player.bytes", [1]))));
        // The odd file name doesn't spoil the upload, but the file isn't kept: the answers below
        // list player.bytes alone.
        Assert.Equal((5, "b", ""), Summary(player.Save(5, "b", ("player.bytes", [2]), ("../x", [3]))));
        // The answer was lost, and the game asks again.
        Assert.Equal((5, "b", ""), Summary(player.Save(5, "b", ("player.bytes", [2]))));
        // Against the held 5, these are an older number, the same number with another guid, and
        // one that leaves a gap. Ag== is the byte 2, so the 9 was not stored.
        foreach (var id in new[] { 0, 5, 7 })
            Assert.Equal((5, "b", "player.bytes=Ag=="), Summary(player.Save(id, "c", ("player.bytes", [9]))));

        server.Stop();
        server.Start();
        Assert.Equal((5, "b", "player.bytes=Ag=="), Summary(player.Load()));
    }

    [Theory, MemberData(nameof(Kinds))]
    public void Of_many_uploads_at_once_one_is_stored_and_all_others_are_shown_it(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var player = new TestPlayer(server);

        // The first round races for an empty place, the second to follow the snapshot that the
        // first has left.
        foreach (var id in new[] { 0, 1 })
        {
            // Guid and byte both carry the caller's number, so the answers and the stored file can
            // be traced to one upload.
            var answers = AtOnce(caller => player.Save(id, $"{id}-{caller}", ("player.bytes", [(byte)caller])));

            // AtOnce returns answers in the order of the callers, so the index of the only answer
            // without files is the winner's number.
            var winner = Assert.Single(answers.Index(), answer => answer.Item.Files.Count == 0).Index;
            Assert.All(answers, answer => Assert.Equal($"{id}-{winner}", answer.SnapshotGUID));
            Assert.Equal(Convert.ToBase64String([(byte)winner]), player.Load().Files.Single().Data);
        }
    }

    [Fact]
    public void A_save_without_a_guid_is_never_mistaken_for_none()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        player.Save(0, "", ("player.bytes", [1]));

        // Number and guid are those of the first upload, yet this must not pass for a repeat of
        // it: the answer has to bring the first one's byte, AQ==, and a guid.
        var conflict = player.Save(0, "", ("player.bytes", [2]));

        Assert.NotEmpty(conflict.SnapshotGUID);
        Assert.Equal("AQ==", conflict.Files.Single().Data);
    }

    [Theory, MemberData(nameof(Kinds))]
    public void Without_a_snapshot_each_file_goes_by_its_own_revision(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var player = new TestPlayer(server);
        Upload(File("cs.bytes", 0, "a"), File("pg.bytes", 0, "b"));

        // cs.bytes moves from revision 0 to 1 and is stored, pg.bytes comes again as 0 with
        // another guid and stays "b", and rd.bytes is new. One stale file doesn't hold up the
        // others.
        var answer = Upload(File("cs.bytes", 1, "c"), File("pg.bytes", 0, "stale"), File("rd.bytes", 0, "d"));

        Assert.Equal(["cs.bytes 1 c", "pg.bytes 0 b", "rd.bytes 0 d"],
            answer.Files.Select(file => $"{file.Key} {file.Revision} {file.Guid}").Order());

        static CloudSyncFile File(string key, int revision, string guid)
            => new() { Key = key, Revision = revision, Guid = guid, Data = "" };

        // Sends no query, which is what makes the server go by the files' revisions.
        CloudSyncData Upload(params CloudSyncFile[] files)
            => player.CallWithNonce(ServerPaths.UpdateSave, body: Base64Records.Write(new CloudSyncData { Files = [.. files] }))
                .As<CloudSyncData>();
    }

    [Theory, MemberData(nameof(Kinds))]
    public void A_broken_upload_is_refused_and_changes_nothing(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var player = new TestPlayer(server);
        player.Save(0, "a", ("player.bytes", [1]));
        // The record itself can be read; only the data of the file in it can't.
        var notBase64 = Base64Records.Write(new CloudSyncData { Files = [new() { Key = "player.bytes", Data = "<html>" }] });
        (string Query, string Body)[] uploads =
        [
            ("snapshotId=1&snapshotGUID=b", "no record"),
            ("snapshotId=1&snapshotGUID=b", "/////w=="),
            ("snapshotId=1&snapshotGUID=b", notBase64),
            ("snapshotId=1&snapshotGUID=b%00", ""),
            ($"snapshotId=1&snapshotGUID={new string('b', 65)}", ""),
            ("snapshotId=one&snapshotGUID=b", ""),
            ("snapshotId=4294967297&snapshotGUID=b", ""),
        ];

        // Number 1 would follow the held 0, so what is broken must be the reason for each refusal.
        // 4294967297 is 2^32 + 1 and would become that 1 if it were cut to 32 bits.
        Assert.All(uploads, upload => Assert.Equal(
            HttpStatusCode.BadRequest, player.CallWithNonce(ServerPaths.UpdateSave, upload.Query, upload.Body).Status));
        Assert.Equal((0, "a", "player.bytes=AQ=="), Summary(player.Load()));
    }

    private static (int, string, string) Summary(CloudSyncData save)
        => (save.SnapshotId, save.SnapshotGUID, string.Join(' ', save.Files.Select(file => $"{file.Key}={file.Data}")));
}
