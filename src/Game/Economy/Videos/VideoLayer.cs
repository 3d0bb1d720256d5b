namespace Vantaro;

/// <summary>Plays a video over the whole screen and counts its seconds down.</summary>
public sealed class VideoLayer : UILayer
{
    private readonly Picture picture = new();
    private readonly Pill countdown = new("clock", "", 56);
    private readonly Bar progress = new(Boxes.GoldFill);
    private Action? onWatched;
    private float length;
    private float time;

    public void Show(float seconds, Action onWatchedToEnd)
    {
        (length, time, onWatched) = (seconds, 0, onWatchedToEnd);
        Navigation.PushModal(this);
        ShowTime();
    }

    protected override Widget Build() => new Widget
    {
        new Veil(1).With(picture),
        countdown.At(1052, 20, 128, 56, Hang.TopRight),
        Button.WithIcon("close", OnBack).At(1200, 20, 56, 54, Hang.TopRight),
        progress.At(24, 684, 1232, 12, Hang.Bottom | Hang.Wide),
    };

    protected override void OnBack() => Navigation.Pop(force: true);

    protected override void Update()
    {
        base.Update();
        if (!IsEntered)
            return;
        // The world's seconds: a machine that slept has shown nothing meanwhile.
        time += Game.Clock.Delta;
        ShowTime();
        if (time < length)
            return;
        Navigation.Pop(force: true);
        onWatched?.Invoke();
    }

    private void ShowTime()
    {
        UITools.ChangeText(countdown.Label, (long)MathF.Ceiling(length - time));
        progress.Fill = time / length;
    }
}
