/*
 * Keeps one rectangle and one caption and uses them again for each target. ShowHighlight takes a
 * definition and resets place, colour and slide; Update then slides and blinks the target, and
 * LateUpdate holds the caption above it. IsHighlightHit tests against HighlightPosition, the
 * centre as it is now, so a sliding target is judged where it is seen. FlashColor runs as a task,
 * which ShowHighlight and SetHighlightHit stop before they set a colour of their own.
 */
namespace Vantaro;

/// <summary>The coloured target on the table, which may slide and carry a caption. It tells whether a ball has landed in it.</summary>
public sealed class TabletopHighlight : GameComponent
{
    private const float RestingAlpha = 0.68f;
    private const float BlinksPerSecond = 2;
    private const float CaptionHeight = 0.1f;

    public static readonly Color Waiting = Color.Hex(0xFFC814);

    /// <summary>Brighter than the usual green, which drowns in the table's blue.</summary>
    public static readonly Color Scored = Color.Hex(0x66FF5A);

    private readonly TargetField rectangle = new() { IsEnabled = false };
    private readonly Label label = new Label("", TextStyles.Outlined(28)).Sized(240, 40);
    /// <summary>
    /// The way gone from the definition's own place, added up frame by frame.
    /// </summary>
    private Vector2 moveOffset;
    /// <summary>
    /// Holds 1 or -1 for each axis. ShowHighlight doesn't reset it, so a new target sets out in the
    /// direction the last one had.
    /// </summary>
    private Vector2 moveDirection = Vector2.One;
    private bool shouldMove;
    private bool blinks;

    public HighlightDefinition? CurrentHighlightDefinition { get; private set; }
    public Vector2 HighlightPosition { get; private set; }
    public bool IsShown => rectangle.IsEnabled;
    public Color Color => rectangle.Color;

    protected override int Order => FrameOrder.Overlays;

    public void ShowHighlight(HighlightDefinition definition, Color color)
    {
        // A flash that still runs would put its old colour on the new target when it ends.
        StopTasks();
        CurrentHighlightDefinition = definition;
        moveOffset = Vector2.Zero;
        shouldMove = definition.ShouldMove;
        label.Text = definition.Text switch { "Topspin" => "上旋球", "Backspin" => "下旋球", var text => text };
        rectangle.Appear(definition.RealSize);
        SetHighlightPosition(definition.RealPositionOnTable);
        ChangeHighlightColour(color, blink: false);
    }

    /// <summary>
    /// The definition is kept, so IsHighlightHit still answers for the hidden target; IsShown tells
    /// whether it can be seen.
    /// </summary>
    public void HideHighlight()
    {
        rectangle.IsEnabled = false;
        label.Text = "";
    }

    public void SetHighlightPosition(Vector2 position)
    {
        HighlightPosition = position;
        rectangle.Transform.LocalPosition = new Vector3(position.X, Table.TabletopY, position.Y);
    }

    /// <summary>
    /// Before the first target is shown there is no definition, and nothing counts as a hit.
    /// </summary>
    public bool IsHighlightHit(Vector3 contact) => CurrentHighlightDefinition?.IsPositionInside(contact, HighlightPosition) ?? false;

    /// <summary>It stands still in this colour until the next target is shown.</summary>
    public void SetHighlightHit(Color color)
    {
        StopTasks();
        ChangeHighlightColour(color, blink: false);
        shouldMove = false;
    }

    public void ChangeHighlightColour(Color color, bool blink)
    {
        rectangle.Color = color;
        // A blink may have left the fill anywhere between about 0.41 and 0.95, so it is set back
        // to its resting value.
        rectangle.FillAlpha = RestingAlpha;
        blinks = blink;
    }

    /// <summary>Shows <paramref name="to"/> for some real seconds, and then <paramref name="from"/> again.</summary>
    public void FlashColor(Color from, Color to, float duration)
    {
        // Stops an earlier flash, whose return to its first colour would cut this one short.
        StopTasks();
        StartTask(Flash());

        IEnumerator<Wait> Flash()
        {
            ChangeHighlightColour(to, blink: false);
            yield return Wait.RealSeconds(duration);
            ChangeHighlightColour(from, blink: false);
        }
    }

    protected override void OnCreate()
    {
        Add(rectangle);
        Add(new WidgetView(new Widget { label }, UiDepth.World));
    }

    protected override void Update()
    {
        if (shouldMove && CurrentHighlightDefinition is { } target)
            Slide(target);
        // The sine makes two full waves a second and moves the fill by 40% either way, from about
        // 0.41 to 0.95.
        if (blinks)
            rectangle.FillAlpha = RestingAlpha * (1 + 0.4f * (float)double.SinPi(2 * BlinksPerSecond * Game.Clock.RealTime));
    }

    protected override void LateUpdate()
    {
        // Read after Update has moved the target, so the caption doesn't trail it by a frame.
        var above = rectangle.Transform.Position + Vector3Ex.Up * CaptionHeight;
        label.MoveToScreenPoint(Scene.Camera.WorldToScreen(above, Game.Ui.Size).AsVector2());
    }

    protected override void OnDisable() => HideHighlight();

    private void Slide(HighlightDefinition target)
    {
        // The limits along the table lose their sign, because the far half has positive Z: -0.4
        // counts as 0.4 half lengths. KeptOnTable then draws both ends in, so no corner leaves the
        // table.
        var least = target.KeptOnTable(new(target.XMoveRange.Min, Math.Abs(target.YMoveRange.Min) * Table.HalfLength));
        var most = target.KeptOnTable(new(target.XMoveRange.Max, Math.Abs(target.YMoveRange.Max) * Table.HalfLength));
        moveOffset += target.Speed * moveDirection * Game.Clock.Delta;

        var position = target.RealPositionOnTable + moveOffset;
        for (var axis = 0; axis < 2; axis++)
        {
            position[axis] = MathEx.Clamp(position[axis], least[axis], most[axis]);
            // Only the limit it is heading for turns it round. With a limit of 0.5, a step to 0.52
            // is shown at 0.5 and turns; on the way back that limit is no longer tested, so it
            // can't turn again at once.
            if (moveDirection[axis] > 0 ? position[axis] >= most[axis] : position[axis] <= least[axis])
                moveDirection[axis] *= -1;
        }
        SetHighlightPosition(position);
    }
}
