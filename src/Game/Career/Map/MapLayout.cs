namespace Vantaro;

/// <summary>Turns places of the ladder, whose y runs up, into places on a board as wide as the designed screen.</summary>
public sealed class MapLayout
{
    public const float BoardWidth = 1280;

    private readonly float middle;
    private readonly float zoom;
    private readonly float groundY;

    public MapLayout(PlayerCareerStages ladder, CareerMapConfig config)
    {
        var places = ladder.Stages.Concat(ladder.OptionalStages).Select(stage => (int)stage.Position.X).ToArray();
        var span = places.Max() - places.Min() + 2 * config.AdditionalWidth;
        middle = (places.Min() + places.Max()) / 2f;
        zoom = config.Width / (MathF.Ceiling((float)span / config.SizeQuant) * config.SizeQuant);
        groundY = config.RoomAbove + ladder.StageGroups[^1].Position.Y * zoom;
        LineWidth = config.Width;
        Height = ToBoard(ladder.StageGroups[0].Position).Y + config.RoomBelow;
    }

    /// <summary>Of the line under a group, which lies in the middle of the board.</summary>
    public float LineWidth { get; }

    public float Height { get; }

    public Vector2 ToBoard(Vector3 position)
        => Vector2.Round(new Vector2(BoardWidth / 2 + (position.X - middle) * zoom, groundY - position.Y * zoom));
}
