namespace Vantaro;

/// <summary>A platform's on-screen keyboard. A desktop has a real one and installs nothing here.</summary>
public sealed class QVKeyboardInput
{
    /// <summary>The text, and whether it was confirmed.</summary>
    public event Action<string, bool>? OnInput;

    /// <summary>Shows the keyboard with a header and a text to start from.</summary>
    public Action<string, string>? TextInputShower { get; set; }

    public void ShowInput(string header, string text) => TextInputShower?.Invoke(header, text);

    public void NotifyOfTextInput(string message, bool success) => OnInput?.Invoke(message, success);
}
