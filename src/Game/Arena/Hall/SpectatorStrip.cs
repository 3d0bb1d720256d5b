/*
 * Lays out a crowd as a single row of cells for one wide picture. CreateView sizes the texture and
 * sets a distant, narrow camera, and Submit then places a figure in each cell. The cells go pose
 * by pose: 20 spectators watching, the same 20 clapping, then the 20 cheering. Code that reads the
 * strip has to count cells in this order.
 */
namespace Vantaro;

/// <summary>
/// Some characters side by side from the waist up: watching, clapping, cheering. Photographing them takes most of a second,
/// so <c>./play --bake</c> does it ahead of time, whenever the characters' looks have changed.
/// </summary>
public sealed class SpectatorStrip(Game game) : IVisual
{
    public const string FileName = "pictures/spectators.webp";
    public const int Spectators = 20;
    public const int Cells = Spectators * 3;

    private const int PixelsPerMetre = 120;
    private const float Waist = 0.84f;

    /// <summary>From so far away the camera sees all cells from straight ahead.</summary>
    private const float Distance = 400;

    public static Vector2 CellMetres => new(1, 1.2f);

    public static ViewTexture CreateView(Game game)
    {
        var pixels = CellMetres * PixelsPerMetre;
        var middle = Vector3.UnitY * (Waist + CellMetres.Y / 2);
        // A cell is 120 by 144 pixels, so the strip is 7200 by 144.
        var texture = new ViewTexture((int)pixels.X * Cells, (int)pixels.Y, new SpectatorStrip(game));
        // For so small an angle, height over distance is the angle in radians: 1.2 / 400 = 0.003,
        // or about 0.17 degrees.
        texture.Camera.Place(middle - Vector3.UnitZ * Distance, middle, float.RadiansToDegrees(CellMetres.Y / Distance));
        // Figures have to stay within 2 m of z = 0, or they are cut off.
        texture.Camera.Near = Distance - 2;
        texture.Camera.Far = Distance + 2;
        texture.Lighting = texture.Lighting with { KeyDirection = new(-0.2f, 0.8f, -1), ShadowRadius = 0 };
        return texture;
    }

    public void Submit(RenderQueue queue)
    {
        for (var spectator = 0; spectator < Spectators; spectator++)
        {
            var outfit = UpperHalfOf(game.Outfits.Spectator(spectator));
            var turn = Matrix4x4.CreateRotationY(MathF.PI + (spectator % 3 - 1) * 0.16f);
            foreach (var (pose, (gesture, mood)) in PosesOf(spectator).Index())
            {
                var figure = new CharacterFigure(BodyDetail.Crowd) { Outfit = outfit, Face = game.Motions.Expression(mood) };
                // Offset in time, so that neighbours who share a gesture are not caught at the
                // same moment of it.
                Rig.Solve(game.Motions.Gesture(gesture).At(spectator * 0.07f), figure.Bones);
                // The middle of the cell, with the strip centred on x = 0. Spectator 3 clapping
                // has cell 23, so x = 23.5 - 30 = -6.5.
                var x = (pose * Spectators + spectator + 0.5f - Cells / 2f) * CellMetres.X;
                figure.Submit(queue, game.BodyMeshes, turn * Matrix4x4.CreateTranslation(x, 0, 0));
            }
        }
    }

    private static (Gesture, FaceMood)[] PosesOf(int spectator) =>
    [
        (spectator % 5 == 2 ? Gesture.HandsOnHips : Gesture.Calm, FaceMood.Calm),
        (Gesture.Clap, FaceMood.Proud),
        (spectator % 4 == 3 ? Gesture.Triumph : Gesture.Cheer, FaceMood.Joy),
    ];

    private Outfit UpperHalfOf(Outfit outfit)
    {
        // The picture's lower edge is at the waist, so pants and shoes would be drawn for nothing.
        var catalogue = game.Config.Get<CustomisationConfig>();
        return outfit with
        {
            Parts = outfit.Parts.RemoveAll(part
                => catalogue.IsPartOfType(part.ModelName, LookSetType.Pants) || catalogue.IsPartOfType(part.ModelName, LookSetType.Shoes)),
        };
    }
}
