namespace Vantaro;

/// <summary>A button that hands out the free coins when they are due, and counts down to the next ones.</summary>
public abstract class FreeCoinsControl : GameComponent
{
    private readonly CountdownText countdown;
    private bool? isButtonActive;

    protected FreeCoinsControl(string waitingText = "")
    {
        countdown = new CountdownText(waitingText);
        Button = new Button("", OnClick);
    }

    /// <summary>What is seen of it; its owner puts it on a screen.</summary>
    public Button Button { get; }

    protected string TimeLeft => QVFormat.FormatTimeSpan(Game.Wallet.TimeTillNextCoinsActive);

    protected abstract string ReadyText(int amount);

    public void OnClick()
    {
        if (!Game.Wallet.IsNextCoinsActive)
        {
            OnTooEarly();
            return;
        }
        Game.Wallet.CollectFreeCoins();
        App.Audio.Play("purchase");
        UpdateButton();
        OnCollected(Game.Wallet.FreeCoins);
    }

    public void UpdateButton()
    {
        var isReady = Game.Wallet.IsNextCoinsActive;
        if (!isReady)
            Button.Text = countdown.For(Game.Wallet.TimeTillNextCoinsActive);
        if (isReady == isButtonActive)
            return;
        isButtonActive = isReady;
        if (isReady)
            Button.Text = ReadyText(Game.Wallet.FreeCoins);
        ShowState(isReady);
    }

    protected abstract void ShowState(bool isReady);

    protected virtual void OnCollected(int amount)
    {
    }

    protected abstract void OnTooEarly();

    protected override void OnEnable() => UpdateButton();

    protected override void Update() => UpdateButton();
}
