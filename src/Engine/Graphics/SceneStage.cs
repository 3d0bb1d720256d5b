namespace Vantaro.Engine;

/// <summary>What gives the things below it their camera and their light: a scene, or an offscreen view.</summary>
public interface IStage
{
    Camera Camera { get; }
    Lighting Lighting { get; set; }
}

public partial class Scene : IStage
{
    public Camera Camera { get; } = new();
    public Lighting Lighting { get; set; } = new();
}

public static class Stages
{
    /// <summary>The nearest stage above a component that is in a scene.</summary>
    public static IStage FindStage(this Component component) => component as IStage ?? component.Parent!.FindStage();
}
