namespace Vantaro;

/// <summary>The first picture. As soon as its ball has crossed the name, it leads to the menu, or a newcomer to the lessons.</summary>
public sealed class SplashScreen : UiComponent, IVisual
{
    private const float Seconds = 0.5f;
    private const float FadeSeconds = 0.25f;

    private readonly SplashPicture picture = new() { Flight = 0 };
    private int drawnFrames;

    private bool IsNewcomer => !Game.PlayerSettings.Model.ShownTutorial;

    /// <summary>Only a game that is drawn needs meshes. They are begun after the first picture, which must not wait for them.</summary>
    void IVisual.Submit(RenderQueue queue)
    {
        if (++drawnFrames != 2)
            return;
        var (inMenu, inMatch) = (BodyMeshes.DetailAt(queue.Quality, BodyDetail.Menu), BodyMeshes.DetailAt(queue.Quality, BodyDetail.Match));
        if (IsNewcomer)
        {
            Game.BodyMeshes.Prepare(Game.Outfits.Player, inMatch);
            Game.BodyMeshes.Prepare(Game.Outfits.Coach, inMatch);
        }
        Game.BodyMeshes.Prepare(Game.Outfits.Player, inMenu);
        Game.BodyMeshes.Prepare(Game.Outfits.Player, inMatch);
    }

    protected override Widget Build() => picture;

    protected override void OnEnable()
    {
        Game.KeepsScreenAwake = true;
        picture.Animate(nameof(picture.Flight), Seconds, share => picture.Flight = float.Lerp(0.2f, 1, share), Ease.Out).Then(Leave);
    }

    private void Leave()
    {
        var game = Game;
        game.OnSceneLoaded += Uncover;
        if (IsNewcomer)
            game.ScreenNavigation.LoadMatch(MatchParams.CreateTutorialParams(game));
        else
            game.ScreenNavigation.LoadMain();

        // The splash melts into the next scene. The loading picture would only flash between the two.
        void Uncover(Scene next)
        {
            game.OnSceneLoaded -= Uncover;
            game.Navigation.Loading?.IsEnabled = false;
            if (game.Navigation.TopLayer is not IntroScreen)
                FadeOver(next);
        }
    }

    private static void FadeOver(Scene next)
    {
        var cover = new SplashPicture();
        var view = next.Add(new WidgetView(cover, UiDepth.Loading));
        view.StartTask(Fade());

        IEnumerator<Wait> Fade()
        {
            yield return Wait.For(FirstFrames.Animate(next.App.Clock, FadeSeconds, share => cover.Alpha = 1 - share));
            view.Destroy();
        }
    }
}
