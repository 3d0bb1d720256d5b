namespace Vantaro.Engine;

/// <summary>A small, blurred picture of the scene to lay behind a dialog. It is taken once each time that this is switched on.</summary>
public sealed class BlurredStill : Component, IVisual
{
    private const int Lines = 180;

    private ViewTexture? texture;

    /// <summary>There from when the component is in a scene.</summary>
    public ViewTexture Texture => texture ??= new(Lines, Lines, new ChildrenOf(App.Scene)) { IsBlurred = true };

    protected override void OnEnable() => Texture.Redraw();

    void IVisual.Submit(RenderQueue queue)
    {
        Texture.Camera = App.Scene.Camera;
        Texture.Lighting = App.Scene.Lighting;
        Texture.Resize((int)(Lines * App.Screen.Aspect), Lines);
        queue.AddView(Texture);
    }
}
