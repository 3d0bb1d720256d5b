namespace Vantaro;

/// <summary>The numbers of a pair of shoes as they reach play.</summary>
public abstract class ShoeAdapter
{
    public abstract float NormalizedVisualSpeed { get; }

    public abstract float GetSpeed(float shotsInPoint);

    public abstract float GetJumpSpeed(int shotsInPoint);
}

/// <summary>Shoes just as the catalogue has them.</summary>
public sealed class StoreShoe(StoreItem shoe) : ShoeAdapter
{
    public override float NormalizedVisualSpeed => shoe.NormalizedVisualSpeed;

    public override float GetSpeed(float shotsInPoint) => shoe.GetSpeed(shotsInPoint);

    public override float GetJumpSpeed(int shotsInPoint) => shoe.GetJumpSpeed(shotsInPoint);
}

/// <summary>Shoes in an online room, which lets only a part of their lead over the catalogue's first shoes count.</summary>
public class MultiplayerShoe(ShoeStats shoe, StoreItemsConfig catalogue, RoomInfo room) : ShoeAdapter
{
    private readonly ShoeStats basic = catalogue.FirstOfType(ItemType.Shoe).ShoeStats;

    public override float NormalizedVisualSpeed => room.BlendShoe(basic.NormalizedVisualSpeed, shoe.NormalizedVisualSpeed);

    public override float GetSpeed(float shotsInPoint) => room.BlendShoe(basic.GetSpeed(shotsInPoint), shoe.GetSpeed(shotsInPoint));

    public override float GetJumpSpeed(int shotsInPoint)
        => room.BlendShoe(basic.GetJumpSpeed(shotsInPoint), shoe.GetJumpSpeed(shotsInPoint));
}
