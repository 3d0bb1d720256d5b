namespace Vantaro.Engine;

/// <summary>A ribbon along the way that its transform has come. It faces the camera, and thins and fades towards its end.</summary>
public sealed class Trail : Component, IVisual
{
    private const int Capacity = 64;

    private readonly (Vector3 Position, float Time)[] points = new (Vector3, float)[Capacity];
    private readonly Material material = new("trail", Blending.Alpha) { IsTwoSided = true };
    private Mesh? mesh;
    private int newest;
    private int count;
    private float now;

    public float Seconds { get; set; } = 0.2f;
    public float Width { get; set; } = 0.05f;
    public Color HeadColor { get; set; } = Color.White;
    public Color TailColor { get; set; } = Color.White;

    /// <summary>A shorter ribbon isn't shown, so that a thing that hardly moves has none.</summary>
    public float MinLength { get; set; }

    /// <summary>A longer way in one frame is a jump: the ribbon starts anew there.</summary>
    public float MaxStep { get; set; } = 1.5f;

    /// <summary>When off, the ribbon stays behind and fades.</summary>
    public bool IsEmitting { get; set; } = true;

    /// <summary>After all that moves things.</summary>
    protected internal override int Order => int.MaxValue;

    public void Clear() => count = 0;

    protected override void OnEnable() => Clear();

    protected override void LateUpdate()
    {
        now += App.Clock.Delta;
        // The last point that is too old stays, so that the ribbon can end between two points.
        while (count > 1 && AgeOf(count - 2) >= Seconds)
            count--;
        if (IsEmitting && App.Clock.Delta > 0)
            Record(Transform.Position);
    }

    public void Submit(RenderQueue queue)
    {
        if (count < 2 || Seconds <= 0 || Vector3.Distance(PointAt(0), PointAt(count - 1)) <= MinLength)
        {
            queue.Expect(material);
            return;
        }

        mesh ??= Mesh.ForQuads(Capacity);
        var vertices = mesh.Edit();
        var (left, right) = EdgesAt(0, queue.Camera.Position);
        for (var i = 1; i < count; i++)
        {
            var quad = vertices[(4 * (i - 1))..];
            (quad[0], quad[1]) = (left, right);
            (left, right) = EdgesAt(i, queue.Camera.Position);
            (quad[2], quad[3]) = (right, left);
        }
        mesh.CommitQuads(count - 1);
        queue.Add(mesh, material, Matrix4x4.Identity);
    }

    private void Record(Vector3 position)
    {
        if (count > 0 && (Vector3.Distance(position, PointAt(0)) > MaxStep || AgeOf(0) > Seconds))
            Clear();

        // In quick or slowed frames the newest point moves on instead, or the points would run out before the ribbon's end.
        if (count < 2 || AgeOf(1) - AgeOf(0) >= Seconds / (Capacity - 3))
        {
            newest = (newest + 1) % Capacity;
            count = Math.Min(count + 1, Capacity);
        }
        points[newest] = (position, now);
    }

    private (Vertex Left, Vertex Right) EdgesAt(int index, Vector3 eye)
    {
        var position = PointAt(index);
        var age = AgeOf(index);
        if (index > 0 && age > Seconds && AgeOf(index - 1) < Seconds)
            position = Vector3.Lerp(position, PointAt(index - 1), (age - Seconds) / (age - AgeOf(index - 1)));

        var life = Math.Clamp(1 - age / Seconds, 0, 1);
        var across = Vector3.Cross(PointAt(Math.Max(index - 1, 0)) - PointAt(Math.Min(index + 1, count - 1)), eye - position);
        across *= Width / 2 * float.Lerp(0.25f, 1, life) / MathF.Max(across.Length(), 1e-6f);
        var color = Color.Lerp(HeadColor, TailColor, MathF.Min(1, 6 * (1 - life)));
        color = color with { A = color.A * MathF.Min(1, 1.4f * life) };
        return (new(position - across, Vector3.UnitY) { Color = color, Uv = new(life, 0) },
            new(position + across, Vector3.UnitY) { Color = color, Uv = new(life, 1) });
    }

    private Vector3 PointAt(int index) => points[(newest - index + Capacity) % Capacity].Position;

    private float AgeOf(int index) => now - points[(newest - index + Capacity) % Capacity].Time;
}
