namespace Vantaro;

/// <summary>The door to online play: against whoever is looking for a match, or against a friend.</summary>
public sealed class MultiplayerSelectLayer() : MenuScreen("Multiplayer")
{
    /// <summary>The screens between a menu's first one and the rooms, theirs included.</summary>
    public static IEnumerable<Component> PathToRooms(NavigationManager menu)
        => [menu.Layer<MultiplayerSelectLayer>(), menu.Layer<MultiplayerRoomSelect>()];

    /// <summary>What a menu's tile does.</summary>
    public static void Open(Game game) => ServerDialog.Require(game, () => game.Navigation.Push(game.Navigation.Layer<MultiplayerSelectLayer>()));

    public void FindServer() => Navigation.Push(Navigation.Layer<MultiplayerRoomSelect>());

    protected override Widget Build() => new Widget
    {
        Veil.FromLeft(760),
        new ScreenHeader("MULTIPLAYER"),
        new Row(0, Align.Start) { Add(new EloRankButton()).Pill }.At(24, 176, 480, 60, Hang.Left),
        new Button("RANKED MATCH", FindServer, ButtonKind.Orange, "trophy") { Detail = "Win tokens against your equals", TextSize = 44 }
            .At(24, 268, 480, 136, Hang.Left),
        MultiplayerLayer.CreateButton(Navigation).At(24, 436, 480, 112, Hang.Left),
    };
}
