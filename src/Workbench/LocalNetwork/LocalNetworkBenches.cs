/*
 * Stages controllers and games inside one process, on a StagedDatagrams network where each device
 * binds under its own machine number. LocalNetworkBench gives the real game number 2 and lets
 * three staged devices come and go around its detection screens. GyroBench links a controller and
 * a game directly and shows both ends side by side, so that what the network adds or loses can be
 * seen. In both, an EachFrame callback keeps moving values up to date.
 */
namespace Vantaro.Workbench;

/// <summary>The local network's screens on a staged network, which has two games (one of them taken) and a controller that waves.</summary>
public sealed class LocalNetworkBench : Bench
{
    public override void Build(Game game)
    {
        var network = new StagedDatagrams();
        // Must be set before the navigation is added, so that its screens find the staged network
        // when they start to use it.
        game.LocalNetwork.Bind = network.Machine(2);
        var navigation = game.Scene.Add(new ServerDetectionNavigation());
        var free = game.Scene.Add(new StagedDevice(game, network.Machine(17)));
        var taken = game.Scene.Add(new StagedDevice(game, network.Machine(40)));
        var controller = game.Scene.Add(new StagedDevice(game, network.Machine(88)));
        var sensors = controller.Add(new MouseMotionSensors());
        var sender = controller.Add(new RacketControlDataSender(controller.Network, sensors));
        controller.Add(new EachFrame(() => sensors.Turn = Waving((float)game.Clock.RealTime)));

        Button("Games appear", () =>
        {
            free.BeGame();
            // With no connection allowed, this game appears as taken.
            taken.BeGame(maxConnections: 0);
        });
        Button("A controller comes", () =>
        {
            // The staged games go first and this game takes its role next, so the controller that
            // comes last finds it as the one game left.
            free.Network.EndServer();
            taken.Network.EndServer();
            navigation.Layer<ServerRolePicker>().OnPickGameRole();
            controller.BeController();
        });
        // Sends a single record with a finger down, whether or not the switch below has it sending
        // all the time.
        Button("It calibrates", () => sender.SendDataNow(isTouching: true));
        Switch("It sends", false, isOn => sender.SendDataContinuously = isOn);
        Button("It goes", controller.Network.EndServer);
    }

    /// <summary>
    /// Three swings of different speed, so the movement repeats only after 20π, about 63 seconds.
    /// At time 0 all three are zero.
    /// </summary>
    private static Vector3 Waving(float time) => new(20 * MathF.Sin(1.3f * time), 50 * MathF.Sin(time), 25 * MathF.Sin(0.7f * time));
}

/// <summary>A controller's own view at the left, and at the right what its game makes of the records. Drag to turn it.</summary>
public sealed class GyroBench : Bench
{
    public override void Build(Game game)
    {
        var (scene, network) = (game.Scene, new StagedDatagrams());
        scene.Add(new Studio());
        scene.Camera.Place(new(0.15f, 0.75f, -2.2f), new(0.15f, 0.42f, 0), 35);
        var sensors = scene.Add(new MouseMotionSensors());
        var gameSide = scene.Add(new StagedDevice(game, network.Machine(2))).BeGame();
        var controllerSide = scene.Add(new StagedDevice(game, network.Machine(3))).BeController();
        // Both ends get the same sensors, but the control hands its records to the controller's
        // network and the display takes them from the game's.
        var control = Show(scene, new GyroControllerControl(controllerSide.Network, sensors), -0.5f);
        var display = Show(scene, new GyroControllerDisplay(gameSide.Network, sensors), 0.4f);

        var (left, right) = (Overlay(), Overlay());
        scene.Add(new WidgetView(new Widget { left.At(24, 540, 500, 160, Hang.BottomLeft), right.At(540, 540, 500, 160, Hang.Bottom) }));
        scene.Add(new EachFrame(() =>
        {
            left.Text = Describe(control, sensors.Read());
            // Until a first record has arrived there is no message, so the local sensors stand in.
            right.Text = Describe(display, display.LastControlMessage?.Motion ?? sensors.Read());
        }));

        // Calibration and resets go to both ends at once; done to one alone, they would make the
        // two views differ for a reason that isn't the network.
        GyroController[] both = [control, display];
        Switch("On/off gyro", true, isOn => sensors.IsEnabled = isOn);
        // Acts on the control alone, so the display can follow only through the records it is
        // sent.
        Switch("On/off gyro controller", true, isOn => (isOn ? control.AttachGyro : (Action)control.DetachGyro)());
        ButtonForBoth("Update gyro calibration (Horizontal only)", gyro => gyro.UpdateCalibration(onlyHorizontal: true));
        ButtonForBoth("Update camera base rotation (Horizontal only)", gyro => gyro.UpdateCameraBaseRotation(onlyHorizontal: true));
        ButtonForBoth("Reset base orientation", gyro => gyro.ResetBaseOrientation());
        ButtonForBoth("Reset camera rotation", gyro => gyro.Transform.Rotation = Quaternion.Identity);

        void ButtonForBoth(string text, Action<GyroController> press) => Button(text, () => Array.ForEach(both, press));
    }

    /// <summary>
    /// Returns the gyro as its own type, because the caller needs LastControlMessage of the display
    /// and AttachGyro of the control.
    /// </summary>
    private static T Show<T>(Scene scene, T gyro, float x) where T : GyroController
    {
        gyro.Transform.LocalPosition = new(x, 0.45f, 0);
        gyro.Add(new ControllerRacket());
        return scene.Add(gyro);
    }

    private static Label Overlay() => new("", TextStyles.Body(20), Align.Start);

    /// <summary>
    /// The reading supplies just the orientation line. The four rotations come from the gyro
    /// itself, which is where the two ends can differ.
    /// </summary>
    private static string Describe(GyroController gyro, MotionReading reading) => string.Join(
        '\n',
        $"Orientation: {reading.ScreenOrientation}",
        $"Calibration: {Text(gyro.Calibration)}",
        $"Camera base: {Text(gyro.CameraBase)}",
        $"input.gyro.attitude: {Text(gyro.Attitude)}",
        $"transform.rotation: {Text(gyro.Transform.Rotation)}");

    private static string Text(Quaternion q) => $"({q.X:0.00}, {q.Y:0.00}, {q.Z:0.00}, {q.W:0.00})";
}
