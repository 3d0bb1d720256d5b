/*
 * Does nothing but add the splash screen, which then loads the next scene itself.
 */
namespace Vantaro;

public sealed class BootScene : GameScene
{
    public override string Name => "Boot";

    protected override void OnCreate() => Add(new SplashScreen());
}
