namespace Vantaro.Engine;

/// <summary>All widget trees on the screen: gives them input before the game sees it, lays them out, and draws them on request.</summary>
public sealed class UserInterface
{
    private const float DoubleClickSeconds = 0.25f;
    private const float SpaceRestSeconds = 0.5f;

    private readonly List<(Widget Root, UiDepth Depth)> layers = [];
    private readonly List<Widget> advancing = [];
    private readonly HashSet<object> blockers = [];
    private readonly PointerRouter pointer;

    /// <summary>A screen or dialog has come or gone, which the player sees only after this frame.</summary>
    private bool hasChanged;

    private double changeSeenAt = -DoubleClickSeconds;

    /// <summary>Set as long as Space may still be at the play that has ended.</summary>
    private double? spaceRestsUntil;

    internal UserInterface(App app)
    {
        App = app;
        Focus = new KeyFocus(this);
        pointer = new PointerRouter(this);
    }

    public App App { get; }
    public KeyFocus Focus { get; }
    public FontSet Fonts => field ??= new(App.Content.PathOf("fonts"));
    public SpriteCatalog Sprites => field ??= new(App.Content.PathOf("icons"));

    /// <summary>The screen in interface units: at least 1280 x 720.</summary>
    public Vector2 Size => App.Screen.SizeInUnits;

    public float PixelsPerUnit => App.Screen.Scale;

    public bool IsInputBlocked => blockers.Count > 0;

    internal bool IsSpaceAtPlay => spaceRestsUntil is not null;

    /// <summary>The roots of the shown trees, from below.</summary>
    public IEnumerable<Widget> Roots => layers.Select(layer => layer.Root);

    public void Show(Widget root, UiDepth depth)
    {
        Hide(root);
        var index = layers.Count;
        while (index > 0 && layers[index - 1].Depth > depth)
            index--;
        layers.Insert(index, (root, depth));
        root.Ui = this;
        NoteChange(depth);
    }

    public void Hide(Widget root)
    {
        for (var index = layers.Count - 1; index >= 0; index--)
        {
            if (layers[index].Root != root)
                continue;
            NoteChange(layers[index].Depth);
            layers.RemoveAt(index);
        }
        root.Ui = null;
    }

    /// <summary>No pointer and no key reaches a widget until every owner has called <see cref="UnblockInput"/>.</summary>
    public void BlockInput(object owner) => blockers.Add(owner);

    public void UnblockInput(object owner) => blockers.Remove(owner);

    /// <summary>
    /// For the end of play, in which Space strikes the ball. Whoever goes on hammering or holding it presses nothing on the screens
    /// that follow until it has rested.
    /// </summary>
    public void AwaitRestOfSpace() => spaceRestsUntil = App.Clock.RealTime + SpaceRestSeconds;

    /// <summary>Runs at the end of each frame. Call it to learn the places of widgets that were just made.</summary>
    public void Arrange()
    {
        var screen = new Rect(Vector2.Zero, Size);
        foreach (var (root, _) in layers)
            root.ArrangeIn(screen, screen.Size - Screen.Design.Size);
        RefreshFocus();
    }

    /// <summary>What a pointer would go down on at a point: a control, something that only blocks, or nothing.</summary>
    public Widget? WidgetAt(Vector2 point)
    {
        var exact = WidgetAt(point, isGenerous: false);
        return exact is Control ? exact : WidgetAt(point, isGenerous: true) as Control ?? exact;
    }

    public void Draw(Canvas canvas)
    {
        canvas.Begin(this);
        foreach (var (root, _) in layers)
            root.DrawTree(canvas, Color.White);
    }

    /// <summary>A press that was hardly meant for the guarded control which it meets.</summary>
    internal bool IsHasty(in InputEvent press, Control control)
        => control.IsGuarded && (hasChanged || press.Time < changeSeenAt + DoubleClickSeconds);

    internal void TakeInput()
    {
        var input = App.Input;

        // The rest counts only on a screen that would take the key.
        if (IsSpaceAtPlay && (hasChanged || IsInputBlocked || input.IsHeld(Key.Space) || input.WasPressed(Key.Space)))
            AwaitRestOfSpace();
        else if (App.Clock.RealTime >= spaceRestsUntil)
            spaceRestsUntil = null;
        if (hasChanged)
            changeSeenAt = App.Clock.RealTime;
        hasChanged = false;

        // A dialog may have opened since the last frame, and the keys must not reach what lies under it.
        if (!input.Events.IsEmpty)
            RefreshFocus();
        for (var index = 0; index < input.Events.Length; index++)
        {
            var next = input.Events[index];
            if (next.IsPointer || next.Kind == InputKind.Wheel ? pointer.Take(next) : !IsInputBlocked && Focus.Take(next))
            {
                input.Claim(index);
                // A press may have opened another screen, and the next event of this frame is meant for that one.
                if (next.Kind != InputKind.PointerMove)
                    Arrange();
            }
        }
    }

    internal void Advance(float seconds)
    {
        pointer.Advance();
        // The end of a tween may show or hide whole trees.
        foreach (var (root, _) in layers)
            advancing.Add(root);
        foreach (var root in advancing)
        {
            if (root.Ui is not null)
                root.Advance(seconds);
        }
        advancing.Clear();
    }

    private void NoteChange(UiDepth depth) => hasChanged |= depth is UiDepth.Screen or UiDepth.Modal;

    private void RefreshFocus()
    {
        Focus.Begin();
        foreach (var (root, _) in layers)
            Focus.Collect(root);
        Focus.Settle();
        App.Input.WantsText = Focus.Current is TextField;
    }

    private Widget? WidgetAt(Vector2 point, bool isGenerous)
    {
        for (var index = layers.Count - 1; index >= 0; index--)
        {
            if (Hit(layers[index].Root, point, isGenerous) is { } hit)
                return hit;
        }
        return null;
    }

    private static Widget? Hit(Widget widget, Vector2 point, bool isGenerous)
    {
        if (!widget.IsVisible || !widget.TakesInput)
            return null;
        if (widget is Lift { Target: { IsShown: true } lifted })
            return Hit(lifted, point, isGenerous);

        var area = isGenerous && widget is Control control ? control.TouchArea : widget.Area;
        var isInside = area.Contains(widget.ToLocal(point));
        for (var index = widget.Children.Count - 1; index >= 0 && (isInside || !widget.Clips); index--)
        {
            if (Hit(widget.Children[index], point, isGenerous) is { } hit)
                return hit;
        }
        return widget.IsModal || (isInside && widget.BlocksPointer) ? widget : null;
    }
}
