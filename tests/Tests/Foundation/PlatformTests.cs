/*
 * Checks the places where the game meets its device: the browser, the network and the cloud store.
 * The browser and the network state are replaced by functions of the test, and cloud changes are
 * fed in by direct calls.
 */
namespace Vantaro.Tests;

public sealed class PlatformTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// An https address is accepted, plain http only for this machine in these cases; other schemes
    /// and an empty address are refused. An empty player id is left out of the query, and the &amp;
    /// inside the name is escaped so that it can't start a new parameter.
    /// </summary>
    [Theory]
    [InlineData("https://example.org/bug", "7", "https://example.org/bug?player_name=A%26B%20C&game=vantaro&player_id=7")]
    [InlineData("http://127.0.0.1:8080/bug", "", "http://127.0.0.1:8080/bug?player_name=A%26B%20C&game=vantaro")]
    [InlineData("http://example.org/bug", "7", null)]
    [InlineData("file:///bin/sh", "7", null)]
    [InlineData("", "7", null)]
    public void A_form_opens_only_at_a_safe_address_with_its_values_escaped(string address, string pid, string? expected)
    {
        string? opened = null;
        // Records the address in place of opening a browser; opened stays null when the form is
        // refused.
        game.SupportMenu.Browser = url => opened = url.AbsoluteUri;
        game.Config.Change<ConfigBase>(config => config with { BugReportUrl = address });

        var isOpened = game.SupportMenu.SubmitBugReport("A&B C", "vantaro", pid);

        Assert.Equal((expected is not null, expected), (isOpened, opened));
    }

    [Fact]
    public void The_network_is_the_devices_but_a_server_on_this_machine_needs_none()
    {
        using var online = new TestGame(connect: options => options with { HasNetwork = () => true });
        Assert.True(online.SupportMenu.IsNetworkConnected());

        game.Server.Name(ServerAddress.Parse("example.org"));
        // The game in the field has no network, so a remote server counts as unreachable, while
        // localhost below counts as connected.
        Assert.False(game.SupportMenu.IsNetworkConnected());
        game.Server.Name(ServerAddress.Parse("localhost:8080"));
        Assert.True(game.SupportMenu.IsNetworkConnected());
    }

    [Fact]
    public void A_cloud_change_against_an_unsent_one_is_announced_and_kept_apart_until_resolved()
    {
        var messages = new List<string>();
        game.NotificationCenter.OnMessage += messages.Add;
        var store = game.AmazonGameCircle;
        // This local change has not been synchronised yet, which is what makes the cloud change
        // below a conflict.
        store.WsSetBytes("save", [1], markResolved: false);

        store.OnCloudChanged("save", "not Base64!");
        store.WsSynchronize();
        Run.Frames(2, game);
        // Exactly one message, although a synchronisation follows the cloud change.
        Assert.Equal(["CloudSync.NewData"], messages);
        Assert.True(store.WsIsInConflict("save"));
        // Cloud data that can't be decoded still causes the conflict but is given out as null.
        Assert.Null(store.WsGetCloudBytes("save"));

        // Marking the new value as resolved ends the conflict, so the next synchronisation makes
        // it the cloud's value.
        store.WsSetBytes("save", [2], markResolved: true);
        store.WsSynchronize();
        Assert.Equal([2], store.WsGetCloudBytes("save"));
    }
}
