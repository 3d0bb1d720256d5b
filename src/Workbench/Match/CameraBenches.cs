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
