/*
 * Shows the helpers that lead the eye, all at work on the same few things. Build adds a hall, a
 * ball that circles in it and two buttons; a ring and a notification follow the ball, the hand and
 * the lift go to the teal button, and the modal highlight to the violet one. The hand points from
 * the start, and the bench's buttons set off the rest.
 */
namespace Vantaro.Workbench;

/// <summary>
/// All that draws the eye: the hand, the tutorial's highlight, a lifted widget, and what follows a ball through the hall.
/// </summary>
public sealed class HighlightsBench : Bench
{
    public override void Build(Game game)
    {
        var scene = game.Scene;
        scene.Add(new Hall()).ShowArena("Menu");
        var ball = scene.Add(new CirclingBall());
        // Its press pops the navigation by force, which takes away the overlay that "Highlight"
        // has pushed.
        var train = new Button("TRAINING", () => game.Navigation.Pop(force: true), ButtonKind.Violet, "target");
        var play = new Button("MULTIPLAYER", kind: ButtonKind.Teal, icon: "globe");
        var ring = new Sprite("ring") { Color = Palette.Yellow }.Sized(56).With(new FollowObjectOnScreen(ball));
        scene.Add(new WidgetView(new Widget { ring, play.At(24, 354, 400, 84, Hang.Left), train.At(24, 520, 400, 84, Hang.Left) }));
        scene.Add(new UINotification()).ShowOnTransform(ball.Transform, new Vector3(0, 0.12f, 0), "Keep your eye on me!", 0);
        AddSign(scene);

        var hand = scene.Add(new PointTo());
        var highlighter = scene.Add(new ElementHighlighter());
        Point();
        Button("Point", Point);
        Button("Hide the hand", hand.Hide);
        Button("Highlight", () =>
        {
            var overlay = game.Navigation.Layer<HighlightDisplayObject>();
            // Set before the push, so that the overlay knows its item when it opens.
            overlay.ItemToHighlight = train;
            game.Navigation.PushModal(overlay);
        });
        Button("Lift over a dialog", () =>
        {
            // The dialog opens first and the button is lifted after it, for the three seconds that
            // the text promises.
            game.Dialog.ShowOk("Lifted", "The teal button stays bright for three seconds.", "Ok");
            highlighter.HighlightItem(play, null, 3);
        });

        void Point() => hand.StartPointing(play, new Vector2(48, 48));
    }

    /// <summary>A spot of light that faces the camera and flashes.</summary>
    private static void AddSign(Scene scene)
    {
        var light = new Material("spot", Blending.Alpha) { IsTwoSided = true }.Set("reach", new Vector3(100));
        var sign = scene.Add(new RotateTowardsCamera());
        sign.Transform.LocalPosition = new Vector3(1.8f, 1.4f, 1);
        sign.Add(new MeshRenderer(new MeshBuilder().Quad(Vector3.Zero, new(0.3f, 0, 0), new(0, 0.3f, 0)).Build, light));
        // Flashes gets the very material that the quad is drawn with; with another one the sign
        // would not flash.
        sign.Add(new Flashes([light], []) { MinAlpha = 0.25f });
    }

    private sealed class CirclingBall : Component
    {
        public CirclingBall() => Add(new BallModel());

        protected override void Update()
        {
            // The place comes straight from the clock and not from the last frame, so uneven
            // frames add up to no error. At 0.7 radians a second a round of radius 1 takes about 9
            // seconds.
            var (sine, cosine) = MathF.SinCos((float)App.Clock.Time * 0.7f);
            Transform.LocalPosition = new Vector3(sine, 1.2f, cosine);
        }
    }
}
