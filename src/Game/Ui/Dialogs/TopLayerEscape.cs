namespace Vantaro;

/// <summary>The bottom screen of a scene: the back key asks whether to quit. By itself it shows nothing.</summary>
public class TopLayerEscape : UILayer
{
    public static void AskToExit(Game game)
        => game.Dialog.ShowYesNo("Exit Game?", "Do you want to Exit this game?", "Stay", "Exit", stays => OnExit(game, stays));

    protected override Widget Build() => new();

    protected override void OnBack() => AskToExit(Game);

    private static void OnExit(Game game, bool stays)
    {
        if (!stays)
        {
            game.Notifications.OnExitApp();
            game.Application.Quit();
        }
        game.Dialog.Close();
    }
}
