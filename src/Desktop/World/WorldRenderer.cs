/*
 * Renders each frame in two stages: first the offscreen views that the world shows, then the world
 * itself. Draw fills a queue from the scene and the kept objects, and filling refreshes each view
 * found in it, which may fill further queues in turn. The world goes straight to the window when
 * it needs neither scaling nor multisampling, otherwise through an offscreen target that is
 * stretched to the window. Resources that are no longer used are swept at a scene change and at
 * regular intervals.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Vantaro.Desktop;

/// <summary>Draws the 3D part of a frame into the window, and the offscreen views that are due into their textures.</summary>
public sealed class WorldRenderer : IDisposable
{
    private const int FramesBetweenSweeps = 600;

    private readonly GL gl;
    private readonly QueueDrawer drawer;
    private readonly Blur blur;
    private readonly RenderTarget worldTarget;
    private readonly GpuTexture worldPicture;
    private readonly GpuCache<ViewTexture, RenderTarget> viewTargets;
    /// <summary>
    /// A queue stays out of the stack while its views are drawn, so nested views take others. A
    /// world that shows a view that shows another view needs three.
    /// </summary>
    private readonly Stack<RenderQueue> spareQueues = [];
    private readonly HashSet<ViewTexture> viewsOfThisFrame = [];
    private readonly WholeGame subject = new();
    private Scene? lastScene;
    private int framesToSweep;
    /// <summary>
    /// Shared by the world and its views, so that they move in step. Photograph uses the time of
    /// the last Draw.
    /// </summary>
    private float time;

    public WorldRenderer(GL gl, ContentFiles content, GraphicsQuality? quality)
    {
        this.gl = gl;
        Quality = quality ?? GraphicsQuality.For(gl.GetStringS(StringName.Renderer), Environment.ProcessorCount);
        Textures = new(gl, content, Quality);
        var shaders = new ShaderLibrary(gl, content.PathOf("shaders"), Quality);
        drawer = new(gl, shaders, Textures, Quality);
        blur = new(gl, shaders, Textures);
        worldTarget = new(gl, Quality.Samples);
        worldPicture = new(gl);
        // A picture that is drawn only once can afford smooth edges on any machine.
        viewTargets = new(view => new(gl, view.IsLive ? Quality.Samples : GraphicsQuality.High.Samples));
    }

    public GraphicsQuality Quality { get; }
    public TextureStore Textures { get; }

    /// <summary>Leaves the window's framebuffer bound, with depth test, culling and blending off.</summary>
    public void Draw(App app)
    {
        FreeUnused(app.Scene);
        viewsOfThisFrame.Clear();
        subject.App = app;
        // Starts again every hour, before a float gets too coarse for smooth motion.
        time = (float)(app.Clock.Time % 3600);

        var screen = app.Screen;
        // The shorter side is limited, so portrait windows count alike. With 1080 lines at most, a
        // window of 3840 by 2160 gets a scale of 0.5 and is drawn at 1920 by 1080.
        var scale = MathF.Min(1, (float)Quality.MaxLines / Math.Min(screen.Width, screen.Height));
        // This also draws the views, which must have their pictures before the world is drawn with
        // them.
        var queue = Fill(subject, app.Scene.Camera, Vector2.Round(screen.Size * scale));
        var isDirect = queue.Items.IsEmpty || (scale == 1 && Quality.Samples == 1);
        drawer.Draw(queue, app.Scene.Lighting, time, isDirect ? null : worldTarget, isTopDown: false);
        spareQueues.Push(queue);
        if (!isDirect)
            StretchToWindow(screen);

        // Drawing views and stretching bind other framebuffers, so the window is bound again for
        // whatever draws next.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)screen.Width, (uint)screen.Height);
    }

    /// <summary>Draws a view and reads its picture back.</summary>
    public SKBitmap Photograph(ViewTexture view)
    {
        // Lets a live view be drawn again even if this frame already did so. A view that isn't
        // live is still drawn only if its version has changed.
        viewsOfThisFrame.Clear();
        Refresh(view);
        var bitmap = new SKBitmap(view.Width, view.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Textures.CopyOf(view).Framebuffer);
        // OpenGL reads the bottom row first and the bitmap starts with its top row. Views are
        // drawn top down, so the rows already match.
        gl.ReadPixels(0, 0, (uint)view.Width, (uint)view.Height, PixelFormat.Rgba, PixelType.UnsignedByte, bitmap.GetPixelSpan());
        return bitmap;
    }

    public void Dispose()
    {
        drawer.Dispose();
        blur.Dispose();
        worldTarget.Dispose();
        worldPicture.Dispose();
        viewTargets.Dispose();
        Textures.Dispose();
    }

    private RenderQueue Fill(IVisual visual, Camera camera, Vector2 size)
    {
        var queue = spareQueues.TryPop(out var spare) ? spare : new RenderQueue(Quality);
        queue.Fill(visual, camera, size);
        foreach (var view in queue.Views)
            Refresh(view);
        return queue;
    }

    private void Refresh(ViewTexture view)
    {
        var picture = Textures.CopyOf(view);
        // The view is entered before its queue is filled. One that shows itself therefore stops
        // here the second time and appears with its earlier picture, and one seen in several
        // places is drawn once.
        if (!viewsOfThisFrame.Add(view) || (!view.IsLive && picture.Version == view.Version))
            return;

        var queue = Fill(view.Subject, view.Camera, new(view.Width, view.Height));
        var target = viewTargets.Get(view);
        drawer.Draw(queue, view.Lighting, time, target, isTopDown: true);
        spareQueues.Push(queue);
        // Drawing goes to a separate target and is copied afterwards, so a view can use its own
        // earlier picture while the new one is made.
        target.CopyTo(picture);
        if (view.IsBlurred)
            blur.Apply(picture);
        else if (view.IsLive)
            picture.DropMipmaps();
        else
            picture.MakeMipmaps(Quality);
        picture.Version = view.Version;
    }

    private void StretchToWindow(Screen screen)
    {
        // The copy is made at the target's own size first, because OpenGL can't scale a
        // multisampled source in a blit.
        worldTarget.CopyTo(worldPicture);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, worldPicture.Framebuffer);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        var filter = worldPicture.Width == screen.Width ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear;
        gl.BlitFramebuffer(0, 0, worldPicture.Width, worldPicture.Height, 0, 0, screen.Width, screen.Height,
            ClearBufferMask.ColorBufferBit, filter);
    }

    /// <summary>A scene change starts a new count, so what only the old scene used is gone at the next sweep.</summary>
    private void FreeUnused(Scene scene)
    {
        // At a scene change the count is skipped and the sweep comes at once, as it does on the
        // first frame. Otherwise each 600th frame sweeps.
        if (scene == lastScene && --framesToSweep > 0)
            return;
        lastScene = scene;
        framesToSweep = FramesBetweenSweeps;
        drawer.Sweep();
        Textures.Sweep();
        viewTargets.Sweep();
    }

    /// <summary>
    /// Lets the whole game be filled into a queue like a view's subject. App must be set before
    /// each fill, which Draw does.
    /// </summary>
    private sealed class WholeGame : IVisual
    {
        public App App { get; set; } = null!;

        public void Submit(RenderQueue queue)
        {
            queue.AddChildrenOf(App.Scene);
            queue.AddChildrenOf(App.Kept);
        }
    }
}
