/*
 * Shows the achievements as a scrolling grid of cards under a total. Build creates the scroll view
 * that GenerateAchievementTable needs, so it has to come first. Each time the screen is enabled
 * the cards are filled anew from the registry, and LateUpdate fits the number of columns to the
 * screen.
 */
namespace Vantaro;

/// <summary>The table of all achievements, with the sum of their stages.</summary>
public sealed class GameplayAchievementsLayer() : MenuScreen("Backdrop")
{
    private const float Gap = 12;
    private const float WidthForThreeColumns = 1900;

    private readonly Pill totalAchievements = new("cup-gold", "", 48);
    private readonly Grid table = new Grid(2, Gap).Padded(0, 12);
    private readonly List<GameplayAchievementButton> buttons = [];
    private ScrollView view = null!;

    public void GenerateAchievementTable()
    {
        var achievements = Game.Achievements.Achievements;
        // Cards are added but never removed. If the registry has become shorter, the loop below
        // hides the surplus ones for later use.
        while (buttons.Count < achievements.Count)
            table.Add(buttons.Added(new GameplayAchievementButton()));
        foreach (var (index, button) in buttons.Index())
        {
            button.IsVisible = index < achievements.Count;
            if (button.IsVisible)
                button.Init(achievements[index]);
        }
        // Two achievements at 2/5 and 1/3 show 3/8.
        totalAchievements.Label.Text = $"{achievements.Sum(each => each.AchievedStagesCount)}/{achievements.Sum(each => each.TotalStages)}";
        view.ScrollTo(0, atOnce: true);
    }

    protected override Widget Build()
    {
        view = new ScrollView(table);
        return new Widget
        {
            new Veil(),
            Veil.FromTop(),
            new ScreenHeader("ACHIEVEMENTS"),
            new Row(0, Align.End) { totalAchievements }.At(1016, 24, 240, 48, Hang.TopRight),
            view.At(0, 92, 1280, 628, Hang.All),
        };
    }

    protected override void OnEnable() => GenerateAchievementTable();

    protected override void LateUpdate()
    {
        table.Columns = App.Ui.Size.X >= WidthForThreeColumns ? 3 : 2;
        // There is one gap fewer than columns: two make 2 * (608 + 12) - 12 = 1228, three make
        // 1848, which fits into the 1900 asked for above.
        table.Size = new Vector2(table.Columns * (GameplayAchievementButton.Width + Gap) - Gap, 0);
    }
}
