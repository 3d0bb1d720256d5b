namespace Vantaro;

/// <summary>The quiz for those who wait for a rival.</summary>
public sealed record TriviaQuestions
{
    public required ImmutableArray<TriviaQuestion> Questions { get; init; }
}

public sealed record TriviaQuestion
{
    public required string Question { get; init; }

    /// <summary>In the order of the buttons.</summary>
    public required ImmutableArray<string> Answers { get; init; }

    public required int CorrectAnswer { get; init; }

    /// <summary>Shown after the right answer, unless empty.</summary>
    public string Explanation { get; init; } = "";
}

/// <summary>The questions in an order that is shuffled once, so that none comes again before all have been asked.</summary>
public sealed class TriviaDeck
{
    private readonly TriviaQuestion[] randomQuestions;
    private int randomQuestionIndex;

    public TriviaDeck(TriviaQuestions trivia, Random random)
    {
        randomQuestions = [.. trivia.Questions];
        random.Shuffle(randomQuestions);
    }

    public TriviaQuestion RandomQuestion() => randomQuestions[randomQuestionIndex++ % randomQuestions.Length];
}

public partial class Game
{
    public TriviaDeck Trivia => field ??= new(Config.Get<TriviaQuestions>(), Random);
}
