/*
 * Lets the player pick a style, previews its gains on the skill rows and adds them to the stats on
 * confirmation. Show pushes the layer and clears the choice, each toggle goes through SetType, and
 * AddSkills applies what was chosen. The choice lives in one field that the toggles, the take
 * button and the previews are all set from. Whether the gift is still open is read from the skill
 * levels, not from a flag of its own.
 */
namespace Vantaro;

/// <summary>The player card, on which a newcomer chooses a playing style. Its skill points are a gift that comes once.</summary>
public sealed class CardProfile : UILayer
{
    private readonly Column rows = new(10);
    private readonly Dictionary<SkillGainDescription, Toggle> styleButtons = [];
    private readonly Button take;
    private DuelistCard figure = null!;
    private SkillGainDescription? chosen;
    private Action? onDone;

    public CardProfile() => take = new Button("TAKE IT", AddSkills, ButtonKind.Orange, "check");

    private TrainingOffersConfig Config => Game.Config.Get<TrainingOffersConfig>();
    private IEnumerable<SkillLevelDisplay> SkillButtons => rows.OfType<SkillLevelDisplay>();

    /// <summary>
    /// A single original skill above level 0 ends the offer, so any way of gaining a level closes
    /// it, not just this card.
    /// </summary>
    public static bool IsOffered(Game game) => game.Stats.GetOriginalSkillsList().TrueForAll(skill => skill.Level == 0);

    /// <param name="onDone">Told when the skills have changed.</param>
    public void Show(Action? onDone = null)
    {
        this.onDone = onDone;
        // The figure is null until Build has run, so the layer is pushed before the lines below
        // touch it.
        Navigation.PushModal(this);
        figure.Show(Game.PlayerSettings.GetName(), Game.PlayerSettings.Model.Flag, Game.Outfits.Player);
        SetType(null);
    }

    public void AddSkills()
    {
        // Checked again on confirmation, because the public method can be called without the
        // button, whose enabled state dates from the last SetType.
        if (chosen is null || !IsOffered(Game))
            return;
        foreach (var skill in chosen.Gains.Keys)
            Game.Stats.UpdateSkill(PointsFor(skill), skill);
        App.Audio.Play("unlock");
        // Closes before telling the caller, so the callback runs with the new skills in place and
        // this card already asked to go.
        Close();
        onDone?.Invoke();
    }

    protected override Widget Build()
    {
        figure = Add(new DuelistCard(Game, isOwn: true));
        rows.With(Game.Stats.DisplaySkills.Select(skill => new SkillLevelDisplay(Game.Stats, skill).Sized(0, 40)));
        // The toggle's own new value is ignored: SetType sets all buttons afresh, so pressing the
        // lit one again leaves it lit instead of clearing the choice.
        foreach (var style in Config.Gains)
            styleButtons[style] = new Toggle(style.Title, onChange: _ => SetType(style)).Named(style.Type).Growing();
        // Else the keys would start on the close button, and one Enter too many would throw the gift away.
        styleButtons[Config.Gains[0]].IsDefault = true;

        var frame = new DialogFrame("Your Playing Style", Close)
        {
            figure.Card.At(36, 130, 216, 246),
            new Label("A head start, only before your first training.", TextStyles.Body(24), Align.Start).At(290, 104, 520, 36),
            rows.At(290, 156, 514, 210),
            new Row(14).With(styleButtons.Values).At(28, 404, 784, 68),
            take.At(260, 502, 320, 76),
        };
        if (Game.Debug.IsOn)
            frame.Add(new Button("Reset", ResetSkills, ButtonKind.Red).At(28, 514, 160, 52));
        return new Widget { new Veil(), frame.At(220, 80, 840, 608) };
    }

    /// <summary>
    /// The style's share times the common SkillGain, and 0 without a choice or for a skill the
    /// style leaves out: a share of 2 with a gain of 0.5 gives 0.5 * 2 = 1 point.
    /// </summary>
    private float PointsFor(SkillType skill) => (chosen?.Gains.GetValueOrDefault(skill) ?? 0) * Config.SkillGain;

    private void SetType(SkillGainDescription? style)
    {
        chosen = style;
        take.IsEnabled = style is not null && IsOffered(Game);
        foreach (var (each, button) in styleButtons)
            button.IsOn = each == style;
        foreach (var row in SkillButtons)
        {
            var skill = row.SkillType;
            row.Init(Game.Stats, skill);
            // The preview is the difference between projected and present value, not the points
            // themselves, as the stats decide what the points are worth. Rows without points get
            // only the Init above.
            if (PointsFor(skill) > 0)
                row.SetGainFill(Game.Stats.GetProjectedSkillValue(skill, PointsFor(skill)) - Game.Stats.GetSkillValue(skill));
        }
    }

    private void ResetSkills()
    {
        Game.Stats.ResetAllStats();
        SetType(null);
        // Uses the callback of the last Show, so the screen beneath also learns of a reset.
        onDone?.Invoke();
    }
}
