namespace Vantaro;

/// <summary>The bottom screen of a scene: the back key asks whether to quit. By itself it shows nothing.</summary>
public class TopLayerEscape : UILayer
{
    protected override Widget Build() => new();

    protected override void OnBack() => Game.Dialog.ShowYesNo("Exit Game?", "Do you want to Exit this game?", "Stay", "Exit", OnExit);

    private void OnExit(bool stays)
    {
        if (!stays)
            Game.Application.Quit();
        Navigation.Pop();
    }
}
