/*
 * Holds the friends' lobby's panels and shows one at a time, or none. The buttons and the number
 * field call straight into the lobby, which answers by calling Show or ShowNumber. What is typed
 * stays in Number, where the lobby reads and clears it.
 */
namespace Vantaro;

/// <summary>The panels of the lobby for friends, of which one is shown: the choice, the own number, the field for a friend's.</summary>
public sealed class MatchNumberPanels : Widget
{
    private const int LongestNumber = 18;

    private readonly Label gameName = new("", TextStyles.Display(84).Colored(Palette.Yellow));
    private readonly Label placeholder = new("Enter Match Number", TextStyles.Dark(36).Colored(Color.Hex(0x7C88CC)), Align.Start);
    private readonly Button copy;

    public MatchNumberPanels(MultiplayerLayer lobby, Action onCopy)
    {
        // The number is shown in groups, and so it will be typed.
        Number = new TextInput { MaxLength = LongestNumber, Forbidden = "[] ", OnSubmit = lobby.OnJoinRoomSubmit }.Named("match number");
        // The button only changes its own text; the copying itself is the caller's action.
        copy = new Button("", () => Copy(onCopy), icon: "copy") { IsDefault = true };
        Choice = new Panel(28)
        {
            Hint("One of you creates the match, the other joins it.").At(32, 32, 584, 56),
            new Button("CREATE MATCH", lobby.OnCreateRoom, ButtonKind.Orange, "plus") { TextSize = 44 }.At(64, 116, 520, 112),
            new Button("JOIN MATCH", lobby.OnJoinRoomSelect, ButtonKind.Teal, "friends") { TextSize = 44 }.At(64, 256, 520, 112),
        };
        Created = new Panel(28)
        {
            Hint("Tell your friend this match number:").At(32, 24, 584, 56),
            new Box(Boxes.Well) { gameName }.Padded(16, 0).At(48, 88, 552, 128),
            copy.At(204, 236, 240, 72),
            new Row(12) { new LoadingRing().Sized(36), Hint("Waiting for your friend...") }.At(32, 340, 584, 48),
        };
        Join = new Panel(28)
        {
            Hint("Your friend creates the match and tells you its number.").At(32, 32, 584, 56),
            Number.At(48, 124, 552, 96),
            placeholder.At(84, 124, 440, 96),
            new Button("JOIN", lobby.OnJoinRoomSubmit, ButtonKind.Orange).At(164, 272, 320, 96),
        };
        // Show goes through these children, so whatever is added here is treated as a panel and
        // hidden with the others.
        this.With(Choice, Created, Join, Waiting);
    }

    public Widget Choice { get; }
    public Widget Created { get; }
    public Widget Join { get; }
    public Widget Waiting { get; } = new LoadingRing().Sized(96);
    public TextInput Number { get; }

    public void Show(Widget? shown)
    {
        // Only a hidden panel pops. Showing the current one again, as when just the title changes,
        // leaves it still.
        if (shown is { IsVisible: false })
            shown.Pop(0.95f);
        // With null no child matches, and all the panels are hidden.
        foreach (var panel in this)
            panel.IsVisible = panel == shown;
    }

    /// <summary>In groups of three, to be read out.</summary>
    public void ShowNumber(string number)
    {
        // "12345678" becomes "123 456 78": the last group takes what is left over.
        gameName.Text = string.Join(' ', number.Chunk(3).Select(digits => new string(digits)));
        // Takes back the "Copied" of an earlier match.
        copy.Text = "Copy";
        Show(Created);
    }

    /// <summary>
    /// The placeholder is a label of its own over the field, so it is checked against the text on
    /// each update. That way it also returns when the lobby empties the field.
    /// </summary>
    protected override void Update(float seconds) => placeholder.IsVisible = Number.Text.Length == 0;

    private static Label Hint(string text) => new(text, TextStyles.Body(26));

    private void Copy(Action onCopy)
    {
        onCopy();
        copy.Text = "Copied";
    }
}
