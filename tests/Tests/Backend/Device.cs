namespace Vantaro.Tests;

/// <summary>One machine of a player: a data folder, and the game that is running on it just now.</summary>
public sealed class Device : IDisposable
{
    private readonly TestGame first;

    public Device(TestServer server, int seed = 1) => Game = first = TestGame.On(server, seed).StartToMenu();

    public TestGame Game { get; private set; }

    public TestNetwork Http => first.Http;

    public bool IsAsked => Game.Top is CloudConflictDialog;

    /// <summary>What <see cref="Play"/> has left in the inventory.</summary>
    public string[] Deeds => Game.ProtoIO.LoadFromFile<OwnedItemsDAO>(SavedFiles.Inventory, out var inventory)
        ? [.. inventory.OwnedItems.Select(item => item.Name!)]
        : [];

    public Device LogIn(string account = "ada", bool isNew = false, string? choice = null)
    {
        Game.LogIn(account, isNew);
        if (choice is not null)
            Choose(choice);
        return this;
    }

    public void Play(string deed) => Game.Inventory.BuyItem(deed);

    public void Choose(string version)
    {
        Game.Frame(1);
        Game.Tap(version);
        Settle();
    }

    /// <summary>In long frames: time enough for the next synchronisation that is due.</summary>
    public void Wait(int seconds)
    {
        for (var second = 0; second < seconds; second++)
            Game.Frame(1);
        Settle();
    }

    /// <summary>Closes the window, which must work within the last synchronisation's time, whatever the server does.</summary>
    public void Quit()
    {
        Game.RequestQuit();
        Run.Until(() => Game.HasQuit, Game, limit: 5.1f);
    }

    /// <summary>Without <see cref="Quit"/> the game before was killed.</summary>
    public void Start(Action? early = null)
    {
        Game = Game.StartAgain();
        early?.Invoke();
        Game.OpenScene(new MenuScene());
        Run.For(0.5f, Game);
    }

    public void Dispose() => first.Dispose();

    private void Settle() => Run.Frames(12, Game);
}
