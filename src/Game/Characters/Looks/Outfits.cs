namespace Vantaro;

/// <summary>What everybody in the game looks like.</summary>
public sealed class Outfits(Game game)
{
    /// <summary>People don't choose a number, so they all get the lucky one.</summary>
    private const int HumanNumber = 7;

    public Outfit Player => Human(Persona.FromProfile(game), game.PlayerSettings.Model.Name);
    public Outfit Coach => Staff["coach"];
    public Outfit Umpire => Staff["umpire"];

    private Dictionary<string, Outfit> Staff => field ??= game.Content.ReadJson<Dictionary<string, Outfit>>("looks/staff.json");
    private CustomisationConfig Catalogue => game.Config.Get<CustomisationConfig>();

    public static Outfit Human(Persona persona, string? name) => persona.ToOutfit() with { Name = name ?? "", Number = HumanNumber };

    /// <summary>Somebody of the staff, or else a computer player's outfit.</summary>
    public Outfit Named(string name) => Staff.GetValueOrDefault(name) ?? Opponent(name);

    /// <summary>An online rival in the looks that they sent.</summary>
    public Outfit Remote(MultiplayerParams online) => Human(Persona.FromOpponent(game, online), online.OpponentName);

    public Outfit Opponent(TournamentPlayer player)
        => Opponent(player.LookName, player.RacketId, player.ShoeId) with { Name = player.PlayerName };

    /// <summary>An unknown name gives the first outfit, an unknown id the store's first racket or shoes.</summary>
    public Outfit Opponent(string? lookName, string? racketId = null, string? shoeId = null)
    {
        if (game.Config.Get<AILooksDB>().GetAiLookOrFirst(lookName) is not { } aiLook)
            return Outfit.Nothing;

        var persona = new Persona(game, aiLook.Gender);
        foreach (var look in Enum.GetValues<LookSetType>().Select(type => aiLook.GetLook(type, Catalogue)).OfType<Look>())
            persona.ChangeLook(look);
        persona.Equip(Persona.GetItemForTypeAndId(game, ItemType.Racket, racketId));
        persona.Equip(Persona.GetItemForTypeAndId(game, ItemType.Shoe, shoeId));
        return persona.ToOutfit() with { Name = aiLook.LookName, Number = aiLook.Number, Traits = aiLook.Traits };
    }

    /// <summary>Who is seen on one of the server's <see cref="Portraits"/>.</summary>
    public Outfit OfPicture(int number)
    {
        var roster = game.Config.Get<PlayerDB>().Players;
        return Opponent(roster[number * roster.Length / Portraits.Count]);
    }

    /// <summary>Somebody in the crowd, without racket or print. The same number always gives the same person.</summary>
    public Outfit Spectator(int number)
    {
        // Neighbouring seeds would give much the same draws.
        var random = new Random(unchecked(number * number * 7919));
        var persona = new Persona(game, number % 2 == 0 ? Gender.Male : Gender.Female);
        foreach (var set in Catalogue.LookSets)
        {
            Look[] affordable = [.. set.GetLooksApplicableForPersona(persona).Where(look => look.Currency == CurrencyType.Coins)];
            // Hair is the cheapest of three draws, so that dyed heads stay rare.
            if (affordable.Length > 0)
                persona.ChangeLook(random.GetItems(affordable, set.Type == LookSetType.Hair ? 3 : 1).MinBy(look => look.Price)!);
        }
        return EmptyHanded(persona.ToOutfit());
    }

    public Outfit EmptyHanded(Outfit outfit)
        => outfit with { Parts = outfit.Parts.RemoveAll(part => Catalogue.IsPartOfType(part.ModelName, LookSetType.Racket)) };
}
