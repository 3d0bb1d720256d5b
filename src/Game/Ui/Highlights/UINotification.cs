namespace Vantaro;

/// <summary>A speech bubble above a point of the world. It leans towards the screen's middle and stays below the upper edge.</summary>
public sealed class UINotification() : UiComponent(UiDepth.World)
{
    private const float TailLength = 22;

    /// <summary>How far along the bubble's lower edge the point lies, from its nearer end.</summary>
    private const float TailShare = 0.15f;

    private readonly Label text = new("", TextStyles.Dark(28));
    private Transform? tracked;
    private Vector3 worldPos;
    private float duration;
    private float showTime;

    public SpeechBubble Bubble { get; } = new SpeechBubble(Vector2.Zero, 18).Padded(20, 12).Hidden();

    /// <summary>It stays until it is hidden.</summary>
    public void ShowOnWorld(Vector3 worldPosition, string message) => Show(null, worldPosition, message, 0);

    /// <param name="seconds">With 0 it stays until it is hidden.</param>
    public void ShowOnTransform(Transform follows, Vector3 worldDisplace, string message, float seconds)
    {
        Show(follows, worldDisplace, message, seconds);
        text.Scale = 1.2f;
        text.ScaleTo(1, 0.2f);
    }

    public void Hide() => Bubble.IsVisible = false;

    protected override Widget Build() => new Widget { Bubble.With(text) };

    protected override void LateUpdate()
    {
        if (!Bubble.IsVisible)
            return;
        UpdateWorldPos();
        showTime += Game.Clock.Delta;
        if (duration > 0 && showTime > duration)
            Hide();
    }

    private void Show(Transform? follows, Vector3 position, string message, float seconds)
    {
        tracked = follows;
        worldPos = position;
        text.Text = message;
        duration = seconds;
        showTime = 0;
        Bubble.IsVisible = true;
        UpdateWorldPos();
    }

    private void UpdateWorldPos()
    {
        var screen = App.Ui.Size;
        var point = Scene.Camera.WorldToScreen(worldPos + (tracked?.Position ?? Vector3.Zero), screen).AsVector2();
        var size = Bubble.Measure(screen.X);
        var tipX = size.X * (point.X > screen.X / 2 ? 1 - TailShare : TailShare);
        Bubble.At(point.X - tipX, Math.Max(0, point.Y - TailLength - size.Y), size.X, size.Y, Hang.TopLeft);
        Bubble.Tip = new Vector2(tipX, size.Y + TailLength);
    }
}
