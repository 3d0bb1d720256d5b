namespace Vantaro;

/// <summary>How a speaker of a story conversation is shown.</summary>
/// <param name="SpriteName">The portrait; empty for none.</param>
public sealed record QVActorSetup(StoryActorPlace Actor, string SpriteName, bool HideName);

public enum StoryActorPlace
{
    LeftActor,
    RightActor,
    CenterActor,
    SelectName,
}
