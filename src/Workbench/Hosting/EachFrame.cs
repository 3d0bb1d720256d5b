namespace Vantaro.Workbench;

/// <summary>Lets a bench do something in every frame without a class of its own.</summary>
public sealed class EachFrame(Action update) : Component
{
    protected override void Update() => update();
}
