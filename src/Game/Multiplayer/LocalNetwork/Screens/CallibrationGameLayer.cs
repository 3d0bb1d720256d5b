/*
 * Walks through the configured calibration steps, one at a time for all rackets together.
 * BeginAnew brings the screen up for a new connection, and OnEnable pairs rackets with connections
 * and returns to the first step. Update then takes samples from the connections and hands each to
 * the racket whose connection it was addressed to. When the steps run out, ActiveStep is null,
 * sampling here stops and the rackets are told to poll for data themselves.
 */
namespace Vantaro;

/// <summary>The game's screen: it pairs controllers with rackets, takes their samples step by step, then lets the rackets follow.</summary>
public sealed class CallibrationGameLayer : LocalNetworkLayer
{
    private readonly Label instructionsText = new("", TextStyles.Display(34)) { Wraps = true };
    private readonly StatusLine status = new();
    private int activeCallibrationIndex;

    public List<RacketControlDataReceiver> Rackets { get; } = [];

    private ImmutableArray<Callibration> Callibrations => Game.Config.Get<RacketCallibrationDB>().Callibrations;
    /// <summary>
    /// Null means that the steps are done: with three of them, indexes 0 to 2 give a step and 3
    /// gives null.
    /// </summary>
    private Callibration? ActiveStep => activeCallibrationIndex < Callibrations.Length ? Callibrations[activeCallibrationIndex] : null;

    /// <summary>For a new connection, whether the screen is shown already or not.</summary>
    public void BeginAnew()
    {
        // The pairing is done in OnEnable, so a screen already on top must be reloaded to take in
        // the new connection.
        if (Navigation.TopLayer == this)
            Navigation.ReloadActiveLayer();
        else
            Navigation.Push(this);
    }

    protected override Widget Build()
    {
        Rackets.Add(Add(new RacketControlDataReceiver(new ControllerRacket())
        {
            InitPosition = ServerDetectionNavigation.RacketPlace,
            InitRotationEulerAngles = new(0, 25, -20),
            IsEnabled = false,
        }));
        return new Widget
        {
            Veil.FromTop(),
            new ScreenHeader("CALIBRATION"),
            new Panel { instructionsText.At(24, 12, 952, 60), status.At(24, 72, 952, 44) }.At(140, 568, 1000, 128, Hang.Bottom),
        };
    }

    protected override void OnEnable()
    {
        Views.EnableView(ServerDetectionNavigation.CameraType.RacketView);
        // Zip pairs by position and stops at the shorter list. With one racket and two
        // connections, the second connection gets no racket.
        foreach (var (racket, connection) in Rackets.Zip(Network.Connections))
        {
            racket.IsEnabled = true;
            racket.MyHandler = connection;
        }
        activeCallibrationIndex = 0;
        ShowActiveCallibration();
        StartTask(WatchConnections());
    }

    protected override void OnDisable() => Rackets.ForEach(racket => racket.IsEnabled = false);

    protected override void Update()
    {
        foreach (var connection in Network.Connections)
        {
            // ActiveStep is read anew for each connection, as the sample before may have moved the
            // index. It is tested first, so no sample is taken once the steps are done.
            if (ActiveStep is { } step && connection.IsActive && connection.TakeNewestControllerData(samplesOnly: true) is { } sample)
                OnCallibrationReceived(step, sample);
        }
        base.Update();
    }

    private void OnCallibrationReceived(Callibration step, ControllerData data)
    {
        Game.Debug.Trace("CallibrationGameLayer - receiving callibration");
        Rackets.Find(racket => racket.MyHandler?.MyId == data.ReceiverId)?.SetReferencePoint(step.Type, data);
        // The step ends only when the last racket has its reference point for it.
        if (!Rackets.TrueForAll(racket => racket.HasCallibratedForType(step.Type)))
            return;
        activeCallibrationIndex++;
        ShowActiveCallibration();
    }

    private void ShowActiveCallibration()
    {
        instructionsText.Text = ActiveStep?.Instructions ?? "Congrats, your device is now callibrated";
        // Polling stays off until the final step is complete.
        foreach (var racket in Rackets)
            racket.ShouldPollForData = ActiveStep is null;
        status.ShowSuccess(ActiveStep is null ? "With Autosend on, the racket follows the controller." : "A controller is connected.");
    }

    private IEnumerator<Wait> WatchConnections()
    {
        yield return Wait.Until(() => Network.Connections.Count == 0);
        instructionsText.Text = "The controller is gone";
        status.ShowBusy("Waiting for the next one.");
    }
}
