/*
 * Draws one achievement as a card: icon, name, description, a counter and a row of stage pills.
 * The constructor lays out the fixed parts once, and Init fills them. Init may run again on the
 * same card for another achievement, so it sets each changing part anew and rebuilds the pills.
 */
namespace Vantaro;

/// <summary>One achievement of the table. A press does nothing; it takes the focus only so that the keys can scroll.</summary>
public sealed class GameplayAchievementButton : Card
{
    public const float Width = 608;

    private const int MostStages = 5;

    private readonly Box plate = new(Boxes.Blue);
    private readonly Sprite icon = new() { DropColor = Palette.Shadow };
    private readonly Label title = new("", TextStyles.Display(28), Align.Start);
    private readonly Label subtitle = new("", TextStyles.Body(20), Align.Start);
    private readonly Label totalAchieved = new("", TextStyles.Display(28), Align.End);
    private readonly Row stages = new(8);

    /// <summary>
    /// The counter ends at 508 + 80 = 588, as do the subtitle and the pills at 120 + 468, which
    /// leaves 20 of the 608 free on the right. A new width has to move all three.
    /// </summary>
    public GameplayAchievementButton()
    {
        Sound = null;
        Travel = 0;
        this.Sized(Width, 122).With(
            plate.At(16, 17, 88, 88).With(icon.Sized(54)),
            title.At(120, 10, 380, 34),
            totalAchieved.At(508, 10, 80, 34),
            subtitle.At(120, 44, 468, 26),
            stages.At(120, 77, 468, 30));
    }

    public void Init(GameplayAchievement achievement)
    {
        var achieved = achievement.AchievedStagesCount;
        var color = achieved > 0 ? achievement.Color : ButtonKind.Grey.Bottom;
        plate.Style = Boxes.Blue.Rounded(22) with { Top = Color.Lerp(color, Color.White, 0.2f), Bottom = color.WithBrightness(0.82f) };
        icon.SpriteName = achievement.Icon;
        icon.Alpha = achieved > 0 ? 1 : 0.55f;
        title.Text = achievement.Name;
        subtitle.Text = achievement.Description;
        totalAchieved.Text = $"{achieved}/{achievement.TotalStages}";
        totalAchieved.Color = achieved > 0 ? Palette.Yellow : Palette.Quiet;

        // The old pills must go first, or a second Init would add its own behind them.
        stages.Clear();
        // A single stage gets no pill, as the counter says it all. Three stages give 3 pills;
        // eight give the first 5, while the counter still shows the total of 8.
        var shown = achievement.TotalStages < 2 ? 0 : Math.Min(achievement.TotalStages, MostStages);
        for (var index = 0; index < shown; index++)
            stages.Add(StagePill(achievement.GetStageText(index), achievement.HasCompletedStage(index)));
        // Filling a card also raises a stage that is due, such as one whose measure rose without a
        // report.
        achievement.AnnounceIfDue();
    }

    private static Box StagePill(string text, bool isReached)
    {
        var style = TextStyles.Display(20);
        var label = new Label(text, isReached ? style.Outlined(ButtonKind.Green.Lip, 1.6f, 1) : style.Colored(Palette.Quiet));
        return new Box(isReached ? Boxes.GreenFill : Boxes.Track) { label }.Padded(6, 0).Growing();
    }
}
