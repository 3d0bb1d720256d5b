namespace Vantaro;

/// <summary>Holds the style sheet in use.</summary>
public sealed class StyleManager(Game game)
{
    private UIStyle? sheet;

    public event Action? OnStyleChanged;

    public UIStyle Sheet => sheet ??= Load(game.ConfigBase.StyleName);

    /// <summary>A name that no sheet has gives the usual one.</summary>
    public void ChangeStyle(string newStyleName)
    {
        sheet = Load(newStyleName);
        OnStyleChanged?.Invoke();
    }

    private static string FileOf(string name) => $"styles/{name}.json";

    private UIStyle Load(string name) => game.Content.ReadJson<UIStyle>(FileOf(game.Content.Exists(FileOf(name)) ? name : nameof(UIStyle)));
}

public partial class Game
{
    public StyleManager Styles => field ??= new(this);
}
