namespace Vantaro.Engine;

/// <summary>What widgets draw on, in their own units. Their place, scale, rotation, colour and clip are applied here.</summary>
public sealed partial class Canvas(IAtlas atlas)
{
    /// <summary>A half size so large that the box's edge never cuts the quad.</summary>
    private const float Endless = 4096;

    /// <summary>A plain fill that is smaller saves less with its simpler shader than a draw call of its own costs.</summary>
    private const float AreaWorthABatch = 200 * 200;

    private UserInterface ui = null!;
    private float pixelsPerUnit;
    private Matrix3x2 toPixels;
    private Color tint;

    /// <summary>Pixels for one unit of the widget that is being drawn.</summary>
    private float scale;

    public DrawList List { get; } = new();

    internal UiClip Clip { get; set; }

    private static Vector4 Uncut => new(Endless, Endless, 0, 0);

    /// <summary>Neither scaled nor turned, so that texels can meet pixels exactly.</summary>
    private bool IsUpright => toPixels.M11 == pixelsPerUnit && toPixels.M22 == pixelsPerUnit && toPixels.M12 == 0;

    public void Fill(Rect rect, Color color) => Gradient(rect, color, color);

    public void Gradient(Rect rect, Color from, Color to, bool isSideways = false)
        => Shape(rect, new BoxStyle(from, to) { IsSideways = isSideways }, 0);

    public void Disc(Vector2 center, float radius, Color color)
        => Box(Rect.Around(center, new Vector2(2 * radius)), new BoxStyle(color, radius));

    /// <param name="sink">How far the box is pressed down towards its lip.</param>
    public void Box(Rect rect, in BoxStyle style, float sink = 0)
    {
        var outline = new BoxStyle(default, style.Radius) { BottomRadius = style.BottomRadius };
        var foot = rect.Moved(0, style.LipDepth);
        if (style.ShadowSize > 0)
            Shape(foot.Moved(0, style.ShadowDrop), outline with { Top = style.Shadow, Bottom = style.Shadow }, style.ShadowSize);
        if (style.LipDepth > 0)
            Shape(foot, outline with { Top = style.Lip, Bottom = style.Lip }, 0);

        rect = rect.Moved(0, sink);
        Shape(rect, style, 0);
        if (style.Sheen <= 0)
            return;
        var gleam = new Rect(rect.X + 8, rect.Y + 6, rect.Width - 16, rect.Height * 0.36f);
        Shape(gleam, new BoxStyle(Color.White.Faded(style.Sheen), Color.White.Faded(style.Sheen / 8), Math.Max(0, style.Radius - 6)), 0);
    }

    /// <summary>A texture, such as what an off-screen view has drawn, with rounded corners.</summary>
    public void Picture(Texture picture, Rect rect, float radius = 0)
        => Shape(rect, new BoxStyle(Color.White, radius), 0, picture);

    internal void Begin(UserInterface owner)
    {
        ui = owner;
        pixelsPerUnit = owner.PixelsPerUnit;
        var screen = new Rect(Vector2.Zero, owner.Size * pixelsPerUnit);
        Clip = new UiClip(screen, screen, default);
        List.Clear();
    }

    internal void Enter(Matrix3x2 toScreen, Color color)
    {
        toPixels = toScreen * Matrix3x2.CreateScale(pixelsPerUnit);
        scale = Math.Max(new Vector2(toPixels.M11, toPixels.M12).Length(), new Vector2(toPixels.M21, toPixels.M22).Length());
        tint = color;
    }

    /// <summary>A clip without melting edges of its own keeps those of the list that it lies in.</summary>
    internal void ClipTo(Rect screenRect, Edges fade)
    {
        var (left, top, right, bottom) = fade;
        var rect = screenRect.Transformed(Matrix3x2.CreateScale(pixelsPerUnit)).Intersect(Clip.Rect);
        Clip = fade == default
            ? Clip with { Rect = rect }
            : new UiClip(rect, rect, new Edges(left * scale, top * scale, right * scale, bottom * scale));
    }

    private void Shape(Rect rect, in BoxStyle style, float blur, Texture? picture = null)
    {
        var reach = rect.Grown(blur / 2 + 1 / scale);
        if (rect.IsEmpty || !IsSeen(reach))
            return;
        var isSharp = IsUpright && blur == 0 && style.Radius == 0;
        if (isSharp)
            reach = rect = Snapped(rect);

        var half = rect.Size / 2;
        var largest = Math.Min(half.X, half.Y);
        var blurred = new Vector2(style.Radius, style.BottomRadius ?? style.Radius) + new Vector2(blur / 4);
        var radii = Vector2.Min(blurred, new Vector2(largest));
        var shape = new Vector4(half, radii.X, radii.Y) * scale;
        var edge = new Vector2(style.LineWidth * scale, Math.Max(blur * scale, 1));
        var first = Pack(style.Top);
        var last = Pack(style.Bottom);
        var line = style.LineWidth > 0 ? Pack(style.Line) : 0;

        Span<UiVertex> quad = stackalloc UiVertex[4];
        for (var corner = 0; corner < 4; corner++)
        {
            var share = CornerShare(corner);
            var point = reach.Min + reach.Size * share;
            var texel = picture is null ? atlas.White : (point - rect.Min) / rect.Size;
            var fill = (style.IsSideways ? share.X : share.Y) == 0 ? first : last;
            quad[corner] = new UiVertex(Vector2.Transform(point, toPixels), texel, (point - rect.Center) * scale, shape, edge, fill, line);
        }
        var isPlain = isSharp && picture is null && style is { LineWidth: 0, BottomRadius: null } && Clip.Fade == default;
        List.AddQuad(quad, Clip, picture, isPlain && rect.Width * rect.Height > AreaWorthABatch);
    }

    /// <summary>Clockwise from the top left.</summary>
    private static Vector2 CornerShare(int corner) => new(corner is 1 or 2 ? 1 : 0, corner < 2 ? 0 : 1);

    private bool IsSeen(Rect rect) => scale > 0 && rect.Transformed(toPixels).Overlaps(Clip.Rect);

    /// <summary>With its edges on whole pixels, so that boxes which touch show no seam. It stays at least one pixel large.</summary>
    private Rect Snapped(Rect rect)
    {
        var origin = toPixels.Translation;
        var min = Vector2.Round(rect.Min * scale + origin);
        var max = Vector2.Max(Vector2.Round(rect.Max * scale + origin), min + Vector2.One);
        return Rect.Between((min - origin) / scale, (max - origin) / scale);
    }

    private uint Pack(Color color)
    {
        var (red, green, blue, alpha) = color * tint;
        var bytes = Vector4.Clamp(new Vector4(red, green, blue, 1) * alpha, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }
}
