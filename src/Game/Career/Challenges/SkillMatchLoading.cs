/*
 * Stretches a coloured band open across the screen before a drill starts and again when it has
 * been won or lost. Show, ShowWin and ShowLose fill the shared widgets first and then call
 * AnimateIn, which blocks input and starts Play. Play lights the stars, waits for the given delay
 * and calls onComplete. The band does not leave by itself at that point: it stands until Hide is
 * called, which gives the input back and fades it out.
 */
namespace Vantaro;

/// <summary>The band that announces a challenge's drill and tells its result. Nothing can be pressed while it stands.</summary>
public sealed class SkillMatchLoading() : UiComponent(UiDepth.Overlay)
{
    private const float InSeconds = 0.4f;
    private const float OutSeconds = 0.3f;
    private const float StarSeconds = 0.25f;
    private const float StarStartScale = 2.5f;
    private const float StarDelay = 0.1f;

    private static readonly BoxStyle LoadingStyle = new(Color.Hex(0x2F6BF0), Color.Hex(0x1F2A9A));
    private static readonly BoxStyle WinStyle = new(Color.Hex(0x22B866), Color.Hex(0x0E6E4A));
    private static readonly BoxStyle WinStyleLast = new(Color.Hex(0xA85CFF), Color.Hex(0x5A27C0));
    private static readonly BoxStyle LoseStyle = new(Color.Hex(0x3A4288), Color.Hex(0x1C2058));

    private readonly Box band = new(LoadingStyle);
    private readonly Label challengeTitle = new("", TextStyles.Outlined(30).Colored(Palette.Pale));
    private readonly Label title = new("", TextStyles.Outlined(72));
    private readonly Sprite cup = new Sprite("cup-gold").Sized(104);
    private readonly StarRow stars = new(96, middleScale: 1.22f);
    private readonly Label objective = new("", TextStyles.Outlined(38));
    private readonly Label objectiveGloss = new("", TextStyles.Gloss);

    public static string ChallengeObjectiveString(GameParameters rules)
    {
        var hits = $"击中 [FFFF00]{rules.PointDifferenceOneStars} 次目标[-]";
        // The second line appears when a definition exists, its minimum is switched on and the
        // quality is at least 1. Quality 1 names both timings, 2 or more just the better one; a
        // quality of 0 leaves the plain hit count.
        return rules.HitTargetsDefinition is { UseMinQuality: true, MinQuality: >= 1 and var quality }
            ? $"{hits}\n只有 [00FF00]{(quality >= 2 ? "上好时机" : "不错和上好时机")}[-] 的击球作数!"
            : hits;
    }

    /// <summary>
    /// Tests the same conditions as ChallengeObjectiveString, so a change to one has to be made in
    /// the other or the two texts will disagree.
    /// </summary>
    public static string ObjectiveGloss(GameParameters rules)
    {
        var hits = $"Hit {rules.PointDifferenceOneStars} targets";
        return rules.HitTargetsDefinition is { UseMinQuality: true, MinQuality: >= 1 and var quality }
            ? $"{hits} with {(quality >= 2 ? "great" : "good")} timing"
            : hits;
    }

    public void Show(SkillItemSubstage substage, float delay, Action onComplete)
    {
        Fill(substage, LoadingStyle, ChallengeObjectiveString(substage.GameParams), ObjectiveGloss(substage.GameParams));
        AnimateIn(0, delay, onComplete);
    }

    public void ShowWin(SkillItemSubstage substage, int starCount, float delay, Action onComplete)
    {
        Fill(substage, substage.IsLast ? WinStyleLast : WinStyle, "挑战完成!");
        // Fill has just shown either the title or the cup and hidden the stars, so these three
        // lines must come after it.
        title.IsVisible = false;
        cup.IsVisible = false;
        stars.IsVisible = true;
        AnimateIn(starCount, delay, onComplete);
    }

    public void ShowLose(SkillItemSubstage substage, string loseExplanation, string gloss, float delay, Action onComplete)
    {
        Fill(substage, LoseStyle, loseExplanation, gloss);
        // Has to follow Fill, which turns this label back on.
        challengeTitle.IsVisible = false;
        AnimateIn(0, delay, onComplete);
    }

    public void Hide()
    {
        // Ends a Play that is still waiting, so its onComplete is not called after the band was
        // told to go. It comes before StartTask, or it would stop the fade as well.
        StopTasks();
        Root.IsModal = false;
        // Input returns as the fade begins, not when it ends.
        App.Ui.UnblockInput(this);
        StartTask(FadeOut());
    }

    protected override Widget Build() => new Widget
    {
        new Veil(0.5f),
        band.At(0, 210, 1280, 300, Hang.Wide).With(
            new Box(new BoxStyle(Palette.Yellow)).At(0, 0, 1280, 4, Hang.Wide),
            new Box(new BoxStyle(Palette.Yellow)).At(0, 296, 1280, 4, Hang.Wide),
            new Column(8) { challengeTitle, title, cup, stars.Sized(0, 124), objective, objectiveGloss }),
    };

    /// <summary>
    /// Gives the input back when the band is disabled without Hide.
    /// </summary>
    protected override void OnDisable() => App.Ui.UnblockInput(this);

    /// <summary>
    /// Sets the visibility of every part that changes, because the widgets are reused and would
    /// otherwise keep the state of the last showing. The last drill gets the cup in place of its
    /// name.
    /// </summary>
    private void Fill(SkillItemSubstage substage, BoxStyle style, string text, string gloss = "")
    {
        band.Style = style;
        challengeTitle.Text = $"挑战 {substage.Name}";
        challengeTitle.IsVisible = true;
        title.Text = substage.Name;
        title.IsVisible = !substage.IsLast;
        cup.IsVisible = substage.IsLast;
        stars.IsVisible = false;
        stars.Count = 0;
        objective.Text = text;
        objectiveGloss.Text = gloss;
        objectiveGloss.IsVisible = gloss.Length > 0;
    }

    private void AnimateIn(int starCount, float delay, Action onComplete)
    {
        // A fade from an earlier Hide may still be running, and its last step would disable the
        // band just shown.
        StopTasks();
        IsEnabled = true;
        Root.IsModal = true;
        // This silences the back key too, and holds back whatever would come up unasked.
        App.Ui.BlockInput(this);
        Root.Alpha = 0;
        Root.FadeTo(1, InSeconds / 2);
        // Only the height grows, from nothing to full with a slight overshoot; the width factor
        // stays 1. The fade above takes half as long, so the band is opaque while it still opens.
        band.Animate(nameof(Widget.Stretch), InSeconds, share => band.Stretch = new Vector2(1, share), Ease.Overshoot);
        StartTask(Play(starCount, delay, onComplete));
    }

    private IEnumerator<Wait> FadeOut()
    {
        // Starts from the present alpha, so hiding a band that is still fading in makes no jump.
        yield return Wait.For(UIAnimTools.DoFadeFromTo(Root, Root.Alpha, 0, OutSeconds));
        IsEnabled = false;
    }

    private IEnumerator<Wait> Play(int starCount, float delay, Action onComplete)
    {
        // Lets the band finish opening before the first star.
        yield return Wait.RealSeconds(InSeconds);
        // Each star takes 0.25 + 0.1 seconds, so two stars end about 1.1 seconds after the start,
        // and the caller's delay comes on top. With a count of 0 the loop is skipped, as for Show
        // and ShowLose.
        for (var lit = 1; lit <= starCount; lit++)
        {
            var star = stars.Light(lit - 1);
            App.Audio.Play($"star {lit}");
            // Runs as a task of its own so that the star fades in while the next line waits for it
            // to shrink into place.
            StartTask(UIAnimTools.DoFadeFromTo(star, 0, 1, StarSeconds));
            yield return Wait.For(UIAnimTools.DoScaleFromTo(star, StarStartScale, 1, StarSeconds));
            yield return Wait.Seconds(StarDelay);
        }
        yield return Wait.Seconds(delay);
        onComplete();
    }
}
