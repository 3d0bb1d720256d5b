/*
 * Adds a MainNavigationManager on creation; its Name differs from the class name.
 */
namespace Vantaro;

public sealed class PlainMenuScene : GameScene
{
    public override string Name => "NewMenuScene";

    protected override void OnCreate() => Add(new MainNavigationManager());
}
