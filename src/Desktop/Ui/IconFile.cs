/*
 * Records an SVG file's paths into an SKPicture that can be replayed at any scale. Load goes
 * through the root's direct children in file order, so later paths cover earlier ones, and calls
 * Gradient where a fill links to one. A missing attribute throws if it is read by Text, while
 * opacities default to 1 and a gradient's coordinates to 0.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace Vantaro.Desktop;

/// <summary>Reads the small part of SVG that our icons use: paths filled with a colour or a gradient.</summary>
public static class IconFile
{
    private const string GradientLink = "url(#";

    public static SKPicture Load(string file)
    {
        var elements = XDocument.Load(file).Root!.Elements().ToList();
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(64, 64));
        foreach (var element in elements.Where(element => element.Name.LocalName == "path"))
        {
            var fill = Text(element, "fill");
            // "url(#a)" loses its first five characters and its last, which leaves the id "a".
            // Single throws unless exactly one direct child of the root has that id.
            using var gradient = fill.StartsWith(GradientLink)
                ? Gradient(elements.Single(other => (string?)other.Attribute("id") == fill[GradientLink.Length..^1]))
                : null;
            // Under a shader only the paint's alpha counts, so white serves as carrier for
            // fill-opacity.
            var color = gradient is null ? SKColor.Parse(fill) : SKColors.White;
            var opacity = Alpha(element, "fill-opacity");
            using var paint = new SKPaint { IsAntialias = true, Shader = gradient, Color = color.WithAlpha(opacity) };
            using var path = SKPath.ParseSvgPathData(Text(element, "d"));
            canvas.DrawPath(path, paint);
        }
        return recorder.EndRecording();
    }

    private static SKShader Gradient(XElement element)
    {
        // No positions are passed on, so Skia spaces the colours evenly: three stops lie at 0, 0.5
        // and 1.
        var colors = element.Elements()
            .Select(stop => SKColor.Parse(Text(stop, "stop-color")).WithAlpha(Alpha(stop, "stop-opacity")))
            .ToArray();
        return element.Name.LocalName == "radialGradient"
            ? SKShader.CreateRadialGradient(new(Number("cx"), Number("cy")), Number("r"), colors, SKShaderTileMode.Clamp)
            : SKShader.CreateLinearGradient(
                new(Number("x1"), Number("y1")), new(Number("x2"), Number("y2")), colors, SKShaderTileMode.Clamp);

        float Number(string name) => (float?)element.Attribute(name) ?? 0;
    }

    private static string Text(XElement element, string name)
        => (string?)element.Attribute(name) ?? throw new InvalidDataException($"An icon's {element.Name.LocalName} has no {name}.");

    /// <summary>
    /// An opacity of 0.5 gives 127.5, rounded to 128; a missing one gives 255.
    /// </summary>
    private static byte Alpha(XElement element, string name) => (byte)MathF.Round(255 * ((float?)element.Attribute(name) ?? 1));
}
