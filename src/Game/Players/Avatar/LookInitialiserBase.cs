namespace Vantaro;

/// <summary>Gives a player of a match a body, and dresses it whenever the player becomes active.</summary>
public abstract class LookInitialiserBase : GameComponent
{
    protected LookInitialiserBase() => Model = Add(new PersonaModel(BodyDetail.Match));

    public PersonaModel Model { get; }

    public CustomisationConfig.ShadingType ShadingType { get; set; }

    /// <summary>Only the person at this screen counts as human.</summary>
    protected virtual CustomisationConfig.PlayerType PlayerType => CustomisationConfig.PlayerType.AI;

    public void ApplyPlayerModel() => Model.Dress(ChooseOutfit(), CustomisationConfig.MatchShaderUseType(ShadingType, PlayerType));

    protected abstract Outfit ChooseOutfit();

    protected override void OnEnable() => ApplyPlayerModel();
}

/// <summary>The player in the saved looks, with the racket and the shoes that the match lends, if it does.</summary>
public sealed class HumanPlayerLookInitialiser(MatchParams match) : LookInitialiserBase
{
    protected override CustomisationConfig.PlayerType PlayerType => CustomisationConfig.PlayerType.Human;

    protected override Outfit ChooseOutfit()
    {
        var persona = Persona.FromProfile(Game);
        var store = Game.Config.Get<StoreItemsConfig>();
        if (match.ShoeOverride.FindIn(store) is { } shoes)
            persona.Equip(shoes);
        if (match.RacketOverride.FindIn(store) is { } racket)
            persona.Equip(racket);
        return Outfits.Human(persona, match.Player1Name);
    }
}

/// <summary>A computer player in the outfit and equipment of the roster; without an entry there, in the plain one.</summary>
public sealed class AiPlayerLookInitialiser(TournamentPlayer? opponentDefinition, AiPlayerDefinition? aiDefinition = null)
    : LookInitialiserBase
{
    protected override Outfit ChooseOutfit()
        => opponentDefinition is null ? Game.Outfits.Opponent(aiDefinition?.Name) : Game.Outfits.Opponent(opponentDefinition);
}

/// <summary>An online opponent in the looks that they sent.</summary>
public sealed class RemotePlayerLookInitialiser(MultiplayerParams online) : LookInitialiserBase
{
    protected override Outfit ChooseOutfit() => Game.Outfits.Remote(online);
}
