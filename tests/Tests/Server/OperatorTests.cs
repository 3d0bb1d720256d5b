using System.Net;
using System.Security.Cryptography;
using Vantaro.Server;

namespace Vantaro.Tests;

/// <summary>What the one who runs a server does with it, and what can happen to its machine.</summary>
public sealed class OperatorTests : ServerTests
{
    [Fact]
    public void Server_and_game_have_the_same_numbers()
    {
        using var game = new TestGame();
        var (server, constants) = (TestServer.Config, game.Config.Get<QVServerConstants>());

        Assert.Equal((constants.PublicKey, constants.PrivateKey), (server.PublicKey, server.PrivateKey));
        Assert.Equal(game.Config.Get<MultiplayerRooms>().Rooms.Max(room => room.Prize), server.HighestScore);
        Assert.Equal(GameConstants.Countries.Select(country => country.CountryName), server.Countries);
        Assert.Equal(game.ConflictResolver.FilesToSync().Order(), server.SyncedFiles.Order());
        Assert.Equal(SavedFiles.CareerScore, server.CareerFile);
        var gifts = game.Config.Get<QVMessageConfig>().GiftDefinitions.Where(gift => gift.ObjectType != FbObjectType.None);
        Assert.Equal(gifts.Select(gift => gift.ObjectId).Order(), server.Gifts.Keys.Order());
        Assert.All(gifts, gift => Assert.StartsWith(gift.FriendGets, server.Gifts[gift.ObjectId].Title));
    }

    [Theory]
    [InlineData("--port 80", "There is no option '--port'")]
    [InlineData("--data", "--data needs a value")]
    [InlineData("--listen 8470", "--listen needs an address")]
    [InlineData("--listen localhost:99999", "--listen needs an address")]
    [InlineData("--listen http://0.0.0.0:8470", "Plain HTTP is for loopback only")]
    [InlineData("--listen 127.0.0.1:PORT", "Can't listen on 127.0.0.1")]
    [InlineData("--key key.pem", "--key needs --certificate")]
    [InlineData("--certificate nowhere.pem", "The certificate nowhere.pem can't be used")]
    [InlineData("--proxy nginx", "--proxy needs an IP address")]
    [InlineData("--relay-address http://a.example.org", "--relay-address needs an address")]
    [InlineData("restore x", "There is no command 'restore x'")]
    [InlineData("coupon 501", "coupon needs a number from 1 to 500")]
    [InlineData("coupon 5 --data nowhere", "There is no database in nowhere")]
    [InlineData("backup .", ". exists already")]
    public async Task A_mistake_is_told_in_one_line(string line, string expected)
    {
        using var server = new TestServer();

        var error = await Assert.ThrowsAsync<StartException>(() => Run(server, line.Replace("PORT", $"{server.Address.Port}").Split(' ')));

        Assert.StartsWith(expected, error.Message);
        Assert.DoesNotContain('\n', error.Message);
    }

    [Theory]
    [InlineData("Host=127.0.0.1;Port=1;Password=hunter2")]
    [InlineData("postgres://me:hunter2@localhost/vantaro")]
    public async Task A_database_that_cant_be_reached_stops_the_start_without_showing_its_password(string connection)
    {
        var error = await Assert.ThrowsAsync<StartException>(() => GameServer.Start(new() { Postgres = connection }));

        Assert.DoesNotContain("hunter2", error.Message);
    }

    [Theory]
    [InlineData("localhost", false)]
    [InlineData("[::1]:80", false)]
    [InlineData("https://127.0.0.1:80", true)]
    [InlineData("0.0.0.0:80", true)]
    [InlineData("localhost.example.org", true)]
    public void Beyond_loopback_there_is_always_tls(string address, bool expected)
        => Assert.Equal(expected, ListenAddress.Parse(address).UsesTls);

    [Fact]
    public async Task The_printed_fingerprint_is_that_of_the_certificate_and_outlasts_a_restart()
    {
        using var server = new TestServer(change: options => options with { Listen = options.Listen with { UsesTls = true } });
        var address = ServerAddress.Parse($"{server.Address}");
        server.Stop();
        server.Start();
        var handler = new SocketsHttpHandler { UseProxy = false };
        handler.SslOptions.RemoteCertificateValidationCallback = (_, certificate, _, _)
            => certificate!.GetCertHashString(HashAlgorithmName.SHA256) == address.Fingerprint;
        using var http = new HttpClient(handler);

        Assert.Equal("ok", await http.GetStringAsync(address.UrlOf(ServerPaths.Health)));
    }

    [Theory, MemberData(nameof(Kinds))]
    public void A_database_of_a_newer_server_is_left_alone(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        server.Sql(sql => sql.Run("insert into migrations values (999)"));
        server.Stop();

        Assert.Contains("migration 999", Assert.Throws<StartException>(server.Start).Message);
    }

    [Theory, MemberData(nameof(Kinds))]
    public void A_write_that_the_database_fails_halfway_is_a_503_and_changes_nothing(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var player = new TestPlayer(server);
        var report = $"s=10&nonce={player.NewNonce()}";

        server.Sql(sql => sql.Run("alter table tallies rename to away"));
        Assert.Equal(HttpStatusCode.ServiceUnavailable, player.Call(ServerPaths.UpdateScore, report).Status);
        server.Sql(sql => sql.Run("alter table away rename to tallies"));

        Assert.True(player.Call(ServerPaths.UpdateScore, report).IsSuccess);
        Assert.Equal("10", player.Call(ServerPaths.Lead).As<Lead>().Leaderboards[0].Player!.Score);
    }

    [Theory, MemberData(nameof(Kinds))]
    public async Task Nothing_that_was_acknowledged_is_missing_after_a_kill(DatabaseKind kind)
    {
        using var server = new TestServer(kind, options => options with { Time = TimeProvider.System });
        var player = new TestPlayer(server);
        server.Stop();
        var acknowledged = 0;
        var isBusy = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Task saving;
        using (var process = new ServerProcess(server.Options))
        {
            saving = Task.Run(() => SaveForEver(process.Address));
            await Task.WhenAny(isBusy.Task, saving);
        }
        await Assert.ThrowsAsync<HttpRequestException>(() => saving);
        server.Start();

        Assert.InRange(player.Load().SnapshotId, Math.Max(20, acknowledged), acknowledged + 1);

        void SaveForEver(Uri address)
        {
            while (true)
            {
                var query = $"pid={player.Id}&nonce={Nonces.Draw(server.Options.Now)}&snapshotId={acknowledged + 1}";
                var request = player.Client.Signed(address, ServerPaths.UpdateSave, query, "");
                acknowledged = TestPlayer.Exchange(request).As<CloudSyncData>().SnapshotId;
                if (acknowledged == 20)
                    isBusy.SetResult();
            }
        }
    }

    [Fact]
    public async Task A_backup_of_a_running_server_can_be_served()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        var backup = Path.Combine(server.Options.DataFolder, "it's a backup.db");
        player.Save(0, "before");

        await Run(server, "backup", backup);
        player.Save(1, "after");
        server.Stop();
        File.Move(backup, server.Options.DatabaseFile, overwrite: true);
        server.Start();

        Assert.Equal("before", player.Load().SnapshotGUID);
    }

    [Theory, MemberData(nameof(Kinds))]
    public async Task A_coupon_pays_once(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        TestPlayer[] players = [new(server), new(server)];
        var code = (await Run(server, "coupon", "250")).Trim();

        var answers = AtOnce(caller => players[caller % 2].Fetch($"coupon?code={code}&ts=1").Text);

        Assert.Equal(["250"], answers.Where(answer => answer != "redeemed"));
        Assert.Equal("no", players[0].Fetch($"coupon?code={code}0").Text);
    }

    [Theory, MemberData(nameof(Kinds))]
    public async Task What_a_form_is_given_can_harm_neither_a_browser_nor_the_operators_terminal(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var browser = new TestPlayer(server);
        const string Form = "bug?player_name=%3Cscript%3E&player_id=123456789";

        Assert.Contains("&lt;script&gt;", browser.Fetch(Form).Text);
        Assert.Equal(HttpStatusCode.BadRequest, browser.Fetch(Form, "text=+").Status);
        Assert.Contains("Thank you", browser.Fetch(Form, "text=The+%1B[2Jball%00%0D%0A%E4%B8%A2%E4%BA%86").Text);

        Assert.Equal("2027-03-01 12:00:00Z bug, says to be player 123456789\n    The  [2Jball\n    丢了",
            (await Run(server, "feedback")).Trim());
    }

    [Fact]
    public async Task A_form_keeps_no_more_than_its_field_takes_in_a_browser()
    {
        using var server = new TestServer();

        new TestPlayer(server).Fetch("suggestion", "text=" + new string('x', 16_000));

        Assert.EndsWith($"\n    {new string('x', 1800)}", (await Run(server, "feedback")).Trim());
    }

    [Fact]
    public async Task A_log_that_cant_be_written_breaks_neither_a_call_nor_a_chore()
    {
        using var server = new TestServer(change: options => options with { Log = _ => throw new IOException("The disk is full.") });
        var isDueAgain = new TaskCompletionSource();
        var times = 0;

        Assert.Equal(HttpStatusCode.BadRequest, new TestPlayer(server).Call(ServerPaths.UpdateScore).Status);

        await using var chores = new Chores(server.Options);
        chores.Repeat("This chore", TimeSpan.FromMilliseconds(1), _ =>
        {
            if (++times == 2)
                isDueAgain.SetResult();
            throw new TimeoutException();
        });
        await isDueAgain.Task.WaitAsync(RelaySocket.Patience);
    }

    [Fact]
    public void Every_portrait_is_served_and_the_ad_bundle_once_it_is_there()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);

        var pictures = Enumerable.Range(0, Portraits.Count).Select(id => player.Fetch(Portraits.AddressOf(id)).Body).ToList();
        Assert.All(pictures, picture => Assert.Equal("PNG"u8, picture.AsSpan(1, 3)));
        Assert.Distinct(pictures.Select(Convert.ToBase64String));

        Assert.Equal(HttpStatusCode.NotFound, player.Fetch("ads/bundle?app=ads&t=0").Status);
        File.WriteAllText(server.Options.AdBundleFile, "ads");
        Assert.Equal("ads", player.Fetch("ads/bundle?app=ads&t=0").Text);
    }

    private static async Task<string> Run(TestServer server, params string[] arguments)
    {
        using var output = new StringWriter();
        await Server.Commands.Run(Server.CommandLine.Parse(arguments, server.Options), output);
        return output.ToString();
    }
}
