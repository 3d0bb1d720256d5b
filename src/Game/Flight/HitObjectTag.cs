namespace Vantaro;

/// <summary>What a stage of a flight ends on.</summary>
public enum HitObjectTag
{
    Table,
    Floor,
    Net,
    None,
}
