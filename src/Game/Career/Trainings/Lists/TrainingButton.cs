/*
 * Shows one training and sends presses either to the given start action or to an explanation of
 * the lock. Init must come first: it stores the training, builds the bar values and sets texts and
 * lock look. After that Update only moves the bars, so a change of level, attributes or trainer
 * reaches the texts and the lock look through another Init. A press, however, asks for the lock
 * afresh.
 */
namespace Vantaro;

/// <summary>One training as a row of 624 x 100: what it brings and costs, or what still locks it. The whole row is its button.</summary>
public sealed class TrainingButton : Card
{
    private static readonly ImmutableArray<(BoxStyle Plate, string? Icon)> Tiers =
        [(Boxes.Coral, null), (Boxes.Blue, "bolt"), (Boxes.Violet, "topspin"), (Boxes.Gold, "crown")];

    private readonly Game game;
    private readonly Box plate = new(Boxes.Coral);
    private readonly Sprite icon = new();
    private readonly Label trainingName = new("", TextStyles.Display(26), Align.Start);
    private readonly Label statLevel = new("", TextStyles.Body(19).Colored(Palette.Energy), Align.Start);
    private readonly Label lockedDisplay = new("", TextStyles.Body(20).Colored(Palette.Yellow), Align.Start);
    private readonly Sprite currency = new();
    private readonly Label price = new("", TextStyles.Display(23), Align.Start);
    private readonly Label energyCost = new("", TextStyles.Display(23), Align.Start);
    private readonly Bar withTrainer = new(Boxes.GoldFill);
    private readonly Widget unlockedParts;
    /// <summary>
    /// Null until Init, which is why Update and ShowBars allow for it.
    /// </summary>
    private StatDisplayInfo? statDisplayInfo;

    /// <param name="onStart">Told of a tap on the row while it is unlocked.</param>
    public TrainingButton(Game game, Action<TrainingButton> onStart)
    {
        this.game = game;
        Size = new Vector2(624, 100);
        IsGuarded = true;
        // Row and plus button start the training alike. They differ while it is locked: the row
        // tells how many stars are missing, the button lists the unmet conditions.
        OnPress = () => OnClick(onStart, ShowLevelMissing);
        PlusButton = new Button("", () => OnClick(onStart, GetLockedReasonInfo)) { IsFocusable = false, IsGuarded = true };
        // Both bars lie on the same rectangle, so the present value, the gain and the gain with
        // the trainer read as one bar.
        unlockedParts = new Widget
        {
            statLevel.At(100, 41, 330, 24),
            withTrainer.At(100, 72, 296, 14),
            Progress.At(100, 72, 296, 14),
            currency.At(430, 17, 28, 28),
            price.At(464, 16, 66, 30),
            new Sprite("bolt") { Color = Palette.Energy }.At(431, 55, 26, 26),
            energyCost.At(464, 53, 66, 30),
        };
        this.With(
            plate.With(icon.Sized(48)).At(16, 16, 68, 68),
            trainingName.At(100, 9, 320, 34),
            lockedDisplay.At(100, 50, 420, 28),
            unlockedParts,
            PlusButton.At(536, 16, 72, 62));
    }

    public TrainingConfig.Training Training { get; private set; } = null!;
    public Button PlusButton { get; }

    /// <summary>The present value in blue, and what the training adds in green.</summary>
    public Bar Progress { get; } = new(Boxes.BlueFill) { TrackStyle = default };

    public bool IsLocked => game.Training.IsLocked(Training);

    /// <param name="tier">Its place in the list, which gives it its picture.</param>
    public void Init(TrainingConfig.Training training, TrainedStat stat, int tier)
    {
        // Comes first, because IsLocked and ShowLock read it.
        Training = training;
        var multiplier = game.Training.MaxMultiplier(training);
        statDisplayInfo = new StatDisplayInfo(game.Stats, stat, training.BoostFor(stat), multiplier);
        trainingName.Text = training.TrainingName;
        statLevel.Text = statDisplayInfo.LevelLine;
        price.Text = QVFormat.FormatPrice(training.Price);
        currency.SpriteName = training.ChargedPrice > 0 ? training.CurrencyType.SpriteName : "";
        energyCost.Text = QVFormat.FormatPrice((int)training.EnergyCost);

        var look = Tiers.AtClamped(tier);
        plate.Style = (IsLocked ? Boxes.Well : look.Plate).Rounded(16);
        // A lock wins over everything. A skill takes its tier's icon, so the second row shows
        // "bolt"; the first tier has none and falls back to the stat's own icon, as attributes do
        // in every tier.
        icon.SpriteName = IsLocked ? "lock" : (stat.IsSkill ? look.Icon : null) ?? stat.Icon;
        ShowLock(IsLocked);
        ShowBars();
    }

    public void GetLockedReasonInfo()
    {
        var level = game.Training.HasLevelFor(Training) ? "" : $"\n   角色等级 : {LevelSystem.DisplayLevel(Training.LevelRequired)}";
        // One attribute that falls short brings up the whole list, including those that are
        // already met.
        var attributes = game.Training.HasPrereqAttributes(Training)
            ? ""
            : string.Concat(Training.AttrPrerequisites.Select(needed => $"\n   {needed.AttrType} : {needed.AttrVal}"));
        game.Dialog.ShowOk("训练", $"解锁先决条件:{level}{attributes}", "Ok");
    }

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        // Runs on the game clock's delta, not on the seconds passed in.
        statDisplayInfo?.Advance(game.Clock.Delta);
        ShowBars();
    }

    private void OnClick(Action<TrainingButton> onStart, Action explainLock)
    {
        if (IsLocked)
            explainLock();
        else
            onStart(this);
    }

    private void ShowLevelMissing()
    {
        // The row is locked, so with the level reached it must be the attributes that are missing,
        // and stars wouldn't help.
        if (game.Training.HasLevelFor(Training))
        {
            GetLockedReasonInfo();
            return;
        }
        var level = LevelSystem.DisplayLevel(Training.LevelRequired);
        // Stars count as experience: a level that takes 40, with 25 stars earned, leaves 15 to
        // get.
        var stars = game.Config.Get<LevelSystem>().GetXPForLevel(Training.LevelRequired) - game.Career.TotalNumberOfStars();
        game.Dialog.ShowOk("训练未解锁", $"训练未解锁!\n需要等级 {level} 以解锁! 获得 {stars} 颗星星以解锁该训练", "Ok");
    }

    private void ShowLock(bool isLocked)
    {
        unlockedParts.IsVisible = !isLocked;
        lockedDisplay.IsVisible = isLocked;
        var needs = Training.AttrPrerequisites.Select(needed => $"{needed.AttrType} {needed.AttrVal}");
        // Lists every condition, met or not, with the level first, as in "Level 3,  Speed 4".
        lockedDisplay.Text = string.Join(",  ", needs.Prepend($"Level {LevelSystem.DisplayLevel(Training.LevelRequired)}"));
        icon.Color = isLocked ? Palette.Quiet : Color.White;
        UITools.ChangeStyle(trainingName, isLocked ? "Train.TitleLabel.NotActive" : "Train.TitleLabel");
        UITools.ChangeStyle(PlusButton, isLocked ? "Button.Add.Plus.Disabled" : "Button.Add.Plus");
    }

    private void ShowBars()
    {
        if (statDisplayInfo is not { } values)
            return;
        // With the stat at 2.4, at 2.6 after the training and at 2.8 with the trainer's help, the
        // three fills are 0.46, 0.64 and 0.82.
        Progress.Fill = values.Current;
        Progress.Gain = values.AfterTraining;
        // Without a hired trainer both results are equal, and 0 empties the second bar.
        withTrainer.Fill = values.AfterTrainingWithTrainer > values.AfterTraining ? values.AfterTrainingWithTrainer : 0;
    }
}
