namespace Vantaro;

/// <summary>A character model that can be dressed look by look, as when something is tried on.</summary>
public sealed class PersonaModel(BodyDetail detail) : CharacterModel(detail)
{
    private CustomisationConfig Catalogue => Game.Config.Get<CustomisationConfig>();

    /// <summary>Name, number and the face's traits stay, and so do the parts of types for which the persona has no look.</summary>
    public void ApplyLooksForPersona(Persona persona)
    {
        Dress(Outfit with { Gender = persona.Gender });
        foreach (var (_, look) in persona.MyConfig)
            look?.ApplyLook(this);
    }

    public void ClearPartsForType(LookSetType partType)
        => Dress(Outfit with { Parts = Outfit.Parts.RemoveAll(part => Catalogue.IsPartOfType(part.ModelName, partType)) });

    public void ApplyModelLook(LookSetType partType, LookProperty property)
    {
        if (Catalogue.IsPartOfType(property.ModelName, partType))
            Dress(Outfit with { Parts = Outfit.Parts.RemoveAll(part => part.ModelName == property.ModelName).Add(property) });
    }
}
