namespace Vantaro;

/// <summary>The story's talks and who speaks in them.</summary>
public sealed record Conversations
{
    /// <summary>By the name that is shown.</summary>
    public required ImmutableDictionary<string, DialogueActor> Actors { get; init; }

    public required ImmutableArray<Story> Stories { get; init; }

    public DialogueGraph? GetDialogueTreeForAchivement(QVStoryAchivementBase achivement)
        => Stories.FindBy(story => story.AchivementId, achivement.Index)?.Dialogue;

    /// <param name="AchivementId">The place of its goal in the story.</param>
    public sealed record Story(int AchivementId, DialogueGraph Dialogue);
}

/// <param name="Setup">Its sprite name is an outfit of the staff or of a computer player.</param>
/// <param name="Color">Of the name's plate.</param>
public sealed record DialogueActor(QVActorSetup Setup, Color Color, Gesture Gesture = Gesture.Calm, FaceMood Mood = FaceMood.Calm);

/// <summary>A conversation. It begins at its first node, and ends where the way leads past the last.</summary>
public sealed record DialogueGraph(ImmutableArray<DialogueNode> Nodes);

/// <summary>A speech, or with options a choice of answers. A text may hold variables in braces, such as {PlayerName}.</summary>
public sealed record DialogueNode
{
    public string Actor { get; init; } = "";
    public string Text { get; init; } = "";

    /// <summary>Without it the following node comes next.</summary>
    public int? Next { get; init; }

    public ImmutableArray<DialogueOption> Options { get; init; } = [];
}

public sealed record DialogueOption(string Text, int Next);
