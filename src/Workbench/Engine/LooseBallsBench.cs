/*
 * Gives a dozen balls to the physics in a hall, each with a look that follows it. Drop lets them
 * fall from rest above the table and runs once at the start, while Throw launches them along the
 * hall from one point.
 */
namespace Vantaro.Workbench;

/// <summary>Dead balls that bounce off table, net, floor and boards, and roll out.</summary>
public sealed class LooseBallsBench : Bench
{
    private const int BallCount = 12;

    public override void Build(Game game)
    {
        game.Scene.Add(new Hall());
        game.Scene.Camera.Place(new(3.4f, 2.1f, -3.6f), new(0, 0.6f, 0), 40);
        var balls = Enumerable.Range(0, BallCount).Select(_ => game.Scene.Add(new PhysicsBall())).ToArray();
        foreach (var ball in balls)
            game.Scene.Add(new BallLook(ball));

        Drop();
        Button("Drop", Drop);
        Button("Throw", () =>
        {
            foreach (var ball in balls)
            {
                // The random part is at most 2 long, so the forward speed lies between 3 and 7 and
                // the upward speed between -1 and 3.
                var velocity = game.Random.InsideUnitSphere() * 2 + new Vector3(0, 1, 5);
                ball.Launch(new(new FlightParams(new(0, 1.1f, -1.8f), velocity, Vector3.Zero), game.ShotSearch.SymFlight));
            }
        });

        void Drop()
        {
            foreach (var ball in balls)
            {
                ball.ParentToObject(game.Scene.Transform);
                // Scatters the balls in a flattened ball around a height of 1.7, so they start
                // between 1.3 and 2.1. Physics takes over only after each one is in place.
                ball.Position = game.Random.InsideUnitSphere() * new Vector3(1.2f, 0.4f, 1.8f) + new Vector3(0, 1.7f, 0);
                ball.SetKinematic(false);
            }
        }
    }
}
