namespace Vantaro;

/// <summary>One character's choice of looks: a gender, and a look from every set of the catalogue.</summary>
public sealed class Persona
{
    private readonly Game game;
    private readonly List<LookSelection> selections = [];

    /// <summary>The default looks of a gender.</summary>
    public Persona(Game game, Gender gender)
    {
        this.game = game;
        Gender = gender;
        foreach (var set in Catalogue.LookSets.Where(set => !set.Looks.IsEmpty))
            selections.Add(new(set.Type, set.GetDefaultLookForPersona(this)));
    }

    public Gender Gender { get; }
    public IReadOnlyList<LookSelection> MyConfig => selections;

    private CustomisationConfig Catalogue => game.Config.Get<CustomisationConfig>();

    /// <summary>The player as saved, as far as those looks are free or owned, with the racket and the shoes in use.</summary>
    public static Persona FromProfile(Game game)
    {
        var persona = new Persona(game, GenderOf(game.PlayerSettings.Model.GenderSelect));
        persona.ChooseEach(selection => persona.GetProfileLook(selection.Type));
        return persona;
    }

    /// <summary>An online opponent, in looks that we need not own. What makes no sense gives defaults.</summary>
    public static Persona FromOpponent(Game game, MultiplayerParams online)
    {
        var persona = new Persona(game, GenderOf(online.RemoteLookGender));
        persona.ChooseEach(selection => persona.GetStoredLook(selection.Type, online.RemoteLooks, online.RacketId, online.ShoesId));
        return persona;
    }

    /// <summary>The item with that id, or else the store's first of the type.</summary>
    public static StoreItem GetItemForTypeAndId(Game game, ItemType type, string? id)
    {
        var store = game.Config.Get<StoreItemsConfig>();
        return store.FindItemWithId(id) is { } item && item.Type == type ? item : store.FirstOfType(type);
    }

    public Look? GetLookForType(LookSetType type) => selections.Find(selection => selection.Type == type).SelectedLook;

    public Look? GetDefaultLookForType(LookSetType type) => Catalogue.GetLookSetForType(type)?.GetDefaultLookForPersona(this);

    public bool IsLookActive(Look look) => ReferenceEquals(look, GetLookForType(look.Type));

    public void ChangeLook(Look newLook)
    {
        for (var i = 0; i < selections.Count; i++)
        {
            if (selections[i].Type == newLook.Type)
                selections[i] = new(newLook.Type, newLook);
        }
    }

    /// <summary>Takes the look of a racket or of shoes from the store.</summary>
    public void Equip(StoreItem item)
    {
        if (GetItemLook(item) is { } look)
            ChangeLook(look);
    }

    /// <summary>Takes off what was tried on but not bought: the saved look comes back in its place.</summary>
    public void InitToOwned() => ChooseEach(selection => IfOwned(selection.SelectedLook) ?? GetProfileLook(selection.Type));

    public void SavePreferences()
    {
        var settings = game.PlayerSettings;
        settings.Model.GenderSelect = (int)Gender;
        foreach (var (type, look) in selections)
            settings.LookPropertyForType(type).ActiveIndex = Catalogue.GetLookIndex(type, look);
        settings.Save();
    }

    public Outfit ToOutfit() => new()
    {
        Gender = Gender,
        Parts = [.. selections.SelectMany(selection => selection.SelectedLook?.LookProperties ?? [])],
    };

    private static Gender GenderOf(int value) => value == (int)Gender.Female ? Gender.Female : Gender.Male;

    /// <summary>Where the choice is none, or not for this gender, the default look is taken.</summary>
    private void ChooseEach(Func<LookSelection, Look?> choose)
    {
        for (var i = 0; i < selections.Count; i++)
        {
            var type = selections[i].Type;
            selections[i] = new(type, choose(selections[i]) is { } look && look.IsAvailable(this) ? look : GetDefaultLookForType(type));
        }
    }

    private Look? IfOwned(Look? look) => look is not null && (look.IsFree || look.IsOwned(game.Inventory)) ? look : null;

    private Look? GetProfileLook(LookSetType type)
    {
        var settings = game.PlayerSettings;
        var (racketId, shoeId) = (settings.IdOfUsedItem(ItemType.Racket), settings.IdOfUsedItem(ItemType.Shoe));
        return IfOwned(GetStoredLook(type, settings.Model.Look, racketId, shoeId));
    }

    /// <summary>Racket and shoes follow the equipment; all other looks are stored as positions in their sets.</summary>
    private Look? GetStoredLook(LookSetType type, IEnumerable<CharacterLookProperty> looks, string? racketId, string? shoeId) => type switch
    {
        LookSetType.Racket => GetItemLook(GetItemForTypeAndId(game, ItemType.Racket, racketId)),
        LookSetType.Shoes => GetItemLook(GetItemForTypeAndId(game, ItemType.Shoe, shoeId)),
        _ => Catalogue.GetLookSetForType(type)?.Looks
            .ElementAtOrDefault(looks.FirstOrDefault(look => look.Type == (int)type)?.ActiveIndex ?? 0),
    };

    /// <summary>Rackets have no variant for women.</summary>
    private Look? GetItemLook(StoreItem item) => item.Type == ItemType.Racket
        ? Catalogue.GetLookSetForType(LookSetType.Racket)?.GetLookByName(item.CustomisationLookName, Gender.Male)
        : Catalogue.GetLookSetForType(LookSetType.Shoes)?.GetLookByName(item.CustomisationLookName, Gender);
}

public readonly record struct LookSelection(LookSetType Type, Look? SelectedLook);
