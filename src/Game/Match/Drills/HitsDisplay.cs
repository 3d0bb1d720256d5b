/*
 * Shows a drill's progress in a panel that the drill drives from outside. Show comes first: it
 * enables the component, which starts disabled, and resets the score, count, stars and balls.
 * UpdateBalls only sets where the bar should go; Update then moves the bar there over the next
 * frames and picks its colour. The longer UpdateScore also sends the score or a star flying from a
 * point in the world to its place in the panel, on one widget that serves both.
 */
namespace Vantaro;

/// <summary>A drill's panel: the score, the balls that are left, and three stars that fill up. It ends with its match.</summary>
public sealed class HitsDisplay : UiComponent
{
    private const float FillChangeSpeed = 5;
    private const float ScoreScaleFrom = 1.4f;
    private const float ScoreScaleDuration = 0.2f;
    private const float FlightSeconds = 0.4f;

    /// <summary>
    /// The limits must rise, since Update takes the first one that lies above the fill.
    /// </summary>
    private static readonly ImmutableArray<ColorDesc> Colors =
        [new(0.25f, Boxes.RedFill), new(0.6f, Boxes.GoldFill), new(1, Boxes.GreenFill)];

    private readonly Label scoreLabel = new("", TextStyles.Display(68).Outlined(ButtonKind.Orange.Lip, 4, 3)) { Name = "score" };
    private readonly Label titleLabel = new("", TextStyles.Display(26), Align.Start);
    private readonly Label ballsLabel = new("", TextStyles.Display(26), Align.End);
    private readonly Label countingLabel = new Label("", TextStyles.Word(56, Palette.Yellow)).Named("count");
    private readonly FillingStar[] stars = [new(), new(), new()];
    private readonly Label flyingScore = new("", TextStyles.Word(48, TabletopHighlight.Scored));
    private readonly Sprite flyingStar = new("star_gold");
    private readonly Widget flying = new Widget().Sized(72, 56);
    private float desiredFill;

    public HitsDisplay() => IsEnabled = false;

    public Bar Balls { get; } = new();

    public void SetTitle(string title) => titleLabel.Text = title;

    public void Show(int score, int balls, int totalBalls)
    {
        IsEnabled = true;
        flying.IsVisible = false;
        scoreLabel.Text = $"{score}";
        HideCountingLabel();
        SetStarProgression(0);
        UpdateBalls(balls, totalBalls);
    }

    /// <param name="totalBalls">Negative for a drill without an end, which has no count and a full bar.</param>
    public void UpdateBalls(int balls, int totalBalls)
    {
        // With 7 of 10 balls left the bar heads for 0.7.
        desiredFill = totalBalls < 0 ? 1 : MathEx.InverseLerp(0, totalBalls, balls);
        // The count is held at 0 because it can arrive below that: a target drill with a supply of
        // 0 still fires one ball and reports -1.
        ballsLabel.Text = totalBalls < 0 ? "" : $"{Math.Max(0, balls)}/{totalBalls}";
    }

    /// <summary>1.5 fills the first star and half of the second.</summary>
    public void SetStarProgression(float progression)
    {
        // A progression of 1.5 gives the stars 1, 0.5 and, clamped up from -0.5, 0.
        for (var index = 0; index < stars.Length; index++)
            stars[index].Fill = MathEx.Clamp01(progression - index);
    }

    public void ShowCountingLabel(int count)
    {
        countingLabel.IsVisible = true;
        countingLabel.Text = $"{count}";
    }

    public void UpdateCountingLabel(int count)
    {
        ShowCountingLabel(count);
        countingLabel.Pop(ScoreScaleFrom, ScoreScaleDuration);
    }

    public void HideCountingLabel() => countingLabel.IsVisible = false;

    public void UpdateScore(int score)
    {
        scoreLabel.Text = $"{score}";
        scoreLabel.Pop(ScoreScaleFrom, ScoreScaleDuration);
    }

    /// <summary>The new score, or the star that it has earned, flies from a place in the world to the panel.</summary>
    public void UpdateScore(int score, Vector3 position, bool showStar, float starProgression)
    {
        // Score and stars are set before the check below, so they are right even when the panel is
        // inactive and the flight is skipped.
        UpdateScore(score);
        SetStarProgression(starProgression);
        if (!IsActive)
            return;
        flyingScore.Text = scoreLabel.Text;
        flyingScore.IsVisible = !showStar;
        flyingStar.IsVisible = showStar;
        // A progression of 2.3 means that two stars are won, so the newest is at index 2 - 1 = 1.
        // The clamp keeps the index in the array for values below 1 or from 4 up.
        Widget goal = showStar ? stars[Math.Clamp((int)starProgression - 1, 0, stars.Length - 1)] : scoreLabel;
        Fly(Scene.Camera.WorldToScreen(position, App.Ui.Size).AsVector2(), goal);
    }

    protected override Widget Build() => new Widget
    {
        new Box(Boxes.Glass.Rounded(26))
        {
            titleLabel.At(116, 8, 132, 34),
            ballsLabel.At(248, 8, 64, 34),
            Balls.At(116, 52, 196, 18),
            new Row(4).With(stars).At(324, 14, 176, 60),
            new Box(Boxes.Coral.Rounded(26).Lined(Color.White.Faded(0.55f), 3)) { scoreLabel }.At(-8, -6, 104, 100),
            countingLabel.At(-104, 8, 88, 72),
        }.At(384, 18, 512, 88, Hang.Top),
        flying.With(flyingScore, flyingStar),
    };

    protected override void Update()
    {
        // Each frame closes a share of the gap that is left, about 5/60 at 60 frames a second, so
        // the bar slows down as it gets near.
        Balls.Fill = MathEx.Lerp(Balls.Fill, desiredFill, Game.Clock.RealDelta * FillChangeSpeed);
        var level = 0;
        // A fill that equals a limit belongs to the next colour: 0.25 is already gold and 0.6
        // green. Stopping at the last entry keeps a full bar green.
        while (level < Colors.Length - 1 && Colors[level].FillMax <= Balls.Fill)
            level++;
        Balls.FillStyle = Colors[level].Style;
    }

    /// <summary>
    /// Clears its own flag too, so the panel needs a new Show to come back.
    /// </summary>
    protected override void OnDisable() => IsEnabled = false;

    private void Fly(Vector2 start, Widget goal)
    {
        flying.IsVisible = true;
        // The flight reads the goal's place on the screen, so the layout is brought up to date
        // first, with the flying widget already visible.
        App.Ui.Arrange();
        flying.Animate(nameof(Fly), FlightSeconds, share =>
        {
            // The goal's centre is read at every step, so the flight still ends on it if the
            // layout shifts on the way.
            flying.MoveToScreenPoint(Vector2.Lerp(start, goal.ScreenRect.Center, share));
            flying.Scale = 1 + share;
            flying.Alpha = float.Lerp(1, 0.2f, share);
        }, Ease.In).Then(() =>
        {
            flying.IsVisible = false;
            goal.Pop(ScoreScaleFrom, ScoreScaleDuration);
        });
    }

    /// <summary>The look of the bar up to a fill.</summary>
    private readonly record struct ColorDesc(float FillMax, BoxStyle Style);
}
