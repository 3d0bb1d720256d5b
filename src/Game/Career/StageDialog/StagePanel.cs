/*
 * Lays out all parts of the dialog once and then, in Show, fills them and hides those that a stage
 * has no use for. Several parts share a spot: skills, drill, lessons and tournament rounds in the
 * middle, and equipment, prize and star terms in the two lower corners. The Show methods therefore
 * build on each other's visibility and must run in their present order. After that, Update keeps
 * only the play button's countdown current.
 */
namespace Vantaro;

/// <summary>What the stage dialog shows: whom to play, why, with what, and for what.</summary>
public sealed class StagePanel : DialogFrame
{
    /// <summary>
    /// The two corners are the same size, so star terms fit in either.
    /// </summary>
    private static readonly Place LowerLeft = new(new Rect(28, 426, 298, 142));
    private static readonly Place LowerRight = new(new Rect(654, 426, 298, 142));

    private readonly Game game;
    private readonly DuelistCard own;
    private readonly DuelistCard rival;
    private readonly Label description = new("", TextStyles.Display(30));
    private readonly SkillTable skills = new();
    private readonly DrillPicture drill = new();
    private readonly LessonsPicture lessons = new();
    private readonly Column dialogStages = new(8);
    private readonly StarRow stars = new(60, 1.22f);
    private readonly StarTerms starTerms = new();
    private readonly EnergyCost energy;
    private readonly Label prizeCaption = new("", TextStyles.Body(21));
    private readonly Label prizeLabel = new("", TextStyles.Word(50, Palette.Yellow));
    private readonly Row equipmentRow = new(18);
    private readonly Widget equipment;
    private readonly Widget prize;
    private readonly Button play;
    private readonly MatchCountdown countdown = new("星星: ", "开始");
    private StageDefinition? stage;

    public StagePanel(Game game, DuelistCard own, DuelistCard rival, Action onPlay, Action onCancel) : base("", onCancel)
    {
        this.game = game;
        this.own = own;
        this.rival = rival;
        play = new Button("", onPlay, ButtonKind.Orange) { IsGuarded = true }.Named("play");
        energy = new EnergyCost(game);
        equipment = new Box(Boxes.Well)
        {
            new Label("Set equipment", TextStyles.Body(21)).At(0, 8, 298, 30),
            equipmentRow.At(0, 44, 298, 84),
        };
        prize = new Box(Boxes.Well)
        {
            prizeCaption.At(0, 8, 298, 30),
            new Row(10) { new Sprite("coin").Sized(72), prizeLabel }.At(0, 44, 298, 84),
        };
        (equipment.Place, prize.Place) = (LowerLeft, LowerRight);
        this.With(
            description.At(200, 90, 580, 44),
            own.Card.At(28, 144, 216, 246),
            rival.Card.At(736, 144, 216, 246),
            skills.At(265, 146, 450, 184),
            drill.At(340, 146, 300, 184),
            lessons.At(265, 146, 450, 184),
            dialogStages.At(275, 146, 430, 184),
            stars.At(365, 334, 250, 76),
            starTerms,
            equipment,
            prize,
            play.At(350, 438, 280, 108),
            new Row { energy }.At(350, 540, 280, 40));
    }

    public void Show(StageDefinition shown)
    {
        stage = shown;
        var rules = stage.GameParams;
        // Null when no round is active; title and description then speak of the stage itself.
        var subStage = game.Career.GetActiveSubstage(stage);
        Title = subStage is null ? stage.Title : $"{stage.Name} - {subStage.Name}";
        description.Text = subStage is null ? StageGoal.Of(game, stage) : $"Win {subStage.Name} to advance in {stage.Name}";
        // Set before the prize and the star terms, which both read this count.
        stars.Count = game.Career.StarsOf(stage);
        energy.Show(rules.EnergyRequired);
        prizeCaption.Text = rules.Coins3Star > rules.Coins1Star ? $"First win (3 stars +{rules.Coins3Star})" : "First win";
        prizeLabel.Text = $"+{rules.Coins1Star}";
        // Coins are offered only while the stage has no star, and not at all if the first star
        // pays none.
        prize.IsVisible = stars.Count == 0 && rules.Coins1Star > 0;

        // The opponent comes from the active round if there is one, whereas energy, prize and
        // equipment come from the stage's own rules.
        ShowPlayers((subStage?.GameParams ?? rules).GetOpponent(game));
        ShowEquipment(rules);
        // Reads the visibility of equipment and prize, so both must be settled by now.
        ShowStarTerms(stage);
        // Sets the skill table's visibility either way. The drill and the lessons after it only
        // switch the table off, so running this later would bring it back over them.
        ShowTournament(stage);
        ShowDrill(stage);
        ShowLessons(stage);
        // Fills the button at once rather than leaving it blank or stale until the next update.
        ShowTimeTillNextMatch();
        // Half a sine wave: the scale goes from 1 to 1.07 at the middle and back to 1, so the
        // button ends at its normal size.
        play.Animate("beckon", 0.3f, share => play.Scale = 1 + 0.07f * MathF.Sin(MathF.PI * share)).After(0.55f);
    }

    protected override void Update(float seconds) => ShowTimeTillNextMatch();

    private void ShowPlayers(TournamentPlayer opponent)
    {
        own.Show(game.PlayerSettings.GetName(), game.PlayerSettings.Model.Flag, game.Outfits.Player);
        rival.Show(opponent.PlayerName, (int)opponent.Flag, game.Outfits.Opponent(opponent));
        skills.Show(game.Stats, opponent.GetSkills(game.Store.Catalogue));
    }

    private void ShowEquipment(GameParameters rules)
    {
        // Either entry may be null when the stage prescribes no such item; OfType drops the nulls
        // below, and with none left the box is hidden.
        StoreItem?[] items = [rules.RacketOverride.FindIn(game.Store.Catalogue), rules.ShoeOverride.FindIn(game.Store.Catalogue)];
        equipmentRow.Clear();
        foreach (var item in items.OfType<StoreItem>())
        {
            var tile = new Box(Boxes.Blue) { new Sprite(item.PreviewSpriteName).Sized(74) }.Sized(112, 84);
            equipmentRow.Add(tile);
            tile.Pop(0.6f, 0.35f);
        }
        equipment.IsVisible = equipmentRow.Children.Count > 0;
    }

    /// <summary>They take whichever corner equipment and prize leave free.</summary>
    private void ShowStarTerms(StageDefinition shown)
    {
        starTerms.Show(shown, stars.Count);
        // With equipment on the left, the terms go right, where the prize would be. Without it
        // they go left, and a prize can stay on the right.
        starTerms.Place = equipment.IsVisible ? LowerRight : LowerLeft;
        // With both corners taken there is no room, so the terms give way. A tutorial has none to
        // show.
        starTerms.IsVisible = shown.Type != StageType.Tutorial && !(equipment.IsVisible && prize.IsVisible);
    }

    private void ShowTournament(StageDefinition tournament)
    {
        // The panel is reused, so the rounds of the stage shown before must go first.
        dialogStages.Clear();
        for (var index = 0; index < tournament.SubStages.Length; index++)
            dialogStages.Add(new TournamentCareerDialogStage(game).Init(tournament, index));
        skills.IsVisible = !tournament.HasSubStages;
    }

    /// <summary>Against the machine there are no skills to compare: the targets stand in their place.</summary>
    private void ShowDrill(StageDefinition shown)
    {
        // Only target stages count as a drill here; a ReturnBalls stage keeps its opponent and the
        // skill table.
        drill.IsVisible = shown.Type == StageType.HitTargets;
        if (!drill.IsVisible)
            return;
        drill.Show(shown.GameParams.HitTargetsDefinition);
        // Replaces the opponent that ShowPlayers has just put on this card, so it has to come
        // later.
        rival.ShowBallMachine();
        skills.IsVisible = false;
    }

    private void ShowLessons(StageDefinition shown)
    {
        lessons.IsVisible = shown.Type == StageType.Tutorial;
        if (!lessons.IsVisible)
            return;
        // Likewise overrides the opponent, this time with the coach.
        rival.Show("Coach", (int)shown.Flag, game.Outfits.Coach);
        skills.IsVisible = false;
    }

    private void ShowTimeTillNextMatch()
    {
        // Updates can come before the first Show, when there is no stage yet.
        if (stage is null)
            return;
        // Uses the same stage and rules as the dialog's check on a press, so the button's face and
        // its effect agree.
        var wait = game.Career.GetTimeTillNextMatch(stage, stage.GameParams);
        play.Text = countdown.TextFor(wait);
        (play.Icon, play.TextSize) = wait > TimeSpan.Zero ? ("clock", 34) : ("play", 56);
    }
}
