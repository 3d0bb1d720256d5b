/*
 * Records the widgets as quads and draws them batch by batch into the window's own framebuffer.
 * Draw has the canvas turn the interface into a list, looks up the texture of each batch, and only
 * then sets OpenGL's state, uploads the vertices and draws. Recording fills the same atlas that
 * batches without a picture sample. The vertex array set up in the constructor remembers the
 * vertex layout and the index buffer, so binding it brings both back.
 */
using Silk.NET.OpenGL;
using Texture = Vantaro.Engine.Texture;

namespace Vantaro.Desktop;

/// <summary>Draws a game's widgets over what is in the window.</summary>
public sealed unsafe class UiRenderer : IDisposable
{
    private readonly GL gl;
    private readonly Func<Texture, uint> handleOf;
    private readonly UiAtlas atlas;
    private readonly Canvas canvas;
    private readonly UiProgram quadProgram;
    private readonly UiProgram plainProgram;
    private readonly uint vertexArray;
    private readonly uint vertexBuffer;
    private readonly uint indexBuffer;
    private readonly List<uint> batchTextures = [];
    private int indexedQuads;

    public UiRenderer(GL gl, ContentFiles content, Func<Texture, uint> handleOf)
    {
        this.gl = gl;
        this.handleOf = handleOf;
        atlas = new UiAtlas(gl);
        canvas = new Canvas(atlas);
        quadProgram = new UiProgram(gl, content, "quad");
        plainProgram = new UiProgram(gl, content, "plain");
        vertexArray = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        DescribeVertices();
    }

    public void Draw(App app)
    {
        var list = Record(app.Ui);
        if (list.Batches.IsEmpty)
            return;

        // Asking for a picture may draw it, which changes OpenGL's state.
        batchTextures.Clear();
        // Runs parallel to the batches: the handle at an index belongs to the batch at that index.
        foreach (var batch in list.Batches)
            batchTextures.Add(batch.Picture is null ? atlas.Handle : handleOf(batch.Picture));

        SetState(app.Screen);
        Upload(list.Vertices);
        for (var index = 0; index < list.Batches.Length; index++)
            DrawBatch(list.Batches[index], batchTextures[index], app.Screen);
        // The scissor test also limits clears, so leaving it on would cut off a later one.
        gl.Disable(EnableCap.ScissorTest);
        gl.BindVertexArray(0);
    }

    public void Dispose()
    {
        quadProgram.Dispose();
        plainProgram.Dispose();
        atlas.Dispose();
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
        gl.DeleteVertexArray(vertexArray);
    }

    /// <summary>A full atlas is emptied of what earlier frames needed; when this frame alone is too much for it, it grows.</summary>
    private DrawList Record(UserInterface ui)
    {
        gl.ActiveTexture(TextureUnit.Texture0);
        ui.Draw(canvas);
        // The first retry only empties the atlas; the second and third also let it grow. Each one
        // records the interface anew, because the list must match what the atlas holds now. After
        // the third the list is used even if the atlas is still full.
        for (var attempt = 0; atlas.IsFull && attempt < 3; attempt++)
        {
            atlas.Clear(grows: attempt > 0);
            ui.Draw(canvas);
        }
        return canvas.List;
    }

    private void SetState(Screen screen)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)screen.Width, (uint)screen.Height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.ScissorTest);
        gl.Enable(EnableCap.Blend);
        // Expects colours already multiplied by their alpha: white at half strength is (0.5, 0.5,
        // 0.5, 0.5) and keeps half of what lies behind it.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.ActiveTexture(TextureUnit.Texture0);
    }

    private void Upload(ReadOnlySpan<UiVertex> vertices)
    {
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StreamDraw);
        if (vertices.Length / 4 <= indexedQuads)
            return;

        // The index pattern depends only on the number of quads, so it is rebuilt only when a
        // frame has more than it covers, and then for twice as many: 20,000 vertices are 5,000
        // quads and make room for 10,000. Quad 1 gets the indices 4, 5, 6, 4, 6, 7.
        indexedQuads = Math.Max(4096, vertices.Length / 2);
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        var indices = new int[indexedQuads * 6];
        for (var index = 0; index < indices.Length; index++)
            indices[index] = index / 6 * 4 + corners[index % 6];
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    private void DrawBatch(in UiBatch batch, uint texture, Screen screen)
    {
        var (min, max) = (Vector2.Round(batch.Clip.Rect.Min), Vector2.Round(batch.Clip.Rect.Max));
        // An inverted clip becomes an empty one; a negative size can't be passed on as an unsigned
        // number.
        var size = Vector2.Max(max - min, Vector2.Zero);
        // OpenGL counts rows from the bottom: in a window 600 high, a clip from 100 to 250 starts
        // at row 350.
        gl.Scissor((int)min.X, screen.Height - (int)max.Y, (uint)size.X, (uint)size.Y);
        (batch.IsPlain ? plainProgram : quadProgram).Use(screen, batch.Clip);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        // The last argument is a byte offset into the bound index buffer: a batch whose first quad
        // is 10 starts at byte 240.
        gl.DrawElements(PrimitiveType.Triangles, (uint)batch.QuadCount * 6, DrawElementsType.UnsignedInt,
            (void*)(batch.FirstQuad * 6 * sizeof(int)));
    }

    private void DescribeVertices()
    {
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        // Has to follow the fields of UiVertex and the shaders' locations 0 to 6. A float takes
        // four bytes and a part of a colour one, which is scaled from 0..255 to 0..1, so the
        // offsets are 0, 8, 16, 24, 40, 48 and 52.
        ReadOnlySpan<(int Count, bool IsColor)> inputs = [(2, false), (2, false), (2, false), (4, false), (2, false), (4, true), (4, true)];
        var (location, offset) = (0u, 0);
        foreach (var (count, isColor) in inputs)
        {
            var type = isColor ? VertexAttribPointerType.UnsignedByte : VertexAttribPointerType.Float;
            gl.EnableVertexAttribArray(location);
            gl.VertexAttribPointer(location++, count, type, isColor, (uint)sizeof(UiVertex), (void*)offset);
            offset += isColor ? count : count * sizeof(float);
        }
        gl.BindVertexArray(0);
    }
}
