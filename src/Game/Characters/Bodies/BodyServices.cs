/*
 * Creates the body meshes from Content on first access and keeps them.
 */
namespace Vantaro;

public partial class Game
{
    public BodyMeshes BodyMeshes => field ??= new(Content);
}
