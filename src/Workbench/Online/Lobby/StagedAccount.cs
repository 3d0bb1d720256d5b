namespace Vantaro.Workbench;

/// <summary>Lets a game into the lobbies without a backend: it is on a staged relay, and remembers the id that its line has there.</summary>
public static class StagedAccount
{
    /// <summary>Before the game has made any request.</summary>
    public static StagedLine SignUp(Game game, StagedRelay relay)
    {
        var line = relay.NewLine();
        game.Network = game.Stepped.Add(new QVNetworkTessel(game, line));
        game.SupportMenu = new AlwaysConnected(game);
        new SavedRecord<RequestsBackendStorage>(game, SavedFiles.BackendStorage).Replace(new() { LastKnownPid = $"{line.PlayerId}" });

        MenuBench.MakeRegular(game);
        game.PlayerSettings.Model.MultiplayerTutorialShown = true;
        return line;
    }

    private sealed class AlwaysConnected(Game game) : QVSupportMenu(game)
    {
        public override bool IsNetworkConnected() => true;
    }
}
