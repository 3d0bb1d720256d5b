/*
 * Builds a ribboned parcel in code and keeps it in front of the menu's character. Switching it on
 * changes the character to the empty-handed outfit and restarts the growth, each late update
 * places and scales it, and switching it off has the stage dress the character again.
 */
namespace Vantaro;

/// <summary>The parcel that a character carries in place of the racket, for as long as this is switched on.</summary>
public sealed class HeldPresent(MenuStage stage) : GameComponent
{
    private const float GrowSeconds = 0.45f;

    private static readonly Vector3 BetweenHands = new(0, 1.0f, 0.35f);

    private float time;

    protected override void OnCreate() => Add(new MeshRenderer(Build, new Material("plain")));

    protected override void OnEnable()
    {
        time = 0;
        stage.Character.Model.Dress(Game.Outfits.EmptyHanded(Game.Outfits.Player));
    }

    protected override void OnDisable() => stage.Dress();

    /// <summary>It grows while the hands are on their way to it.</summary>
    protected override void LateUpdate()
    {
        // Held at GrowSeconds, so the ratio below ends at exactly 1 and the parcel keeps its full
        // size.
        time = Math.Min(time + Game.Clock.RealDelta, GrowSeconds);
        Transform.Position = Vector3.Transform(BetweenHands, stage.Character.Transform.Matrix);
        Transform.Rotation = stage.Character.Transform.Rotation;
        // The floor of 0.01 keeps the scale above zero on the first frames.
        Transform.LocalScale = new Vector3(Math.Max(0.01f, Ease.Overshoot.At(time / GrowSeconds)));
    }

    private static Mesh Build()
    {
        var parcel = new MeshBuilder()
            .Paint(Color.Hex(0xF0477E)).Box(Vector3.Zero, new(0.3f, 0.24f, 0.24f))
            .Paint(Color.Hex(0xFF6F9C)).Box(new(0, 0.12f, 0), new(0.33f, 0.06f, 0.27f))
            .Paint(Palette.Yellow).Box(Vector3.Zero, new(0.055f, 0.244f, 0.246f)).Box(new(0, 0.12f, 0), new(0.055f, 0.066f, 0.276f))
            .Sphere(new(0, 0.165f, 0), 0.028f);
        // The two loops of the bow, mirrored by the sign of x.
        foreach (var side in (float[])[-1, 1])
            parcel.Lathe(new(0, 0.155f, 0), Vector3.Normalize(new(side, 0.45f, 0)), [new(0, 0), new(0.04f, 0.085f), new(0, 0.11f)]);
        return parcel.Build();
    }
}
