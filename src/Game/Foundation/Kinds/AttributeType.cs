namespace Vantaro;

/// <summary>What a player builds up away from the table. Attributes unlock trainings; the numbers are saved.</summary>
public enum AttributeType
{
    None,
    Strength,
    Speed,
    Popularity,
}
