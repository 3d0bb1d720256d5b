/*
 * Checks the client's side of the network: how addresses are built and accepted, when replies are
 * cached, and what happens when the server fails, stays silent or is changed. A canned network
 * gives the reply, status or delay that a test sets and records the calls, while isOnline decides
 * whether the game believes it has a connection. StartAgain gives a second game on the same files
 * and network, which shows what was saved. Clocks are stepped or shifted, so hours pass without
 * waiting.
 */
using System.Net;

namespace Vantaro.Tests;

/// <summary>The client against a server that misbehaves.</summary>
public sealed class RequestTests : IDisposable
{
    /// <summary>
    /// The end is given as 100, which the tests below read as seconds left: after 60 seconds 40
    /// remain.
    /// </summary>
    private static readonly byte[] Competition
        = ProtoSerializer.Serialize(new CompetitionMessage { CompetitionIndex = 7, CompEndTimestamp = 100 });

    private readonly CannedNetwork network = new() { Answer = _ => Competition };
    private readonly TestGame game;
    /// <summary>
    /// Read through a delegate on each query, so a test can go offline after the game was created.
    /// </summary>
    private bool isOnline = true;

    public RequestTests() => game = network.CreateGame("example.org", () => isOnline);

    public void Dispose() => game.Dispose();

    /// <summary>Checked with <c>printf '%s' 'PATH?QUERY' 'Ym9keQ==' 'secret' | openssl dgst -sha256 -binary | base64</c>.</summary>
    [Fact]
    public void An_address_is_signed_over_path_query_and_body()
    {
        // The body goes into the signature but not into the address. A list repeats its name for
        // each value, and the signature itself is escaped, since base64 may contain a slash, a
        // plus and an equals sign.
        var url = new UrlBuilder("https://example.org/v1/", new DateTime(2027, 3, 1, 12, 0, 5)).AddPath("cs/getProfiles")
            .AddParams("filename", ["a b", "球"]).AddParams("n", "A&B=?").AddData("Ym9keQ==").SignAndToString("public", "secret");

        Assert.Equal(
            "https://example.org/v1/cs/getProfiles?timestamp=03%2F01%2F2027%2012%3A00%3A05&n=A%26B%3D%3F&ap=public"
            + "&filename=a%20b&filename=%E7%90%83&sig=ACekSmW%2F6wNK7v%2Bz13oSd6gUD00rHOAcns2Dg%2FOuJq8%3D",
            url);
    }

    [Fact]
    public void A_coupon_is_sent_with_the_local_time()
        => Assert.Equal(
            $"https://example.org/coupon?code=a%26b&ts={ScratchGame.StartDate.Ticks}",
            new CouponRequest(game, "a&b").GetUrl());

    /// <summary>
    /// Only the values of timestamp and sig go, while their names stay. The lookalikes must
    /// survive: timestamp within a path, design, which contains sig, and sig as the value of n.
    /// </summary>
    [Theory]
    [InlineData("https://design.example/timestamp/1.png", "https://design.example/timestamp/1.png")]
    [InlineData("https://h/p?timestamp=1&design=2&n=sig&ap=k&sig=x%3D", "https://h/p?timestamp&design=2&n=sig&ap=k&sig")]
    public void A_cache_key_loses_two_values_and_nothing_else(string url, string key) => Assert.Equal(key, ServerRequest.GetCacheKey(url));

    /// <summary>
    /// Without a scheme, this machine gets http and any other host https. Plain http is refused
    /// elsewhere, also where localhost is only a user name or the start of a longer host name. A
    /// fragment of 64 hexadecimal digits is put in capitals; one of two digits is refused.
    /// </summary>
    [Theory]
    [InlineData("localhost:8470", "http://localhost:8470/")]
    [InlineData(" [::1]:8470 ", "http://[::1]:8470/")]
    [InlineData("Example.org/tt", "https://example.org/tt/")]
    [InlineData("https://h:1/#" + "abababababababababababababababab" + "abababababababababababababababab",
        "https://h:1/#" + "ABABABABABABABABABABABABABABABAB" + "ABABABABABABABABABABABABABABABAB")]
    [InlineData("http://example.org", null)]
    [InlineData("http://localhost@example.org", null)]
    [InlineData("http://localhost.example.org", null)]
    [InlineData("https://h/#6D", null)]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("no address", null)]
    [InlineData("", null)]
    public void An_address_is_behind_tls_or_on_this_machine(string text, string? expected)
        => Assert.Equal(expected, ServerAddress.TryParse(text, out var address, out _) ? address.ToString() : null);

    /// <summary>
    /// An empty body is a valid protobuf message with default values, so it counts as a success
    /// with a response. For a refusal, the body of the reply becomes the error message.
    /// </summary>
    [Theory]
    [InlineData(200, "", RequestStatus.Success, "")]            // an empty record
    [InlineData(200, "FFFF", RequestStatus.Error, "")]
    [InlineData(403, "313030", RequestStatus.Error, "100")]
    [InlineData(400, "5B2D5D0A41", RequestStatus.Error, "-A")]  // no marks or line breaks for a label
    [InlineData(302, "", RequestStatus.Error, "")]
    public void Only_a_good_reply_is_a_success_and_is_cached(int httpStatus, string hex, RequestStatus status, string message)
    {
        network.Status = (HttpStatusCode)httpStatus;
        network.Answer = _ => Convert.FromHexString(hex);

        var request = game.Finish(new ActiveCompetitionRequest(game) { Cache = CacheStategy.CacheToFile });

        var isGood = status == RequestStatus.Success;
        Assert.Equal((status, message, isGood), (request.Status, request.ErrorMessage, request.Response is not null));
        Assert.Equal(isGood ? 1 : 0, game.RequestFileCache.Count);
    }

    /// <summary>
    /// The last number counts calls beyond the first one, which fills the cache. After one hour the
    /// entry is usable, after seven it is not. With GetFromCacheOnlyIfRequestFails the network is
    /// tried first, but offline no call is made, and a fresh entry still answers.
    /// </summary>
    [Theory]
    [InlineData(CacheGetStrategy.GetFromCache, true, 1, true, 0)]
    [InlineData(CacheGetStrategy.GetFromCache, true, 7, false, 1)]  // expired
    [InlineData(CacheGetStrategy.GetFromCacheOnlyIfRequestFails, true, 1, true, 1)]
    [InlineData(CacheGetStrategy.GetFromCacheOnlyIfRequestFails, false, 1, true, 0)]
    [InlineData(CacheGetStrategy.GetFromCacheOnlyIfRequestFails, false, 7, false, 0)]
    public void A_reply_in_the_file_cache_stands_in_after_a_restart(
        CacheGetStrategy strategy, bool online, int hours, bool isHit, int calls)
    {
        game.Finish(new ActiveCompetitionRequest(game) { Cache = CacheStategy.CacheToFile });
        using var next = game.StartAgain();
        // Only the calendar moves, which ages the cached reply. From here on the server answers
        // 503, so a hit can come only from the file.
        next.Clock.ShiftCalendar(TimeSpan.FromHours(hours));
        (network.Status, isOnline) = (HttpStatusCode.ServiceUnavailable, online);

        var request = next.Finish(new ActiveCompetitionRequest(next) { Cache = CacheStategy.CacheToFile, CacheGetStrategy = strategy });

        Assert.Equal((isHit ? 7 : null, 1 + calls), (request.Response?.CompetitionIndex, network.Sent.Count));
    }

    [Fact]
    public void A_competition_is_asked_for_once_and_counts_down_from_the_cache()
    {
        ActiveCompetitionRequest Ask() => game.Finish(new ActiveCompetitionRequest(game) { Cache = CacheStategy.GetFromCache });
        Ask();

        Run.For(60, game);
        Assert.Equal((40, 1), (Math.Round(Ask().TimeSpanTillEndOfCompetition.TotalSeconds), network.Sent.Count));
        // 101 seconds have now passed, one more than the competition lasted, so the cached reply
        // is over and a second call brings a new 100.
        Run.For(41, game);
        Assert.Equal((100, 2), (Math.Round(Ask().TimeSpanTillEndOfCompetition.TotalSeconds), network.Sent.Count));
    }

    [Fact]
    public void A_silent_server_is_given_up_after_fifteen_seconds_and_what_needed_its_answer_is_not_sent()
    {
        network.IsHolding = true;

        var update = game.Finish(new UpdateRequest(game, 1500, "Ada", "poland"));

        // The one call that went out is not the update but one whose answer the update needs. It
        // is aborted after fifteen seconds, and the update ends as NotSent instead of as an error.
        Assert.Equal((RequestStatus.NotSent, 15), (update.Status, Math.Round(game.Clock.RealTime)));
        Assert.True(Assert.Single(network.Sent).Abort.IsCancellationRequested);
    }

    [Fact]
    public void Each_server_is_told_a_key_of_its_own_which_is_kept_for_good_and_for_the_owner_only()
    {
        // Each round is a restart on the same files. Going back to the first server in the third
        // round shows that its key was saved and not made anew.
        foreach (var address in new[] { "example.org", "example.com", "example.org" })
        {
            using var next = game.StartAgain();
            next.Server.Name(ServerAddress.Parse(address));
            next.Finish(new ActiveCompetitionRequest(next));
        }

        var keys = network.Sent.Select(call => call.Key).ToArray();
        Assert.True(keys[0] is { Length: 64 } && keys[0] == keys[2] && keys[0] != keys[1]);
        // File.GetUnixFileMode is not supported on Windows, so the check that only the owner can
        // read and write runs elsewhere.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(game.FileIO.FullPath(SavedFiles.Server)));
    }

    [Fact]
    public void A_call_that_was_begun_for_one_server_never_goes_on_at_another()
    {
        network.IsHolding = true;
        network.Answer = _ => ProtoSerializer.Serialize(new Pid { Id = "123456789" });
        var request = new UpdateRequest(game, 1500, "Ada", "poland");
        game.Backend.UpdateUser(request, null);

        // The server changes while the first call is still held. When its answer arrives, the
        // update that waited for it must be dropped, or it would reach the new server with an id
        // from the old one.
        game.Server.Name(ServerAddress.Parse("example.com"));
        network.Release();
        Run.For(1, game);

        Assert.Equal((RequestStatus.NotSent, "example.org"), (request.Status, Assert.Single(network.Sent).Address.Host));
    }

    [Theory]
    [InlineData("{")]
    [InlineData("""{ "address": null, "keys": null }""")]
    public void A_broken_server_file_is_kept_and_the_game_plays_without_a_server(string text)
    {
        // Written to the data folder that the restarted game reads. The first case is no JSON at
        // all; the second can be parsed but has null in both places.
        game.FileIO.Write(SavedFiles.Server, text);

        using var next = game.StartAgain();

        Assert.False(next.Server.IsNamed);
        Assert.Equal(text, File.ReadAllText(Assert.Single(next.BrokenFiles.TakeUntold()).KeptPath!));
    }
}
