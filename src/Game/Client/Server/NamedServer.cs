using System.Security.Cryptography;

namespace Vantaro;

/// <summary>The server that the player has named, if any, and this install's key and login there.</summary>
public sealed class NamedServer
{
    private const int KeyBytes = 32;

    private readonly Game game;
    private readonly ServerFile file;

    public NamedServer(Game game)
    {
        this.game = game;
        file = ServerFile.Load(game);
        Address = ServerAddress.TryParse(file.Address, out var address, out _) ? address : null;
    }

    /// <summary>Another server, or none, has been named. The game is logged out by then.</summary>
    public event Action? Changed;

    public ServerAddress? Address { get; private set; }

    public bool IsNamed => Address is not null;

    /// <summary>Tells the named server who is asking, in hex. It goes to no other address and into no log.</summary>
    public string? Key => Address is null ? null : KeyFor(Address.ToString());

    public bool IsLoggedIn => IsNamed && game.PlayerSettings.Model.HasLoggedIntoFacebook;

    public string AccountName => file.Account;

    /// <summary>Every change logs the game out, or a stranger's server would be sent the saved game unasked.</summary>
    public void Name(ServerAddress? address)
    {
        if (address == Address)
            return;
        LogOut();
        Address = address;
        file.Address = address?.ToString() ?? "";
        file.Save(game);
        Changed?.Invoke();
    }

    internal void NoteLogin(string accountName)
    {
        file.Account = accountName;
        file.Save(game);

        // A profile that hasn't been syncing, a new one perhaps, is no successor of the cloud's: the player must be asked.
        var profile = game.PlayerSettings.Model;
        if (!profile.CanCloudSync)
            game.CloudSync.ForgetServerState();
        profile.HasLoggedIntoFacebook = true;
        profile.CanCloudSync = true;
        game.PlayerSettings.Save();
    }

    internal void LogOut()
    {
        var profile = game.PlayerSettings.Model;
        profile.HasLoggedIntoFacebook = false;
        profile.CanCloudSync = false;
        game.PlayerSettings.Save();
        game.Backend.ChangePlayer("");
        file.Account = "";
    }

    private string KeyFor(string address)
    {
        if (file.Keys.GetValueOrDefault(address) is { Length: 2 * KeyBytes } known && known.All(char.IsAsciiHexDigit))
            return known;
        var key = file.Keys[address] = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(KeyBytes));
        file.Save(game);
        return key;
    }
}
