namespace Vantaro;

/// <summary>All looks of one type. A look is saved and sent as its position here, so a set may only grow at its end.</summary>
public sealed record LookSet
{
    private const string FemaleEnding = "Female";

    public required string LookSetName { get; init; }
    public required LookSetType Type { get; init; }
    public required ImmutableArray<Look> Looks { get; init; }

    public Look? GetDefaultLookForPersona(Persona persona) => Looks.FirstOrDefault(look => look.IsFree && look.IsAvailable(persona));

    public List<Look> GetLooksApplicableForPersona(Persona persona) => [.. Looks.Where(look => look.IsAvailable(persona))];

    /// <summary>Finds a gender's variant by the name of either variant.</summary>
    public Look? GetLookByName(string name, Gender gender) => Looks.ElementAtOrDefault(GetLookIndexByName(name, gender));

    /// <returns>-1 when there is none.</returns>
    public int GetLookIndexByName(string name, Gender gender)
    {
        var key = name.Replace(FemaleEnding, "", StringComparison.Ordinal) + (gender == Gender.Female ? FemaleEnding : "");
        for (var i = 0; i < Looks.Length; i++)
        {
            if (Looks[i].LookName == key && Looks[i].Condition.IsConditionPassed(gender))
                return i;
        }
        return -1;
    }
}
