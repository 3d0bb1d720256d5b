namespace Vantaro;

/// <summary>One visit to the looks: what is tried on, starting from the profile. Nothing is saved or paid until it is told to.</summary>
public sealed class Wardrobe(Game game)
{
    private readonly GenderSwitch genders = new(game);

    public Persona Persona { get; private set; } = Persona.FromProfile(game);

    public Basket Basket => new(Persona, game.Inventory);

    public List<Look> LooksOf(LookSetType type)
        => game.Config.Get<CustomisationConfig>().GetLookSetForType(type)?.GetLooksApplicableForPersona(Persona) ?? [];

    /// <returns>The place of the worn look among <see cref="LooksOf"/>, or -1.</returns>
    public int PositionIn(LookSetType type) => LooksOf(type).FindIndex(Persona.IsLookActive);

    /// <summary>The list is a ring.</summary>
    public void Step(LookSetType type, int displace)
    {
        var looks = LooksOf(type);
        if (PositionIn(type) is >= 0 and var position)
            PutOn(looks[(position + displace + looks.Count) % looks.Count]);
    }

    public void PutOn(Look look)
    {
        Persona.ChangeLook(look);
        if (look.Action.ChangeGender)
            SelectGender(look.Action.Gender);
    }

    public void SelectGender(Gender gender)
    {
        if (gender != Persona.Gender)
            Persona = genders.Switch(Persona, gender);
    }

    public void Revert() => Persona.InitToOwned();

    /// <summary>Callers ask the wallet first. Looks are saved before their price, so dying in between costs nothing.</summary>
    public void Buy()
    {
        var basket = Basket;
        foreach (var look in basket.Looks)
            game.Inventory.BuyItem(look.LookName);
        Persona.SavePreferences();
        foreach (var sum in basket.Prices)
            game.Wallet.BuyItem(sum);
    }

    public void SaveIfChanged()
    {
        var saved = Persona.FromProfile(game);
        if (saved.Gender != Persona.Gender || !saved.MyConfig.SequenceEqual(Persona.MyConfig))
            Persona.SavePreferences();
    }
}
