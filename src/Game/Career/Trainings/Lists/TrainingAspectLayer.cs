/*
 * Lists the trainings of one chosen skill beside the trainer's offer. Show stores the skill and
 * pushes the screen; OnEnable then has Reload fill the header, the offer and the rows from that
 * skill. LateUpdate follows the focus and lets the character act out the stroke.
 */
namespace Vantaro;

/// <summary>The trainings of one skill, under the trainer's offer.</summary>
public sealed class TrainingAspectLayer() : MenuScreen("Training")
{
    private const int TrainerPixels = 192;

    private readonly ScreenHeader header = new();
    private readonly Label subtitle = new("", TextStyles.Body(21).Colored(Color.White), Align.Start);
    private BuyTrainerButton trainer = null!;
    private TrainingList list = null!;
    private TrainingButton? demonstrated;

    public SkillType SkillType { get; private set; }
    public IEnumerable<TrainingButton> TrainingButtons => list.TrainingButtons;

    public void Show(SkillType skillType)
    {
        // Set before the push, because Reload reads it when the screen is enabled.
        SkillType = skillType;
        Navigation.Push(this);
        TrainingButtons.FirstOrDefault()?.Focus();
    }

    public void Reload()
    {
        header.Title = $"开始训练{SkillType}";
        subtitle.Text = SkillConfig.DescriptionForSkillType(SkillType);
        trainer.Init();
        list.Show(Game.Config.Get<TrainingConfig>().GetTrainingsForSkill(SkillType), SkillType);
        list.ScrollTo(0, atOnce: true);
    }

    protected override Widget Build()
    {
        var portrait = Add(new CharacterPortrait(Game, Game.Outfits.Coach, PortraitFraming.Head, TrainerPixels, TrainerPixels));
        // Reload serves as onHired: each row fixes its multiplier in Init, so the rows must be
        // filled again once he is hired.
        trainer = new BuyTrainerButton(Game, portrait.Texture, Reload);
        list = new TrainingList(Game);
        // The list is wider than the offer by its margin on both sides, 618 and 652 instead of 632
        // and 624, so that its rows line up with the card.
        return new Widget
        {
            Veil.FromRight(),
            Veil.FromTop(),
            header,
            subtitle.At(632, 96, 624, 30, Hang.TopRight),
            trainer.At(632, 134, 624, 100, Hang.TopRight),
            list.At(632 - TrainingList.Margin, 234, 624 + 2 * TrainingList.Margin, 476, Hang.Right | Hang.Tall),
        };
    }

    protected override void OnEnable()
    {
        // Forgotten so that the first focused row plays its stroke again.
        demonstrated = null;
        Reload();
    }

    /// <summary>The character plays the stroke of the skill for each row that the keys come to.</summary>
    protected override void LateUpdate()
    {
        if (App.Ui.Focus.Current is not TrainingButton row || row == demonstrated)
            return;
        demonstrated = row;
        Stage?.Character.Motion.ActOnce(Game.Motions.Stroke(SkillType == SkillType.防守 ? "BackhandPush" : "ForehandTopspin1"));
    }
}
