namespace Vantaro;

/// <summary>The free coins of the second menu, as a green or red button.</summary>
public sealed class MainMenuCoinsContainer : FreeCoinsControl
{
    protected override string ReadyText(int amount) => $"Free ${amount}(Coin)";

    protected override void ShowState(bool isReady) => Button.Kind = isReady ? ButtonKind.Green : ButtonKind.Red;

    protected override void OnTooEarly()
        => Game.UIDialog.ShowOk("Not Available", $"Free coins available in {TimeLeft}! Return than!", "Ok");
}
