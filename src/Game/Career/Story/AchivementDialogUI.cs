namespace Vantaro;

/// <summary>The card after a conversation: its goal, how far the player is with it, and what the first viewing has paid.</summary>
public sealed class AchivementDialogUI : Widget
{
    /// <summary>The button comes late, so that the tap that ended the last line doesn't close the card too.</summary>
    private const float ButtonDelay = 0.75f;

    private readonly DialogFrame frame = new();
    private readonly Label description = new("", TextStyles.Display(40)) { Wraps = true };
    private readonly GoalProgress progress = new();
    private readonly Prize reward = new(CurrencyType.QVDollars.SpriteName, 46);
    private readonly Button button;
    private Action? onComplete;

    public AchivementDialogUI()
    {
        button = new Button("Continue", OnButtonClick, ButtonKind.Orange);
        Add(frame.At(320, 150, 640, 420).With(
            new Column(18) { description, progress.Sized(440, 32), reward }.At(28, 88, 584, 216),
            button.At(170, 310, 300, 80)));
    }

    public void ShowAchivement(QVStoryAchivementBase achivement, int paid, Action? onComplete)
    {
        this.onComplete = onComplete;
        IsVisible = true;
        frame.Title = achivement.Name;
        description.Text = achivement.GetDescription();
        progress.Show(achivement);
        reward.IsVisible = paid > 0;
        reward.CountTo(paid, ButtonDelay);
        button.IsVisible = false;
        frame.Pop();
        Animate(nameof(button), ButtonDelay, _ => { }).Then(ShowButton);
        if (paid > 0)
            Ui?.App.Audio.Play("purchase");
    }

    public void OnButtonClick()
    {
        IsVisible = false;
        onComplete?.Invoke();
    }

    private void ShowButton()
    {
        button.IsVisible = true;
        button.Focus();
        button.Pop();
    }
}

/// <summary>A goal's bar, and beside it the count.</summary>
public sealed class GoalProgress : Row
{
    private readonly Bar bar = new();
    private readonly Label count = new("", TextStyles.Display(20), Align.End);

    public GoalProgress() => this.With(bar.Sized(0, 16).Growing(), count.Sized(84, 28));

    public void Show(QVStoryAchivementBase goal)
    {
        bar.Fill = goal.Progress;
        count.Text = $"{Math.Min(goal.Model.NumStepsCompleted, goal.StepsRequired)} / {goal.StepsRequired}";
    }
}
