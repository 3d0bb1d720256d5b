/*
 * Adds the friend and team side of the main menu. OpenToFriends, called from Init, registers the
 * team route, signs in and refreshes the friend profiles.
 */
namespace Vantaro;

public sealed partial class TableTennisMainNavigation
{
    public MyTeamLayer MyTeamLayer => Layer<MyTeamLayer>();

    public void ShowFriendPicker(FriendDisplayAction action, FbObjectType giftType)
    {
        var picker = Layer<FriendsDisplay>();
        picker.Init(action, giftType);
        PushModal(picker);
    }

    private void OpenToFriends()
    {
        // The team layer is pushed only from the callback of ServerDialog.Require, not directly by
        // the request.
        Route<MyTeamRequest>(_ => ServerDialog.Require(Game, () => Push(MyTeamLayer)));
        Add(new LevelUpAfterGifts());
        Game.Social.SignIn();
        Game.FriendProfiles.RefreshFriendProfiles();
    }

    /// <summary>
    /// Subscribes while enabled and unsubscribes when disabled, so the handler isn't left on
    /// ServerMessages.
    /// </summary>
    private sealed class LevelUpAfterGifts : GameComponent
    {
        protected override void OnEnable() => Game.ServerMessages.OnMessageExecuted += Game.LevelUp.OnQVMessageExecuted;

        protected override void OnDisable() => Game.ServerMessages.OnMessageExecuted -= Game.LevelUp.OnQVMessageExecuted;
    }
}
