namespace Vantaro;

/// <summary>Turns a persona into the other gender with as little change as may be, and remembers enough to find the way back.</summary>
public sealed class GenderSwitch(Game game)
{
    private readonly Dictionary<Gender, Persona> genderSpecificLooks = [];

    public Persona Switch(Persona current, Gender newGender)
    {
        genderSpecificLooks[current.Gender] = current;
        var saved = genderSpecificLooks.GetValueOrDefault(newGender);
        var result = new Persona(game, newGender);
        foreach (var (type, look) in current.MyConfig)
        {
            Look?[] candidates = [look, GetSimilarGenderLook(look, newGender), saved?.GetLookForType(type)];
            if (candidates.FirstOrDefault(candidate => candidate?.IsAvailable(result) == true) is { } kept)
                result.ChangeLook(kept);
        }
        return result;
    }

    /// <summary>Hair has no counterpart: the same name is another cut on a woman.</summary>
    private Look? GetSimilarGenderLook(Look? look, Gender gender) => look is null || look.Type == LookSetType.Hair
        ? null
        : game.Config.Get<CustomisationConfig>().GetLookSetForType(look.Type)?.GetLookByName(look.LookName, gender);
}
