namespace Vantaro.Engine;

/// <summary>How much is spent on the 3D picture. Chosen once, at the start.</summary>
/// <param name="Samples">Samples a pixel: more than one smooth the edges.</param>
/// <param name="MaxLines">A window with more pixels on its shorter side shows the world stretched; the interface stays sharp.</param>
/// <param name="ShadowSize">The side of the shadow map; with 0, dark spots stand in for shadows.</param>
/// <param name="HasAtmosphere">Whether large see-through things that only set the mood, such as beams of light, are drawn.</param>
public sealed record GraphicsQuality(string Name, int Samples, int MaxLines, int ShadowSize, bool HasAtmosphere)
{
    private const int CoresForShadows = 6;

    public static GraphicsQuality High { get; } = new("high", 4, 2160, 2048, true);
    public static GraphicsQuality Low { get; } = new("low", 1, 720, 1024, true);
    public static GraphicsQuality Lowest { get; } = new("lowest", 1, 432, 0, false);

    public bool HasShadows => ShadowSize > 0;

    public static GraphicsQuality? Named(string name)
        => Array.Find([High, Low, Lowest], quality => quality.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>Any graphics card manages the best level. Without one, the processor's cores decide.</summary>
    public static GraphicsQuality For(string rendererName, int cores)
    {
        string[] softwareRenderers = ["llvmpipe", "softpipe", "swrast", "SwiftShader", "Software", "Basic Render"];
        if (!softwareRenderers.Any(name => rendererName.Contains(name, StringComparison.OrdinalIgnoreCase)))
            return High;
        return cores >= CoresForShadows ? Low : Lowest;
    }
}
