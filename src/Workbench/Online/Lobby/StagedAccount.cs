namespace Vantaro.Workbench;

/// <summary>Lets a regular player into the lobbies: a line to a staged relay, and a made-up server that tells the line's id.</summary>
public sealed record StagedAccount(StagedLine Line, MadeUpServer Server)
{
    public static StagedAccount SignUp(Game game, StagedRelay relay)
    {
        MenuBench.MakeRegular(game);
        game.PlayerSettings.Model.MultiplayerTutorialShown = true;

        var (line, server) = (relay.NewLine(), MadeUpServer.Serve(game));
        server.Answer(ServerPaths.GetId, _ => new Pid { Id = $"{line.PlayerId}" });
        game.Network = game.Stepped.Add(new QVNetworkTessel(game, line));
        return new(line, server);
    }
}
