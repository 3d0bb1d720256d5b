namespace Vantaro.Workbench;

/// <summary>A match that plays itself in one of the views, with the button that changes it.</summary>
public abstract class CameraViewBench(int view) : PlayBench
{
    protected override void SetUp()
    {
        Game.PlayerSettings.Model.UsedCameraView = view;
        Start(opponent: 6);
        Button("Next view", Game.Scene.Add(new CameraChangeButton(Match.CameraController)).OnClick);
    }
}

public sealed class ViewFromBehindBench() : CameraViewBench(0);

public sealed class ViewFromSideBench() : CameraViewBench(1);

public sealed class ViewFromAboveBench() : CameraViewBench(2);

/// <summary>The table from each place that a player who is a bare racket can choose.</summary>
public sealed class CameraButtonBench : Bench
{
    public override void Build(Game game)
    {
        game.Scene.Add(new Hall());
        var button = game.Scene.Add(new CameraButton());
        button.OnCameraChanged += PlaceCamera;
        PlaceCamera();
        Button("Next camera", button.OnClick);

        void PlaceCamera()
        {
            var view = button.CurrentCameraBehaviour;
            var eye = view.CameraDisplace with { Z = -Table.HalfLength - view.CameraDisplace.Z };
            game.Scene.Camera.Place(eye, new Vector3(0, Table.TabletopY + view.CamLookAtYDisplace, 0), view.CamFOV);
        }
    }
}
