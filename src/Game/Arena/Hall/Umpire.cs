/*
 * Seats an animated character behind a desk with a small score screen. Desk and screen are shown
 * from the start, but figure and motion stay null until Submit first finds the place in view. From
 * then on LateUpdate advances the motion each frame, and Submit copies its bones and face to the
 * figure when it is visible. Without a Watched target the motion gets no point to look at.
 */
namespace Vantaro;

/// <summary>The umpire at a desk beside the net. The character is made only when a camera first sees the place.</summary>
public sealed class Umpire(Material scorePicture) : Scenery, IVisual
{
    private const float DeskHeight = 0.92f;
    private const float DeskDistance = 0.47f;

    private CharacterFigure? figure;
    private StandingMotion? motion;

    /// <summary>What the umpire's eyes follow; the ball, in a match.</summary>
    public Transform? Watched { get; set; }

    protected override int Order => FrameOrder.Bodies;

    protected override void OnCreate()
    {
        Transform.LocalPosition = Config.UmpirePosition;
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2);
        Show("desk", BuildDesk, new Material("plain"));
        Show("desk screen", BuildScreen, scorePicture);
    }

    protected override void LateUpdate()
    {
        if (motion is null)
            return;
        // The motion works in the umpire's own space, which is turned by a quarter, so the target
        // is converted.
        motion.LookAt = Watched is null ? null : Transform.ToLocal(Watched.Position);
        motion.Update(Game.Clock.Delta);
    }

    void IVisual.Submit(RenderQueue queue)
    {
        // The box is in local space and covers the character, not the whole desk.
        if (!queue.IsInView(new(new(-0.5f, 0, -0.4f), new(0.5f, 1.9f, 0.6f)), Transform.Matrix))
            return;

        figure ??= new(BodyDetail.Match) { Outfit = Game.Outfits.Umpire };
        motion ??= new(Game.Motions, Gesture.Umpire);
        motion.Bones.CopyTo(figure.Bones);
        figure.Face = motion.Face;
        figure.Submit(queue, Game.BodyMeshes, Transform.Matrix);
    }

    private static Mesh BuildDesk() => new MeshBuilder()
        .Paint(Color.Hex(0x24348E), glow: 0.5f).Box(new(0, DeskHeight / 2, DeskDistance), new(0.78f, DeskHeight - 0.02f, 0.4f))
        .Paint(Color.Hex(0xFF5A3C), glow: 0.3f).Box(new(0, 0.03f, DeskDistance), new(0.79f, 0.06f, 0.41f))
        .Paint(Color.Hex(0xC4CAE4), shine: 0.2f).Box(new(0, DeskHeight - 0.005f, DeskDistance - 0.02f), new(0.86f, 0.035f, 0.5f))
        .Build();

    private static Mesh BuildScreen()
        => new MeshBuilder().Quad(new(0, 0.6f, DeskDistance + 0.205f), new(-0.35f, 0, 0), new(0, 0.22f, 0)).Build();
}
