/*
 * Lists the story's chapters and marks the next one to hear. Each time the layer is enabled, Init
 * works out from the goals which chapters are open and refreshes the rows. Open passes a chosen
 * goal to StoryDialogController.
 */
namespace Vantaro;

/// <summary>The story's chapters. Each can be opened once the goals before it are reached.</summary>
public sealed class AchivementsLayer() : MenuScreen("Chapters")
{
    private readonly Column table = new Column(8, Align.Start).Padded(12, 12);
    private readonly List<AchivementUIButton> buttons = [];

    /// <summary>A chapter is open whose talk hasn't been heard.</summary>
    public static bool HasNews(Game game)
    {
        var story = game.Achievements.Story;
        for (var index = 0; index < story.Count; index++)
        {
            // Checked before IsFinished, because the first unfinished chapter is itself open and
            // its talk may be news.
            if (!story[index].IsReported)
                return true;
            if (!story[index].IsFinished)
                break;
        }
        return false;
    }

    public void Init()
    {
        var story = Game.Achievements.Story;
        // The first unfinished chapter is open too: with two finished, indexes 0 to 2 are. If all
        // are finished the count is one too high, which Take tolerates.
        var openCount = story.TakeWhile(goal => goal.IsFinished).Count() + 1;
        var next = story.Take(openCount).FirstOrDefault(goal => !goal.IsReported);
        // Rows are kept between visits, so only missing ones are added. Each goal's Index must
        // match its row's place.
        while (buttons.Count < story.Count)
            table.Add(buttons.Added(new AchivementUIButton(Open)));
        foreach (var goal in story)
            buttons[goal.Index].Init(goal, isOpen: goal.Index < openCount, isNext: goal == next);
        if (next is not null)
            buttons[next.Index].Focus();
    }

    protected override Widget Build() => new Widget
    {
        Veil.FromRight(),
        Veil.FromTop(),
        new ScreenHeader("STORY"),
        new ScrollView(table).At(508, 92, 760, 616, Hang.Right),
    };

    protected override void OnEnable() => Init();

    private void Open(QVStoryAchivementBase goal)
        => Navigation.Layer<StoryDialogController>().ShowWithAchivement(goal, reportAchivement: true, push: true);
}
