/*
 * Lets a sparring player return random balls at a steady pace, with buttons for serves, special
 * balls and reactions. ShootInTime runs in every frame, counts down untilNextBall and sends a ball
 * when it runs out. Buttons that make the player do something go through Interrupt, which sets the
 * same countdown higher to keep the shooter quiet meanwhile.
 */
namespace Vantaro.Workbench;

/// <summary>A player who returns the balls of a shooter, serves and reacts.</summary>
public sealed class ReturnsBench : Bench
{
    private const float SecondsBetweenBalls = 1.8f;
    private const float SecondsForOtherThings = 3.5f;

    /// <summary>
    /// The first ball comes sooner than the regular interval, so there is little waiting when the
    /// bench opens.
    /// </summary>
    private float untilNextBall = 0.4f;
    private bool isSwiping;

    public override void Build(Game game)
    {
        var player = game.Scene.Add(new Sparring());
        player.Model.Dress(game.Outfits.Player);
        game.Scene.Add(new Hall());
        // Done after the hall is added, because the expression copies the lighting that stands at
        // this moment and changes only two directions.
        game.Scene.Lighting =
            game.Scene.Lighting with { KeyDirection = new(0.6f, 1.15f, 0.55f), RimDirection = new(-0.55f, 0.45f, -0.75f) };
        game.Scene.Add(new BallLook(player.Ball));
        game.Scene.Add(new EachFrame(() => ShootInTime(game, player)));

        var camera = game.Scene.Camera;
        camera.Place(new(2.3f, 1.7f, 1.6f), new(0, 0.9f, -2), 32);
        Button("From the front", () => camera.Place(new(2.3f, 1.7f, 1.6f), new(0, 0.9f, -2), 32));
        Button("From the side", () => camera.Place(new(3.7f, 1.3f, -1.8f), new(0, 0.9f, -1.9f), 36));
        Button("From behind", () => camera.Place(new(0.5f, 3.3f, -5.9f), new(0.1f, 0.5f, -0.15f), 40));
        Button("Swipe or plan", () => isSwiping = !isSwiping);
        Button("Serve", () => Interrupt(player.Serve));
        Button("Lob", () => Interrupt(() => player.Receive(new(new(0, 1, 2), 0.3f, HeightAboveNet: 2.2f, Spin: 10, Strength: 0.6f))));
        Button("Too wide", () => Interrupt(
            () => player.Receive(new(new(-0.8f, 1, 1.5f), 0.7f, HeightAboveNet: 0.3f, Spin: 30, Strength: 0.5f))));
        foreach (var reaction in Enum.GetValues<Reaction>())
            Button(reaction.ToString(), () => Interrupt(() => player.Body.React(reaction)));
        Slider("Speed", 0.05f, 1, 1, speed => game.Clock.TimeScale.BaseSpeed = speed);
    }

    private void Interrupt(Action action)
    {
        // The countdown is replaced, not extended: pressing twice within a second still gives 3.5
        // s from the second press.
        untilNextBall = SecondsForOtherThings;
        action();
    }

    private void ShootInTime(Game game, Sparring player)
    {
        untilNextBall -= game.Clock.Delta;
        if (untilNextBall > 0)
            return;
        // Starts afresh from the full interval; the bit by which a long frame overshot zero is
        // dropped.
        untilNextBall = SecondsBetweenBalls;
        // Side -1 makes Draw start the ball at z between 1.5 and 2, across the table from the
        // player. A null error stands for planned play; a number is the swipe's timing error, from
        // 0.1 below zero to 0.08 above.
        player.Receive(PracticeShot.Draw(game.Random, towardsSide: -1), isSwiping ? game.Random.Range(-0.1f, 0.08f) : null);
    }
}
