/*
 * Shows one skill of the tree and decides what a press on it leads to. The constructor binds the
 * button to its run, and Init derives colour, size, icon and stars from that run's state, so it
 * has to be called again whenever the progress may have changed. A press ends in a message, a
 * question or the layer with the skill's drills.
 */
namespace Vantaro;

/// <summary>One special skill on the tree, as a disc: gold when passed, orange and larger when next, grey while closed.</summary>
public sealed class PlayerSkillButton : Card
{
    private const float PlainSide = 140;
    private const float NextSide = 176;
    private const float RingWidth = 11;

    private readonly Game game;
    private readonly Vector2 center;
    private readonly Sprite icon = new();
    private readonly StarRow stars = new(42);
    private readonly Label nameLabel;

    /// <summary>The share of the running attempt that is won.</summary>
    private float fill;

    public PlayerSkillButton(Game game, SkillItem item, Vector2 center)
    {
        this.game = game;
        this.center = center;
        Run = game.Challenges.RunOf(item);
        Name = item.NameId;
        OnPress = OnClick;
        nameLabel = new Label(item.Name, TextStyles.Outlined(30));
        this.With(icon, stars, nameLabel);
    }

    public SkillRun Run { get; }
    /// <summary>
    /// Whether the skill is enabled plays no part, so one that is only announced can also look like
    /// the next.
    /// </summary>
    public bool IsNext => IsOpen && !Run.IsPassed;

    private bool IsOpen => Run.IsPassed || game.Challenges.IsActive(Run.Item);

    public void Init()
    {
        // Comes first because the look below is derived from this progress.
        Run.Progress.MakeSane();
        var side = IsNext ? NextSide : PlainSide;
        var plate = Run.IsPassed ? Boxes.Gold : IsNext ? Boxes.Coral : Boxes.Plate(0x676E9E, 0x474E80);
        Style = plate.Rounded(side).Lined(Color.White.Faded(IsOpen ? 0.7f : 0.25f), 4) with { Lip = Palette.Night, LipDepth = 6 };
        IsDefault = IsNext;
        // Two wins in a run of five drills fill 0.4 of the ring. Without a run under way there is
        // no ring.
        fill = Run.IsUnderWay ? MathEx.InverseLerp(0, Run.Item.Substages.Length, Run.Progress.Stage.WonGames) : 0;
        icon.SpriteName = IsOpen ? "topspin" : "lock";
        icon.Sized(side * (IsOpen ? 0.6f : 0.42f));
        icon.Color = nameLabel.Color = IsOpen ? Color.White : Palette.Quiet;
        stars.Count = Run.Stars;
        stars.IsVisible = IsOpen;

        this.Around(center.X, center.Y, side, side, Hang.TopLeft);
        // Centred on the disc's lower edge, so the stars overlap it by half their height; the name
        // hangs 42 below that edge.
        stars.Around(side / 2, side, 140, 44, Hang.TopLeft);
        nameLabel.Around(side / 2, side + 42, 280, 40, Hang.TopLeft);
    }

    protected override void Draw(Canvas canvas)
    {
        base.Draw(canvas);
        if (fill > 0)
            canvas.Arc(Area.Center + ContentOffset, Bounds.Width / 2 - RingWidth, 0, MathF.Tau * fill, RingWidth, Color.Hex(0xFFE27A));
    }

    /// <summary>
    /// The order of the cases matters. A run under way skips both questions and goes on at once,
    /// even for a passed skill. A closed skill is refused before IsEnabled is asked, so the notice
    /// of a coming skill appears only for an open one.
    /// </summary>
    private void OnClick()
    {
        if (Run is { Stars: StarRow.Length, IsUnderWay: false })
            game.Dialog.ShowYesNo(
                Run.Item.Name, "You have all three stars of this skill. Play it again, just for practice?", "Yes", "No", OnPlayAgain);
        else if (Run is { IsPassed: true, IsUnderWay: false })
            game.Dialog.ShowYesNo("已解锁", "你已解锁该技能. 你想要再次挑战以取得更多星星吗?", "是", "否", OnPlayAgain);
        else if (!IsOpen)
            game.Dialog.ShowOk("未解锁", "解锁其他挑战以游玩", "Ok");
        else if (Run.IsPassed || Run.Item.IsEnabled)
            OpenChallenge();
        else
            game.Dialog.ShowOk("即将到来", "即将到来! 该技能不久后将会解锁!", "Ok");
    }

    private void OnPlayAgain(bool yes)
    {
        game.Dialog.Close();
        if (yes)
            OpenChallenge();
    }

    private void OpenChallenge() => game.Navigation.Layer<PlayerSkillTrainLayer>().Show(Run.Item);
}
