/*
 * Checks the markers of friends on the career map: how they walk, how they share a stage, and how
 * the number of friends opens a stage that needs a team. The constructor opens the map with the
 * friends of a MapFriendsBench. The tests then change the bench's list of stages and call
 * RefreshFriendProfiles, without which the map would not learn of the change.
 */
namespace Vantaro.Tests;

public sealed class MapFriendsTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly MapFriendsBench bench = new();

    public MapFriendsTests()
    {
        bench.Open(game);
        Run.For(1, game);
    }

    private PlayerCareerLayer Screen => game.Navigation.Layer<PlayerCareerLayer>();
    private FriendProfileDisplayController Markers => Screen.Find<FriendProfileDisplayController>()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_friend_walks_through_every_stage_and_makes_room_for_the_fourth()
    {
        Assert.Equal(3, Markers.ButtonsAtStage(11).Count);
        var walker = Markers.ProfileButtons[0];
        var passed = new List<int>();

        bench.Friends.Stages[0] = 16;
        game.FriendProfiles.RefreshFriendProfiles();
        // The frames are run one at a time so that no stage on the way is missed. The nearest
        // button to a point below the marker tells where it walks; optional stages are left out,
        // as they could lie nearer than the path. Distinct keeps the order of first sight, so the
        // list proves the order too.
        for (var frame = 0; frame < 600; frame++)
        {
            Run.Frames(1, game);
            var below = walker.Offset + new Vector2(36, 76);
            passed.Add(Screen.Map.Buttons.Where(button => !button.Stage.IsOptional)
                .MinBy(button => Vector2.Distance(button.Frame.Center, below))!.Stage.Index);
        }

        Assert.Equal([11, 12, 13, 14, 15, 16], passed.Distinct());
        Assert.False(walker.IsWalking);
        // One marker has left stage 11 and there are still three places taken, so a friend who had
        // no marker before has moved up.
        Assert.Equal(3, Markers.ButtonsAtStage(11).Select(marker => marker.Offset).Distinct().Count());
    }

    [Fact]
    public void Friends_at_the_last_stage_stand_still_at_a_refresh_and_still_fan_out()
    {
        var last = game.Career.Ladder.Stages.Length - 1;
        // A stage one past the end counts as the last one, so both friends stand there.
        bench.Friends.Stages = [last, last + 1];
        game.FriendProfiles.RefreshFriendProfiles();
        Run.For(10, game);
        var markers = Markers.ButtonsAtStage(last);
        var places = markers.ConvertAll(marker => marker.Offset);

        game.FriendProfiles.RefreshFriendProfiles();
        Run.For(0.3f, game);
        Assert.Equal(places, markers.Select(marker => marker.Offset));

        game.Tap(markers[0]);
        Run.For(3, game);
        // The tapped marker keeps its place while the other moves aside. Four seconds later both
        // are back where they were.
        Assert.Equal([true, false], markers.Select(marker => places.Contains(marker.Offset)));
        Run.For(4, game);
        Assert.Equal(places, markers.Select(marker => marker.Offset));
    }

    [Fact]
    public void A_stage_that_needs_a_team_leads_to_it_and_opens_with_enough_friends()
    {
        Assert.True(game.Shows("team lock"));
        game.TapThrough(Screen.Map.Current.Name);
        Assert.True(game.Shows("Get Team Mates!"));
        game.TapThrough("My Team");
        Assert.IsType<MyTeamLayer>(game.Top);

        // A friend at stage 0 is enough: the lock counts friends, not how far they have come.
        bench.Friends.Stages.Add(0);
        game.FriendProfiles.RefreshFriendProfiles();
        game.GoBack();
        Assert.False(game.Shows("team lock"));
        game.TapThrough(Screen.Map.Current.Name);
        Assert.IsType<PlayerCareerDialog>(game.Top);
    }
}
