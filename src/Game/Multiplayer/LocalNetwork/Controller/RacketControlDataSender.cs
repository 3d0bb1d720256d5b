/*
 * Reads the sensors into one message and sends it to each active connection, either when
 * SendDataNow is called or by a timer in Update while SendDataContinuously is on.
 */
namespace Vantaro;

/// <summary>Sends the sensors' readings to every game that the controller is connected to.</summary>
public sealed class RacketControlDataSender(QVUDPNetworkServer network, IMotionSensors sensors) : GameComponent
{
    private const float SecondsBetweenUpdates = 0.05f;

    private float currentTime;

    public bool SendDataContinuously { get; set; }

    /// <param name="isTouching">Makes it a calibration sample.</param>
    public void SendDataNow(bool isTouching)
    {
        var data = new ControllerData
        {
            Motion = sensors.Read(),
            IsUserTouchingSurface = isTouching,
            TouchPosition = isTouching ? new(Game.Input.PointerPosition, 0) : Vector3.Zero,
        };
        Game.Debug.Log($"RacketControlDataSender - sending message, msg.rotationRate: {data.Motion.RotationRate}");
        foreach (var connection in network.Connections)
        {
            if (connection.IsActive)
                connection.Send(data);
        }
    }

    /// <summary>
    /// Enabling resets the choice, so continuous sending must be switched on afterwards.
    /// </summary>
    protected override void OnEnable() => SendDataContinuously = false;

    protected override void Update()
    {
        if (!SendDataContinuously)
            return;
        currentTime += Game.Clock.RealDelta;
        if (currentTime < SecondsBetweenUpdates)
            return;
        // The surplus is dropped, so the interval is a minimum: frames of 0.02 seconds send on
        // each third one, every 0.06.
        currentTime = 0;
        SendDataNow(false);
    }
}
