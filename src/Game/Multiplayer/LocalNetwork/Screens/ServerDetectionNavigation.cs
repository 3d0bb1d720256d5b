namespace Vantaro;

public sealed partial class ScreenNavigation
{
    public void LoadServerDetectionDemo() => LoadScene(() => new ServerDetectionScene());
}

public sealed class ServerDetectionScene : GameScene
{
    public override string Name => "ServerDetectionDemo";

    protected override void OnCreate() => Add(new ServerDetectionNavigation());
}

/// <summary>The root of the screens in which one device becomes the game, and another its controller.</summary>
public sealed class ServerDetectionNavigation() : NavigationManager(new ServerRolePicker())
{
    /// <summary>Where a racket floats before the racket view.</summary>
    public static readonly Vector3 RacketPlace = new(0, 1, -1.6f);

    private const float FieldOfViewDegrees = 35;

    private (Vector3 Position, Vector3 Target) view;

    public enum CameraType { RacketView, BackgroundView }

    /// <summary>The camera glides there.</summary>
    /// <param name="aside">How far right of the picture's middle the racket stands, in metres.</param>
    public void EnableView(CameraType type, float aside = 0) => view = type == CameraType.RacketView
        ? (RacketPlace + new Vector3(-aside, 0.42f, -1.45f), RacketPlace + new Vector3(-aside, 0.07f, 0))
        : (new(-3.6f, 2.1f, -4.2f), new(0, 0.9f, 0));

    protected override void Init()
    {
        var hall = Add(new Hall { Preset = Game.Config.Get<LightingPresets>().Menu });
        hall.ShowArena("Menu");
        hall.Umpire.IsEnabled = false;
        EnableView(CameraType.BackgroundView);
        Scene.Camera.Place(view.Position, view.Target, FieldOfViewDegrees);
    }

    protected override void LateUpdate()
    {
        var camera = Scene.Camera;
        var share = 1 - MathF.Exp(-7 * Game.Clock.RealDelta);
        camera.Position = Vector3.Lerp(camera.Position, view.Position, share);
        camera.Rotation = Quaternion.Slerp(camera.Rotation, Transform.LookRotation(view.Target - view.Position), share);
    }

    protected override void OnDestroy() => Game.LocalNetwork.EndServer();
}

/// <summary>A screen of the local-network scene.</summary>
public abstract class LocalNetworkLayer : UILayer
{
    protected const string NoPortText = "The network can't be used: ports 7000 to 7010 are all taken.";

    protected QVUDPNetworkServer Network => Game.LocalNetwork;
    protected ServerDetectionNavigation Views => (ServerDetectionNavigation)Navigation;
}
