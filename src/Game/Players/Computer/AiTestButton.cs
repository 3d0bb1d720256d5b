namespace Vantaro;

/// <summary>Steps through the characters of the opponents who are a bare racket, and shows the number of the one in use.</summary>
public sealed class AiTestButton : Button
{
    public AiTestButton(AiPlayerDefinitions definitions, MatchParams matchParams) : base("")
    {
        IsFocusable = false;
        Choose(matchParams.AiDefinition?.Index ?? 0);
        OnPress = () => Choose((PlayerDefinitionIndex + 1) % definitions.Players.Length);
    }

    public int PlayerDefinitionIndex { get; private set; }

    private void Choose(int index) => (PlayerDefinitionIndex, Text) = (index, $"{index}");
}
