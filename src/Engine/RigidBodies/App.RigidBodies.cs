/*
 * Gives each App one world of rigid bodies, made with it.
 */
namespace Vantaro.Engine;

public partial class App
{
    public RigidBodyWorld RigidBodies { get; } = new();
}
