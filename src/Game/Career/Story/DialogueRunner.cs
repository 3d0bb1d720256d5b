namespace Vantaro;

/// <param name="Actor">The speaker's name.</param>
public sealed record DialogueSpeech(string Actor, string Text, Action Continue);

/// <param name="Select">Takes the place of the chosen answer.</param>
public sealed record DialogueOptions(IReadOnlyList<string> Answers, Action<int> Select);

/// <summary>Walks through a dialogue graph, one node for each time that it is told to go on.</summary>
public sealed class DialogueRunner
{
    private DialogueGraph? running;

    /// <summary>Counts the nodes entered, so that the callback of an earlier one does nothing.</summary>
    private int step;

    public event Action<DialogueSpeech>? Speaking;
    public event Action<DialogueOptions>? Asking;
    public event Action? Finished;

    /// <summary>The variables of the texts.</summary>
    public Dictionary<string, string> Blackboard { get; } = [];

    /// <summary>A graph that is still running is dropped without a word.</summary>
    public void Start(DialogueGraph graph)
    {
        running = graph;
        Enter(0);
    }

    public void Stop()
    {
        if (running is null)
            return;
        running = null;
        step++;
        Finished?.Invoke();
    }

    private void Enter(int index)
    {
        if (running?.Nodes.ElementAtOrDefault(index) is not { } node)
        {
            Stop();
            return;
        }

        var own = ++step;
        if (node.Options.IsEmpty)
            Speaking?.Invoke(new(node.Actor, Filled(node.Text), () => GoTo(node.Next ?? index + 1)));
        else
            Asking?.Invoke(new([.. node.Options.Select(option => Filled(option.Text))], answer => GoTo(node.Options[answer].Next)));

        void GoTo(int next)
        {
            if (step == own)
                Enter(next);
        }
    }

    private string Filled(string text)
        => Blackboard.Aggregate(text, (filled, variable) => filled.Replace($"{{{variable.Key}}}", variable.Value));
}
