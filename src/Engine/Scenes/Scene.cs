namespace Vantaro.Engine;

/// <summary>The root of all components that live and end together. A scene of its own kind fills itself in <c>OnCreate</c>.</summary>
public partial class Scene : Component
{
    public virtual string Name => GetType().Name;

    internal void Open(App app) => Join(app, this);
}
