namespace Vantaro;

/// <summary>One thing that a character can wear or be: a shirt, a cut of hair in a colour, a tone of skin.</summary>
public sealed record Look
{
    /// <summary>Its key in the inventory. A woman's variant has the man's name followed by "Female".</summary>
    public required string LookName { get; init; }

    public required LookSetType Type { get; init; }
    public int Price { get; init; }
    public CurrencyType Currency { get; init; }
    public required ImmutableArray<LookProperty> LookProperties { get; init; }
    public Condition Condition { get; init; }
    public LookAction Action { get; init; }

    public bool IsFree => Price < 1;

    public bool IsOwned(PlayerInventory inventory) => inventory.IsOwned(LookName);

    public bool IsAvailable(Persona persona) => Condition.IsConditionPassed(persona.Gender);

    /// <summary>Puts it on in place of whatever of its type the model wears.</summary>
    public void ApplyLook(PersonaModel personaModel)
    {
        personaModel.ClearPartsForType(Type);
        foreach (var property in LookProperties)
            personaModel.ApplyModelLook(Type, property);
    }
}

/// <summary>Who may wear a look.</summary>
public readonly record struct Condition(bool CheckGender, Gender Gender)
{
    public bool IsConditionPassed(Gender gender) => !CheckGender || gender == Gender;
}

/// <summary>What choosing a look does besides putting it on.</summary>
public readonly record struct LookAction(bool ChangeGender, Gender Gender);
