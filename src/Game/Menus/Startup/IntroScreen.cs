namespace Vantaro;

/// <summary>Opens the first visit: the game's name flies out of the picture while the camera goes to the character.</summary>
public sealed class IntroScreen() : MenuScreen("Intro")
{
    private const float FadeOutSeconds = 0.5f;
    private const float EndScale = 2.2f;

    private static readonly Vector2 EndOffset = new(0, -560);

    private readonly SplashPicture picture = new();

    public override bool CanBeInterrupted => false;

    protected override Widget Build() => picture;

    protected override void OnEnable()
    {
        EscActivatesPop = false;
        Game.Clock.TimeScale.Reset();
        StartTask(Exit());
    }

    protected internal override void PlayEntrance(Arrival arrival)
    {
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
