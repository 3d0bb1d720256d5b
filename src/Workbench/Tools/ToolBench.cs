/*
 * Sets the stage that the developer's tools share and leaves the rest to SetUp. Build keeps the
 * game, adds the studio, the table and the gizmo overlay, places the camera and then calls SetUp,
 * where a derived bench adds its own things. The helpers for cameras, characters, balls and
 * readouts reach the scene through Game, so they work from SetUp on and not in a constructor.
 */
namespace Vantaro.Workbench;

/// <summary>A developer's tool at a table in the studio: its gizmos are drawn, and what it has measured stands at the top left.</summary>
public abstract class ToolBench : Bench
{
    /// <summary>Where a player waits at the near end.</summary>
    public static readonly Vector3 Home = new(0, 0, -2.1f);

    protected Game Game { get; private set; } = null!;
    protected Scene Scene => Game.Scene;

    public sealed override void Build(Game game)
    {
        // This has to come first: Scene reads Game, which is null until now.
        Game = game;
        Scene.Add(new Studio());
        Scene.Add(new TableModel());
        Scene.Add(new GizmoOverlay());
        // Placed before SetUp, so that a tool can choose another view there and keep it.
        LookFromAbove();
        SetUp();
    }

    protected abstract void SetUp();

    protected void LookFromAbove() => Scene.Camera.Place(new(3.6f, 3.2f, -5.4f), new(0.45f, 0.6f, -1.6f), 34);

    protected void LookFromTheFront() => Scene.Camera.Place(new(3.4f, 1.8f, 0.6f), new(0, 0.9f, -1.9f), 32);

    protected void LookFromTheSide() => Scene.Camera.Place(new(6, 1.5f, 0.5f), new(0, 0.9f, 0.5f), 31);

    /// <summary>The player's character, at home and facing the net.</summary>
    protected PlayerCharacter AddCharacter()
    {
        var character = new PlayerCharacter(new HumanPlayerLookInitialiser(MatchParams.CreateDefault(Game)));
        character.KineticPlan.Transform.LocalPosition = Home;
        return Scene.Add(character);
    }

    protected PhysicsBall AddBall()
    {
        var ball = Scene.Add(new PhysicsBall());
        Scene.Add(new BallLook(ball));
        return ball;
    }

    /// <summary>
    /// The clock gets the speed directly too, so it agrees with the slider before anyone moves it.
    /// </summary>
    protected void TimeScaleSlider(float scale)
    {
        Game.Clock.TimeScale.BaseSpeed = scale;
        Slider("Time scale", 0, 1, scale, value => Game.Clock.TimeScale.BaseSpeed = value);
    }

    protected void Readout(Func<string> text)
    {
        var label = new Label("", TextStyles.Body(20), Align.Start);
        var panel = new Box(Boxes.Glass) { label }.Padded(18, 12);
        var corner = new Column(0, Align.Start) { new Row(0, Align.Start) { panel } }.At(16, 16, 900, 688, Hang.TopLeft);
        Scene.Add(new WidgetView(new Widget { corner }));
        // The text is asked for again in every frame, so the function must cope with a tool that
        // has measured nothing yet.
        Scene.Add(new EachFrame(() => label.Text = text()));
    }

    protected static string Text(Vector3 vector) => $"({vector.X:0.00}, {vector.Y:0.00}, {vector.Z:0.00})";
}
