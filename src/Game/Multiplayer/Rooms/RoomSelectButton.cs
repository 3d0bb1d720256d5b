/*
 * Builds a room's card and decides what a press on it leads to. The constructor lays out the card
 * with its picture hidden; ShowPicture later switches on the arena and champion, so that their
 * cost can be spread over frames. The card and its entry button both lead to OnClick, which drops
 * hammered presses and then picks the training screen, a refusal or the lobby. Update keeps the
 * entry's colour in step with the wallet and the champion in step with focus.
 */
namespace Vantaro;

/// <summary>One room's card: its arena and champion, the prize, the influences, and the entry as its button.</summary>
public sealed class RoomSelectButton : GameComponent
{
    private const float Width = 276;
    private const float Height = 574;
    private const float Radius = 26;

    /// <summary>
    /// Two units narrower than the card on either side. ArenaPicture sizes its texture by it too,
    /// so a change here changes both.
    /// </summary>
    public static readonly Vector2 PictureSize = new(Width - 4, 250);

    private static readonly Vector2 ChampionSize = new(264, 216);

    private readonly RoomInfo info;
    private readonly bool isSuggested;
    /// <summary>
    /// Cards with the same arena name share one picture. Its creator adds it as a component; this
    /// card only switches it on.
    /// </summary>
    private readonly ArenaPicture arena;
    private readonly CharacterPortrait champion;
    private readonly Widget picture;
    private readonly Button entry;
    private readonly HammerGuard guard;

    public RoomSelectButton(Game game, RoomInfo info, ArenaPicture arena, HammerGuard guard, bool isSuggested)
    {
        this.info = info;
        this.arena = arena;
        this.guard = guard;
        this.isSuggested = isSuggested;
        champion = Add(new CharacterPortrait(game, game.Outfits.Named(info.Champion), PortraitFraming.Bust, 264, 216, Gesture.RacketUp));
        // Stays off until ShowPicture, which also keeps Update from touching it.
        champion.IsEnabled = false;
        var figure = new Picture(champion.Texture).At(4, 12, ChampionSize.X, ChampionSize.Y);
        // The picture sits 2 units inside the card, so its corner radius is 2 smaller, 24 against
        // 26, and the curves run parallel.
        picture = new Picture(arena.Texture, Radius - 2) { figure }.Hidden();
        entry = CreateEntry(info, OnClick);
        // The suggested room's entry is the default button, which is why a leftover space press
        // could reach it.
        entry.IsDefault = isSuggested;
        entry.IsGuarded = true;
        // The card takes clicks but no focus, so focus lands on the entry button, whose HasFocus
        // drives the champion in Update.
        Card = new Card(OnClick, Boxes.Glass.Rounded(Radius)) { IsFocusable = false, IsGuarded = true }.Named(info.RoomName).Sized(Width, Height).With(
            picture.At(2, 2, PictureSize.X, PictureSize.Y),
            new Box(BoxStyle.Ring(Color.White, 6, Radius + 4)) { IsVisible = isSuggested }.At(-4, -4, Width + 8, Height + 8),
            CreateRibbon(info).At(-8, 222, Width + 16, 62),
            CreatePrize(info).At(12, 304, Width - 24, 56),
            new Label(DescribeInfluence(info), TextStyles.Body(21)) { Wraps = true }.At(24, 376, Width - 48, 68),
            entry.At(20, 468, Width - 40, 80),
            Button.WithIcon("info", ShowInfo, ButtonKind.Navy).Named($"{info.RoomName} info").At(Width - 60, 14, 46, 44));
    }

    public Widget Card { get; }

    private CurrencyType Currency => Game.Config.Get<MultiplayerRooms>().MultiplayerCurrencyType;
    /// <summary>
    /// Asked anew each time, so the entry's colour and the check on a click follow the current
    /// balance.
    /// </summary>
    private bool CanPay => Game.Wallet.CanBuyItemWithPrice(info.Fee, Currency);

    public void ShowPicture()
    {
        // A second call does nothing, so the picture doesn't slide in again.
        if (picture.IsVisible)
            return;
        arena.IsEnabled = true;
        champion.IsEnabled = true;
        picture.IsVisible = true;
        picture.SlideIn(Vector2.Zero);
    }

    public void OnClick()
    {
        // Comes before every other choice, so that a hammered space bar opens no dialog and no
        // screen either.
        if (guard.IsHammered)
            return;
        var level = Game.PlayerSettings.Level();
        // The order matters: the training room skips the level and fee checks, and a player above
        // the limit hears of that before any lack of tokens. A limit of 0 or less means none. With
        // a limit of 5, level 5 may enter and level 6 is refused.
        if (info.Room == MultiplayerRoomType.Training)
            Game.Navigation.Layer<MultiplayerTrainingSelectLayer>().Show(info);
        else if (info.MaxStarRankForEntry > 0 && level > info.MaxStarRankForEntry)
            RefuseLevel(level);
        else if (CanPay)
            Game.Navigation.Layer<MultiplayerLobbyLayer>().FindMatch(info);
        else
            Game.Dialog.ShowNotEnoughCoins(info.Fee, Currency);
    }

    public void ShowInfo() => Game.Dialog.ShowOk(
        "Room Info",
        $"""
        - "Skill Influence" means how effective attack and defense skill difference over your opponent is
        - "Equipment Influence" is how effective your racket and shoes are in this room
        - Entry fee for this room is {RoomInfo.FormatStake(info.Fee)} tokens
        - The winner takes {RoomInfo.FormatStake(info.Prize)} tokens prize
        """,
        "Ok");

    protected override void Update()
    {
        // Orange marks the suggested room only while its fee can be paid; it turns blue if the
        // balance falls short.
        entry.Kind = isSuggested && CanPay ? ButtonKind.Orange : ButtonKind.Blue;
        if (!champion.IsEnabled)
            return;
        champion.FitTo(ChampionSize);
        // IsLive still holds the focus of the previous update, so the wave starts just once as
        // focus arrives. Setting IsLive first would suppress it.
        if (entry.HasFocus && !champion.IsLive)
            champion.Character.Motion.ActOnce(Gesture.Wave);
        champion.IsLive = entry.HasFocus;
    }

    private static Button CreateEntry(RoomInfo room, Action onPress)
    {
        // A room's own text replaces the fee and also drops the coin icon.
        var entry = room.OverrideFeeMsgOnCard.Length > 0
            ? new Button(room.OverrideFeeMsgOnCard, onPress)
            : new Button($"Entry fee: {QVFormat.FormatPrice(room.Fee)}", onPress, icon: room.CoinSprite) { TextSize = 26 };
        return entry.Named($"{room.RoomName} entry");
    }

    private static Widget CreatePrize(RoomInfo room)
    {
        var style = TextStyles.Display(42).Colored(Color.Hex(0xFFE27A));
        if (room.OverrideWinMsgOnCard.Length > 0)
            return new Label(room.OverrideWinMsgOnCard, style);
        return new Row(8) { new Sprite(room.CoinSprite).Sized(48), new Label($"Win {RoomInfo.FormatStake(room.Prize)}", style) };
    }

    private static Widget CreateRibbon(RoomInfo room)
    {
        var color = room.RibbonColor;
        // The sprite ribbon has ends of fixed width, pieces 2 and 3, around piece 1, which takes
        // up the remaining width.
        Widget cloth = room.UseRibbonSprite
            ? new Row(0) { Piece(2).Sized(24, 0), Piece(1).Growing(), Piece(3).Sized(24, 0) }
            : new Box(new BoxStyle(Color.Lerp(color, Color.White, 0.18f), color.WithBrightness(0.82f), 12).Shadowed(Palette.Shadow, 8, 3));
        var name = new Row(8) { new Sprite(room.RoomSprite).Sized(46), new Label(room.RoomName, TextStyles.Outlined(38)) };
        return new Widget { cloth, name };

        Sprite Piece(int number) => new($"ribbon {room.RibbonSprite} {number}") { IsStretched = true, Color = color };
    }

    private static string DescribeInfluence(RoomInfo room)
    {
        // Racket and shoes count equally: 0.5 and 0.3 are shown as 40%. MathF.Round takes halves
        // to the even number, so 12.5 becomes 12.
        var equipment = (room.RacketInfluence + room.ShoeInfluence) / 2;
        return $"Influence Skill: {MathF.Round(room.InfluenceOfSkill * 100)}% Equipment: {MathF.Round(equipment * 100)}%";
    }

    private void RefuseLevel(int level) => Game.Dialog.ShowOk(
        "You are too good for this room!",
        $"This room is for players with level less than {LevelSystem.DisplayLevel(info.MaxStarRankForEntry)}! "
            + $"Your level is {LevelSystem.DisplayLevel(level)} you are a pro :) Play in the next room!",
        "Ok");
}
