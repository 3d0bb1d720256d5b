namespace Vantaro;

/// <summary>Puts the friends on the career map, and has them walk on when fresh profiles come.</summary>
/// <remarks>The player has no marker: that is the map's figure.</remarks>
public sealed class FriendProfileDisplayController(CareerMap map) : GameComponent
{
    private const int MaxFriendsAtSinglePosition = 3;

    private static readonly Vector2 ButtonStageOffset = new(-36, -76);
    private static readonly Vector2 ButtonStageTournamentOffset = new(-10, -88);
    private static readonly Vector2 MultipleFriendsOffset = new(0, -35);
    private static readonly Vector2 ExpansionHorizontalOffset = new(140, 0);
    private static readonly Vector2 ExpansionVerticalOffset = new(0, -52);

    private readonly List<FriendProfileButton> profileButtons = [];

    /// <summary>For the map's board.</summary>
    public Widget Markers { get; } = new Widget().At(0, 0, 1, 1, Hang.TopLeft);

    /// <summary>In the order in which they came. One stays until the map is built anew, even when its friend has gone.</summary>
    public IReadOnlyList<FriendProfileButton> ProfileButtons => profileButtons;

    public FriendProfileButton? TryFindFriendInButtons(string friendId)
        => profileButtons.Find(button => button.FriendProfile.FbIdForApp == friendId);

    public List<FriendProfileButton> ButtonsAtStage(int stage) => profileButtons.FindAll(button => StageOf(button.FriendProfile) == stage);

    public void UpdateProfileButtons()
    {
        var friends = Game.FriendProfiles.FriendsProfiles;
        var taken = new int[Game.Career.Ladder.Stages.Length];
        foreach (var button in profileButtons)
        {
            var profile = friends.FirstOrDefault(friend => friend.FbIdForApp == button.FriendProfile.FbIdForApp) ?? button.FriendProfile;
            Send(button, profile, slot: taken[StageOf(profile)]++);
        }
        foreach (var friend in friends)
        {
            if (taken[StageOf(friend)] < MaxFriendsAtSinglePosition && TryFindFriendInButtons(friend.FbIdForApp) is null)
                AddButton(friend, slot: taken[StageOf(friend)]++);
        }
    }

    /// <summary>The first stays; the others step out sideways and upwards in turn.</summary>
    public void ExpandButtonsAtStage(int stage)
    {
        var buttons = ButtonsAtStage(stage);
        if (buttons.Any(button => button.IsExpanding || button.IsWalking))
            return;
        for (var index = 1; index < buttons.Count; index++)
        {
            var steps = (index + 1) / 2;
            buttons[index].DoExpandView(PlaceAt(stage, 0) + steps * (index % 2 == 1 ? ExpansionHorizontalOffset : ExpansionVerticalOffset));
        }
    }

    protected override void OnEnable()
    {
        Game.FriendProfiles.OnProfilesAvailable += UpdateProfileButtons;
        UpdateProfileButtons();
    }

    protected override void OnDisable() => Game.FriendProfiles.OnProfilesAvailable -= UpdateProfileButtons;

    protected override void OnDestroy() => FriendFace.StopDownloadsIn(Markers);

    private int StageOf(FriendProfileWrapper profile) => Math.Min(profile.MaxStageReached, Game.Career.Ladder.Stages.Length - 1);

    private Vector2 PlaceAt(int stage, int slot)
    {
        var button = map.Buttons[stage];
        return button.Frame.Center + (button.Stage.HasSubStages ? ButtonStageTournamentOffset : ButtonStageOffset)
            + slot * MultipleFriendsOffset;
    }

    private void AddButton(FriendProfileWrapper friend, int slot)
    {
        var button = new FriendProfileButton(Game, friend, tapped => ExpandButtonsAtStage(StageOf(tapped.FriendProfile)));
        button.Offset = PlaceAt(StageOf(friend), slot);
        button.Init(friend, []);
        profileButtons.Add(button);
        Markers.Add(button);
    }

    /// <summary>Forwards through every stage in between. After a career was begun anew it goes straight back.</summary>
    private void Send(FriendProfileButton button, FriendProfileWrapper profile, int slot)
    {
        var to = StageOf(profile);
        var from = Math.Min(StageOf(button.FriendProfile), to);
        button.Init(profile, Enumerable.Range(from, to - from + 1).Reverse().Select(stage => PlaceAt(stage, slot)));
    }
}
