namespace Vantaro.Workbench;

/// <summary>A match that plays itself in one of the views, with the button that changes it.</summary>
public abstract class CameraViewBench(int view) : Bench
{
    public override void Build(Game game)
    {
        game.PlayerSettings.Model.UsedCameraView = view;
        var match = game.Scene.Add(new TableTennisGameStartScript()).StartMatch(MatchParams.CreateAgainst(game, 6));
        var script = game.Scene.Add(new ScriptedPlayer());
        var button = game.Scene.Add(new CameraChangeButton(match.CameraController));
        Button("Next view", button.OnClick);
        Button("Play yourself", () => script.IsEnabled = !script.IsEnabled);
    }
}

public sealed class ViewFromBehindBench() : CameraViewBench(0);

public sealed class ViewFromSideBench() : CameraViewBench(1);

public sealed class ViewFromAboveBench() : CameraViewBench(2);
