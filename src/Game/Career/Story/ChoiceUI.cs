/*
 * Builds a button for each answer of a DialogueOptions and reports the chosen place through its
 * Select. ShowChoices replaces the earlier buttons, and a choice hides the column.
 */
namespace Vantaro;

/// <summary>The player's answers, one under the other.</summary>
public sealed class ChoiceUI() : Column(22)
{
    public void ShowChoices(DialogueOptions info)
    {
        Clear();
        foreach (var (index, answer) in info.Answers.Index())
        {
            var button = new ChoiceButton(answer, index, chosen => OnButtonClicked(info, chosen));
            Add(button);
            // Each button starts 0.06 later than the one above: 0, 0.06, 0.12.
            button.SlideIn(new Vector2(0, 30), delay: 0.06f * index);
            if (index == 0)
                button.Focus();
        }
        IsVisible = true;
    }

    /// <summary>Hidden first: the answer may lead straight to the next choice.</summary>
    private void OnButtonClicked(DialogueOptions info, int optionIndex)
    {
        IsVisible = false;
        info.Select(optionIndex);
    }
}

public sealed class ChoiceButton : Button
{
    /// <summary>
    /// The first answer, which also gets the focus, is orange and the others blue.
    /// </summary>
    public ChoiceButton(string text, int optionIndex, Action<int> onClick)
        : base(text, () => onClick(optionIndex), optionIndex == 0 ? ButtonKind.Orange : ButtonKind.Blue)
        => Size = new Vector2(480, 84);
}
