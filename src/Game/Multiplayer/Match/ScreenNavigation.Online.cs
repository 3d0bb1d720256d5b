namespace Vantaro;

public sealed partial class ScreenNavigation
{
    /// <summary>The connection stays as it is: the match takes it over, and also notices a rival who has gone meanwhile.</summary>
    /// <param name="room">None for a match between friends.</param>
    public void LoadMultiplayerMatch(MultiplayerParams online, RoomInfo? room) => LoadScene(() =>
    {
        game.Debug.Trace("multiplayer match start");
        return new MatchScene(TableTennisMultiplayerMatchController.CreateSetUp(game, online, room));
    }, keepsScreenAwake: true);
}
