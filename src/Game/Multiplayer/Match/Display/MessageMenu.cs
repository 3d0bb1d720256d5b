namespace Vantaro;

/// <summary>The chat's list: the player's favourites, then the other presets. It is no screen, and play goes on beside it.</summary>
public sealed class MessageMenu : Box
{
    private readonly MessageButton[] buttons;

    public MessageMenu(IReadOnlyList<string> favourites, PredefinedMessages presets, Action<string> send) : base(Boxes.Glass.Rounded(26))
    {
        var others = presets.Messages.Select(preset => preset.Message).Where(message => !favourites.Contains(message));
        var messages = favourites.Concat(others);
        buttons = [.. messages.Select((message, index) => new MessageButton(message, index < favourites.Count, send).Named($"{index}"))];
        IsVisible = false;
        BlocksPointer = true;
        Add(new ScrollView(new Column(8).Padded(12, 12).With(buttons)) { FadeLength = 36 });
    }

    /// <param name="takesKeys">Only when a key has opened it: else Space, which hits the ball, would send a message.</param>
    public void OnOpen(bool takesKeys)
    {
        IsVisible = true;
        SlideIn(new Vector2(0, 24), 0.15f);
        foreach (var button in buttons)
            button.IsFocusable = takesKeys;
        buttons.FirstOrDefault()?.Focus();
    }

    public void OnClose() => IsVisible = false;
}

public sealed class MessageButton : Pressable
{
    public MessageButton(string message, bool isFavourite, Action<string> send) : base(() => send(message))
    {
        var text = new Label(message, TextStyles.Display(26), Align.Start) { ObeysMarks = false };
        var mark = new Sprite("star") { Color = isFavourite ? Palette.Gold : Palette.Quiet, Alpha = isFavourite ? 1 : 0.5f };
        this.Sized(296, 60).With(new Box(Boxes.Plate(0x3A49B4, 0x2F3C9E, 18)), text.At(20, 0, 222, 60), mark.At(250, 14, 32, 32));
    }
}
