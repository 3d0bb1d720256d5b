namespace Vantaro.Tests;

public sealed partial class TestGame
{
    /// <summary>A game in its main menu, logged into a new account.</summary>
    public static TestGame WithAccount(TestServer server, string account, int seed = 1)
        => On(server, seed).StartToMenu().LogIn(account, isNew: true);

    /// <summary>Somebody without a game, who has become this player's friend.</summary>
    public TestPlayer Befriend(TestServer server, string account)
    {
        var friend = new TestPlayer(server).SignUp(account);
        server.Met(friend.Id, Backend.CachedPlayerId);
        Assert.True(friend.Send(Backend.CachedPlayerId));
        Assert.True(Finish(new SocialRequest(this, new("", friend.Id, "", ""))).Response!.Success);
        RequestCache.Clear();
        return friend;
    }

    /// <summary>Taps each in turn, and waits after each for replies and for what flies.</summary>
    public void TapThrough(params string[] textsOrNames)
    {
        foreach (var textOrName in textsOrNames)
        {
            Tap(textOrName);
            Run.For(0.6f, this);
            Run.Until(() => !Ui.IsInputBlocked, this);
        }
    }

    public void GoBack()
    {
        Press(Key.Escape);
        Run.For(0.5f, this);
    }
}
