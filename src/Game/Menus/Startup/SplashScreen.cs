namespace Vantaro;

/// <summary>The first picture. It leads to the menu as soon as its ball has crossed the name.</summary>
public sealed class SplashScreen : UiComponent, IVisual
{
    private const float Seconds = 0.5f;
    private const float FadeSeconds = 0.25f;

    private readonly SplashPicture picture = new() { Flight = 0 };
    private int drawnFrames;

    /// <summary>Only a game that is drawn needs meshes. They are begun after the first picture, which must not wait for them.</summary>
    void IVisual.Submit(RenderQueue queue)
    {
        if (++drawnFrames != 2)
            return;
        Game.BodyMeshes.Prepare(Game.Outfits.Player, BodyMeshes.DetailAt(queue.Quality, BodyDetail.Menu));
        Game.BodyMeshes.Prepare(Game.Outfits.Player, BodyMeshes.DetailAt(queue.Quality, BodyDetail.Match));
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
        game.ScreenNavigation.LoadMain();

        // The splash melts into the menu. The loading picture would only flash between the two.
        void Uncover(Scene menu)
        {
            game.OnSceneLoaded -= Uncover;
            game.Navigation.Loading?.IsEnabled = false;
            if (game.Navigation.TopLayer is not IntroScreen)
                FadeOver(menu);
        }
    }

    private static void FadeOver(Scene menu)
    {
        var cover = new SplashPicture();
        var view = menu.Add(new WidgetView(cover, UiDepth.Loading));
        view.StartTask(Fade());

        IEnumerator<Wait> Fade()
        {
            yield return Wait.For(FirstFrames.Animate(menu.App.Clock, FadeSeconds, share => cover.Alpha = 1 - share));
            view.Destroy();
        }
    }
}
