/*
 * Lays out the widgets of a training's result and fills in their content, while the timing and the
 * animation are left to the dialog that owns it. The constructor places everything once, and Reset
 * then puts in one training's texts and hides what the dialog will reveal. ShowLevel serves both:
 * Reset calls it for the old level, the dialog for each level it announces.
 */
namespace Vantaro;

/// <summary>The parts of the dialog after a training, 704 x 664. <see cref="Reset"/> shows them as they were before it.</summary>
public sealed class TrainingResultPanel : DialogFrame
{
    private const float LevelStarSize = 42;
    private const float LevelStarsWidth = 360;

    private readonly Label achievement = new("", TextStyles.Display(34));
    private readonly Label hint = new("", TextStyles.Body(24), Align.Start) { Wraps = true };

    public TrainingResultPanel(Game game, Action onOk)
    {
        Padding = default;
        Ok = new Button("OK", onOk) { IsDefault = true };
        Sparks = new Particle2D(game.Config.Get<ParticlesConfig>().Sparkles, autoStart: false) { UsesRealTime = true };
        // The numbers depend on each other: 352 is the middle of the frame, 620 the right edge of
        // Slider, and (324, 85) the middle of Slider, where the sparks burst.
        this.With(
            Rays.Around(352, 150, 400, 400),
            Stars.Around(352, 150, 400, 130),
            achievement.At(24, 214, 656, 44),
            new Box(Boxes.Well)
            {
                Level.At(28, 12, 230, 52),
                LevelStars.At(620 - LevelStarsWidth, 16, LevelStarsWidth, LevelStarSize),
                Slider.At(28, 70, 592, 30),
                Improvement.At(28, 114, 340, 34),
                Bonus.At(400, 114, 220, 34),
                Sparks.Around(324, 85, 1, 1),
            }.At(28, 270, 648, 164),
            new QualityDisplay(game.Config.Get<HitParamsDB>()) { HasWords = false }.At(56, 452, 36, 88),
            hint.At(116, 452, 560, 88),
            Ok.At(152, 558, 400, 76));
    }

    public Rays Rays { get; } = new(Palette.Yellow.Faded(0.35f));
    public StarRow Stars { get; } = new(104, middleScale: 1.22f);
    public Label Level { get; } = new("", TextStyles.Display(42), Align.Start) { Pivot = new Vector2(0.25f, 0.5f) };
    public StarsTable LevelStars { get; } = new(LevelStarSize, Align.End);
    public Bar Slider { get; } = new();
    public Label Improvement { get; } = new("", TextStyles.Display(26).Colored(Palette.Energy), Align.Start) { Pivot = new(0.25f, 0.5f) };
    public Label Bonus { get; } = new("", TextStyles.Display(26).Colored(Palette.Yellow), Align.End);
    public Particle2D Sparks { get; }
    public Button Ok { get; }

    public void Reset(TrainingCompleteStats stats)
    {
        Title = stats.Stars switch { >= 3 => "完美训练", 2 => "很棒的训练", _ => "不赖的训练" };
        achievement.Text = stats.AchievementString;
        hint.Text = stats.SkillType switch
        {
            SkillType.进攻 => "攻击技巧使你的对手更难及时回击。",
            SkillType.防守 => "更好的防守技巧可以提高你命中时机！",
            _ => "",
        };
        // Leaves out the bonus, so the bar, which fills to the level with the bonus, can move
        // further than this says.
        Improvement.Text = $"{stats.SkillType} 已提升: {TrainedStat.FormatPercent(stats.ImprovementPercent)}%";
        Improvement.Alpha = 0;
        Bonus.Text = "奖励: 0%";
        Rays.Alpha = 0;
        Stars.Count = 0;
        // The bar shows the part of a level and the label the whole: 3.8 gives a bar at 0.8 beside
        // a 3.
        Slider.Fill = stats.PreviousSkillLevel % 1;
        ShowLevel(stats.SkillType, (int)stats.PreviousSkillLevel);
    }

    public void ShowLevel(SkillType skill, int level)
    {
        Level.Text = $"{skill} {level}";
        LevelStars.InitWithStars(level);
        // Keeps the row within its width: 7 stars have the full gap of 4, 8 get about 3.4, and 10
        // get about -6.7, so they overlap. The lower bound of 1 avoids a division by zero at level
        // 1.
        LevelStars.Gap = Math.Min(4, (LevelStarsWidth - level * LevelStarSize) / Math.Max(1, level - 1));
    }
}
