/*
 * Shows one stage as a card whose size and place are fixed at construction, while its content
 * depends on the career. The constructor adds no content, so Init has to run before there is
 * anything to see, and again whenever the career changes. Init empties the card and builds either
 * the open face, with a cup, an icon or a number, or the closed one with a question mark and the
 * prize. Only the team lock follows its state between those calls, through Update.
 */
namespace Vantaro;

/// <summary>One stage on the career map. A closed one takes no press.</summary>
public sealed class PlayerCareerButton : Card
{
    /// <summary>
    /// Shared by the drawn lip and Footprint, so that the outline matches what is seen.
    /// </summary>
    private const float LipDepth = 8;

    private readonly Game game;
    /// <summary>
    /// Kept in a field because Update switches it while ShowOpen puts it back after each Clear. A
    /// closed card doesn't hold it.
    /// </summary>
    private readonly Box teamLock
        = new Box(Boxes.Pill.Lined(Color.White, 2.5f)) { new Sprite("lock").Sized(28) }.Named("team lock").Hidden();

    public PlayerCareerButton(Game game, StageDefinition stage, Vector2 center, Color color, Action<StageDefinition> onOpen)
        : base(() => onOpen(stage))
    {
        this.game = game;
        Stage = stage;
        Name = stage.StageId;
        ButtonActiveColor = color;
        Travel = 5;
        // Sub-stages are tested first, so an optional cup still gets the large card that its strip
        // of matches needs.
        var size = stage.HasSubStages ? new Vector2(226, 124) : stage.IsOptional ? new Vector2(80, 66) : new Vector2(108, 98);
        Frame = Rect.Around(center, size);
        Place = new Place(Frame);
    }

    public StageDefinition Stage { get; }

    /// <summary>The colour of its group.</summary>
    public Color ButtonActiveColor { get; }

    /// <summary>Its place on the map's board, without the lip.</summary>
    public Rect Frame { get; }

    /// <summary>Its outline with the lip.</summary>
    public Rect Footprint => Frame with { Height = Frame.Height + LipDepth };

    /// <summary>Tells a drill from a match.</summary>
    private string? KindIcon => Stage.Type switch { StageType.HitTargets => "target", StageType.ReturnBalls => "swap", _ => null };

    /// <summary>Reads the stage's state anew.</summary>
    /// <param name="looksClosed">For a new stage that waits for the player's figure. It can be pressed all the same.</param>
    public void Init(bool looksClosed = false)
    {
        // Set from the career alone, before looksClosed is considered; this is why a stage that
        // only looks closed still takes a press.
        IsEnabled = game.Career.IsActive(Stage);
        IsDefault = game.Career.CurrentStage.StageId == Stage.StageId;
        // Without this, a second Init would stack new content on the old.
        Clear();
        if (IsEnabled && !looksClosed)
            ShowOpen();
        else
            ShowClosed();
    }

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        // Asked at every update, so a change in the team shows without another Init.
        teamLock.IsVisible = game.FriendProfiles.LacksTeamFor(Stage);
    }

    private void ShowOpen()
    {
        // The current stage stands out by a face 15% closer to white.
        var face = game.Career.IsCurrent(Stage) ? Color.Lerp(ButtonActiveColor, Color.White, 0.15f) : ButtonActiveColor;
        var lip = Color.Lerp(ButtonActiveColor, Palette.Ink, 0.6f);
        var top = Color.Lerp(face, Color.White, 0.25f);
        Style = new BoxStyle(top, face.WithBrightness(0.92f), 28) { Lip = lip, LipDepth = LipDepth, Sheen = 0.25f }
            .Lined(Color.White.Faded(0.65f), 3).Shadowed(Palette.Shadow.WithAlpha(0.7f), 24, 4);

        if (Stage.HasSubStages)
            ShowCup();
        else if (Stage.IsOptional)
            Add(new Sprite(KindIcon ?? "help") { DropColor = lip }.Around(Frame.Width / 2, Frame.Height / 2 - 5, 42, 42));
        else
            ShowNumber(lip);

        var stars = new StarRow(25) { Count = game.Career.StarsOf(Stage) };
        var plate = Boxes.Pill with { Top = Palette.Night, Bottom = Palette.Night };
        // Centred just below the lower edge of the frame, so the plate straddles it. A cup's plate
        // sits 6 lower.
        Add(new Box(plate) { stars }.Around(Frame.Width / 2, Frame.Height + (Stage.HasSubStages ? 10 : 4), 96, 32));
        Add(new Sprite(GameConstants.CountryForFlag(Stage.Flag).SpriteName) { Rotation = 0.1f, DropColor = Palette.Shadow }
            .Around(Frame.Width - 10, 4, 39, 26));
        Add(teamLock.Around(2, Frame.Height / 2 + 8, 44, 44));
    }

    private void ShowNumber(Color lip)
    {
        // Index counts from 0, the label from 1.
        Add(Number($"{Stage.Index + 1}", TextStyles.Outlined(54)));
        if (KindIcon is { } icon)
            Add(new Box(new BoxStyle(lip, 20).Lined(Color.White, 2.5f)) { new Sprite(icon).Sized(26) }.Around(10, 6, 40, 40));
    }

    private void ShowCup()
    {
        var name = new Label(Stage.Name, TextStyles.Outlined(30), Align.Start);
        // One star gives bronze and two silver; three stars and none at all both show gold.
        var cup = new Sprite(game.Career.StarsOf(Stage) switch { 1 => "cup-bronze", 2 => "cup-silver", _ => "cup-gold" });
        // A match to announce needs room for its strip, so the cup shrinks from 100 to 64 and
        // moves up.
        if (NextMatch() is { } match)
            this.With(cup.At(16, -16, 64, 64), name.At(86, 8, 112, 40), new SubStageStrip(game, Stage, match).At(10, 52, 206, 62));
        else
            this.With(cup.At(12, 4, 100, 100), name.At(116, 36, 102, 44));
    }

    /// <summary>The match to announce: of the current cup, or of a run that is under way.</summary>
    private SubStageDefinition? NextMatch()
    {
        var run = game.Career.GetStageProgress(Stage.StageId);
        // A lost run counts as not begun, so the cup starts over with its first match.
        var played = run.IsLost ? 0 : run.Stage.PlayedGames;
        // With 4 matches, 2 played announces the one at index 2, and 4 played announces none. With
        // 0 played only the current cup has one to announce.
        var isDue = played < Stage.SubStages.Length && (played > 0 || game.Career.IsCurrent(Stage));
        return isDue ? Stage.SubStages.AtClamped(played) : null;
    }

    /// <summary>
    /// Serves stages that are really closed and those that Init was told to show so; it doesn't
    /// touch IsEnabled.
    /// </summary>
    private void ShowClosed()
    {
        var face = Color.Lerp(ButtonActiveColor, Palette.Night, 0.8f);
        Style = new BoxStyle(face, face.WithBrightness(0.8f), 28) { Lip = face.WithBrightness(0.55f), LipDepth = LipDepth }
            .Lined(Color.Lerp(ButtonActiveColor, Color.White, 0.4f).Faded(0.3f), 2.5f);

        var mark = Number("?", TextStyles.Display(50).Colored(Color.White.Faded(0.25f)));
        if (Stage.HasSubStages)
            this.With(new Sprite("cup-gold") { Color = Color.Hex(0xA098B8) }.At(40, 16, 84, 84), mark.At(128, 24, 60, 68));
        else
            Add(mark);

        // The least a full win pays: the stage's own one-star coins plus those of its matches.
        // With 10 and three matches of 5 that is 25. A stage without matches adds 0, and a sum of
        // 0 hides the pill.
        var coins = Stage.GameParams.Coins1Star + Stage.SubStages.Sum(match => match.GameParams.Coins1Star);
        var prize = new Pill("coin", $"{coins}", 28) { Color = Palette.Pale, IsVisible = coins > 0 };
        Add(new Row { prize }.Around(Frame.Width / 2, Frame.Height + 4, Frame.Width, 28));
    }

    /// <summary>
    /// The text's box ends 8 above the frame's lower edge, where the star plate or the prize
    /// overlaps the face.
    /// </summary>
    private Label Number(string text, TextStyle style) => new Label(text, style).At(0, 0, Frame.Width, Frame.Height - 8);
}
