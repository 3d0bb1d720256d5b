/*
 * Runs a timed sequence over the scene: ShowAnim fills the bar and celebrates a new level, while
 * ShowDrawAnim goes straight to the end state. Both begin in Open, which resets what the last
 * showing left behind, and end in Finish, which reveals the continue button. That button's
 * visibility is also the flag for a finished sequence, so OnContinue ignores input until then.
 */
namespace Vantaro;

/// <summary>The level-up overlay: the bar fills, and at a new level its name slams in under paper rain.</summary>
public sealed class LevelUpDisplayControl : UILayer
{
    private const float StartSeconds = 0.3f;
    private const float FillSeconds = 1.2f;
    private const float SlamSeconds = 0.18f;
    private const float NameSeconds = 1;

    private static readonly BoxStyle QuietPlate = Boxes.Plate(0x474E88, 0x343A70, 22);

    private readonly Rays rays = new(Palette.Gold.Faded(0.6f));
    private readonly PaperRain paper = new();
    private readonly Box flash = new(new BoxStyle(Color.White));
    private readonly Label newName = new("", TextStyles.Display(104).Colored(Color.Hex(0xFFE27A)).Outlined(Color.Hex(0x8A3D0C), 6, 7));
    private readonly Label oldName = new("", TextStyles.Body(24));
    private readonly Pill oldLevel = new("", "", 56) { Style = QuietPlate };
    private readonly Pill nextLevel = new("", "", 64);
    private readonly Bar bar = new Bar(Boxes.GoldFill).Named("level bar");
    private readonly Button touchToContinue;
    /// <summary>
    /// Null until Build has run, which has to happen before Open and Celebrate use it.
    /// </summary>
    private LevelUpFigure figure = null!;
    private Action? onDone;

    public LevelUpDisplayControl() : base(UiDepth.Overlay)
        => touchToContinue = new Button("Touch to continue", OnContinue, ButtonKind.Orange);

    public bool AnimFinished => touchToContinue.IsVisible;

    public void ShowAnim(GameParams showing)
    {
        if (!showing.IsSkillIncrease)
            return;
        Open(showing);
        StartTask(Play(showing));
    }

    /// <summary>Shows where the player stands, without a gain.</summary>
    public void ShowDrawAnim(GameParams showing)
    {
        Open(showing);
        Finish();
    }

    public void OnContinue()
    {
        if (!AnimFinished)
            return;
        // Closes first, so that a callback which opens a screen, or this overlay again, doesn't
        // have it closed right afterwards.
        Close();
        onDone?.Invoke();
    }

    protected override Widget Build()
    {
        figure = Add(new LevelUpFigure(Game));
        return new Widget
        {
            new Veil(0.7f),
            new Pressable(OnContinue) { IsFocusable = false, Sound = null },
            rays.Around(640, 250, 1500, 1500),
            paper,
            figure.Picture.At(360, 0, 560, 520),
            newName.At(140, 390, 1000, 130),
            oldLevel.At(154, 528, 174, 62),
            oldName.At(121, 594, 240, 34),
            bar.At(350, 540, 580, 38),
            nextLevel.At(950, 520, 194, 78),
            touchToContinue.At(470, 628, 340, 64),
            flash,
        };
    }

    protected override void OnBack() => OnContinue();

    protected internal override void PlayEntrance(Arrival arrival) => Root.SlideIn(Vector2.Zero, 0.15f);

    private void Open(GameParams showing)
    {
        // A sequence still running from an earlier showing would otherwise go on changing the
        // widgets that are reset below.
        StopTasks();
        Navigation.PushModal(this);
        onDone = showing.OnDone;
        oldName.Text = showing.Previous.LevelName;
        oldLevel.Label.Text = LevelProgressInfo.Caption(showing.Previous.LevelIndex);
        // Names the level right after the old one, even if the gain spans several. From 3.5 to 5.2
        // the plate first shows index 4, and Celebrate then puts 5 there.
        nextLevel.Label.Text = LevelProgressInfo.Caption(showing.Previous.LevelIndex + 1);
        nextLevel.Style = QuietPlate;
        bar.StopTweens();
        bar.Fill = showing.Previous.Fraction;
        flash.Alpha = 0;
        figure.Act(Gesture.RacketUp);
        // Hiding the button also turns AnimFinished false again, which blocks OnContinue for the
        // new run.
        foreach (var later in (Widget[])[rays, paper, newName, touchToContinue])
            later.IsVisible = false;
    }

    private IEnumerator<Wait> Play(GameParams showing)
    {
        yield return Wait.RealSeconds(StartSeconds);
        // The bar covers one level only. From 2.4 to 2.7 it stops at 0.7; from 2.4 to 3.1 it fills
        // to 1, and the remaining 0.1 isn't shown.
        bar.FillTo(showing.IsNextLevelReached ? 1 : showing.Current.Fraction, FillSeconds, Ease.InOut);
        Game.Audio.Play("energy");
        // As long as the bar's fill, so the celebration starts when the bar is full.
        yield return Wait.RealSeconds(FillSeconds);

        if (showing.IsNextLevelReached)
        {
            Celebrate(showing.Current);
            yield return Wait.RealSeconds(NameSeconds);
        }
        Finish();
    }

    private void Celebrate(LevelProgressInfo level)
    {
        Game.Audio.Play("level up");
        figure.Act(Gesture.Cheer);
        flash.Alpha = 0.7f;
        flash.FadeTo(0, 0.35f);
        rays.IsVisible = true;
        paper.Start();

        newName.Text = level.LevelName;
        newName.IsVisible = true;
        newName.Pop(1.4f, SlamSeconds);
        nextLevel.Label.Text = LevelProgressInfo.Caption(level.LevelIndex);
        nextLevel.Style = Boxes.Violet.Rounded(24).Lined(Color.White, 4);
        nextLevel.Pop(1.3f);
    }

    private void Finish()
    {
        touchToContinue.IsVisible = true;
        touchToContinue.Pop();
    }

    public sealed record GameParams(LevelProgressInfo Previous, LevelProgressInfo Current, Action? OnDone = null)
    {
        public bool IsSkillIncrease => Previous.LevelProgress < Current.LevelProgress;
        /// <summary>
        /// Compares whole levels: 2.9 to 3.0 is a new level, 2.1 to 2.9 only a gain.
        /// </summary>
        public bool IsNextLevelReached => Previous.LevelIndex < Current.LevelIndex;
    }
}
