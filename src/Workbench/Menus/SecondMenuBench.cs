namespace Vantaro.Workbench;

public sealed class SecondMenuBench : Bench
{
    public override void Build(Game game) => game.Scene.Add(new MainNavigationManager());
}
