/*
 * Turns a render queue into draw calls, into the window or a render target. Draw uploads the
 * frame's uniforms, fills the shadow map, clears the target, draws the items in the queue's order
 * and then tries out the materials expected later. Meshes are copied to the graphics card on first
 * use, and Sweep frees the copies that went unused since the sweep before. The methods share
 * OpenGL's global state: each item sets what it needs, and RestoreState puts back the defaults at
 * the end.
 */
using Silk.NET.OpenGL;

namespace Vantaro.Desktop;

/// <summary>Draws a filled queue: first its shadows, then its items.</summary>
internal sealed unsafe class QueueDrawer(GL gl, ShaderLibrary shaders, TextureStore textures, GraphicsQuality quality) : IDisposable
{
    private readonly GpuCache<Mesh, GpuMesh> meshes = new(mesh => new(gl, mesh));
    private readonly ShadowMap? shadowMap = quality.HasShadows ? new(gl, quality.ShadowSize) : null;
    private readonly uint frameBuffer = gl.GenBuffer();
    private readonly HashSet<(string Surface, Blending Blending)> triedOut = [];

    /// <param name="target">None for the window.</param>
    /// <param name="isTopDown">For a texture, whose first row is its top one.</param>
    public void Draw(RenderQueue queue, Lighting lighting, float time, RenderTarget? target, bool isTopDown)
    {
        // Turning the picture upside down happens after projection, by negating y. This also
        // reverses the winding of every triangle, which is why the front face changes with it
        // below.
        var viewProjection = queue.Camera.ViewProjection(queue.PixelSize.X / queue.PixelSize.Y)
            * Matrix4x4.CreateScale(1, isTopDown ? -1 : 1, 1);
        var frame = new FrameUniforms(queue, lighting, viewProjection, time);
        // The programs never choose a binding for their uniform block, so it has OpenGL's default
        // of 0, the same as here.
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, frameBuffer);
        gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(FrameUniforms), &frame, BufferUsageARB.StreamDraw);
        gl.Disable(EnableCap.ScissorTest);
        gl.Enable(EnableCap.DepthTest);
        // Also turns depth writing on, without which neither the shadow map's depth nor the
        // target's would be cleared.
        SetBlending(Blending.Opaque);
        // Has to come before Clear, since it leaves its own framebuffer and viewport in force,
        // which Clear replaces.
        DrawShadows(queue, lighting, frame.ShadowProjection);

        Clear(target, (int)queue.PixelSize.X, (int)queue.PixelSize.Y, lighting.Background);
        gl.FrontFace(isTopDown ? FrontFaceDirection.CW : FrontFaceDirection.Ccw);
        DrawItems(queue.Items, viewProjection);
        TryOut(queue.Expected);
        RestoreState();
    }

    public void Sweep() => meshes.Sweep();

    public void Dispose()
    {
        meshes.Dispose();
        shadowMap?.Dispose();
        gl.DeleteBuffer(frameBuffer);
    }

    private void DrawShadows(RenderQueue queue, Lighting lighting, in Matrix4x4 projection)
    {
        if (shadowMap is null || queue.Items.IsEmpty)
            return;

        shadowMap.BeginDrawing();
        gl.Enable(EnableCap.CullFace);
        gl.Enable(EnableCap.PolygonOffsetFill);
        // Pushes the stored depth away from the light, the more the steeper a surface is to it, so
        // that a lit surface doesn't shadow itself.
        gl.PolygonOffset(1.6f, 0);
        foreach (ref readonly var item in queue.Items)
        {
            // The radius is tested here, after the map was cleared, so that without one the map is
            // empty and all is lit, rather than keeping an earlier frame's shadows.
            if (lighting.ShadowRadius <= 0 || !item.Material.CastsShadow || !item.IsInView(projection))
                continue;
            Place("depth", item);
            meshes.Get(item.Mesh).Draw(item.Instances);
        }
        gl.Disable(EnableCap.PolygonOffsetFill);
        shadowMap.BindForReading();
    }

    private void Clear(RenderTarget? target, int width, int height, Color color)
    {
        if (target is null)
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        else
            target.Bind(width, height);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        // Multiplied by alpha like everything blended over it: a red of 0.8 at alpha 0.5 is
        // cleared to 0.4.
        gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    /// <summary>A driver finishes a shader only when it first draws with it, be it a triangle without an area.</summary>
    private void TryOut(ReadOnlySpan<Material> materials)
    {
        foreach (var material in materials)
        {
            // Draws each pair of surface and blending once, with a triangle whose corners are all
            // the same vertex, so no pixel changes. Having neither bones nor instances, it
            // prepares only the plain variant of the program. The mesh is new each time, so a
            // sweep later frees its copy.
            if (triedOut.Add((material.Surface, material.Blending)))
                DrawItem(new RenderItem(new Mesh([default], [0, 0, 0]), material, Matrix4x4.Identity, null, null));
        }
    }

    private void DrawItems(ReadOnlySpan<RenderItem> items, in Matrix4x4 viewProjection)
    {
        for (var i = 0; i < items.Length; i++)
        {
            // True at the first see-through item and at one that follows another kind: for opaque,
            // see-through, see-through it is true only at index 1.
            if (items[i].Material.Blending == Blending.SeeThrough && (i == 0 || items[i - 1].Material.Blending != Blending.SeeThrough))
                DrawDepthOnly(items[i..]);
            if (items[i].IsInView(viewProjection))
                DrawItem(items[i]);
        }
    }

    /// <summary>
    /// A depth pre-pass, after which only the nearest of these surfaces is blended in each pixel. It lies a hair behind them:
    /// a driver may round the same corner differently in each program.
    /// </summary>
    private void DrawDepthOnly(ReadOnlySpan<RenderItem> items)
    {
        SetBlending(Blending.Opaque);
        gl.Enable(EnableCap.CullFace);
        // A cutout item drawn just before may have left this on.
        gl.Disable(EnableCap.SampleAlphaToCoverage);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(0, 4);
        // Only depth is written here; the colours follow when DrawItem draws the items.
        gl.ColorMask(false, false, false, false);
        foreach (ref readonly var item in items)
        {
            Place("hull", item);
            meshes.Get(item.Mesh).Draw(item.Instances);
        }
        gl.ColorMask(true, true, true, true);
        gl.Disable(EnableCap.PolygonOffsetFill);
    }

    private void DrawItem(in RenderItem item)
    {
        Place(item.Material.Surface, item).Apply(item.Material, textures);
        SetBlending(item.Material.Blending);
        Switch(EnableCap.CullFace, !item.Material.IsTwoSided);
        // Lets alpha decide how many of a pixel's samples are covered, which softens cut edges
        // without blending or sorting.
        Switch(EnableCap.SampleAlphaToCoverage, item.Material.Blending == Blending.Cutout);
        meshes.Get(item.Mesh).Draw(item.Instances);
    }

    /// <summary>
    /// Picks the program variant by whether the item has bones or instances, and returns it in use,
    /// so that the caller can go on to set material uniforms.
    /// </summary>
    private ShaderProgram Place(string surface, in RenderItem item)
    {
        var program = shaders.Get(surface, item.Bones is not null, item.Instances is not null);
        program.Use();
        program.Place(item);
        return program;
    }

    /// <summary>
    /// Solid kinds write depth; blended ones only test against it, so they don't hide each other.
    /// ShineThrough reverses the test and shows only where something nearer has been drawn.
    /// Additive keeps all of the colour behind it, while alpha adds up the same way for every kind.
    /// </summary>
    private void SetBlending(Blending blending)
    {
        var isSolid = blending is Blending.Opaque or Blending.Cutout;
        Switch(EnableCap.Blend, !isSolid);
        gl.DepthMask(isSolid);
        gl.DepthFunc(blending == Blending.ShineThrough ? DepthFunction.Greater : DepthFunction.Lequal);
        var behind = blending == Blending.Additive ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha;
        gl.BlendFuncSeparate(BlendingFactor.One, behind, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>
    /// Blending goes off and depth writing on, so a later clear of the depth still works.
    /// </summary>
    private void RestoreState()
    {
        SetBlending(Blending.Opaque);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.SampleAlphaToCoverage);
        gl.FrontFace(FrontFaceDirection.Ccw);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindVertexArray(0);
    }

    private void Switch(EnableCap capability, bool isOn)
    {
        if (isOn)
            gl.Enable(capability);
        else
            gl.Disable(capability);
    }
}
