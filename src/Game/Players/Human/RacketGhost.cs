namespace Vantaro;

/// <summary>A backhand is struck in front of the body. So during a swing the blade shines through the player, as the ball does.</summary>
public sealed class RacketGhost(PlayerBody body) : GameComponent, IVisual
{
    /// <summary>It is drawn so much nearer to the camera, or the real blade and the hand would count as covering it.</summary>
    private const float Lead = 0.12f;

    private const float Flatness = 0.2f;

    private static readonly Matrix4x4 BladeAtRest = Matrix4x4.CreateScale(new Vector3(1, 1.08f, Flatness) * RacketGrip.BladeRadius)
        * Kinematics.Map(Vector3.UnitY, Vector3.UnitZ, RacketGrip.Tip, RacketGrip.Face);

    private readonly Material ghost = new("ghost", Blending.ShineThrough);
    private Mesh? sphere;

    public void Submit(RenderQueue queue)
    {
        queue.Expect(ghost);
        if (!body.Motion.IsFollowingThrough)
            return;
        sphere ??= new MeshBuilder().Sphere(Vector3.Zero, 1).Build();
        var world = BladeAtRest * body.Motion.Bones[(int)Joint.HandR] * Matrix4x4.CreateFromQuaternion(body.Motion.Travel.Facing);
        world.Translation = body.Rubber + (queue.Camera.Position - body.Rubber).Normalized() * Lead;
        queue.Add(sphere, ghost, world);
    }
}
