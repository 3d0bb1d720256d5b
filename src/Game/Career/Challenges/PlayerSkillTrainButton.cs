/*
 * Presents one drill of a run as a card that is reused for whichever drill Init gives it. Init
 * sorts the drill into next, locked or passed and sets every part's look from that, then
 * PlaceParts lays the parts out for the card's size. The card and its Start button share one
 * handler, which receives the card and reads the drill from Substage.
 */
namespace Vantaro;

/// <summary>One drill of a challenge as a card: passed with its stars, next with a white frame and the button, or dark.</summary>
public sealed class PlayerSkillTrainButton : Card
{
    private static readonly Vector2 PlainSize = new(328, 462);
    private static readonly Vector2 NextSize = new(368, 522);
    private static readonly BoxStyle Body = Boxes.Dialog.Lined(Color.White.Faded(0.18f), 2);

    private readonly DrillPicture picture = new();
    private readonly Box padlock = new(Boxes.Pill.Lined(Color.White.Faded(0.5f), 3)) { new Sprite("lock").Sized(40) };
    private readonly Label title = new("", TextStyles.Display(32));
    private readonly StarRow stars = new(50, middleScale: 1.22f);
    private readonly Label energy = new("", TextStyles.Display(25));
    private readonly Label price = new("", TextStyles.Display(25).Colored(Palette.Yellow));
    private readonly Row coins = new(6);
    private readonly Row costs = new(18);
    private readonly Box tick = new(Boxes.Yours.Rounded(30)) { new Sprite("check").Sized(38) };

    public PlayerSkillTrainButton(Action<PlayerSkillTrainButton> onClick)
    {
        IsGuarded = true;
        OnPress = () => onClick(this);
        // Takes over OnPress, which therefore has to be assigned before this line.
        Start = new Button("", OnPress) { TextSize = 36, IsGuarded = true };
        costs.With(
            new Row(6) { new Sprite("bolt") { Color = Palette.Energy }.Sized(26), energy },
            coins.With(new Sprite("coin").Sized(26), price));
        this.With(picture, padlock, title, stars, costs, tick, Start);
    }

    /// <summary>
    /// Null until the first Init, which must run before the card can be pressed.
    /// </summary>
    public SkillItemSubstage Substage { get; private set; } = null!;
    public Button Start { get; }

    public void Init(SkillRun run, SkillItemSubstage substage)
    {
        Substage = substage;
        var rules = substage.GameParams;
        var isNext = run.Progress.IsActive(substage.Index);
        var isLocked = run.Progress.IsLocked(substage.Index);

        Style = isNext ? Body.Rounded(32).Lined(Color.White, 6) : Body;
        picture.Show(rules.HitTargetsDefinition);
        picture.Color = isLocked ? Color.Hex(0x5A60A8) : Color.White;
        padlock.IsVisible = isLocked;
        title.Text = substage.Name;
        title.Color = isLocked ? Palette.Quiet : Color.White;
        stars.Count = run.StarsOf(substage);
        energy.Text = $"{rules.EnergyRequired}";
        price.Text = $"{rules.CoinsRequired} (金币)";
        coins.IsVisible = rules.CoinsRequired > 0;
        // What is neither next nor locked is passed. The tick then stands in for the costs, whose
        // place it partly covers.
        tick.IsVisible = !isNext && !isLocked;
        costs.IsVisible = !tick.IsVisible;
        // A locked drill gets the button too if it was reached in the best run; pressing it leads
        // to the paid offer to continue from there.
        Start.IsVisible = isNext || (isLocked && run.Progress.IsMaxWon(substage.Index));
        Start.Text = isNext ? "开始" : "点此开始";
        Start.Icon = isNext ? "play" : "";
        Start.Kind = isNext ? ButtonKind.Orange : ButtonKind.Blue;
        // Focus goes to the Start button where there is one, and to the card itself only without
        // it.
        IsFocusable = !Start.IsVisible;
        PlaceParts(isNext);
    }

    private void PlaceParts(bool isNext)
    {
        Size = isNext ? NextSize : PlainSize;
        var (width, height) = (Size.X, Size.Y);
        var frame = isNext ? 18 : 12;
        // The lower parts hang from this line. A next card, 522 high, has it at 255, its costs end
        // at 405 and its button starts at 414. A plain card, 462 high, has it at 225, with the
        // costs ending at 375 and the button starting at 380.
        var middle = height / 2 - 6;
        var buttonHeight = isNext ? 80 : 62;
        picture.At(frame, frame, width - 2 * frame, middle - frame, Hang.TopLeft);
        padlock.Around(width / 2, (middle + frame) / 2, 70, 70, Hang.TopLeft);
        title.At(12, middle + 8, width - 24, 44, Hang.TopLeft);
        stars.At(0, middle + 54, width, 62, Hang.TopLeft);
        costs.At(0, middle + 116, width, 34, Hang.TopLeft);
        tick.Around(width / 2, height - 62, 72, 56, Hang.TopLeft);
        Start.At(22, height - buttonHeight - (isNext ? 28 : 20), width - 44, buttonHeight, Hang.TopLeft);
    }
}
