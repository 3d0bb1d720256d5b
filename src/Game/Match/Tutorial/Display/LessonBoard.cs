namespace Vantaro;

/// <summary>Stands where the score boards would: the lesson's name, a bar for each lesson, and what to do with mouse and keys.</summary>
/// <remarks>It lies above the dialogs, since it also tells in English what the last one says.</remarks>
public sealed class LessonBoard(TutorialGameType lessons) : UiComponent(UiDepth.Overlay)
{
    private const string Greeting = "Five short lessons with your coach. You can't fail, and [FFDD66]Esc[-] skips them";
    private const float FillSpeed = 8;

    private static readonly BoxStyle Track = new(Color.White.Faded(0.2f), 5);

    private readonly Label title = new("Welcome!", TextStyles.Outlined(30));
    private readonly Label advice = new(Greeting, TextStyles.Display(28));
    private readonly Box badge = new(Boxes.Coral);
    private readonly Box panel = new(Boxes.Glass) { TakesInput = false };

    /// <summary>None for the summary, in which there is nothing to do.</summary>
    private readonly ImmutableArray<(Tutorial Lesson, Bar Bar)> bars =
    [
        .. lessons.Tutorials.Where(lesson => lesson is not SummaryTutorial).Select(lesson => (lesson, new Bar { Grow = 1, TrackStyle = Track })),
    ];

    private bool showsPass;

    /// <summary>Draws the eye to the advice, after an attempt that has failed.</summary>
    public void PointOut() => advice.Pop(1.15f, 0.4f);

    protected override Widget Build()
    {
        var row = new Row(8).With([.. bars.Select(each => each.Bar.Sized(0, 10))]);
        return panel.At(160, 16, 960, 72, Hang.Top).With(
            badge.At(0, 0, 170, 72).With(title.At(8, 0, 154, 72)),
            advice.At(182, 6, 766, 40),
            row.At(194, 50, 742, 10));
    }

    protected override void LateUpdate()
    {
        if (lessons.ActiveTutorial is not { } lesson)
            return;
        if (title.Text != lesson.Title || showsPass != lesson.IsPassed)
            ShowBadge(lesson);
        if (advice.Text != lesson.Advice)
        {
            advice.Text = lesson.Advice;
            PointOut();
        }

        var share = MathF.Min(1, FillSpeed * App.Clock.RealDelta);
        foreach (var (each, bar) in bars)
            bar.Fill = float.Lerp(bar.Fill, each.IsPassed ? 1 : each == lesson ? MathF.Min(1, each.Progress) : 0, share);
    }

    private void ShowBadge(Tutorial lesson)
    {
        showsPass = lesson.IsPassed;
        title.Text = lesson.Title;
        badge.Style = showsPass ? Boxes.Yours : Boxes.Coral;
        badge.Pop(1.2f, 0.35f);
    }
}
