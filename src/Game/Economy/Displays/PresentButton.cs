namespace Vantaro;

/// <summary>The free coins of the second menu, as a present.</summary>
public sealed class PresentButton : FreeCoinsControl
{
    private readonly PresentTween swelling = new(maxSize: 1.04f);

    public PresentButton() => Button.With(swelling).Icon = "present";

    protected override string ReadyText(int amount) => $"+{amount}";

    protected override void ShowState(bool isReady)
    {
        Button.Kind = isReady ? ButtonKind.Gold : ButtonKind.Grey;
        Button.Scale = 1;
        swelling.IsVisible = isReady;
    }

    /// <summary>This menu doesn't count tokens, so it says where they went.</summary>
    protected override void OnCollected(int amount)
    {
        var text = $"Gift of {amount}(Coin) for you! Next gift available in {TimeLeft}minutes!";
        Game.UIDialog.ShowOk("Free coins!", $"{text}\n[AEB8EE]They are tokens, for online matches.[-]", "Ok");
    }

    protected override void OnTooEarly()
        => Game.UIDialog.ShowOk("Not Available", $"Free coins available in {TimeLeft} minutes! Return then!", "Ok");
}
