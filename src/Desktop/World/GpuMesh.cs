/*
 * Keeps a mesh's vertices and indices on the graphics card and draws them once or as many
 * instances. Draw compares the mesh's version with the one last uploaded and copies the data again
 * only when they differ. The vertex array remembers the inputs and the index buffer, so it must be
 * bound before either upload method runs; Draw sees to that.
 */
using Silk.NET.OpenGL;

namespace Vantaro.Desktop;

/// <summary>A mesh's buffers, which follow its changes.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    /// <summary>
    /// The eight entries of VertexFloats take locations 0 to 7, so the instance's start at 8.
    /// Another vertex member would have to move this too.
    /// </summary>
    private const uint FirstInstanceLocation = 8;

    private readonly GL gl;
    private readonly Mesh mesh;
    private readonly uint vertexArray;
    private readonly uint vertexBuffer;
    private readonly uint indexBuffer;
    private uint instanceBuffer;
    /// <summary>
    /// The mesh version that the buffers hold, or 0 before the first upload.
    /// </summary>
    private int version;

    public GpuMesh(GL gl, Mesh mesh)
    {
        this.gl = gl;
        this.mesh = mesh;
        vertexArray = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        DescribeInputs(0, VertexFloats, sizeof(Vertex), divisor: 0);
    }

    /// <summary>The floats of each member of <see cref="Vertex"/> and <see cref="Instance"/>, in the order of shared/vertex.glsl.</summary>
    private static ReadOnlySpan<byte> VertexFloats => [3, 3, 3, 4, 2, 2, 4, 4];

    private static ReadOnlySpan<byte> InstanceFloats => [4, 4, 4, 4, 4];

    public void Draw(Instance[]? instances)
    {
        gl.BindVertexArray(vertexArray);
        if (version != mesh.Version)
            Upload();

        var count = (uint)mesh.Indices.Length;
        if (instances is null)
        {
            gl.DrawElements(PrimitiveType.Triangles, count, DrawElementsType.UnsignedInt, null);
            return;
        }
        UploadInstances(instances);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, count, DrawElementsType.UnsignedInt, null, (uint)instances.Length);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(vertexArray);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
        gl.DeleteBuffer(instanceBuffer);
    }

    private void Upload()
    {
        // The first upload expects the mesh to stay as it is; a later one shows that it changes,
        // and asks for storage meant for frequent rewriting.
        var usage = version == 0 ? BufferUsageARB.StaticDraw : BufferUsageARB.StreamDraw;
        // The vertex array doesn't remember this binding, and UploadInstances may have left
        // another buffer here. The index buffer needs no binding, as it belongs to the vertex
        // array.
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, mesh.Vertices, usage);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, mesh.Indices, usage);
        version = mesh.Version;
    }

    private void UploadInstances(ReadOnlySpan<Instance> instances)
    {
        // The instance buffer is made at the first instanced draw, so other meshes go without one.
        // It has to be bound before its inputs are described, because each input keeps the buffer
        // bound at that moment.
        if (instanceBuffer == 0)
        {
            instanceBuffer = gl.GenBuffer();
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, instanceBuffer);
            DescribeInputs(FirstInstanceLocation, InstanceFloats, sizeof(Instance), divisor: 1);
        }
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instanceBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, instances, BufferUsageARB.StreamDraw);
    }

    /// <summary>
    /// Gives each entry the next location and packs them without gaps: the vertex counts 3, 3, 3, 4
    /// start at bytes 0, 12, 24 and 36. A divisor of 0 advances an input with each vertex, 1 with
    /// each instance.
    /// </summary>
    private void DescribeInputs(uint location, ReadOnlySpan<byte> floats, int stride, uint divisor)
    {
        var offset = 0;
        foreach (var count in floats)
        {
            gl.EnableVertexAttribArray(location);
            gl.VertexAttribPointer(location, count, VertexAttribPointerType.Float, false, (uint)stride, (void*)offset);
            gl.VertexAttribDivisor(location++, divisor);
            offset += count * sizeof(float);
        }
    }
}
