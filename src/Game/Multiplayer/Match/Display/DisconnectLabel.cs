namespace Vantaro;

/// <summary>Says why play has stopped: the countdown for a rival who has dropped out, or that this device is on its way back.</summary>
public sealed class DisconnectLabel : Box
{
    private readonly Label timeLabel = new("", TextStyles.Outlined(44));
    private int? shownSeconds;

    public DisconnectLabel() : base(Boxes.Glass.Rounded(28))
    {
        IsVisible = false;
        Add(new Row(16) { new Sprite("wifi-off") { Color = Palette.Yellow }.Sized(48), timeLabel });
    }

    public void Show(float timeRemaining)
    {
        var seconds = (int)MathF.Ceiling(Math.Max(0, timeRemaining));
        if (seconds != shownSeconds)
            timeLabel.Text = $"You win in: {seconds}";
        shownSeconds = seconds;
        Appear();
    }

    public void ShowReconnecting()
    {
        timeLabel.Text = "Reconnecting...";
        shownSeconds = null;
        Appear();
    }

    public void Hide() => IsVisible = false;

    private void Appear()
    {
        if (!IsVisible)
            Pop(from: 0.6f);
        IsVisible = true;
    }
}
