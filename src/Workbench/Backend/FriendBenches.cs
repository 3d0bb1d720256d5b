/*
 * Shows the inbox, the team and the career map with replies from MadeUpFriends. Each bench sets up
 * the made-up replies before it opens a screen. Its buttons then change the made-up data and start
 * a new load, because the screens learn of a change only through another reply.
 */
namespace Vantaro.Workbench;

/// <summary>The inbox, from made-up replies.</summary>
public sealed class InboxBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        var friends = new MadeUpFriends(game, []);
        friends.SendGifts(7);
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        menu.Push(menu.Layer<MessageDisplayController>());
        Choice("Server", ServerState.Up, state => friends.Server.State = state);
        Button("Load again", () => Send(0));
        Button("One more", () => Send(1));
        Button("300 more", () => Send(300));

        // A count of zero only loads again. The cache is cleared first, so that the new load can't
        // be answered with the old reply.
        void Send(int count)
        {
            friends.SendGifts(count);
            game.RequestCache.Clear();
            game.Inbox.BeginLoading();
        }
    }
}

/// <summary>The team and the friend picker, from made-up replies.</summary>
public sealed class MyTeamBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        var friends = new MadeUpFriends(game, MadeUpFriends.Spread(12));
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        menu.Push(menu.MyTeamLayer);
        Choice("Server", ServerState.Up, state => friends.Server.State = state);
        Button("No friends", () => LogIn(0));
        Button("12 friends", () => LogIn(12));
        Button("300 friends", () => LogIn(300));
        Button("Log out", game.FriendProfiles.LogOut);
        Switch("Pick from all", false, isOn => menu.Layer<FriendsDisplay>().MaxFriendsToDisplay = isOn ? int.MaxValue : 10);
        // UpdateMood takes a difference, so moving the slider to 0.7 at a mood of 0.5 passes 0.2.
        Slider("Mood", 0, 1, game.Mood.GetMood(), mood => game.Mood.UpdateMood(mood - game.Mood.GetMood()));

        // The stages and the login flag must be set between the logout and the refresh, since the
        // reply is made from the stages.
        void LogIn(int friendCount)
        {
            game.FriendProfiles.LogOut();
            friends.Stages = [.. MadeUpFriends.Spread(friendCount)];
            game.PlayerSettings.Model.HasLoggedIntoFacebook = true;
            game.FriendProfiles.RefreshFriendProfiles();
        }
    }
}

/// <summary>Friends on the career map. The current stage needs a team of eight, and there are seven.</summary>
public sealed class MapFriendsBench : Bench
{
    /// <summary>
    /// An index from zero: stages 0 to 11 are passed, and stage 12 is the current one that gets the
    /// team rule.
    /// </summary>
    private const int Passed = 12;

    public MadeUpFriends Friends { get; private set; } = null!;

    public override void Build(Game game)
    {
        game.Config.Change<PlayerCareerStages>(ladder => ladder with
        {
            Stages = ladder.Stages.SetItem(Passed, ladder.Stages[Passed] with { RequiresMyTeam = true, MinMyTeamMembers = 8 }),
        });
        // Four friends share stage 11 so that their buttons have something to fan out; two are
        // ahead and one is behind.
        Friends = new MadeUpFriends(game, [11, 11, 11, 11, 13, 14, 7]);
        var markers = MapBench.OpenMap(game, Passed).Find<FriendProfileDisplayController>()!;
        // Friends move on by 0 to 3 stages, so the first press gives 11, 12, 13, 14, 13, 15, 9.
        // Each further press adds to that.
        Button("Friends win", () => Change(Friends.Stages.Select((stage, friend) => stage + friend % 4)));
        Button("New friend", () => Change([.. Friends.Stages, 10]));
        Button("Fan out", () => markers.ExpandButtonsAtStage(11));
        // The label counts stages from one, the index from zero.
        Button("Who is at 12?", () => game.Scene.StartTask(ShowFriendsAt(11)));

        IEnumerator<Wait> ShowFriendsAt(int stage)
        {
            // The button may be pressed during a load, when the markers don't have their friends
            // yet.
            yield return Wait.Until(() => !game.FriendProfiles.IsLoading);
            var dialog = game.Navigation.Layer<FriendProgressDisplayDialog>();
            dialog.Show(markers.ButtonsAtStage(stage), game.Career.Ladder.Stages[stage].Title);
        }

        void Change(IEnumerable<int> stages)
        {
            // The new list is complete before it is assigned, so a query over the old stages can
            // be passed in.
            Friends.Stages = [.. stages];
            game.FriendProfiles.RefreshFriendProfiles();
        }
    }
}
