/*
 * Plays the end of a training as one timed sequence on the panel that Build creates. Show resets
 * the panel, blocks OK and starts ShowImprovement, which runs the stars, the texts and the filling
 * bar in turn and unblocks OK at its end. Show writes to the panel before it pushes the dialog, so
 * Build has to have run by then.
 */
namespace Vantaro;

/// <summary>Closes a training beside player and machine: the drill's stars, then the skill's bar as it fills, level by level.</summary>
public sealed class TrainingCompleteDialog() : MenuScreen("TrainingDone")
{
    private const float FirstWait = 1;
    private const float StarScaleInDuration = 0.25f;
    private const float StarDelay = 0.1f;
    private const float InTextDelay = 0.25f;
    private const float TextSeconds = 0.5f;
    private const float FillSeconds = 2;
    private const float LevelUpSeconds = 0.75f;
    private const float StartScale = 3;

    /// <summary>From the character's feet.</summary>
    private static readonly Vector3 MachineOffset = new(0.78f, 0, -0.75f);

    private readonly BallMachineController machine = new();
    private TrainingResultPanel panel = null!;
    private Action? onComplete;

    public bool IsOkActive { get; private set; }

    public void Show(TrainingCompleteStats stats, Action onComplete)
    {
        this.onComplete = onComplete;
        panel.Reset(stats);
        SetOkActive(false);
        Navigation.PushModal(this);
        machine.Transform.Position = (Stage?.Character.Transform.Position ?? Vector3.Zero) + MachineOffset;
        machine.Show();
        // A sequence left from an earlier Show would go on animating the same panel, so it is
        // stopped before the new one starts.
        StopTasks();
        StartTask(ShowImprovement(stats));
    }

    public void OnOkPressed()
    {
        // The back key comes here too, so neither way out works until the sequence has enabled OK.
        if (!IsOkActive || !IsEntered)
            return;
        onComplete?.Invoke();
        Close();
    }

    protected override Widget Build()
    {
        Add(machine);
        panel = new TrainingResultPanel(Game, OnOkPressed);
        return new Widget { Veil.FromRight(), panel.At(552, 28, 704, 664, Hang.Right) };
    }

    protected override void OnBack() => OnOkPressed();

    protected override void LateUpdate() => machine.PointAt(Scene.Camera.Position);

    /// <summary>
    /// Both tweens take the same time, so waiting for the returned one covers the fade as well.
    /// </summary>
    private static Tween ScaleIn(Widget widget, float seconds, float from = StartScale)
    {
        (widget.Scale, widget.Alpha) = (from, 0);
        widget.FadeTo(1, seconds);
        return widget.ScaleTo(1, seconds);
    }

    private static Wait Finish(Tween tween) => Wait.Until(() => tween.IsDone);

    private void SetOkActive(bool isActive)
    {
        IsOkActive = isActive;
        UITools.ChangeStyle(panel.Ok, isActive ? "Button.Affirmative" : "Button.Disabled");
    }

    /// <summary>
    /// With three stars and no new level, OK works after about 1 + 3 x 0.35 + 0.25 + 0.25 + 2 =
    /// 4.55 seconds.
    /// </summary>
    private IEnumerator<Wait> ShowImprovement(TrainingCompleteStats stats)
    {
        yield return Wait.Seconds(FirstWait);
        // Not waited for, so the percentage counts up while the stars land.
        StartTask(UIAnimTools.DoFillLabelFromTo(panel.Bonus, 0, stats.BonusPercent, "奖励: {0}%", StarScaleInDuration * stats.Stars));
        yield return Wait.For(ShowStars(stats.Stars));
        yield return Wait.Seconds(InTextDelay);
        ScaleIn(panel.Improvement, TextSeconds);
        yield return Wait.Seconds(InTextDelay);
        yield return Wait.For(Fill(stats));
        SetOkActive(true);
        panel.Ok.Pop();
    }

    private IEnumerator<Wait> ShowStars(int count)
    {
        for (var lit = 1; lit <= count; lit++)
        {
            App.Audio.Play($"star {lit}");
            panel.Rays.FadeTo((float)lit / StarRow.Length, StarScaleInDuration);
            yield return Finish(ScaleIn(panel.Stars.Light(lit - 1), StarScaleInDuration));
            yield return Wait.Seconds(StarDelay);
        }
    }

    /// <summary>
    /// From 3.8 to 4.1 the bar starts at 0.8, is announced as level 4 after about 1.33 seconds of
    /// filling, and ends at 0.1.
    /// </summary>
    private IEnumerator<Wait> Fill(TrainingCompleteStats stats)
    {
        var announced = (int)stats.PreviousSkillLevel;
        panel.Sparks.Play();
        for (var time = 0f; time < FillSeconds;)
        {
            yield return Wait.NextFrame;
            // Each pass adds a single frame's time, so the filling stands still during an
            // announcement and then goes on from there.
            time += Game.Clock.RealDelta;
            // The cap makes the last pass land on the new level, however long its frame was.
            var level = float.Lerp(stats.PreviousSkillLevel, stats.CurrentSkillLevel, Math.Min(1, time / FillSeconds));
            if ((int)level > announced)
                yield return Wait.For(AnnounceLevel(stats.SkillType, announced = (int)level));
            panel.Slider.Fill = level % 1;
        }
    }

    private IEnumerator<Wait> AnnounceLevel(SkillType skill, int level)
    {
        panel.Slider.Fill = 1;
        panel.Level.Text = "已升级!";
        panel.Sparks.Play();
        App.Audio.Play("level up");
        Stage?.Character.Motion.ActOnce(Gesture.Cheer);
        yield return Finish(ScaleIn(panel.Level, LevelUpSeconds));
        yield return Wait.Seconds(InTextDelay);

        // Has to come before LastStar is read, as it adds the new level's star.
        panel.ShowLevel(skill, level);
        ScaleIn(panel.LevelStars.LastStar!, LevelUpSeconds, from: StartScale + 1);
        yield return Finish(ScaleIn(panel.Level, LevelUpSeconds));
    }
}
