/*
 * Presents one training and starts it on request. Show fills the panel through Init and only then
 * pushes it, since the button's state depends on the selected training. OnStartTraining asks
 * PlayerTraining for the first obstacle and either explains it or starts the training and closes.
 * The same panel is filled anew for each training.
 */
namespace Vantaro;

/// <summary>The detail panel of a training without a drill: its time, gains and cost, and the button that starts it.</summary>
public sealed class TrainingInfo : UILayer
{
    private readonly DialogFrame frame;
    private readonly Row gains = new(20);
    private readonly Row costs = new(16);
    private readonly Label needs = new("", TextStyles.Body(22).Colored(Palette.Quiet));
    private readonly Button train;
    /// <summary>
    /// Unset until the first Show; CanTrain and LateUpdate rely on it.
    /// </summary>
    private TrainingConfig.Training selectedTraining = null!;

    public TrainingInfo()
    {
        frame = new DialogFrame(onClose: Close);
        train = new Button("", OnStartTraining) { IsDefault = true, IsGuarded = true }.Named("train");
    }

    /// <summary>
    /// Leaves out level and attributes: TrainingButton passes on only unlocked rows.
    /// </summary>
    public bool CanTrain => Game.Training.GetObstacle(selectedTraining) == TrainingObstacle.None;

    public void Show(TrainingConfig.Training training)
    {
        Init(training);
        Navigation.PushModal(this);
    }

    public void OnStartTraining()
    {
        if (!IsEntered)
            return;
        // Asked afresh at the press. The grey button still answers, so that the player learns what
        // stands in the way.
        switch (Game.Training.GetObstacle(selectedTraining))
        {
            case TrainingObstacle.AlreadyTraining:
                Game.Dialog.ShowOk("Altready Training", TrainingList.AlreadyTrainingText, "Ok");
                break;
            case TrainingObstacle.Funds:
                Game.Dialog.ShowNotEnoughCoins(selectedTraining.Price, selectedTraining.CurrencyType);
                break;
            case TrainingObstacle.Energy:
                Game.Dialog.ShowYesNo("Not enough energy", "You don't have enough energy.", "Buy energy", "Cancel", OnEnergyAnswer);
                break;
            default:
                // StartTraining takes money and energy without checking them, so it may be reached
                // only when there is no obstacle.
                Game.Training.StartTraining(selectedTraining);
                App.Audio.Play("purchase");
                Close();
                break;
        }
    }

    protected override Widget Build() => new Widget
    {
        new Veil(),
        frame.At(320, 116, 640, 488).With(
            gains.At(28, 102, 584, 132),
            costs.At(28, 256, 584, 52),
            needs.At(28, 322, 584, 32),
            train.At(150, 376, 340, 80)),
    };

    /// <summary>
    /// Repeated while the panel is open, because a running training can end in the meantime and
    /// free the button.
    /// </summary>
    protected override void LateUpdate() => UpdateTrainButton();

    private void Init(TrainingConfig.Training training)
    {
        selectedTraining = training;
        frame.Title = training.TrainingName;
        gains.Clear();
        gains.With(training.StatUpdateInfo.Select(GainTile));
        costs.Clear();
        costs.With(
            new Pill("clock", QVFormat.FormatTimeSpan(training.GetTrainingDuration()), 48),
            new Pill(training.CurrencyType.SpriteName, $"{training.Price}", 48),
            new Pill("energy", $"{training.EnergyCost}", 48));
        // Attributes without a requirement are left out. Each entry brings its own leading comma,
        // giving "Needs level 3,  Speed 4".
        var attributes = Enum.GetValues<AttributeType>().Where(type => training.GetAttrPrereq(type) > 0)
            .Select(type => $",  {type} {training.GetAttrPrereq(type)}");
        needs.Text = $"Needs level {LevelSystem.DisplayLevel(training.LevelRequired)}{string.Concat(attributes)}";
        UpdateTrainButton();
    }

    /// <summary>
    /// The boost shown includes the trainer: 0.3 reads +0.6 once he is hired.
    /// </summary>
    private Widget GainTile(StatUpdateInfo update) => new Box(Boxes.Well)
    {
        new Sprite(update.Stat.Icon).At(18, 32, 68, 68),
        new Label($"{update.GetStatName()}:", TextStyles.Display(26), Align.Start).At(102, 22, 150, 34),
        new Label($"+{Game.Training.TotalBoost(update)}", TextStyles.Word(48, Palette.Energy), Align.Start).At(102, 56, 150, 56),
    }.Sized(264, 132);

    private void UpdateTrainButton()
        => (train.Text, train.Kind) = CanTrain ? ("Train", ButtonKind.Green) : ("Unavailable", ButtonKind.Grey);

    private void OnEnergyAnswer(bool buys)
    {
        Game.Dialog.Close();
        if (!buys)
            return;
        // The panel goes before the shop opens, so the player doesn't come back to it from there.
        Close();
        Navigation.Open(new ItemShopRequest(ItemType.Food));
    }
}
