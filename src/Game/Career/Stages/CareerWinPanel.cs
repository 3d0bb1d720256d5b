namespace Vantaro;

/// <summary>The parts of the dialog after a stage. <see cref="Reset"/> hides all that the dialog then brings in one by one.</summary>
public sealed class CareerWinPanel : DialogFrame
{
    private readonly Label headline = new("", TextStyles.Display(44)) { ObeysMarks = false };
    private readonly Row prizes = new(32);

    public CareerWinPanel(Action onContinue)
    {
        Padding = default;
        this.With(
            Rays,
            headline.At(24, 90, 592, 54),
            Text.At(32, 142, 576, 58),
            Stars,
            Dominated,
            Advice,
            prizes.At(24, 404, 592, 60).With(NewStars, Coins),
            Level.At(60, 468, 520, 36),
            new Button("继续", onContinue, ButtonKind.Orange).At(120, 522, 400, 76));
    }

    public Label Text { get; } = new("", TextStyles.Body(24) with { LineSpacing = 1.1f }) { Wraps = true, ObeysMarks = false };
    public Rays Rays { get; } = new(Palette.Yellow.Faded(0.45f));
    public StarRow Stars { get; } = new(128, middleScale: 1.28f);
    public Pill Dominated { get; } = new("", "Dominated!", 48) { Style = Boxes.Violet.Rounded(24) };
    public Label Advice { get; } = new("", TextStyles.Body(23).Colored(Palette.Yellow));
    public Prize NewStars { get; } = new Prize("star_gold", 46).Sized(130, 60).Named("new stars");
    public Prize Coins { get; } = new Prize("coin", 46).Sized(190, 60).Named("coins won");
    public LevelStrip Level { get; } = new();

    public void Reset(StageReport report, LevelProgressInfo level)
    {
        Title = StageDefinition.TitleOf(report.Title);
        headline.Text = report.Headline;
        Text.Text = report.Text;
        Advice.Text = report.Advice;
        Stars.Count = 0;
        Level.Show(level);

        // Without prizes, the stars move down into their room.
        var hasPrizes = report.Reward is { NewStars: > 0 } or { Coins: > 0 };
        var drop = hasPrizes ? 0 : 44;
        Stars.Around(320, 280 + drop, 440, 170);
        Rays.Around(320, 284 + drop, 420, 420);
        Dominated.Around(320, 374 + drop, 220, 48);
        Advice.Around(320, 380 + drop, 580, 36);

        // A prize that is still to come keeps its place, so that the one before it doesn't jump aside.
        NewStars.IsVisible = report.Reward.NewStars > 0;
        Coins.IsVisible = report.Reward.Coins > 0;
        Dominated.IsVisible = false;
        foreach (var part in (Widget[])[Text, Advice, Rays, NewStars, Coins])
        {
            part.StopTweens();
            part.Alpha = 0;
        }
    }
}
