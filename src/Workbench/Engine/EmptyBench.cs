namespace Vantaro.Workbench;

/// <summary>Nothing but the window: what is seen here comes from the engine alone.</summary>
public sealed class EmptyBench : Bench
{
    public override void Build(Game game)
    {
    }
}
