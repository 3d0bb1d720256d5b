namespace Vantaro;

/// <summary>Opens the first visit: the game's name flies out of the picture while the camera goes to the character.</summary>
public sealed class IntroScreen() : MenuScreen("Intro")
{
    private const float FadeOutSeconds = 0.5f;
    private const float FadeInSeconds = 1.5f;
    private const float DelayTillTapToContinue = 0.25f;
    private const float EndScale = 2.2f;

    private static readonly Vector2 EndOffset = new(0, -560);

    private readonly SplashPicture picture = new();
    private readonly Veil background = new(1);
    private readonly IntroButton introButton = new();

    /// <summary>The name comes out of the dark and waits for a tap. The game's own start doesn't hold the player up with that.</summary>
    public bool WaitsForTap { get; init; }

    public override bool CanBeInterrupted => false;

    protected override Widget Build() => new() { picture, background.Hidden(), introButton.Hidden() };

    protected override void OnEnable()
    {
        EscActivatesPop = false;
        Game.Clock.TimeScale.Reset();
        introButton.OnPress = OnContinue;
        StartTask(WaitsForTap ? ShowIntroSequence() : Exit());
    }

    protected internal override void PlayEntrance(Arrival arrival)
    {
    }

    private IEnumerator<Wait> ShowIntroSequence()
    {
        Show(0);
        (background.IsVisible, background.Alpha) = (true, 1);
        background.FadeTo(0, FadeInSeconds);
        yield return Wait.RealSeconds(FadeInSeconds);
        yield return Wait.Seconds(DelayTillTapToContinue);
        introButton.IsVisible = true;
    }

    private void OnContinue()
    {
        introButton.IsVisible = false;
        StartTask(Exit());
    }

    private IEnumerator<Wait> Exit()
    {
        Show(0);
        yield return Wait.NextFrame;

        var isFirstVisit = !Game.PlayerSettings.Model.ShownMainMenuTutorial;
        var next = Navigation.Layer<CustomisationSelectLayer>();
        if (isFirstVisit && next.Staging is { } staging)
            Stage?.Show(staging);
        yield return Wait.For(FirstFrames.Animate(Game.Clock, FadeOutSeconds, Show));

        // A dialog that has come up meanwhile must not be closed in the intro's place.
        while (!IsEntered)
            yield return Wait.NextFrame;
        if (isFirstVisit)
            Navigation.ReplaceOnTop(next);
        else
            Close();
    }

    private void Show(float share)
    {
        picture.Logo.Offset = EndOffset * share * share;
        picture.Logo.Scale = float.Lerp(1, EndScale, share * share);
        picture.Alpha = 1 - share;
    }
}

/// <summary>The whole screen as one button.</summary>
public sealed class IntroButton : Pressable
{
    public IntroButton()
    {
        IsDefault = true;
        Add(new Label("Tap to continue", TextStyles.Outlined(34)).At(340, 620, 600, 56, Hang.Bottom));
    }
}
