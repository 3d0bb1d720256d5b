namespace Vantaro.Engine;

/// <summary>A little stage beside the scene: its children are seen only in its texture, such as a character in a panel.</summary>
public sealed class OffscreenView : Component, IVisual, IStage
{
    public OffscreenView(int width, int height) => Texture = new(width, height, new ChildrenOf(this));

    public ViewTexture Texture { get; }
    public Camera Camera => Texture.Camera;

    public Lighting Lighting
    {
        get => Texture.Lighting;
        set => Texture.Lighting = value;
    }

    /// <summary>A live view is drawn in every frame, any other once, and again after <see cref="Redraw"/>.</summary>
    public bool IsLive
    {
        get => Texture.IsLive;
        set => Texture.IsLive = value;
    }

    public void Redraw() => Texture.Redraw();

    void IVisual.Submit(RenderQueue queue) => queue.AddView(Texture);
}

/// <summary>All that is seen below a component.</summary>
public sealed class ChildrenOf(Component parent) : IVisual
{
    public void Submit(RenderQueue queue) => queue.AddChildrenOf(parent);
}
