/*
 * Repairs the received numbers before the base class blends them, so that GetSpeed and
 * GetJumpSpeed never see the raw ones.
 */
namespace Vantaro;

/// <summary>The online opponent's shoes. Their numbers come over the network, so they are held to what our own shop could sell.</summary>
public sealed class RemoteShoe(ShoeStats received, StoreItemsConfig catalogue, RoomInfo room)
    : MultiplayerShoe(Plausible(received, catalogue), catalogue, room)
{
    private static ShoeStats Plausible(ShoeStats received, StoreItemsConfig catalogue)
    {
        // Withdrawn shoes count as well, because an opponent may still own and wear them.
        var shoes = catalogue.GetItemsForType(ItemType.Shoe, ignoreAvailability: true);
        var visualSpeed = received.NormalizedVisualSpeed;
        // At least one shot, because GetSpeed divides by this number.
        return new(
            Plausible(received.MoveSpeed, [.. shoes.Select(shoe => shoe.MoveSpeed)]),
            Plausible(received.JumpSpeed, [.. shoes.Select(shoe => shoe.JumpSpeed)]),
            Math.Max(1, received.ShotsToMinSpeed),
            float.IsNaN(visualSpeed) ? shoes[0].NormalizedVisualSpeed : Math.Clamp(visualSpeed, 0, 1));
    }

    private static FloatRange Plausible(FloatRange received, FloatRange[] known)
    {
        // If the catalogue's ranges were 4 to 6 and 5 to 9, a received 12 would become 9.
        var slowest = known.Min(range => range.Min);
        var fastest = known.Max(range => range.Max);
        return new(Held(received.Min, known[0].Min), Held(received.Max, known[0].Max));

        // NaN needs its own test, as Math.Clamp would let it through.
        float Held(float speed, float fallback) => float.IsNaN(speed) ? fallback : Math.Clamp(speed, slowest, fastest);
    }
}
