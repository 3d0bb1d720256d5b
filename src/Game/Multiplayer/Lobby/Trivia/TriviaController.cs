/*
 * Shows one question at a time from the game's deck and leads from each answer to the next step. A
 * press goes to OnAnswer, which starts the button's flash, and OnFlashed decides when that has
 * ended: a wrong answer leaves the question open, a right one goes to the explanation or straight
 * to the next question. The panel fades in and out, and TakesInput tells an open panel from one
 * that is fading away.
 */
namespace Vantaro;

/// <summary>The quiz panel. A wrong answer may be followed by another; a right one leads on, by its explanation if it has one.</summary>
public sealed class TriviaController : Panel
{
    public const float Width = 620;
    public const float Height = 440;

    private const float FadeSeconds = 0.5f;

    private readonly Game game;
    private readonly Label text = new("", TextStyles.Display(36)) { Wraps = true };
    private readonly TriviaButton[] buttons = [new(), new(), new()];
    private TriviaQuestion question = null!;
    /// <summary>
    /// True while a chosen answer flashes; further presses are dropped until then.
    /// </summary>
    private bool inRequest;

    public TriviaController(Game game) : base(28)
    {
        this.game = game;
        HideAtOnce();
        Add(text.At(32, 20, Width - 64, 124));
        foreach (var (index, button) in buttons.Index())
        {
            button.TextSize = 28;
            // The tops lie at 156, 246 and 336, so the last button ends at 408, inside the height
            // of 440.
            Add(button.At(32, 156 + 90 * index, Width - 64, 72));
        }
    }

    /// <summary>False as soon as it begins to fade out.</summary>
    public bool IsOpen => IsVisible && TakesInput;

    public void Show()
    {
        IsVisible = true;
        TakesInput = true;
        ShowQuestion(game.Trivia.RandomQuestion());
        FadeTo(1, FadeSeconds);
    }

    public void Hide()
    {
        if (!IsOpen)
            return;
        // Input ends before the fade starts, so IsOpen is false at once and a second call returns
        // early.
        TakesInput = false;
        FadeTo(0, FadeSeconds).Then(() => IsVisible = false);
    }

    public void HideAtOnce()
    {
        StopTweens();
        Alpha = 0;
        IsVisible = false;
    }

    public void ShowQuestion(TriviaQuestion next)
    {
        inRequest = false;
        question = next;
        text.Text = next.Question;
        foreach (var (index, button) in buttons.Index())
        {
            if (index < next.Answers.Length)
                button.ShowText(next.Answers[index], () => OnAnswer(index));
            else
                button.IsVisible = false;
        }
    }

    private void OnAnswer(int answerIndex)
    {
        if (inRequest)
            return;
        inRequest = true;
        var isCorrect = answerIndex == question.CorrectAnswer;
        game.Audio.Play(isCorrect ? "star 1" : "denied");
        buttons[answerIndex].ShowAnswerAnim(isCorrect, () => OnFlashed(isCorrect));
    }

    private void OnFlashed(bool isCorrect)
    {
        // Lets another answer be chosen after a wrong one, whose button keeps its red.
        inRequest = false;
        if (isCorrect && question.Explanation.Length > 0)
            ShowExplanation();
        else if (isCorrect)
            OnContinue();
    }

    private void ShowExplanation()
    {
        text.Text = question.Explanation;
        Array.ForEach(buttons, button => button.IsVisible = false);
        // ShowText makes the middle button visible again, so it has to come after all are hidden.
        buttons[1].ShowText("Continue...", OnContinue);
    }

    private void OnContinue() => ShowQuestion(game.Trivia.RandomQuestion());
}
