namespace Vantaro;

/// <summary>A lever that is pulled down its track and let go. Enter pulls it too.</summary>
public sealed class PullButton : Control
{
    private const float BallSize = 104;
    private const float ReturnSpeed = 5;

    /// <summary>From 0 at rest to 1 at the end of the track.</summary>
    private float pull;
    private float time;

    /// <summary>Told when the lever crosses the middle of its travel, with whether it is beyond it now.</summary>
    public Action<bool>? OnPressed { get; set; }

    /// <summary>Told when it is let go beyond the middle.</summary>
    public Action? OnClick { get; set; }

    public override bool IsDefault => true;

    protected override bool KeepsDrags => true;

    protected override float StateScale => 1;

    protected override (Rect Rect, float Radius) Outline => (Ball, BallSize / 2);

    private bool IsPulled => pull > 0.5f;

    private Rect Ball => Rect.Around(new Vector2(Area.Center.X, BallSize / 2 + pull * (Area.Height - BallSize)), new Vector2(BallSize));

    protected override void OnPointerDown(Vector2 point) => pull = 0;

    protected override void OnPointerMove(Vector2 point)
    {
        var wasPulled = IsPulled;
        pull = Math.Clamp((point.Y - BallSize / 2) / (Area.Height - BallSize), 0, 1);
        if (IsPulled != wasPulled)
            OnPressed?.Invoke(IsPulled);
    }

    protected override void OnPointerUp(bool isClick)
    {
        if (IsPulled)
        {
            OnClick?.Invoke();
            return;
        }
        // Somebody who only taps it is shown which way it goes.
        pull = Math.Max(pull, 0.35f);
        OnPressed?.Invoke(false);
    }

    protected override bool OnKey(Key key)
    {
        if (key is not (Key.Enter or Key.Space))
            return false;
        pull = 1;
        OnClick?.Invoke();
        return true;
    }

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        time += seconds;
        if (!IsPressed)
            pull = MathEx.Lerp(pull, 0, seconds * ReturnSpeed);
    }

    protected override void Draw(Canvas canvas)
    {
        var center = Area.Center;
        canvas.Box(Rect.Around(center, new Vector2(72, Area.Height)), Boxes.Glass.Rounded(36).Lined(Color.White.Faded(0.3f), 3));
        canvas.Box(Rect.Around(center, new Vector2(22, Area.Height - 56)), Boxes.Track);
        for (var arrow = 0; arrow < 3 && IsEnabled; arrow++)
        {
            var glow = 0.6f + 0.4f * MathF.Sin(6 * time - 1.2f * arrow);
            canvas.Sprite("down", Rect.Around(center + new Vector2(0, 48 * arrow), new Vector2(44)), Palette.Yellow.Faded(glow));
        }
        canvas.Line(center - new Vector2(0, 30), Ball.Center, 18, Palette.Pale);
        canvas.Sprite("spin-lever", Ball.Grown(6), Color.White);
    }
}
