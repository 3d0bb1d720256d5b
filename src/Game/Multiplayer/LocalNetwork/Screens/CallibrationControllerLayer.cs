/*
 * Sends this device's motion to the game. The sensors made here turn the racket on screen and also
 * feed the RacketControlDataSender that Build creates. Calibrate sends a single sample, and the
 * other button switches continuous sending on or off. The colours of the two buttons carry state:
 * calibrate stays orange until its first press after OnEnable, and ShowAutosend reads that colour
 * to choose the colour of the other. A task started in OnEnable waits for the last connection to
 * go and then says so.
 */
namespace Vantaro;

/// <summary>The controller's screen: its racket to drag, what its sensors tell, and the two buttons that send it.</summary>
public sealed class CallibrationControllerLayer : LocalNetworkLayer
{
    private readonly ControllerRacket ownRacket = new();
    private readonly StatusLine status = new();
    private readonly VectorReadout attitude = new("Attitude");
    private readonly VectorReadout rotationRate = new("Rotation rate");
    private readonly VectorReadout rotationRateUnbiased = new("Unbiased rate");
    private readonly Button calibrate;
    private readonly Button autosend;
    /// <summary>
    /// Set in Build, so Build must have run before OnEnable or either button uses it.
    /// </summary>
    private RacketControlDataSender racket = null!;

    public CallibrationControllerLayer()
    {
        calibrate = new Button("Calibrate", OnCallibrationSubmitted, icon: "target");
        autosend = new Button("", PressAutoSendingButton, icon: "wifi");
    }

    public MouseMotionSensors Sensors { get; } = new();

    public void OnCallibrationSubmitted()
    {
        racket.SendDataNow(isTouching: true);
        // Leaving orange records that a sample was sent. It has to come before ShowAutosend, which
        // reads it.
        calibrate.Kind = ButtonKind.Blue;
        ShowAutosend();
    }

    public void PressAutoSendingButton()
    {
        racket.SendDataContinuously = !racket.SendDataContinuously;
        ShowAutosend();
    }

    protected override Widget Build()
    {
        // One Sensors instance serves both the sender and Update, so what is sent and what is
        // shown have the same source.
        racket = Add(new RacketControlDataSender(Network, Add(Sensors)));
        Add(ownRacket).Transform.LocalPosition = ServerDetectionNavigation.RacketPlace;
        return new Widget
        {
            Veil.FromLeft(),
            new ScreenHeader("CONTROLLER"),
            calibrate.At(24, 128, 440, 96, Hang.Left),
            autosend.At(24, 244, 440, 96, Hang.Left),
            new Panel { new Column(8) { attitude, rotationRate, rotationRateUnbiased } }.Padded(24, 20).At(24, 368, 440, 168, Hang.Left),
            new Panel { status }.Padded(16, 0).At(24, 552, 440, 88, Hang.Left),
            new Box(Boxes.Pill) { new Label("Drag to turn it. The wheel rolls it.") }.At(650, 636, 460, 52, Hang.Bottom),
        };
    }

    protected override void OnEnable()
    {
        Game.KeepsScreenAwake = true;
        Views.EnableView(ServerDetectionNavigation.CameraType.RacketView, aside: 0.32f);
        // Orange again at each showing, before ShowAutosend reads it. Continuous sending isn't
        // reset here, so the text may still offer to disable it.
        calibrate.Kind = ButtonKind.Orange;
        ShowAutosend();
        StartTask(WatchConnection());
    }

    protected override void Update()
    {
        ownRacket.Transform.LocalRotation = QuaternionEx.Euler(Sensors.Turn);
        attitude.Show(Sensors.Turn);
        rotationRate.Show(Sensors.RotationRate);
        rotationRateUnbiased.Show(Sensors.RotationRate);
        base.Update();
    }

    private void ShowAutosend()
    {
        // With autosend off, the button is blue before the first calibration press and orange
        // after it. With autosend on, it is green in either case.
        var isNextStep = calibrate.Kind != ButtonKind.Orange;
        autosend.Text = racket.SendDataContinuously ? "Disable Autosend" : "Enable Autosend";
        autosend.Kind = racket.SendDataContinuously ? ButtonKind.Green : isNextStep ? ButtonKind.Orange : ButtonKind.Blue;
    }

    private IEnumerator<Wait> WatchConnection()
    {
        // Without a connection no success is shown, and the wait below is met from the start.
        if (Network.Connections is [var connection, ..])
            status.ShowSuccess($"Connected to {connection.Receiver}");
        yield return Wait.Until(() => Network.Connections.Count == 0);
        status.ShowFailure("The game is gone. Go back to look for it again.", "wifi-off");
    }

    /// <summary>A name and three numbers.</summary>
    private sealed class VectorReadout : Row
    {
        private readonly Label numbers = new("", TextStyles.Display(24), Align.End);
        private Vector3? shown;

        public VectorReadout(string name) : base(8)
        {
            Size = new(0, 36);
            this.With(new Label(name, TextStyles.Body(), Align.Start), numbers.Growing());
        }

        public void Show(Vector3 value)
        {
            // Adding zero turns a rounded -0 into 0.
            var rounded = Vector3.Round(value * 10) / 10 + Vector3.Zero;
            // Compared after rounding, so the text is rebuilt only when a shown digit changes:
            // 12.34 and 12.33 both become 12.3. The first call gets through because shown starts
            // as null.
            if (rounded == shown)
                return;
            shown = rounded;
            numbers.Text = $"({rounded.X:0.0}, {rounded.Y:0.0}, {rounded.Z:0.0})";
        }
    }
}
