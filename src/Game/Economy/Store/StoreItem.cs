namespace Vantaro;

/// <summary>One entry of the shop's catalogue.</summary>
public sealed record StoreItem
{
    public required ItemType Type { get; init; }
    public required string Name { get; init; }

    /// <summary>The item's picture, and its <see cref="Id"/>.</summary>
    public required string PreviewSpriteName { get; init; }

    public required int Cost { get; init; }
    public CurrencyType Currency { get; init; }
    public int AddedAtIteration { get; init; }

    /// <summary>Whether the shop offers it. An item that was withdrawn can still be owned and used.</summary>
    public bool IsAvailable { get; init; } = true;

    /// <summary>Owned by every player, and in use until another is chosen.</summary>
    public bool DefaultItem { get; init; }

    /// <summary>The character look that shows this racket or shoe.</summary>
    public string CustomisationLookName { get; init; } = "";

    // Food
    public float EnergyGain { get; init; }

    // Shoes
    public FloatRange MoveSpeed { get; init; }
    public FloatRange JumpSpeed { get; init; }
    public int ShotsToMinSpeed { get; init; }

    // Rackets
    public float TopspinMult { get; init; }

    /// <summary>Scales the height of a shot: lower is faster.</summary>
    public float HeightMult { get; init; } = 1;

    /// <summary>Scales how far to the sides the player may aim.</summary>
    public float XTableRangeMult { get; init; } = 1;

    /// <summary>The place among the items of its type; the catalogue sets it.</summary>
    public int Index { get; internal init; }

    /// <summary>0 for the weakest item of its type, 1 for the strongest; the catalogue sets it.</summary>
    public float NormalizedVisualSpeed { get; internal init; }

    /// <summary>Saved and sent to opponents, so it must never change.</summary>
    public string Id => PreviewSpriteName;

    public SingleCurrencyPrice Price => new(Cost, Currency);

    public string CurrencyString => Currency == CurrencyType.Coins ? "Coins" : "Cash";

    public ShoeStats ShoeStats => new(MoveSpeed, JumpSpeed, ShotsToMinSpeed, NormalizedVisualSpeed);

    public float RacketSpeed => 1 / Math.Max(HeightMult, 0.01f);

    /// <summary>One number that orders the rackets, or the shoes, for bars and comparisons.</summary>
    public float VisualSpeed => Type == ItemType.Racket
        ? Math.Max(0.1f, TopspinMult) * RacketSpeed
        : MoveSpeed.Max * MoveSpeed.Max * ShotsToMinSpeed;

    /// <summary>The shop's bar for this item, if it has one. Even the weakest fills a fifth.</summary>
    public (string Label, float Fill)? StatBar => Type switch
    {
        ItemType.Racket => ("力量", StatBarFill),
        ItemType.Shoe => ("速度", StatBarFill),
        _ => null,
    };

    private float StatBarFill => float.Lerp(0.2f, 1, NormalizedVisualSpeed);

    public float GetSpeed(float shotsInPoint) => ShoeStats.GetSpeed(shotsInPoint);

    public float GetJumpSpeed(int shotsInPoint) => ShoeStats.GetJumpSpeed(shotsInPoint);
}
