using System.Collections;

namespace Vantaro.Engine;

/// <summary>
/// A node of the interface; by itself an unseen group. A child lies at its <see cref="Place"/>; without one it fills its parent,
/// or stands in the middle when it has a <see cref="Size"/>. Later children are drawn over earlier ones.
/// </summary>
public partial class Widget : IEnumerable<Widget>
{
    private readonly List<Widget> children = [];

    public string Name { get; set; } = "";
    public Widget? Parent { get; private set; }
    public IReadOnlyList<Widget> Children => children;

    /// <summary>The interface that shows this widget's tree, or null while none does.</summary>
    public UserInterface? Ui
    {
        get => Parent is null ? field : Parent.Ui;
        internal set;
    }

    public bool IsVisible { get; set; } = true;

    /// <summary>It and all its parents are visible, and the tree is on the screen.</summary>
    public bool IsShown => IsVisible && (Parent?.IsShown ?? Ui is not null);

    /// <summary>While it is visible, nothing that is drawn before it takes pointer or keys, and no touch reaches the game.</summary>
    public bool IsModal { get; set; }

    /// <summary>A pointer that goes down on it stops here, even when it hits no control.</summary>
    public bool BlocksPointer { get; set; }

    /// <summary>False lets all input pass through it and its children.</summary>
    public bool TakesInput { get; set; } = true;

    /// <summary>Cuts its children off at its edges.</summary>
    public bool Clips { get; set; }

    /// <summary>Multiplied into everything that it and its children draw.</summary>
    public Color Color { get; set; } = Color.White;

    public float Alpha { get; set; } = 1;

    /// <summary>The highest lift that has asked for it; it may have let go since.</summary>
    internal Lift? LiftedBy { get; set; }

    /// <summary>Over which distances from its edges the clipped children melt away.</summary>
    protected virtual Edges ClipFade => default;

    /// <summary>Adds a child on top of the others, taking it from its former parent.</summary>
    public void Add(Widget child) => Insert(child.Parent == this ? children.Count - 1 : children.Count, child);

    public void Insert(int index, Widget child)
    {
        child.Remove();
        children.Insert(index, child);
        child.Parent = this;
    }

    /// <summary>Takes it out of its parent.</summary>
    public void Remove()
    {
        Parent?.children.Remove(this);
        Parent = null;
    }

    public void Clear()
    {
        foreach (var child in children)
            child.Parent = null;
        children.Clear();
    }

    public bool IsInside(Widget ancestor) => this == ancestor || (Parent?.IsInside(ancestor) ?? false);

    public T? FindParent<T>() where T : Widget => Parent as T ?? Parent?.FindParent<T>();

    /// <summary>It and everything below it, in the order of drawing.</summary>
    public IEnumerable<Widget> Tree() => children.SelectMany(child => child.Tree()).Prepend(this);

    public List<Widget>.Enumerator GetEnumerator() => children.GetEnumerator();

    IEnumerator<Widget> IEnumerable<Widget>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => Name.Length > 0 ? Name : GetType().Name;

    /// <summary>Runs each frame while it is shown, in real time, before the layout.</summary>
    protected virtual void Update(float seconds)
    {
    }

    /// <summary>Draws behind the children, in its own <see cref="Area"/>.</summary>
    protected virtual void Draw(Canvas canvas)
    {
    }

    protected virtual void DrawOverChildren(Canvas canvas)
    {
    }

    internal void Advance(float seconds)
    {
        if (!IsVisible)
            return;
        AdvanceTweens(seconds);
        Update(seconds);
        // The end of a tween may add or remove widgets.
        for (var index = 0; index < children.Count; index++)
        {
            var child = children[index];
            child.Advance(seconds);
            if (child.Parent != this)
                index--;
        }
    }

    internal void DrawTree(Canvas canvas, Color inherited, Lift? lift = null)
    {
        if (lift != (LiftedBy is { IsShown: true } top && top.Target == this ? top : null))
            return;
        var tint = (inherited * Color).Faded(Math.Clamp(Alpha, 0, 1) * (1 - slideLeft));
        if (!IsVisible || tint.A < 0.004f)
            return;

        canvas.Enter(ToScreen, tint);
        Draw(canvas);

        var outerClip = canvas.Clip;
        if (Clips)
            canvas.ClipTo(ScreenRect, ClipFade);
        foreach (var child in children)
            child.DrawTree(canvas, tint);
        canvas.Clip = outerClip;

        canvas.Enter(ToScreen, tint);
        DrawOverChildren(canvas);
    }
}
