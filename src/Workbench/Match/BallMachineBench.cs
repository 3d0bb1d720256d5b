/*
 * Stands the ball machine in the hall, where the hit target drills have the ball, and moves it
 * directly, without a match.
 */
namespace Vantaro.Workbench;

/// <summary>The ball machine from close by.</summary>
public sealed class BallMachineBench : Bench
{
    public override void Build(Game game)
    {
        game.Scene.Add(new Hall());
        game.Scene.Camera.Place(new Vector3(0.7f, 1.5f, 4.6f), new Vector3(0, 0.95f, 2.05f), 40);
        var machine = game.Scene.Add(new BallMachineController());
        machine.Transform.LocalPosition = TableTennisHitTargets.BallPosition.OnGround();
        machine.GetUp();
        Button("Get up", machine.GetUp);
        // The point has the camera's height and depth, so 0.7 turns the machine towards the lens.
        Slider("Look", -2, 2, 0, x => machine.PointAt(new Vector3(x, 1.5f, 4.6f)));
    }
}
