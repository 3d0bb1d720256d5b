namespace Vantaro;

/// <summary>
/// The banner after a point: the old score turns into the new one. It moves in real time and holds in game time.
/// A new showing replaces the running one, whose callback is then never called.
/// </summary>
public sealed class TextMessagesDisplay : UiComponent
{
    private const float ScoreSize = 92;
    private const float MessageSize = 50;

    /// <summary>How far the old text rolls up and the new one comes from below.</summary>
    private const float RollDistance = 34;

    private readonly Widget container = new Widget().Hidden();
    private readonly Widget background = new Drawing(DrawBand);
    private readonly Widget headline = new();
    private readonly Label first = new();
    private readonly Label second = new();
    private readonly Label message2Label = new("", TextStyles.Outlined(34));

    public bool IsShowing => container.IsVisible;

    /// <summary>How long a change of the score stands, until it begins to fade.</summary>
    public float ScoreSeconds => Times.ScaleInDuration + Times.ScaleInLabelDuration + Times.DelayBetweenChangeText
        + Times.ChangeTextDuration + Times.DelayBeforeFadeOut;

    private BannerTimes Times => Game.Config.Get<MatchDisplayConfig>().Banner;

    /// <param name="message2">A second line, if there is something to say.</param>
    public void ShowScoreChange(string prefix, int score1, int score2, int tagThatWonPoint, string? message2, Action? onDone)
    {
        var before = tagThatWonPoint == 0 ? $"{prefix}{score1 - 1} : {score2}" : $"{prefix}{score1} : {score2 - 1}";
        Dress(before, $"{prefix}{score1} : {score2}", message2, prefix.Length > 0 ? 76 : ScoreSize);
        Show(Times.DelayBeforeFadeOut, onDone);
    }

    public void ShowTextChange(string text1, string? text2, Action? onDone)
    {
        Dress(text1, text2, null, ScoreSize);
        Show(Times.DelayBeforeFadeOut, onDone);
    }

    public void DemoShow() => ShowTextChange("1 - 1", "1 - 2", null);

    public void ShowText(string text, Action? onDone, float fadeDelay = 2)
    {
        Dress(text, null, null, MessageSize);
        Show(fadeDelay, onDone);
    }

    public void Hide()
    {
        StopTasks();
        container.IsVisible = false;
    }

    protected override Widget Build()
        => container.At(0, 540, 1280, 140, Hang.Bottom).With(background, headline.With(first, second), message2Label.At(240, 90, 800, 44));

    protected override void OnDisable() => Hide();

    private static void DrawBand(Canvas canvas, Rect area)
    {
        DrawStripe(canvas, area, Palette.Night.Faded(0.92f));
        DrawStripe(canvas, area with { Height = 4 }, Palette.Gold);
        DrawStripe(canvas, area with { Y = area.Bottom - 4, Height = 4 }, Palette.Gold);
    }

    private static void DrawStripe(Canvas canvas, Rect stripe, Color color)
    {
        var end = stripe with { Width = stripe.Width * 0.3f };
        canvas.Gradient(end, color.WithAlpha(0), color, isSideways: true);
        canvas.Fill(stripe.Inset(new Edges(end.Width, 0)), color);
        canvas.Gradient(end with { X = stripe.Right - end.Width }, color, color.WithAlpha(0), isSideways: true);
    }

    private void Dress(string text1, string? text2, string? message2, float size)
    {
        first.Text = text1;
        second.Text = text2 ?? "";
        message2Label.Text = message2 ?? "";
        first.Style = second.Style = TextStyles.Outlined(size);
        headline.Around(640, message2Label.Text.Length > 0 ? 52 : 70, 1000, 120);
    }

    private void Show(float hold, Action? onDone)
    {
        StopTasks();
        // The match waits for the callback, and must not stand still for a banner that nobody sees.
        if (IsActive)
            StartTask(Play(hold, onDone));
        else
            onDone?.Invoke();
    }

    private IEnumerator<Wait> Play(float hold, Action? onDone)
    {
        (container.IsVisible, container.Alpha) = (true, 1);
        first.Alpha = 0;
        second.Alpha = 0;
        message2Label.Alpha = 0;
        first.Offset = Vector2.Zero;

        yield return Move(Times.ScaleInDuration, share => background.Stretch = new Vector2(Ease.Out.At(share), 1));
        yield return Move(Times.ScaleInLabelDuration, Unfold);
        yield return Wait.Seconds(Times.DelayBetweenChangeText);
        yield return second.Text.Length > 0 ? Move(Times.ChangeTextDuration, Roll) : Wait.Seconds(Times.ChangeTextDuration);
        yield return Wait.Seconds(hold);
        yield return Move(Times.FadeOutDuration, share => (background.Stretch, container.Alpha) = (new Vector2(1, 1 - share), 1 - share));
        container.IsVisible = false;

        // Neither the next serve nor the results may begin behind the pause dialog.
        while (Game.Clock.TimeScale.IsPaused)
            yield return Wait.NextFrame;
        onDone?.Invoke();
    }

    private void Unfold(float share)
    {
        first.Alpha = message2Label.Alpha = share;
        first.Stretch = message2Label.Stretch = new Vector2(1, share);
    }

    private void Roll(float share)
    {
        (first.Alpha, second.Alpha) = (MathEx.InverseLerp(0.5f, 0, share), MathEx.InverseLerp(0.25f, 0.75f, share));
        first.Offset = new Vector2(0, -RollDistance * share);
        second.Offset = new Vector2(0, RollDistance * (1 - Ease.InOut.At(share)));
    }

    private Wait Move(float seconds, Action<float> apply) => Wait.For(Steps(seconds, apply));

    private IEnumerator<Wait> Steps(float seconds, Action<float> apply)
    {
        for (var elapsed = 0f; elapsed < seconds; elapsed += Game.Clock.RealDelta)
        {
            apply(elapsed / seconds);
            yield return Wait.NextFrame;
        }
        apply(1);
    }
}
