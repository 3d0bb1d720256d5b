namespace Vantaro.Workbench;

/// <summary>
/// Follows points of a sole that are fixed to its bones, not the skin between them. A foot may roll and pivot,
/// so in each frame only the stillest point on the floor counts.
/// </summary>
public sealed class SoleWatch(CharacterModel model, Joint ankle) : GameComponent
{
    private const float TouchHeight = 0.005f;

    private readonly Vector3[] places = new Vector3[3];
    private float? slide;

    /// <summary>For each time that the foot was on the floor, how far it travelled there.</summary>
    public List<double> Slides { get; } = [];

    protected override int Order => FrameOrder.Overlays;

    protected override void LateUpdate()
    {
        var ball = Skeleton.Rest(ankle + 1).OnGround();
        ReadOnlySpan<(Vector3 AtRest, Joint Bone)> points =
            [(Skeleton.Rest(ankle).OnGround() - 0.05f * Vector3.UnitZ, ankle), (ball, ankle), (ball + 0.07f * Vector3.UnitZ, ankle + 1)];
        var stillest = float.MaxValue;
        for (var i = 0; i < points.Length; i++)
        {
            var place = Vector3.Transform(points[i].AtRest, model.Bones[(int)points[i].Bone] * model.Transform.Matrix);
            if (place.Y < TouchHeight && places[i].Y < TouchHeight && places[i] != default)
                stillest = MathF.Min(stillest, Vector3Ex.HorizontalDistance(place, places[i]));
            places[i] = place;
        }

        if (stillest < float.MaxValue)
            slide = (slide ?? 0) + stillest;
        else if (slide is { } travelled)
        {
            Slides.Add(travelled);
            slide = null;
        }
    }
}
