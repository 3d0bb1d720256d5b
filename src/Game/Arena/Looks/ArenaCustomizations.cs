/*
 * Describes looks as data and applies them to whatever takes named values, be it a material or the
 * hall's light. A look is found by name and holds customizations, each with the names of its
 * objects and a list of properties. ApplyCustomization goes through the objects it is given and
 * has every property write itself through INamedValues.
 */
namespace Vantaro;

/// <summary>The looks of the hall. A look changes only what it names, so all of them name the same things.</summary>
public sealed record ArenaCustomizations
{
    public IReadOnlyList<ObjectLookCustomization> Arenas { get; init; } = [];

    /// <summary>
    /// Names must match exactly, in upper and lower case too. The first of several equal names
    /// wins, and an unknown one gives null.
    /// </summary>
    public ObjectLookCustomization? GetArenaForName(string? name) => Arenas.FirstOrDefault(arena => arena.LookName == name);

    /// <summary>
    /// Falls back to the first arena, so null comes back only when the list is empty.
    /// </summary>
    public ObjectLookCustomization? GetArenaForNameOrDefault(string? name)
        => GetArenaForName(name) ?? (Arenas is [var first, ..] ? first : null);
}

public sealed record ObjectLookCustomization
{
    public enum MaterialPropertyType { TextureType, FloatType, ColorType }

    public required string LookName { get; init; }
    public required IReadOnlyList<MaterialCustomization> Customizations { get; init; }

    public sealed record MaterialCustomization
    {
        public required string Name { get; init; }
        public required IReadOnlyList<string> NamesOfObjectsToCustomize { get; init; }
        public required IReadOnlyList<MaterialProperty> PropertiesToChange { get; init; }

        /// <summary>
        /// Does not look at NamesOfObjectsToCustomize: the caller has to pick the objects.
        /// Properties are applied in list order.
        /// </summary>
        public void ApplyCustomization(IEnumerable<INamedValues> objectsToCustomise, SceneryStore textures)
        {
            foreach (var material in objectsToCustomise)
            {
                foreach (var property in PropertiesToChange)
                    property.Apply(material, textures);
            }
        }
    }

    public sealed record MaterialProperty
    {
        public required string PropertyName { get; init; }
        public required MaterialPropertyType Type { get; init; }
        public string TextureName { get; init; } = "";
        public float FloatValue { get; init; }
        public Color ColorValue { get; init; }

        public void Apply(INamedValues material, SceneryStore textures)
        {
            // Type decides which one of the three values is read; the others may keep their
            // defaults.
            switch (Type)
            {
                case MaterialPropertyType.TextureType:
                    material.SetTexture(PropertyName, textures.FindTexture(TextureName));
                    break;
                case MaterialPropertyType.FloatType:
                    material.SetNumber(PropertyName, FloatValue);
                    break;
                case MaterialPropertyType.ColorType:
                    material.SetColor(PropertyName, ColorValue);
                    break;
            }
        }
    }
}
