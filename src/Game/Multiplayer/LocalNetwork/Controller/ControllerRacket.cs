namespace Vantaro;

/// <summary>The player's racket, larger than life, as a controller turns it: about its handle, the forehand rubber in view.</summary>
public sealed class ControllerRacket : GameComponent, IVisual
{
    private static readonly Matrix4x4 InHand
        = Matrix4x4.CreateTranslation(0, 0.12f, 0) * Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateScale(1.8f);

    private RacketFigure figure = null!;

    public void Submit(RenderQueue queue) => figure.Submit(queue, InHand * Transform.Matrix);

    protected override void OnCreate()
    {
        figure = new(Game);
        figure.Dress(Game.Outfits.Player);
    }
}
