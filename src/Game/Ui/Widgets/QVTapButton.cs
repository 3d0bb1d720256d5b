namespace Vantaro;

/// <summary>An area without a look of its own, whose tap runs several things in their order.</summary>
public sealed class QVTapButton : Pressable
{
    public List<Action> OnClick { get; } = [];

    protected override void OnPressed()
    {
        foreach (var action in OnClick.ToArray())
            action();
        base.OnPressed();
    }
}

/// <summary>A button that hands out its label, for a screen that writes and styles it itself.</summary>
public sealed class ButtonWithText : Card
{
    public ButtonWithText(Action? onPress = null) : base(onPress, Boxes.Blue) => Add(Text);

    public Label Text { get; } = new();
}

/// <summary>A named group of buttons, and how a panel of ads shows it.</summary>
public sealed record Buttons(string KxNames, ImmutableArray<Button> Button, bool Mask = false, bool ShowBanner = false);
