/*
 * Draws the skills as discs joined by lines, with a character on the stage demonstrating a loop
 * above them. Build lays out the tree from the configuration, and OnEnable brings discs and lines
 * up to date with the progress, scrolls to the next skill and starts the demonstration. ShowLoops
 * then repeats the stroke for as long as there is a stage.
 */
namespace Vantaro;

/// <summary>The tree of special skills, under the player who shows what a loop looks like.</summary>
public sealed class PlayerSkillsScreen() : MenuScreen("Skills")
{
    private const float LineWidth = 10;
    private const float SecondsBetweenShots = 4;
    private const string Stroke = "ForehandTopspin1";

    /// <summary>In the tree's own area. It rises a little from column to column.</summary>
    private static readonly Vector2 FirstCell = new(170, 170);
    /// <summary>
    /// A skill in column 2 and row 0 has its centre at (170 + 2 * 313, 170 - 2 * 14) = (796, 142).
    /// </summary>
    private static readonly Vector2 ColumnStep = new(313, -14);
    private static readonly Vector2 RowStep = new(0, -230);

    private readonly List<PlayerSkillButton> buttons = [];
    private readonly List<(Box Line, PlayerSkillButton From)> lines = [];
    private readonly LoopTrail trail = new();
    private ScrollView scrollView = null!;

    public static Vector2 Position(SkillItem item) => FirstCell + item.Column * ColumnStep + item.Row * RowStep;

    protected override Widget Build()
    {
        var tree = Game.Challenges.Tree;
        buttons.AddRange(tree.Skills.Select(item => new PlayerSkillButton(Game, item, Position(item))));
        foreach (var item in tree.Skills)
        {
            // A skill with no predecessor, or one that isn't in the tree, gets no line.
            if (buttons.Find(button => button.Run.Item.NameId == item.Prev) is not { } previous)
                continue;
            var line = new Box(Boxes.GoldFill).Sized(LineWidth);
            UITools.LineLocalSpace(line, Position(previous.Run.Item), Position(item));
            lines.Add((line, previous));
        }

        // The first cell's margin is repeated on the right: a last centre at 796 makes the table
        // 966 wide. An empty tree counts as 0.
        var width = tree.Skills.Select(item => Position(item).X).DefaultIfEmpty().Max() + FirstCell.X;
        // The lines run from centre to centre, so they are added before the buttons, which cover
        // their ends.
        var table = new Widget().Sized(width, 320).With(lines.Select(each => each.Line)).With(buttons);
        scrollView = new ScrollView(table, ScrollAxis.Horizontal);
        return new Widget
        {
            new Veil(new BoxStyle(Color.Clear, Palette.Night)).At(0, 340, 1280, 380, Hang.Bottom | Hang.Wide),
            Veil.FromTop(),
            trail,
            new ScreenHeader("SPECIAL SKILLS"),
            scrollView.At(0, 396, 1280, 320, Hang.Bottom),
        };
    }

    protected override void OnEnable()
    {
        // Init also sizes and places the discs, so it precedes the scrolling.
        buttons.ForEach(button => button.Init());
        // A line turns gold once the skill it starts from is passed, which is also what opens the
        // skill at its other end.
        foreach (var (line, from) in lines)
            line.Style = from.Run.IsPassed ? Boxes.GoldFill : new BoxStyle(ButtonKind.Grey.Bottom);
        UITools.CenterOnScroll(buttons.Find(button => button.IsNext), scrollView, atOnce: true);
        StartTask(ShowLoops());
    }

    private IEnumerator<Wait> ShowLoops()
    {
        var stroke = Game.Motions.Stroke(Stroke);
        yield return Wait.Seconds(SecondsBetweenShots / 5);
        while (Stage is { } stage)
        {
            stage.Character.Motion.ActOnce(stroke);
            // The trail starts when the racket meets the ball. The two waits add up to 4 seconds:
            // a contact at 0.5 leaves 3.5 for the second.
            yield return Wait.Seconds(stroke.Contact);
            trail.Launch(stage.Character.Transform.ToWorld(stroke.Ball));
            yield return Wait.Seconds(SecondsBetweenShots - stroke.Contact);
        }
    }
}
