namespace Vantaro;

/// <summary>A component that shows widgets for as long as it is active.</summary>
public abstract class UiComponent : GameComponent
{
    protected UiComponent(UiDepth depth = UiDepth.Screen) => View = Add(new WidgetView(Build, depth));

    /// <summary>Covers the whole screen and holds what <see cref="Build"/> gave.</summary>
    public Widget Root => View.Root;

    protected WidgetView View { get; }

    /// <summary>Runs once, when the component comes into a scene: <c>Game</c> is there, and <c>OnCreate</c> follows.</summary>
    protected abstract Widget Build();
}
