/*
 * Shows drawing by hand and widgets in motion. Build starts endless tweens on the rays and the
 * card, adds a runner for each Ease, and hands DrawShapes to a Drawing, which calls it with a
 * canvas. The buttons and the slider then act on the same rays and card, on top of the tweens that
 * are already running.
 */
namespace Vantaro.Workbench;

/// <summary>What custom widgets can draw, and how widgets can move.</summary>
public sealed class TweensBench : Bench
{
    public override void Build(Game game)
    {
        var rays = new Sprite("rays") { Color = Palette.Gold };
        // A full turn ends as it began, so the loop starts over without a visible jump.
        rays.RotateTo(MathF.Tau, 20).Loop();
        var card = new Box(Boxes.Gold) { new Row { new Sprite("cup-gold"), new Label("Turned", TextStyles.Outlined(40)) } };
        card.RotateTo(0.4f, 1, Ease.InOut).PingPong();
        // There and back takes 3 seconds here and 2 for the turn, so the two meet at their start
        // every 6 seconds.
        card.ScaleTo(1.4f, 1.5f, Ease.InOut).PingPong();

        game.Scene.Add(new WidgetView(new Widget
        {
            WidgetsBench.Backdrop(),
            new Column(12).With(Enum.GetValues<Ease>().Select(Runner)).At(24, 24, 560, 380),
            rays.Around(920, 220, 400, 400),
            card.Around(920, 220, 240, 96),
            new Drawing(DrawShapes).At(24, 440, 800, 256),
            new Sprite("bubble-left") { Borders = new Edges(36, 18, 18, 30) }
                .With(new Label("Nine slices", TextStyles.Dark(32)).At(0, 0, 340, 136)).At(880, 490, 340, 150),
        }));
        Button("Pop", () => rays.Pop(0.5f));
        // The choice is made at the press, by the colour of that moment: teal goes to gold, and
        // anything else, also a tint still on its way, goes to teal.
        Button("Tint", () => rays.TintTo(rays.Color == Palette.Teal ? Palette.Gold : Palette.Teal, 0.5f));
        Button("Slide in", () => card.SlideIn(new Vector2(40, 0)));
        Slider("Alpha", 0, 1, 1, alpha => card.Alpha = alpha);
    }

    private static Widget Runner(Ease ease)
    {
        var ball = new Sprite("ball").At(140, 4, 40, 40);
        // All runners have the same way and the same 1.5 seconds, so where they differ, it is the
        // ease that shows.
        ball.MoveTo(new Vector2(320, 0), 1.5f, ease).Loop();
        return new Box(Boxes.Pill) { new Label($"{ease}", TextStyles.Body(), Align.Start).At(20, 0, 120, 48), ball }.Sized(560, 48);
    }

    /// <summary>
    /// Only the box follows the area. The other shapes have fixed places that fit the 800 by 256
    /// given in Build, the last one ending at 640 + 130 = 770, so a smaller drawing would be
    /// overrun.
    /// </summary>
    private static void DrawShapes(Canvas canvas, Rect area)
    {
        canvas.Box(area, Boxes.Well);
        canvas.Arc(new Vector2(120, 128), 72, 0, 4.4f, 14, Palette.Gold);
        canvas.Disc(new Vector2(120, 128), 44, Palette.Teal);
        canvas.Polygon([new(240, 200), new(310, 56), new(380, 200)], Palette.Orange);
        canvas.Line(new Vector2(410, 200), new Vector2(480, 56), 4, Color.White);
        // Each point has its own width and colour: the stroke grows from 0 over 16 to 30 and turns
        // from green to white.
        canvas.Stroke([new(new(500, 200), 0, Palette.Green), new(new(560, 140), 16, Palette.Green), new(new(590, 56), 30, Color.White)]);
        canvas.Gradient(new Rect(640, 56, 130, 144), Palette.Blue, Color.Clear, isSideways: true);
    }
}
