namespace Vantaro;

/// <summary>A square, living picture of the ball machine's head on a clear ground, where a panel would show an opponent.</summary>
public sealed class BallMachinePortrait : GameComponent
{
    private const int Pixels = 400;

    private static readonly Vector3 Middle = new(0, BallMachineController.HeadHeight + 0.02f, 0);

    private readonly OffscreenView view;

    public BallMachinePortrait(Game game)
    {
        view = Add(new OffscreenView(Pixels, Pixels) { IsLive = true });
        view.Camera.DesignAspect = 0;
        view.Camera.Place(Middle + new Vector3(0, 0.25f, 2), Middle, 20);
        var studio = game.Config.Get<LightingPresets>().Studio;
        view.Lighting = studio with { Background = Color.Clear, ShadowCenter = Middle, ShadowRadius = 1 };
        var machine = view.Add(new BallMachineController());
        machine.Show();
        machine.PointAt(Middle + new Vector3(0.6f, 0, 2));
    }

    public Texture Texture => view.Texture;
}
