/*
 * Plays one clip at a time in a loop on two mannequins, one facing the camera and one turned
 * sideways. A callback in each frame advances the shared time and poses both with it, so the two
 * views always show the same moment. The buttons and the slider only change index, time and speed,
 * which the callback picks up in the next frame.
 */
namespace Vantaro.Workbench;

/// <summary>Every clip of play in slow motion, from the front and from the side, with the ball at its contact.</summary>
public sealed class ClipsBench : Bench
{
    private const float Pause = 0.15f;

    private MotionClip[] clips = [];
    private int index;
    private float time, speed = 0.25f;

    public override void Build(Game game)
    {
        clips = [.. game.Motions.Clips.Values];
        game.Scene.Add(new Studio());
        game.Scene.Camera.Place(new(0, 1.5f, 6), new(0, 0.9f, 0), 22);
        Mannequin[] mannequins = [new(game, x: 0.85f, turnDegrees: 0), new(game, x: -0.85f, turnDegrees: -90)];
        var title = new Label("", TextStyles.Display(30));
        game.Scene.Add(new WidgetView(new Widget { title.At(340, 16, 600, 48) }));
        game.Scene.Add(new EachFrame(() =>
        {
            title.Text = clips[index].Name;
            // The pause lengthens the loop: a clip of 1.2 s starts over at 1.35 s, and for the
            // last 0.15 s it is asked for times past its end.
            time = (time + game.Clock.Delta * speed) % (clips[index].Length + Pause);
            foreach (var mannequin in mannequins)
                mannequin.Show(clips[index], time);
        }));

        // Adding the length before taking one off keeps the index from going negative: from 0 of
        // 10 it goes to 9. Time restarts so that the new clip is seen from its beginning.
        Button("Previous", () => (index, time) = ((index + clips.Length - 1) % clips.Length, 0));
        Button("Next", () => (index, time) = ((index + 1) % clips.Length, 0));
        Slider("Speed", 0, 1, speed, value => speed = value);
    }

    private sealed class Mannequin
    {
        private readonly CharacterModel model;
        private readonly MeshRenderer ball;

        public Mannequin(Game game, float x, float turnDegrees)
        {
            model = game.Scene.Add(new CharacterModel(BodyDetail.Menu));
            model.Dress(game.Outfits.Player);
            model.Transform.LocalPosition = new(x, 0, 0);
            model.Transform.LocalRotation = QuaternionEx.AngleAxis(turnDegrees, Vector3.UnitY);
            // The ball is a child of the model, so a place given in the stroke's own space turns
            // and moves with the mannequin.
            ball = model.Add(new MeshRenderer(new MeshBuilder().Sphere(Vector3.Zero, BallFlight.BallRadius).Build, new Material("plain")));
        }

        public void Show(MotionClip clip, float time)
        {
            Rig.Solve(clip.At(time), model.Bones);
            model.Face = model.Game.Motions.Expression(clip.Mood ?? FaceMood.Playing);
            // Only strokes have a contact place. For other clips the ball is hidden, and its
            // position doesn't matter.
            ball.IsEnabled = clip is Stroke;
            ball.Transform.LocalPosition = (clip as Stroke)?.Ball ?? default;
        }
    }
}
