/*
 * Builds the parts of the card once and lets Refresh choose which of them show. Refresh compares
 * the card's index with the run's Current to tell played, next and locked apart, and ends in
 * PlaceParts, because size and positions follow from the same state. The card keeps no copy of the
 * progress, so its owner must call Refresh when the run changes; in between, Update only rewrites
 * the countdown.
 */
namespace Vantaro;

/// <summary>One match of a tournament as a card: played with its stars, next with a white frame and the button, or dark.</summary>
public sealed class TournamentStageButton : Card
{
    private const int PortraitPixels = 640;

    private static readonly Vector2 PlainSize = new(284, 440);
    private static readonly Vector2 NextSize = new(332, 520);
    private static readonly BoxStyle Body = Boxes.Dialog.Lined(Color.White.Faded(0.18f), 2);
    private static readonly ColorScheme Open = new(Boxes.White.Rounded(16), TextStyles.Dark(30), Color.White);
    private static readonly ColorScheme Played = new(Boxes.Blue, TextStyles.Outlined(28), Color.White);
    private static readonly ColorScheme Locked = new(Boxes.Plate(0x474E88, 0x30366C, 16), TextStyles.Outlined(28), Color.Hex(0x484CA0));

    private readonly TournamentRun run;
    private readonly int index;
    private readonly PlayerPlate plate;
    private readonly Box padlock = new Box(Boxes.Pill.Lined(Color.White.Faded(0.5f), 3)) { new Sprite("lock").Sized(48) }.Named("lock");
    private readonly Box band = new(Boxes.Blue);
    private readonly Label title;
    private readonly Label opponentName;
    private readonly Row flags = new(0);
    private readonly Label versus = new Label("VS", TextStyles.Display(26).Colored(Palette.Yellow)).Sized(84, 40);
    private readonly StarRow stars = new(66, middleScale: 1.22f);
    private readonly Prize prize = new("coin", 32);
    private readonly MatchCountdown countdown = new("开始: ", "现在开始!");

    public TournamentStageButton(Game game, TournamentRun run, int index, Action onPress) : base(onPress)
    {
        this.run = run;
        this.index = index;
        var subStage = run.Stage.SubStages[index];
        var opponent = subStage.GameParams.GetOpponent(game);
        var outfit = game.Outfits.Opponent(opponent);

        Portrait = new CharacterPortrait(game, outfit, PortraitFraming.HalfLength, PortraitPixels, PortraitPixels, Gesture.HandsOnHips);
        plate = new PlayerPlate(Portrait.Texture, PlayerPlate.ColorsFor(outfit)) { Overhang = 54 };
        opponentName = new Label(opponent.PlayerName, TextStyles.Display(28).Colored(Palette.Quiet));
        title = new Label(subStage.Name);
        // A match that is left once it has begun ends the run.
        IsGuarded = true;
        Action = new Button("", onPress) { TextSize = 36, IsGuarded = true };
        prize.Amount = subStage.GameParams.Coins1Star;
        Name = QVFormat.IndexName(index);

        band.Add(title);
        flags.With(Flag(game.PlayerSettings.Model.Flag), versus, Flag((int)opponent.Flag));
        this.With(plate, padlock, band, flags, stars, prize, opponentName, Action);
    }

    /// <summary>Draws the opponent; the card's owner puts it into the scene.</summary>
    public CharacterPortrait Portrait { get; }

    public Button Action { get; }

    private bool IsNext => index == run.Current;

    public void Refresh()
    {
        var isPlayed = index < run.Current;
        var isLocked = index > run.Current;
        var scheme = isPlayed ? Played : isLocked ? Locked : Open;
        band.Style = scheme.Band;
        title.Style = scheme.Title;
        plate.Color = scheme.Light;
        Style = IsNext ? Body.Rounded(32).Lined(Color.White, 6) : Body;

        padlock.IsVisible = isLocked;
        versus.Text = isLocked ? "" : "VS";
        stars.IsVisible = isPlayed;
        stars.Count = run.StarsOf(index);
        // The prize shows from the furthest match on, and unplayed matches before it name the
        // opponent instead. With Current 1 and Furthest 3, cards 1 and 2 show the name and card 3
        // shows the prize.
        prize.IsVisible = !isPlayed && index >= run.Furthest;
        opponentName.IsVisible = !isPlayed && !prize.IsVisible;

        // Besides the next match, the furthest one gets a button when the run can be resumed
        // there. Both buttons call the same handler as the card, which tells the cases apart.
        Action.IsVisible = IsNext || run.CanResumeAt(index);
        Action.Kind = IsNext ? ButtonKind.Orange : ButtonKind.Blue;
        Action.Text = IsNext ? countdown.TextFor(run.Wait) : "此处开始";
        // A visible button takes the focus in the card's stead, so the keys don't stop twice at
        // one match.
        IsFocusable = !Action.IsVisible;
        PlaceParts();
    }

    /// <summary>
    /// Fits the picture to a square as high as the plate and its overhang together. The plate has
    /// its place only after PlaceParts, so Refresh must have run once before this.
    /// </summary>
    public void FitPortrait() => Portrait.FitTo(new Vector2(plate.Place!.Value.Rect.Height + plate.Overhang));

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        // The wait shrinks with time and no Refresh comes for that, so the next match's text is
        // renewed at each update.
        if (IsNext)
            Action.Text = countdown.TextFor(run.Wait);
    }

    private static Sprite Flag(int flag) => new Sprite(GameConstants.CountryForFlag(flag).SpriteName).Sized(57, 38);

    private void PlaceParts()
    {
        Size = IsNext ? NextSize : PlainSize;
        var (width, height) = (Size.X, Size.Y);
        var frame = IsNext ? 6 : 0;
        // The band begins just above the middle, at 208 on a plain card and 248 on the next one;
        // the parts below are placed from it.
        var bandTop = height / 2 - 12;
        var buttonHeight = IsNext ? 80 : 62;

        plate.Style = plate.Style with { Radius = Body.Radius - 2, BottomRadius = 0, ShadowSize = 0, Shadow = Color.Clear };
        // Reaches 4 below the band's top, so that no gap shows between them. The white frame of
        // the next card takes 6 at the top and the sides.
        plate.At(frame, frame, width - 2 * frame, bandTop - frame + 4, Hang.TopLeft);
        padlock.Around(width / 2, bandTop - 62, 82, 82, Hang.TopLeft);
        band.At(-4, bandTop, width + 8, 52, Hang.TopLeft);
        flags.At(0, bandTop + 64, width, 40, Hang.TopLeft);
        stars.At(0, bandTop + 122, width, 90, Hang.TopLeft);
        // Without a button the prize can sit lower. On a plain card with one it spans 314 to 356,
        // just above the button at 358; an offset of 138 would put it at 346 and into the button.
        // On the next card it ends at 404, above the button at 412.
        prize.At(0, bandTop + (!Action.IsVisible ? 138 : IsNext ? 114 : 106), width, 42, Hang.TopLeft);
        // Name and prize are not shown together, so they can share one place.
        opponentName.Place = prize.Place;
        Action.At(22, height - buttonHeight - (IsNext ? 28 : 20), width - 44, buttonHeight, Hang.TopLeft);
    }

    /// <param name="Light">Tints the opponent's picture.</param>
    private readonly record struct ColorScheme(BoxStyle Band, TextStyle Title, Color Light);
}
