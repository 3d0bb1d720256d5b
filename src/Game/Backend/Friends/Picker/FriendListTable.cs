using static Vantaro.Records.InvitableFriends;

namespace Vantaro;

/// <summary>Friends to choose from, two in a row. Only the cards near the window exist, so the choice is kept here.</summary>
public sealed class FriendListTable : Widget
{
    private const int ButtonsInRow = 2;

    private readonly RecyclingList<InvitableFriend, FriendsButton> list;
    private readonly HashSet<InvitableFriend> chosen = [];
    private bool wantsFocus;

    public FriendListTable(Game game)
    {
        list = new(() => new FriendsButton(game, Toggle), (button, friend) => button.Init(friend, chosen.Contains(friend)))
        {
            RowHeight = 88,
            Gap = 12,
            Columns = ButtonsInRow,
            Padding = new Edges(14, 12),
        };
        Add(list);
    }

    public int Count => list.Items.Count;

    public int SelectedCount => chosen.Count;

    /// <summary>In the order of the list.</summary>
    public IEnumerable<InvitableFriend> Selected => list.Items.Where(chosen.Contains);

    /// <summary>From the top, with nobody chosen and the keys on the first card.</summary>
    public void ShowFriendsTable(IEnumerable<InvitableFriend> friends)
    {
        chosen.Clear();
        list.Show(friends);
        list.Centre(0);
        wantsFocus = Count > 0;
    }

    public void SelectAll(bool isChosen)
    {
        chosen.Clear();
        if (isChosen)
            chosen.UnionWith(list.Items);
        list.Refill();
    }

    protected override void Update(float seconds)
    {
        if (!wantsFocus || list.Position > 0 || list.Rows.FirstOrDefault() is not { } first)
            return;
        wantsFocus = false;
        first.Focus();
    }

    private void Toggle(InvitableFriend friend)
    {
        if (!chosen.Remove(friend))
            chosen.Add(friend);
        list.Refill();
    }
}
