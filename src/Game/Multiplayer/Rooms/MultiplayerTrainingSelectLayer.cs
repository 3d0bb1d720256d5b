/*
 * Offers a random match or one against a friend for the room it was last given. Show fills in the
 * title and logo and pushes the screen; OnRandomMatch later hands the same room to the lobby. The
 * screen must therefore be opened through Show, not pushed directly.
 */
namespace Vantaro;

/// <summary>The free room's own screen: a match against anybody, or against a friend.</summary>
public sealed class MultiplayerTrainingSelectLayer() : MenuScreen("Backdrop")
{
    private readonly ScreenHeader header = new();
    private readonly Sprite logo = new();
    /// <summary>
    /// Null until the first Show, and replaced by each later one.
    /// </summary>
    private RoomInfo roomInfo = null!;

    public void Show(RoomInfo room)
    {
        roomInfo = room;
        header.Title = room.RoomName.ToUpperInvariant();
        logo.SpriteName = room.RoomSprite;
        Navigation.Push(this);
    }

    public void OnRandomMatch() => Navigation.Layer<MultiplayerLobbyLayer>().FindMatch(roomInfo);

    protected override Widget Build() => new Widget
    {
        new Veil(),
        header,
        new Panel(28)
        {
            logo.Around(288, 84, 120, 120),
            new Label("No fee and no prize: you play for your rating.", TextStyles.Body(26)).At(24, 152, 528, 40),
            new Button("RANDOM MATCH", OnRandomMatch, ButtonKind.Orange, "globe") { TextSize = 44 }.At(48, 216, 480, 112),
            MultiplayerLayer.CreateButton(Navigation).At(48, 356, 480, 112),
        }.At(352, 120, 576, 516),
    };
}
