namespace Vantaro;

/// <summary>The row of room cards. It opens with the room that suits the player at its left edge.</summary>
public sealed class MultiplayerRoomsCreate : GameComponent
{
    private const float Margin = 50;
    private const int BeginnersRoom = 1;
    private const int LastBeginnersLevel = 3;
    private const int MatchesBeforeHigherStakes = 3;

    private readonly List<RoomSelectButton> buttons = [];
    private readonly int suggested;

    public MultiplayerRoomsCreate(Game game)
    {
        var catalogue = game.Config.Get<MultiplayerRooms>();
        var balance = game.Wallet.CurrencyCount(catalogue.MultiplayerCurrencyType);
        suggested = Suggest(catalogue.Rooms, balance, game.PlayerSettings.MultiplayerGamesPlayed(), game.PlayerSettings.Level());

        var arenas = catalogue.Rooms.Select(room => room.ArenaName).Distinct()
            .ToDictionary(name => name, name => Add(new ArenaPicture(game, name) { IsEnabled = false }));
        var guard = Add(new HammerGuard());
        foreach (var (index, room) in catalogue.Rooms.Index())
            buttons.Add(Add(new RoomSelectButton(game, room, arenas[room.ArenaName], guard, isSuggested: index == suggested)));
        View = new ScrollView(new Row(24).Padded(Margin, 0).With(buttons.Select(button => button.Card)), ScrollAxis.Horizontal)
        {
            FadeLength = 0,
        };
    }

    public ScrollView View { get; }

    /// <summary>The place of the dearest room that the balance pays more than twice. Beginners get theirs, whatever they own.</summary>
    public static int Suggest(IReadOnlyList<RoomInfo> rooms, int balance, int matchesPlayed, int level)
    {
        if (level <= LastBeginnersLevel)
            return BeginnersRoom;
        var best = 0;
        var count = matchesPlayed < MatchesBeforeHigherStakes ? BeginnersRoom + 1 : rooms.Count;
        for (var index = 1; index < count; index++)
        {
            if (balance > 2 * rooms[index].Fee && rooms[index].Fee > rooms[best].Fee)
                best = index;
        }
        return best;
    }

    protected override void OnEnable() => StartTask(TakePictures());

    protected override void OnStart()
    {
        UITools.AlignToLeftOnScroll(buttons[suggested].Card, View, Margin, atOnce: true);
        foreach (var (index, button) in buttons.Index())
            button.Card.SlideIn(new Vector2(120, 0), 0.3f, delay: 0.04f * Math.Max(0, index - suggested));
    }

    /// <summary>One card a frame, from the first that is seen: all halls and champions at once would hold the screen up.</summary>
    private IEnumerator<Wait> TakePictures()
    {
        foreach (var button in buttons.Skip(suggested).Concat(buttons.Take(suggested).Reverse()))
        {
            yield return Wait.NextFrame;
            button.ShowPicture();
        }
    }
}
