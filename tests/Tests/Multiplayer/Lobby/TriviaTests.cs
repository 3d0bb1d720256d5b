/*
 * Checks the trivia questions shown while a player waits: their order, whether their texts fit,
 * and how the panel reacts to right and wrong answers. One game serves each test, and Open puts
 * the panel into its scene before questions are shown.
 */
namespace Vantaro.Tests;

public sealed class TriviaTests : IDisposable
{
    private readonly TestGame game = new();

    private ImmutableArray<TriviaQuestion> Questions => game.Config.Get<TriviaQuestions>().Questions;

    public void Dispose() => game.Dispose();

    [Fact]
    public void All_questions_come_before_the_first_comes_again_and_each_fits_with_its_right_answer()
    {
        var panel = Open();
        // Draws exactly as many questions as there are, so equal sets mean that none was skipped
        // for a repeated one.
        var round = Questions.Select(_ => game.Trivia.RandomQuestion()).ToArray();

        Assert.Equal(Questions.ToHashSet(), round.ToHashSet());
        Assert.Equal(round[0], game.Trivia.RandomQuestion());
        Assert.All(Questions, question =>
        {
            panel.ShowQuestion(question);
            Run.Frames(1, game);
            game.AssertTextsFit();
            Assert.True(game.Shows(question.Answers[question.CorrectAnswer]));
        });
    }

    [Fact]
    public void A_wrong_answer_may_be_followed_by_the_right_one_but_not_while_it_flashes()
    {
        Open().ShowQuestion(new() { Question = "How many?", Answers = ["One", "Two"], CorrectAnswer = 1, Explanation = "Because." });
        Run.Frames(1, game);

        game.Tap("One");
        game.Tap("Two");
        // The second tap fell into the flash and was ignored: two seconds later the question still
        // stands, not the explanation.
        Run.For(2, game);
        Assert.Equal(["How many?", "One", "Two"], game.ShownTexts);

        game.Tap("Two");
        Run.For(1, game);
        Assert.Equal(["Because.", "Continue..."], game.ShownTexts);

        game.Tap("Continue...");
        Assert.Contains(Questions, question => game.Shows(question.Question));
    }

    private TriviaController Open()
    {
        var panel = new TriviaController(game).Sized(TriviaController.Width, TriviaController.Height);
        game.Scene.Add(new WidgetView(panel));
        panel.Show();
        // The panel needs this time to open before it can be tapped.
        Run.For(0.6f, game);
        return panel;
    }
}
