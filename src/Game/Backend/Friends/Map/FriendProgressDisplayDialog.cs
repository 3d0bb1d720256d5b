/*
 * Show opens the layer and replaces its cards with one for each button given, taking the profile
 * that the button holds at that moment. An empty sequence shows the message instead.
 */
namespace Vantaro;

/// <summary>The friends at one stage, side by side with picture and full name.</summary>
public sealed class FriendProgressDisplayDialog : UILayer
{
    private readonly Row table = new(16);
    private readonly Label nobody = new("No friends at this stage", TextStyles.Body(32));
    private DialogFrame frame = null!;
    private ScrollView scrollView = null!;

    public void Show(IEnumerable<FriendProfileButton> profileButtons, string stageName)
    {
        // The layer is pushed before anything else, because frame and scrollView are null until
        // Build has run.
        Navigation.PushModal(this);
        frame.Title = stageName;
        table.Clear();
        table.With(profileButtons.Select(button => new FriendDetailedProgressCard(Game, button.FriendProfile)));
        nobody.IsVisible = table.Children.Count == 0;
        // Without this, the position from an earlier Show could remain.
        scrollView.ScrollTo(0, atOnce: true);
    }

    protected override Widget Build()
    {
        scrollView = new ScrollView(table, ScrollAxis.Horizontal);
        frame = new DialogFrame(onClose: Close) { scrollView.At(28, 96, 632, 216), nobody.At(28, 96, 632, 216) };
        return new Widget { new Veil(), frame.At(296, 192, 688, 336) };
    }

    protected override void OnDisable() => FriendFace.StopDownloadsIn(table);
}

/// <summary>
/// Name and picture are read once, in the constructor, so a changed profile needs a new card.
/// </summary>
public sealed class FriendDetailedProgressCard : Box
{
    public FriendDetailedProgressCard(Game game, FriendProfileWrapper friend) : base(Boxes.Well)
    {
        var face = new FriendFace(game, 120, 26);
        face.Show(friend.PlayerName, friend.PictureUrl, CacheStategy.CacheToFile);
        this.Sized(200, 208).With(face.At(40, 16, 120, 120), new Label(friend.PlayerName, TextStyles.Display(24)).At(8, 150, 184, 40));
    }
}
