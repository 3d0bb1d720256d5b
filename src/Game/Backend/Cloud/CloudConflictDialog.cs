namespace Vantaro;

/// <summary>Has the player choose between two versions of the saved game, and shows what each holds.</summary>
/// <remarks>It comes unasked and either answer drops a version, so its buttons wake a moment later.</remarks>
public sealed class CloudConflictDialog : UILayer
{
    private const string Question =
        "There is previous progress stored in the cloud. Do you want to continue from your local progress or progress stored in the cloud?";

    private const float DeafSeconds = 1;

    private readonly SaveCard local = new("On this device", "screen");
    private readonly SaveCard cloud = new("In the cloud", "cloud");
    private readonly Button keepLocal;
    private readonly Button takeCloud;
    private Action<bool>? onChosen;

    public CloudConflictDialog()
    {
        keepLocal = new Button("Local", () => Choose(takesCloud: false));
        takeCloud = new Button("Cloud", () => Choose(takesCloud: true));
    }

    /// <summary>The keys start here, so that one Enter too many after a login doesn't put a newcomer in the place of a career.</summary>
    private Button FurtherVersion => cloud.StarCount > local.StarCount ? takeCloud : keepLocal;

    /// <param name="onChoice">Is told true for the cloud's version.</param>
    public void Ask(CloudSnapshot theirs, Action<bool> onChoice)
    {
        onChosen = onChoice;
        Navigation.PushModal(this);

        var cloudScores = theirs.Decode<CareerScoreDAO>(SavedFiles.CareerScore);
        CareerRanges.BringIntoRange(cloudScores, Game.Career.Ladder);
        local.Show(Game.PlayerSettings.Model, Game.Career.ScoreDAO, Game.Career.Ladder);
        cloud.Show(theirs.Decode<PlayerModel>(SavedFiles.Player), cloudScores, Game.Career.Ladder);
    }

    protected override Widget Build() => new Widget
    {
        new Veil(),
        new DialogFrame("Choose Cloud or Local Version").Sized(800, 580).With(new Column(16)
        {
            new Label(Question, TextStyles.Body(24).Colored(Color.White)) { Wraps = true }.Sized(0, 72),
            new Row(24) { local.Sized(360, 268), cloud.Sized(360, 268) },
            new Row(24) { keepLocal.Sized(360, 80), takeCloud.Sized(360, 80) },
        }),
    };

    protected override void OnEnable() => StartTask(WakeButtons());

    protected override void OnBack() => FurtherVersion.PointOut();

    private IEnumerator<Wait> WakeButtons()
    {
        keepLocal.IsEnabled = takeCloud.IsEnabled = false;
        yield return Wait.RealSeconds(DeafSeconds);
        keepLocal.IsEnabled = takeCloud.IsEnabled = true;
        FurtherVersion.Focus();
    }

    private void Choose(bool takesCloud)
    {
        Close();
        onChosen?.Invoke(takesCloud);
    }
}
