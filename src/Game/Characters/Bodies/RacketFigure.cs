namespace Vantaro;

/// <summary>An outfit's racket without the body. Its blade is around the origin, tip up, the forehand rubber to +z.</summary>
public sealed class RacketFigure(Game game)
{
    private static readonly Matrix4x4 OutOfFist
        = Matrix4x4.CreateTranslation(-RacketGrip.Blade) * Kinematics.Map(RacketGrip.Tip, RacketGrip.Face, Vector3.UnitY, Vector3.UnitZ);

    private readonly CharacterFigure figure = new(BodyDetail.Match);

    /// <param name="rubber">Another colour for both rubbers.</param>
    public void Dress(Outfit outfit, Color? rubber = null)
    {
        var parts = outfit.Parts.Except(game.Outfits.EmptyHanded(outfit).Parts)
            .Select(part => rubber is { } color ? part with { ColourRed = color, ColourGreen = color } : part);
        figure.Outfit = outfit with { Parts = [.. parts] };
    }

    public void Submit(RenderQueue queue, in Matrix4x4 world) => figure.Submit(queue, game.BodyMeshes, OutOfFist * world);
}
