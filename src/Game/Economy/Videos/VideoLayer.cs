namespace Vantaro;

/// <summary>Plays the show rally over the whole screen and counts its seconds down.</summary>
public sealed class VideoLayer : UILayer
{
    /// <summary>The picture is drawn anew in every frame, so a large window gets it enlarged.</summary>
    private const float LargestHeightPixels = 900;

    private readonly Picture picture = new();
    private readonly Pill countdown = new("clock", "", 56);
    private readonly Bar progress = new(Boxes.GoldFill);
    private OffscreenView? view;
    private Action? onWatched;
    private float length;
    private float time;

    public void Show(float seconds, Action onWatchedToEnd)
    {
        length = seconds;
        time = 0;
        onWatched = onWatchedToEnd;
        Navigation.PushModal(this);
        ShowTime();
    }

    protected override Widget Build() => new Widget
    {
        new Veil(1).With(picture),
        new Row(0, Align.Start) { new Pill("gift", "Watch to the end for your reward", 56) }.At(24, 20, 720, 56, Hang.TopLeft),
        countdown.At(1052, 20, 128, 56, Hang.TopRight),
        Button.WithIcon("close", OnBack).At(1200, 20, 56, 54, Hang.TopRight),
        progress.At(24, 684, 1232, 12, Hang.Bottom | Hang.Wide),
    };

    protected override void OnEnable()
    {
        view = Add(new OffscreenView(1, 1) { IsLive = true, Camera = { DesignAspect = Scene.Camera.DesignAspect } });
        view.Add(new ShowcaseRally());
        picture.Texture = view.Texture;
        FitView();
        CoverMenu(true);
    }

    protected override void OnDisable()
    {
        view?.Destroy();
        (view, picture.Texture) = (null, null);
        CoverMenu(false);
    }

    protected override void OnBack() => Close();

    protected override void Update()
    {
        base.Update();
        if (!IsEntered)
            return;
        FitView();
        // The world's seconds: a machine that slept has shown nothing meanwhile.
        time += Game.Clock.Delta;
        ShowTime();
        if (time < length)
            return;
        Close();
        onWatched?.Invoke();
    }

    private void FitView()
    {
        var size = App.Screen.Size * Math.Min(1, LargestHeightPixels / App.Screen.Size.Y);
        view?.Texture.Resize((int)size.X, (int)size.Y);
    }

    /// <summary>The hall behind the menu can't be seen meanwhile, and would double the cost of each frame.</summary>
    private void CoverMenu(bool isCovered)
    {
        if (Parent is not MenuNavigation { IsActive: true } menu)
            return;
        menu.Stage.IsEnabled = !isCovered;
        menu.OnGameShown(isCovered);
    }

    private void ShowTime()
    {
        UITools.ChangeText(countdown.Label, (long)MathF.Ceiling(length - time));
        progress.Fill = time / length;
    }
}
