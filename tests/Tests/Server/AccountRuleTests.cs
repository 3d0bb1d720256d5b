/*
 * Checks how keys, players and accounts belong together, by calls to a running TestServer, many of
 * them on each kind of database. A login takes two steps: SignIn checks the name and password and
 * replies with a token, and the login path spends that token. AtOnce sends the same call from
 * several callers to provoke races. Time passes only when a test moves the server's clock, so
 * expiry is tested to the minute.
 */
using System.Net;
using System.Text;
using Vantaro.Server;
using static System.Net.HttpStatusCode;

namespace Vantaro.Tests;

public sealed class AccountRuleTests : ServerTests
{
    /// <summary>
    /// Must be the password that TestPlayer.SignUp sets, since tests sign up there and then sign in
    /// with this one.
    /// </summary>
    private const string Password = "top secret";

    [Theory, MemberData(nameof(Kinds))]
    public void A_new_key_becomes_one_player_with_one_welcome(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var client = new BareClient(TestServer.Config);

        // All callers use one key but are spread over the server's instances, so a lock within one
        // process wouldn't be enough to keep them from making two players.
        var ids = AtOnce(caller => TestPlayer.Exchange(
            client.Signed(server.Instances[caller % server.Instances.Count].Address, ServerPaths.GetId, "installId=x")).As<Pid>().Id);

        Assert.Matches("^[1-9][0-9]{8}$", Assert.Single(ids.Distinct()));
        Assert.Equal((1, 1), server.Sql(sql => sql.One<(int, int)>(
            "select (select count(*) from players), (select count(*) from messages)")));
        // This is another new player, whose inbox holds just the one welcome with its three
        // parameters.
        Assert.Equal([0, 100, 0], new TestPlayer(server).Inbox().Single().Attachments.Single().Args.Select(arg => arg.IntArg));
    }

    /// <summary>
    /// Names are compared without regard to case or outer spaces, but "Anne" isn't "Änne". A wrong
    /// password and an unknown name both get 403, so the reply doesn't tell which names exist.
    /// </summary>
    [Theory, MemberData(nameof(Kinds))]
    public void An_account_takes_over_its_player_and_a_login_makes_a_second_device_of_it(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var (first, second) = (new TestPlayer(server), new TestPlayer(server));
        var id = first.Id;
        first.Save(0, "a", ("player.bytes", [1]));

        Assert.Equal(id, first.SignUp("Änne").Id);
        Assert.Equal(Conflict, second.SignIn("änne", "another one", isNew: true).Status);
        Assert.Equal(Forbidden, second.SignIn("Änne", "another one", isNew: false).Status);
        Assert.Equal(Forbidden, second.SignIn("Anne", Password, isNew: false).Status);
        Assert.Equal("a", second.LogIn(" äNNE ").Load().SnapshotGUID);

        // A second account on the same device starts empty, and leaves the first as it is.
        Assert.Equal(-1, second.SignUp("Bob").Load().SnapshotId);
        Assert.Equal(id, second.LogIn("Änne").Id);
    }

    /// <summary>
    /// The body is the name, a line feed and the password. Each row has one fault: a name too
    /// short, too long, with a control character or with colour markup, a password of seven
    /// characters, or no line feed.
    /// </summary>
    [Theory]
    [InlineData("Al\n12345678")]
    [InlineData("Ada Lovelace of London\n12345678")]
    [InlineData("A\0da\n12345678")]
    [InlineData("[ff0000]Ada\n12345678")]
    [InlineData("Ada\n1234567")]
    [InlineData("Ada 12345678")]
    public void Unfit_credentials_are_refused(string body)
    {
        using var server = new TestServer();

        Assert.Equal(BadRequest, new TestPlayer(server).Call(ServerPaths.SignIn, "new=true", body).Status);
    }

    [Theory, MemberData(nameof(Kinds))]
    public void A_token_is_good_once_for_five_minutes_and_with_its_own_key(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var (ada, eve) = (new TestPlayer(server).SignUp("Ada"), new TestPlayer(server));

        var token = ada.SignIn("Ada", Password, isNew: false).Text;
        // Eve's failed try must not use the token up, as the next line still spends it once.
        Assert.Equal([Forbidden, Forbidden], [Spend(eve, token), Spend(eve, "")]);
        Assert.Single(AtOnce(_ => Spend(ada, token)), status => status == OK);

        token = ada.SignIn("Ada", Password, isNew: false).Text;
        server.Clock.Advance(TimeSpan.FromMinutes(5));
        // The end is exclusive: at exactly five minutes the token is no longer accepted.
        Assert.Equal(Forbidden, Spend(ada, token));

        static HttpStatusCode Spend(TestPlayer player, string token) => player.Call(ServerPaths.Login, $"accessToken={token}").Status;
    }

    [Theory, MemberData(nameof(Kinds))]
    public void Ten_wrong_passwords_close_the_login_for_a_quarter_of_an_hour(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var (ada, eve) = (new TestPlayer(server).SignUp("Ada"), new TestPlayer(server));

        var guesses = AtOnce(caller => eve.SignIn("Ada", $"password{caller}", isNew: false).Status);

        // Ten guesses are judged even when they arrive together; the others are turned away.
        Assert.Equal(10, guesses.Count(status => status != TooManyRequests));
        server.Clock.Advance(TimeSpan.FromMinutes(14));
        // The login is closed for the name and not just for the device that guessed, so even the
        // right password is refused. Ada's key still works, as her inbox shows on the next line.
        Assert.Equal(TooManyRequests, ada.SignIn("Ada", Password, isNew: false).Status);
        Assert.Single(ada.Inbox());
        server.Clock.Advance(TimeSpan.FromMinutes(1));
        // One login more than the ten tries, to show that right passwords don't use them up.
        for (var i = 0; i < 11; i++)
            ada.LogIn("Ada");
    }

    [Fact]
    public async Task Sign_ins_leave_half_of_the_cores_to_others_and_those_beyond_a_long_queue_are_refused()
    {
        using var server = new TestServer();
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        var player = new TestPlayer(server);
        // Half of the cores, but at least one, work on sign-ins, and 100 more may wait. With 8
        // cores that makes 104 places, so of 109 calls 5 are refused.
        var places = Math.Max(1, Environment.ProcessorCount / 2) + 100;

        // Those that have their turn wait for the database, and so keep it.
        var replies = server.Sql(_ =>
        {
            var signIns = Enumerable.Range(0, places + 5).Select(_ => SignIn()).ToList();
            // The database must stay held until the five refusals are in. If it were released
            // sooner, finished sign-ins would free places and fewer calls would be refused.
            SpinWait.SpinUntil(() => signIns.Count(reply => reply.IsCompleted) >= 5, RelaySocket.Patience);
            return signIns;
        });

        // The others can finish only now that the database is released, so waiting for them inside
        // the callback would hang.
        Assert.Equal(5, (await Task.WhenAll(replies)).Count(status => status == TooManyRequests));

        async Task<HttpStatusCode> SignIn()
        {
            using var reply = await http.SendAsync(player.Client.Signed(
                server.Address, ServerPaths.SignIn, $"pid={player.Id}&new=true", new Credentials("Ada", Password).ToBody()));
            return reply.StatusCode;
        }
    }

    [Fact]
    public void No_secret_reaches_the_disk_or_the_log()
    {
        using var server = new TestServer();
        var ada = new TestPlayer(server);
        var token = ada.SignIn("Ada", Password, isNew: true).Text;
        var coupon = server.NewCoupon(5);
        // The name is taken by now, which gives the 409 that is looked for in the log.
        ada.SignIn("Ada", Password, isNew: true);
        // Puts the token into a query, where a log of whole targets would show it.
        ada.Fetch($"{ServerPaths.Login}?accessToken={token}");
        server.Stop();

        // Latin-1 turns each byte into one character, so the binary file can be searched as text,
        // also for the raw bytes of the key.
        var kept = File.ReadAllText(server.Options.DatabaseFile, Encoding.Latin1) + string.Join('\n', server.Log);

        // This and the next check prove that the log and the file were really read; without them
        // the search for secrets could pass on empty text.
        Assert.Contains($"/account/signIn 409 player {ada.Id}", server.Log);
        Assert.Contains("Ada", kept);
        string[] secrets = [Password, token, coupon, ada.Client.Key, Encoding.Latin1.GetString(Convert.FromHexString(ada.Client.Key))];
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, kept, StringComparison.Ordinal));
    }
}
