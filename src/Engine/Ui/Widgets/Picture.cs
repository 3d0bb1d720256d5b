namespace Vantaro.Engine;

/// <summary>A texture stretched over its area: a figure of an off-screen view, a blurred still, a painting.</summary>
public class Picture(Texture? texture = null, float radius = 0) : Widget
{
    public Texture? Texture { get; set; } = texture;
    public float Radius { get; set; } = radius;

    protected override void Draw(Canvas canvas)
    {
        if (Texture is not null)
            canvas.Picture(Texture, Area, Radius);
    }
}
