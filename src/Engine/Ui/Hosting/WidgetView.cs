namespace Vantaro.Engine;

/// <summary>Shows widgets for as long as this component is active. They are built when it comes into a scene.</summary>
public sealed class WidgetView(Func<Widget> build, UiDepth depth = UiDepth.Screen) : Component
{
    public WidgetView(Widget content, UiDepth depth = UiDepth.Screen) : this(() => content, depth)
    {
    }

    /// <summary>Covers the whole screen and holds what was built.</summary>
    public Widget Root { get; } = new();

    public UiDepth Depth
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (IsAwake)
                OnEnable();
        }
    } = depth;

    protected override void OnCreate() => Root.Add(build());

    protected override void OnEnable() => App.Ui.Show(Root, Depth);

    protected override void OnDisable() => App.Ui.Hide(Root);
}
