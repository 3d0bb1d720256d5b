namespace Vantaro;

/// <summary>What the lessons teach, for the stage dialog: an icon and a word for each.</summary>
public sealed class LessonsPicture : Box
{
    private static readonly ImmutableArray<(string Icon, string Word)> Lessons =
        [("topspin", "Topspin"), ("clock", "Timing"), ("backspin", "Backspin"), ("target", "Aim"), ("serve", "Serve")];

    public LessonsPicture() : base(Boxes.Well)
    {
        foreach (var (index, (icon, word)) in Lessons.Index())
        {
            Add(new Sprite(icon).At(19 + 86 * index, 40, 68, 68));
            Add(new Label(word, TextStyles.Body(19)).At(10 + 86 * index, 116, 86, 28));
        }
    }
}
