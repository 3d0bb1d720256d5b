/*
 * Packs a frame's camera, light and quality values into 256 bytes, which QueueDrawer copies as
 * they are into a uniform buffer. The order of the properties is the layout, so a change here
 * needs the same change in the shader's block.
 */
using System.Runtime.InteropServices;

namespace Vantaro.Desktop;

/// <summary>The block of shared/frame.glsl, as it lies in memory: each vector with the number that follows it there.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly struct FrameUniforms(RenderQueue queue, Lighting lighting, Matrix4x4 viewProjection, float time)
{
    public Matrix4x4 ViewProjection { get; } = viewProjection;
    public Matrix4x4 ShadowProjection { get; } = lighting.ShadowProjection();
    public Vector4 Eye { get; } = new(queue.Camera.Position, time);
    /// <summary>
    /// The direction must not be zero, which can't be normalized. The fourth number is the width of
    /// a shadow texel, 1/1024 for a map of 1024; the lower bound of 1 avoids a division by zero.
    /// </summary>
    public Vector4 KeyDirection { get; } = new(Vector3.Normalize(lighting.KeyDirection), 1f / Math.Max(queue.Quality.ShadowSize, 1));
    public Vector4 Key { get; } = new(lighting.KeyColor.Linear * lighting.KeyStrength, lighting.Vignette);
    public Vector4 Sky { get; } = new(lighting.SkyColor.Linear * lighting.AmbientStrength, lighting.HazePerMetre);
    public Vector4 Ground { get; } = new(lighting.GroundColor.Linear * lighting.AmbientStrength, lighting.BackdropBlur);
    public Vector4 RimDirection { get; } = new(Vector3.Normalize(lighting.RimDirection), 1 / queue.PixelSize.X);
    public Vector4 Rim { get; } = new(lighting.RimColor.Linear * lighting.RimStrength, 1 / queue.PixelSize.Y);
    public Vector4 Haze { get; } = new(lighting.HazeColor.Linear, 0);
}
