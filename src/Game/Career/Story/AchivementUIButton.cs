/*
 * A row in the chapter list that can be filled again and again. Init stores the goal and derives
 * texts, icon, colours and whether the row can be pressed from the goal's state and the two flags;
 * a press hands the stored goal to the callback given at construction. Init must therefore run
 * before the first press.
 */
namespace Vantaro;

/// <summary>One chapter of the story's list. The next one to hear is orange, and shows what it pays.</summary>
public sealed class AchivementUIButton : Card
{
    private static readonly BoxStyle Next = Boxes.Coral.Rounded(22).Lined(Color.White.Faded(0.6f), 3);

    private readonly Sprite icon = new() { DropColor = Palette.Shadow };
    private readonly Label title = new("", TextStyles.Outlined(30), Align.Start);
    private readonly Label text = new("", TextStyles.Body().Colored(Color.White), Align.Start);
    private readonly Pill passLabel = new("check", "Passed") { Style = Boxes.Yours };
    private readonly Pill reward = new(CurrencyType.QVDollars.SpriteName, "");
    private readonly GoalProgress progress = new();
    private QVStoryAchivementBase? storyAchivement;

    public AchivementUIButton(Action<QVStoryAchivementBase> open)
    {
        // The field is read at the time of the press, so the row opens whichever goal Init set
        // last.
        OnPress = () => open(storyAchivement!);
        this.Sized(736, 90).With(
            icon.Around(48, 45, 46, 46),
            title.At(90, 10, 332, 38),
            text.At(90, 48, 332, 30),
            new Row(10, Align.End) { reward, progress.Sized(180, 28), passLabel }.At(430, 0, 288, 90));
    }

    public void Init(QVStoryAchivementBase achivement, bool isOpen, bool isNext)
    {
        storyAchivement = achivement;
        title.Text = $"{achivement.Index + 1} {achivement.Name}";
        text.Text = achivement.GetDescription();
        passLabel.IsVisible = achivement.IsFinished;
        progress.IsVisible = !achivement.IsFinished;
        progress.Show(achivement);
        // Independent of the passed label: a goal finished but not yet reported shows both.
        reward.IsVisible = !achivement.IsReported && achivement.Reward > 0;
        reward.Label.Text = $"+{achivement.Reward}";

        // The lock takes precedence, then the next chapter; other open ones get the chat icon.
        icon.SpriteName = !isOpen ? "lock" : isNext ? "play" : "chat";
        Style = isNext ? Next : Boxes.Glass.Rounded(22);
        IsEnabled = isOpen;
        IsDefault = isNext;
        foreach (var part in Children)
            part.Alpha = isOpen ? 1 : 0.5f;
    }
}
