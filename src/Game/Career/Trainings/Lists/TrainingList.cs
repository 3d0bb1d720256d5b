namespace Vantaro;

/// <summary>A scrolling column of trainings. A row with a drill opens the table; one without opens its detail panel.</summary>
public class TrainingList : ScrollView
{
    public const string AlreadyTrainingText = "You're already training! wait for the current training to finish!";

    /// <summary>Around the rows, so that the ring of the keys isn't cut off.</summary>
    public const float Margin = 14;

    private readonly Game game;
    private readonly List<TrainingButton> buttons = [];

    /// <summary>A payment is on its way from the header. Until the table is open the list is deaf.</summary>
    private bool isStarting;

    public TrainingList(Game game) : base(new Column(12, Align.Start).Padded(Margin, Margin)) => this.game = game;

    public IEnumerable<TrainingButton> TrainingButtons => buttons.Where(button => button.IsVisible);

    /// <param name="stat">Each row tells what its training does for this one.</param>
    public void Show(IReadOnlyList<TrainingConfig.Training> trainings, TrainedStat stat)
    {
        while (buttons.Count < trainings.Count)
            Content.Add(buttons.Added(new TrainingButton(game, OnStartTraining).Named(QVFormat.IndexName(buttons.Count + 1))));
        foreach (var (index, button) in buttons.Index())
        {
            button.IsVisible = index < trainings.Count;
            if (button.IsVisible)
                button.Init(trainings[index], stat, index);
        }
    }

    private void OnStartTraining(TrainingButton row)
    {
        var training = row.Training;
        if (isStarting)
            return;
        if (!training.HasDrill)
        {
            game.Navigation.Layer<TrainingInfo>().Show(training);
            return;
        }

        switch (game.Training.GetObstacle(training))
        {
            case TrainingObstacle.AlreadyTraining:
                game.Dialog.ShowOk("Train", AlreadyTrainingText, "Ok");
                break;
            case TrainingObstacle.Funds:
                game.Dialog.ShowNotEnoughCoins(training.Price, training.CurrencyType);
                break;
            case TrainingObstacle.Energy:
                game.EnergyDialog.Show();
                break;
            default:
                isStarting = true;
                var payment = new Payment(training.EnergyCost, training.ChargedPrice, training.CurrencyType);
                payment.ShowDue(game, row.Progress, () => GoToTraining(training));
                break;
        }
    }

    private void GoToTraining(TrainingConfig.Training training)
    {
        isStarting = false;
        game.Highlight.Hide();
        game.Navigation.Layer<GameScreen>().Show(training);
    }
}
