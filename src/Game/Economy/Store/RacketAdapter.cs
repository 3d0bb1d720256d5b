namespace Vantaro;

/// <summary>The numbers of a racket as they reach play. Players skip the multipliers while <see cref="IsNull"/>.</summary>
public class RacketAdapter
{
    public bool IsNull { get; protected init; } = true;

    public float HeightMult { get; protected init; }
    public float TopspinMult { get; protected init; }
    public float XTableRangeMult { get; protected init; }
    public float NormalizedVisualSpeed { get; protected init; }
}

/// <summary>A racket just as the catalogue has it.</summary>
public sealed class StoreRacket : RacketAdapter
{
    public StoreRacket(StoreItem? racket)
    {
        if (racket is null)
            return;
        IsNull = false;
        HeightMult = racket.HeightMult;
        TopspinMult = racket.TopspinMult;
        XTableRangeMult = racket.XTableRangeMult;
        NormalizedVisualSpeed = racket.NormalizedVisualSpeed;
    }
}

/// <summary>A racket in an online room, which lets only a part of its lead over the catalogue's first racket count.</summary>
public sealed class MultiplayerRacket : RacketAdapter
{
    public MultiplayerRacket(StoreItem? racket, StoreItemsConfig catalogue, RoomInfo room)
    {
        if (racket is null)
            return;
        var basic = catalogue.FirstOfType(ItemType.Racket);
        IsNull = false;
        HeightMult = room.BlendRacket(basic.HeightMult, racket.HeightMult);
        TopspinMult = room.BlendRacket(basic.TopspinMult, racket.TopspinMult);
        XTableRangeMult = room.BlendRacket(basic.XTableRangeMult, racket.XTableRangeMult);
        NormalizedVisualSpeed = room.BlendRacket(basic.NormalizedVisualSpeed, racket.NormalizedVisualSpeed);
    }
}
