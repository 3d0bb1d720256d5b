/*
 * Offers three difficulties as buttons and keeps the picked one in Difficulty. Build files each
 * button under its item, and Choose repaints them all from that map, so no more than one is green
 * at a time.
 */
namespace Vantaro;

/// <summary>The choice of a difficulty. The chosen one is green.</summary>
public sealed class ArcadeSelectLayer() : MenuScreen("Main")
{
    private readonly Dictionary<PlayerInventory.Item, Button> buttons = [];

    public PlayerInventory.Item Difficulty { get; private set; }

    protected override Widget Build() => new Widget
    {
        Veil.FromLeft(),
        new ScreenHeader("ARCADE"),
        new Column(24)
        {
            Choice("EASY", PlayerInventory.Item.EasyModeItem),
            Choice("MEDIUM", PlayerInventory.Item.MediumModeItem),
            Choice("HARD", PlayerInventory.Item.HardModeItem),
        }.At(24, 200, 400, 320, Hang.Left),
    };

    /// <summary>
    /// Repaints from the kept value, so an earlier choice still stands when the screen is enabled
    /// again.
    /// </summary>
    protected override void OnEnable() => Choose(Difficulty);

    private Button Choice(string text, PlayerInventory.Item difficulty)
        => buttons[difficulty] = new Button(text, () => Choose(difficulty)).Sized(400, 84);

    private void Choose(PlayerInventory.Item difficulty)
    {
        Difficulty = difficulty;
        foreach (var (item, button) in buttons)
            button.Kind = item == difficulty ? ButtonKind.Green : ButtonKind.Blue;
    }
}
