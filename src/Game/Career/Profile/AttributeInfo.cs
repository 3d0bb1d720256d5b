namespace Vantaro;

/// <summary>An attribute's card. Popularity comes from friends, so its card leads to no training.</summary>
public sealed class AttributeInfo(Game game, AttributeType attrType, Action<AttributeType> onSelectTraining)
    : StatCard(game, attrType, ColorOf(attrType), attrType == AttributeType.Popularity ? null : () => onSelectTraining(attrType))
{
    private static Color ColorOf(AttributeType attribute) => attribute switch
    {
        AttributeType.Strength => Color.Hex(0xFF8A4A),
        AttributeType.Speed => Palette.Green,
        _ => Color.Hex(0xFF6FA5),
    };
}
