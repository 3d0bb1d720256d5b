namespace Vantaro.Engine;

/// <summary>A widget that pointer and keys can work.</summary>
public abstract class Control : Widget
{
    private const float SmallestTouchSide = 72;

    private float ringShare;

    protected Control() => BlocksPointer = true;

    public bool IsEnabled { get; set; } = true;

    /// <summary>A press costs something. None counts that may be the second half of a double click on what lay here before.</summary>
    public bool IsGuarded { get; set; }

    /// <summary>False keeps the keys away from it, as from the buttons over a running match.</summary>
    public bool IsFocusable { get; set; } = true;

    /// <summary>It takes the focus when it appears, and Enter presses it even before the ring is shown.</summary>
    public virtual bool IsDefault { get; set; }

    public bool IsPressed { get; internal set; }
    public bool IsHovered { get; internal set; }
    public bool HasFocus => Ui?.Focus.Current == this;

    internal long ChosenAt { get; set; }
    internal bool WantsFocus { get; set; }
    internal bool CanAct => IsEnabled && IsShown;
    internal Rect TouchArea => Rect.Around(Area.Center, Vector2.Max(Area.Size, new Vector2(SmallestTouchSide)));

    /// <summary>A pointer that went down on it stays with it, even in a list or far outside.</summary>
    protected internal virtual bool KeepsDrags => false;

    protected static Color RingColor => Color.Hex(0xFFD64A);

    /// <summary>The outline that the ring of the keys runs around.</summary>
    protected virtual (Rect Rect, float Radius) Outline => (Area, 18);

    /// <summary>It grows by 4 % under the ring; a wide one by less, so that it stays clear of its neighbours.</summary>
    protected override float StateScale => 1 + ringShare * Math.Min(0.04f, 8 / Math.Max(Bounds.Width, 1));

    /// <summary>Gives it the keys as soon as it can be reached.</summary>
    public void Focus() => WantsFocus = IsFocusable;

    /// <param name="point">In its own area.</param>
    protected internal virtual void OnPointerDown(Vector2 point)
    {
    }

    protected internal virtual void OnPointerMove(Vector2 point)
    {
    }

    /// <param name="isClick">The pointer was let go on the control, and had not turned into a scroll.</param>
    protected internal virtual void OnPointerUp(bool isClick)
    {
    }

    /// <returns>Whether it has used the key. An arrow that it leaves moves the focus.</returns>
    protected internal virtual bool OnKey(Key key) => false;

    protected internal virtual bool OnText(string text) => false;

    protected static float Approach(float value, float target, float step) => value + Math.Clamp(target - value, -step, step);

    protected override void Update(float seconds)
        => ringShare = Approach(ringShare, HasFocus && Ui!.Focus.IsRingShown ? 1 : 0, seconds / 0.08f);

    protected override void DrawOverChildren(Canvas canvas)
    {
        if (ringShare > 0)
            canvas.Box(Outline.Rect.Grown(9), BoxStyle.Ring(RingColor.Faded(ringShare), 4, Outline.Radius + 9));
    }

    protected void PlaySound(string? name)
    {
        if (name is not null)
            Ui?.App.Audio.Play(name);
    }
}
