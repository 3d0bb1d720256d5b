/*
 * Both services are created at first use; FriendProfiles also joins Stepped.
 */
namespace Vantaro;

public partial class Game
{
    public FriendProfilesManager FriendProfiles => field ??= Stepped.Add(new FriendProfilesManager(this));
    public Social Social => field ??= new(this);
}
