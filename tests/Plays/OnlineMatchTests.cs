/*
 * Plays a two-point match between two game processes through a server process, all on this
 * machine. The programs start one after the other, because the server prints the address that the
 * games need and the host prints the number that the guest types. Afterwards the scores, exit
 * codes and screenshots of both sides are checked. Profiles, pictures and server data share one
 * temporary folder, which Dispose deletes.
 */
using SkiaSharp;

namespace Vantaro.Plays;

public sealed class OnlineMatchTests : IDisposable
{
    /// <summary>
    /// Groups 1 and 2 are the points as the printing side sees them, group 3 is the longest rally.
    /// </summary>
    private const string Score = @"Score: (\d+) - (\d+), longest rally: (\d+)";

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("vantaro-");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public async Task Two_games_meet_by_match_number_on_a_real_server_and_play_two_points()
    {
        using var server = new RunningProgram("Server", "--data", PathOf("server"), "--listen", "127.0.0.1:0");
        var address = (await server.Prints(@"--server (\S+)")).Groups[1].Value;

        using var host = StartGame("Ada", seed: 1, address, "--tap", "CREATE MATCH", "--until", "MATCH CREATED");
        var number = (await host.Prints(@"\d{3} \d{3} \d{3}")).Value;
        using var guest = StartGame("Bo", seed: 2, address, "--tap", "JOIN MATCH", "--type", number, "--tap", "JOIN");

        var (here, there) = ((await host.Prints(Score)).Groups, (await guest.Prints(Score)).Groups);
        // The sides print the points in opposite order: 2 - 0 here must be 0 - 2 there.
        Assert.Equal((here[1].Value, here[2].Value), (there[2].Value, there[1].Value));
        // Points that a serve clock or a drop has given would have no stroke.
        Assert.DoesNotContain("0", new[] { here[3].Value, there[3].Value });

        await Task.WhenAll(host.Succeeds(), guest.Succeeds());
        AssertShowsBothBoards("Ada");
        AssertShowsBothBoards("Bo");
    }

    private string PathOf(string name) => Path.Combine(folder.FullName, name);

    private RunningProgram StartGame(string name, int seed, string server, params string[] meeting)
    {
        // Prepares the profile in the folder that the process will use, and closes it before the
        // process starts.
        using (var earlier = new ScratchGame(seed, PathOf(name)))
        {
            MenuBench.MakeRegular(earlier);
            earlier.PlayerSettings.SetName(name);
        }
        return new RunningProgram(
            "Desktop",
            [
                "--data", PathOf(name), "--seed", $"{seed}", "--server", server,
                "--tap", "MULTIPLAYER", "--tap", "PLAY WITH FRIENDS", .. meeting, "--points", "2",
                "--screenshot", PathOf($"{name}.png"), "--after", "0", "--quality", "low",
            ]);
    }

    /// <summary>The own points stand on coral, the rival's on teal.</summary>
    private void AssertShowsBothBoards(string name)
    {
        using var picture = SKBitmap.Decode(PathOf($"{name}.png"));
        var row = Enumerable.Range(0, picture.Width).Select(x => picture.GetPixel(x, 30)).ToArray();
        // Counts the matching pixels with x from 500 to 639 in row 30; the next line does so from
        // 640 to 779.
        Assert.True(row[500..640].Count(pixel => pixel is { Red: > 230, Green: > 70 and < 140, Blue: < 100 }) > 30, name);
        Assert.True(row[640..780].Count(pixel => pixel is { Red: < 60, Green: > 150, Blue: > 150 }) > 30, name);
    }
}
