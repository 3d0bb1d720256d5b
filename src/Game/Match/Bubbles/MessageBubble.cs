namespace Vantaro;

public enum BubbleKind
{
    /// <summary>White with a tail: the coach's voice.</summary>
    Speech,

    /// <summary>A navy panel with a title band: the game explains.</summary>
    Instruction,

    /// <summary>A small navy plate for a few words, such as a verdict on the timing.</summary>
    Highlight,
}

/// <summary>
/// A text beside a point of the world, on the side that is nearer to the middle of the screen. It runs in real time, so it
/// also works while the match is held. A new text replaces the old one, whose callback is then never called.
/// </summary>
public sealed class MessageBubble : UiComponent
{
    private const float StatementSeconds = 0.25f;
    private const float ReadSeconds = 0.2f;
    private const float ReadScaleStart = 1.5f;

    /// <summary>Room for the tail and half a head, beside a narrow bubble.</summary>
    private const float LeastGap = 70;

    /// <summary>Leaves the top of the screen to the lessons' board.</summary>
    private const float TopMargin = 96;

    /// <summary>From the point to the middle of the bubble, in its own widths and heights.</summary>
    private static readonly Vector2 Clearance = new(0.65f, 0.55f);

    private readonly BubbleFrame frame;
    private Transform? tracked;

    /// <summary>The point itself, or its distance from what is tracked.</summary>
    private Vector3 position;

    public MessageBubble(BubbleKind kind) : base(UiDepth.World)
    {
        frame = new BubbleFrame(kind);
        Hide();
    }

    public Widget Frame => frame;

    public void Hide() => IsEnabled = false;

    public void HideSmall() => frame.Small.IsVisible = false;

    /// <param name="callback">Called as soon as the text stands.</param>
    public ResumableTask Show(
        string title, string text, Color textColor, Transform? tracked, Vector3 position, Action? callback, float hideIn)
    {
        Begin(text, textColor, tracked, position);
        frame.Title.Text = title;
        return StartTask(Statement(callback, hideIn));
    }

    /// <param name="callback">Called when the bubble has gone.</param>
    public ResumableTask Read(string text, Transform? tracked, Vector3 position, Action? callback, float hideIn)
    {
        Begin(text, frame.Ink, tracked, position);
        return StartTask(WholeStatement(callback, hideIn));
    }

    /// <summary>Adds a small line under the text, and leaves the bubble's time running.</summary>
    public void ShowOnSmall(string text, Transform? tracked, Vector3 position)
    {
        Anchor(tracked, position);
        frame.Small.Text = text;
        frame.Small.IsVisible = true;
        Unsquash(frame.Small, 1.5f, ReadSeconds);
    }

    public void UpdateWorldPos()
    {
        var screen = App.Screen.SizeInUnits;
        var point = Scene.Camera.WorldToScreen(position + (tracked?.Position ?? Vector3.Zero), screen);
        var clearance = Clearance * frame.Extent;
        clearance.X = Math.Max(clearance.X, frame.Extent.X / 2 + LeastGap);
        frame.PointsRight = point.X > screen.X / 2;
        var x = frame.PointsRight ? point.X - clearance.X : point.X + clearance.X;
        var highest = clearance with { Y = frame.Extent.Y / 2 + TopMargin };
        frame.Offset = Vector2.Clamp(new Vector2(x, point.Y - clearance.Y), highest, screen - clearance);
    }

    protected override int Order => FrameOrder.Overlays;

    protected override Widget Build() => frame.Around(0, 0, frame.Extent.X, frame.Extent.Y, Hang.TopLeft);

    protected override void LateUpdate() => UpdateWorldPos();

    private static void Unsquash(Label label, float from, float seconds)
        => label.Animate(nameof(label.Stretch), seconds, share => label.Stretch = new Vector2(1, float.Lerp(from, 1, share)), Ease.Out);

    private void Anchor(Transform? target, Vector3 place)
    {
        (tracked, position) = (target, place);
        IsEnabled = true;
        UpdateWorldPos();
    }

    private void Begin(string text, Color color, Transform? target, Vector3 place)
    {
        StopTasks();
        Anchor(target, place);
        var label = frame.Text;
        label.StopTweens();
        label.Text = text;
        label.Style = label.Style.Colored(color);
        label.Scale = 1;
        label.Stretch = Vector2.One;
        label.Alpha = 1;
        frame.FitToText();
        UpdateWorldPos();
    }

    private IEnumerator<Wait> Statement(Action? callback, float hideIn)
    {
        Unsquash(frame.Text, 2, StatementSeconds);
        yield return Wait.RealSeconds(StatementSeconds);
        callback?.Invoke();
        yield return Wait.RealSeconds(hideIn);
        Hide();
    }

    private IEnumerator<Wait> WholeStatement(Action? callback, float hideIn)
    {
        (frame.Text.Scale, frame.Text.Alpha) = (ReadScaleStart, 0.5f);
        frame.Text.ScaleTo(1, ReadSeconds, Ease.Linear);
        frame.Text.FadeTo(1, ReadSeconds);
        yield return Wait.RealSeconds(ReadSeconds + hideIn);
        Hide();
        callback?.Invoke();
    }
}
