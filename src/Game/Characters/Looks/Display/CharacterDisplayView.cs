namespace Vantaro;

/// <summary>The player's character behind the menus, with what surrounds it and the camera. Screens choose what of it is seen.</summary>
public sealed class CharacterDisplayView : GameComponent
{
    private const float PanelTurnSeconds = 0.5f;

    private readonly CharacterDisplayConfig config;
    private float wantedAside;
    private float aside;
    private Quaternion wantedCharacterTurn = Quaternion.Identity;

    public CharacterDisplayView(Game game)
    {
        config = game.Config.Get<CharacterDisplayConfig>();
        Environment = Add(new Component());
        UiBackground = Add(new Component { IsEnabled = false });
        GameGroup = Add(new Component { IsEnabled = false });
        CarbonPanelRotator = Add(new Component());
        Character = Add(new StandingCharacter(game, game.Outfits.Player, Gesture.RacketUp));
        Character.Transform.LocalPosition = config.CharacterPosition;
        RotationController = Add(new CharacterRotationController(Character.Transform));
        ShowView(ViewType.IntroView, rotationEnabled: false);
    }

    public StandingCharacter Character { get; }
    public CharacterRotationController RotationController { get; }

    /// <summary>Holds the 3D surroundings: the hall.</summary>
    public Component Environment { get; }

    /// <summary>Holds the plain backdrop of screens that don't show the hall.</summary>
    public Component UiBackground { get; }

    /// <summary>Holds a match that is played inside the menu. While it is shown, the camera is left to it.</summary>
    public Component GameGroup { get; }

    /// <summary>Holds a panel that turns in and out.</summary>
    public Component CarbonPanelRotator { get; }

    protected override int Order => FrameOrder.Cameras;

    public CustomisationView? GetView(ViewType viewType) => config.Views.GetValueOrDefault(viewType);

    public void ShowView(ViewType viewType, bool rotationEnabled)
    {
        if (GetView(viewType) is { } view)
            ShowView(view, rotationEnabled);
    }

    /// <summary>With rotation the camera glides to the view; without, it is there at once.</summary>
    public void ShowView(CustomisationView view, bool rotationEnabled)
    {
        RotationController.CameraLeader.Position = Character.Transform.Position + view.Camera;
        RotationController.CameraLeader.LookAt(Character.Transform.Position + view.LooksAt);
        RotationController.SetRotationEnabled(view.Settings, rotationEnabled);
        wantedAside = view.Aside;
        wantedCharacterTurn = QuaternionEx.AngleAxis(view.CharacterTurnDegrees, Vector3.UnitY);
        if (!rotationEnabled)
            Glide(1);
    }

    /// <summary>The character is framed within this share of the screen, from its left edge.</summary>
    public void SetCameraWidth(float cameraWidth) => RotationController.ViewportWidth = cameraWidth;

    public void ShowAll(float cameraWidth)
    {
        SetCameraWidth(cameraWidth);
        Show(character: true, environment: true);
    }

    public void ShowCharacter(float cameraWidth)
    {
        SetCameraWidth(cameraWidth);
        Show(character: true, environment: false);
    }

    public void ShowUIBackground() => Show(character: false, environment: false);

    public void ShowGame()
    {
        Character.IsEnabled = false;
        UiBackground.IsEnabled = false;
        GameGroup.IsEnabled = true;
    }

    public void HideGame() => GameGroup.IsEnabled = false;

    public void Hide()
    {
        (Character.IsEnabled, Environment.IsEnabled) = (false, false);
        ShowCarbonPanel(true);
    }

    public void ShowCarbonPanel(bool show)
    {
        StopTasks();
        StartTask(TurnPanel(show ? Quaternion.Identity : QuaternionEx.AngleAxis(90, Vector3.UnitY)));
    }

    protected override void LateUpdate()
    {
        RotationController.IsEnabled = Character.IsEnabled;
        if (GameGroup.IsEnabled)
            return;
        Glide(Math.Min(config.CameraMoveSpeed * Game.Clock.RealDelta, 1));

        // The camera looks past the character by the angle that puts it aside, whatever the window's shape.
        var camera = Scene.Camera;
        camera.FieldOfViewDegrees = config.FieldOfViewDegrees;
        var halfWidth = camera.UnitAt(1, Game.Screen.Size) * Game.Screen.Width / 2;
        var past = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -MathF.Atan(aside * halfWidth));
        camera.Position = RotationController.DisplayCamera.Position;
        camera.Rotation = past * RotationController.DisplayCamera.Rotation;
    }

    private void Show(bool character, bool environment)
    {
        (GameGroup.IsEnabled, Character.IsEnabled) = (false, character);
        (Environment.IsEnabled, UiBackground.IsEnabled) = (environment, !environment);
    }

    private void Glide(float share)
    {
        aside = float.Lerp(aside, (wantedAside + 1) * RotationController.ViewportWidth - 1, share);
        Character.Transform.LocalRotation = Quaternion.Slerp(Character.Transform.LocalRotation, wantedCharacterTurn, share);
    }

    private IEnumerator<Wait> TurnPanel(Quaternion target)
    {
        var panel = CarbonPanelRotator.Transform;
        var start = panel.LocalRotation;
        for (var elapsed = Game.Clock.RealDelta; elapsed < PanelTurnSeconds; elapsed += Game.Clock.RealDelta)
        {
            panel.LocalRotation = Quaternion.Lerp(start, target, elapsed / PanelTurnSeconds);
            yield return Wait.NextFrame;
        }
        panel.LocalRotation = target;
    }
}
