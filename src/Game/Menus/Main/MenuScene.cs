/*
 * Starts the main menu by adding its navigation root on creation.
 */
namespace Vantaro;

public sealed class MenuScene : GameScene
{
    public override string Name => "MenuSceneDemo";

    protected override void OnCreate() => Add(new TableTennisMainNavigation());
}
