/*
 * Fills a column over a veil with a button for each value of RoomLook. A press makes default match
 * parameters, puts the button's look into them and hands them to the screen navigation, while the
 * bench shows the layer over a hall.
 */
namespace Vantaro.Workbench;

/// <summary>A button for each look of a room, which starts a match in it.</summary>
public sealed class TestRoomsLayer : UILayer
{
    protected override Widget Build() => new()
    {
        new Veil(),
        new Column(16).Sized(640, 0).With(Enum.GetValues<RoomLook>().Select(look => new TestRoomsButton(Game, look).Sized(0, 80))),
    };
}

public sealed class TestRoomsButton(Game game, RoomLook look) : Button(look.ToString())
{
    protected override void OnPressed()
    {
        var match = MatchParams.CreateDefault(game);
        match.RoomLook = look;
        game.ScreenNavigation.LoadMatch(match);
        base.OnPressed();
    }
}

public sealed class TestRoomsBench : Bench
{
    public override void Build(Game game)
    {
        game.Scene.Add(new Hall());
        game.Scene.Add(new NavigationManager(new TestRoomsLayer()));
    }
}
