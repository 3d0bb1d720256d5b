namespace Vantaro;

/// <summary>One computer opponent of the roster.</summary>
public sealed record TournamentPlayer
{
    public required string PlayerName { get; init; }
    public required GameConstants.Flags Flag { get; init; }

    /// <summary>The outfit among the opponents' looks.</summary>
    public required string LookName { get; init; }

    /// <summary>The place of the tuning among the computer players' definitions.</summary>
    public required int AiPlalyerDefinition { get; init; }

    /// <summary>The attack skill.</summary>
    public required float Forehand { get; init; }

    /// <summary>The defence skill.</summary>
    public required float Backspin { get; init; }

    public string RacketId { get; init; } = "paddle1";
    public string ShoeId { get; init; } = "shoe1";

    /// <summary>Scales the running speed of the shoes.</summary>
    public float SpeedMult { get; init; } = 1;

    /// <summary>Divides the tiring of each shot in a rally.</summary>
    public float EnduranceMult { get; init; } = 1;

    /// <summary>The place in the roster, which sets it.</summary>
    public int PlayerIndex { get; internal init; }

    public StoreItem GetRacket(StoreItemsConfig catalogue) => GetItem(catalogue, RacketId);

    public StoreItem GetShoe(StoreItemsConfig catalogue) => GetItem(catalogue, ShoeId);

    /// <summary>Makes a new object: keep it for the length of a match or a screen.</summary>
    public SkillProvider GetSkills(StoreItemsConfig catalogue) => new Skills(this, catalogue);

    private StoreItem GetItem(StoreItemsConfig catalogue, string id)
        => catalogue.FindItemWithId(id) ?? throw new InvalidOperationException($"{PlayerName} uses {id}, which the store doesn't have.");

    private sealed class Skills(TournamentPlayer player, StoreItemsConfig catalogue) : SkillProvider
    {
        protected override float DoGetSkillValue(SkillType skill) => skill switch
        {
            SkillType.进攻 => player.Forehand,
            SkillType.防守 => player.Backspin,
            SkillType.球拍 => player.GetRacket(catalogue).NormalizedVisualSpeed,
            SkillType.速度 => player.GetShoe(catalogue).NormalizedVisualSpeed,
            _ => 0,
        };
    }
}
