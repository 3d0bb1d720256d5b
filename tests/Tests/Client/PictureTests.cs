/*
 * Checks how pictures are fetched, cached and queued, against a canned network that answers with a
 * PNG and records each call in Sent. Download takes one picture through the limiter and waits for
 * it; Queue only adds a request and notes its number in done when it completes. Tests of order
 * hold the replies back, run some frames, and then release them. Counting the calls in Sent shows
 * whether a picture came from the network or from a cache.
 */
namespace Vantaro.Tests;

public sealed class PictureTests : IDisposable
{
    private readonly CannedNetwork network = new() { Answer = _ => CannedNetwork.Png() };
    private readonly List<int> done = [];
    private readonly TestGame game;

    public PictureTests() => game = network.CreateGame();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("pictures/15.png", true)]
    [InlineData("pictures/../users/getId", false)]
    [InlineData("https://example.org/pictures/1.png", false)]
    [InlineData("//example.org/pictures/1.png", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void Only_a_portrait_of_the_own_server_is_fetched_and_without_the_key(string? url, bool isFetched)
    {
        var picture = Download(game, url);

        Assert.Equal(isFetched, picture is not null);
        var calls = network.Sent.Select(call => (call.Address.AbsoluteUri, call.Key));
        // A refused address must cause no call at all, not merely an empty result. An accepted one
        // is completed with the server's address and carries no key.
        Assert.Equal(isFetched ? [($"http://localhost:1/{url}", null)] : [], calls);
    }

    [Fact]
    public void A_picture_is_shared_in_memory_and_comes_from_the_file_after_a_match_or_a_restart()
    {
        var first = Download(game, "pictures/1.png");
        Assert.Same(first, Download(game, "pictures/1.png"));

        game.ScreenNavigation.LoadMatch(MatchParams.CreateAgainst(game, 0));
        // Loading a match drops the copy in memory, so a new object is expected. That it came from
        // the file is shown by the single call at the end.
        Assert.NotSame(first, Download(game, "pictures/1.png"));
        using var next = game.StartAgain();
        Assert.Equal(first!.Bytes.ToArray(), Download(next, "pictures/1.png")!.Bytes.ToArray());
        Assert.Single(network.Sent);
    }

    [Fact]
    public void The_file_drops_its_oldest_pictures_to_stay_loadable()
    {
        network.Answer = _ => CannedNetwork.Png(length: 1_000_000);
        for (var number = 0; number < 5; number++)
            Download(game, $"pictures/{number}.png");

        using var next = game.StartAgain();
        var kept = Enumerable.Range(0, 5).Where(number => next.ImageCache.Get($"http://localhost:1/pictures/{number}.png") is not null);
        // Of five pictures with a length of 1,000,000 the last three survive; numbers 0 and 1 make
        // room.
        Assert.Equal([2, 3, 4], kept);
    }

    [Fact]
    public void The_limiter_runs_four_at_a_time_in_their_order()
    {
        network.IsHolding = true;
        for (var number = 0; number < 6; number++)
            Queue(number);

        Run.Frames(5, game);
        Assert.Equal(4, network.Sent.Count);
        network.Release(1);
        Run.Frames(5, game);

        Assert.Single(done);
        // The names are sorted first, so this checks which five were sent, not their sequence:
        // releasing one reply lets exactly one waiting request start.
        Assert.Equal(["0.png", "1.png", "2.png", "3.png", "4.png"], network.Sent.Select(call => call.Address.Segments[^1]).Order());
    }

    [Fact]
    public void A_callback_may_stop_a_group_whose_transfers_then_end_without_a_word()
    {
        network.IsHolding = true;
        var group = game.RequestLimitter.GetGroupId();
        var requests = Enumerable.Range(0, 6).Select(Queue).ToArray();
        // Requests 0, 2 and 5 form the group. It is set after queuing but before the first frame
        // runs.
        foreach (var number in new[] { 0, 2, 5 })
            requests[number].GroupId = group;
        requests[3].OnComplete += _ => game.RequestLimitter.StopRequestsWithGroup(group);
        Run.Frames(3, game);

        network.IsHolding = false;
        network.Release();
        Run.Frames(5, game);

        // Requests 0 to 3 are in flight when the replies are released. Number 3 is handled first
        // and stops the group, so 0 and 2 end without a callback, 1 completes, 4 gets a free place
        // and completes, and 5 is never sent.
        Assert.Equal([3, 1, 4], done);
        Assert.DoesNotContain(network.Sent, call => call.Address.Segments[^1] == "5.png");
    }

    [Fact]
    public void Lists_are_fetched_in_batches_of_four_one_list_after_the_other()
    {
        var batches = new List<(int Pictures, bool IsLast)>();
        int Fetch(int count) => game.FetchTextureIncremental.GetTicketForFetchTexturesQueue(
            [.. Enumerable.Range(0, count).Select(number => new QVFetchTextureIncremental.Entry(number, $"pictures/{number}.png"))],
            (batch, isLast) => batches.Add((batch.Count(result => result.Texture is not null), isLast)));
        int[] tickets = [Fetch(3), Fetch(9), Fetch(2), Fetch(0)];

        game.FetchTextureIncremental.StopRequest(tickets[2]);
        game.FetchTextureIncremental.StopRequest(tickets[0]);
        Run.For(0.5f, game);

        // The lists of 3 and 2 were stopped before any frame ran. The list of 9 arrives as 4, 4
        // and 1, and only its final batch is marked last; an empty list still reports once, so
        // that its caller learns of the end.
        Assert.Equal([(4, false), (4, false), (1, true), (0, true)], batches);
    }

    /// <summary>
    /// Takes the game as a parameter because tests also download with a restarted one. A refused
    /// address completes too, with a null response, so the wait ends in either case.
    /// </summary>
    private static ReceivedImage? Download(Game by, string? url)
    {
        TextureRequest? ended = null;
        by.RequestLimitter.Add(TextureRequest.DownloadImage(by, url, request => ended = request));
        Run.Until(() => ended is not null, by);
        return ended!.Response;
    }

    /// <summary>
    /// Returns the request so that a test can still give it a group or a further callback before
    /// running frames.
    /// </summary>
    private TextureRequest Queue(int number)
    {
        var request = new TextureRequest(game, $"pictures/{number}.png") { OnComplete = _ => done.Add(number) };
        game.RequestLimitter.Add(request);
        return request;
    }
}
