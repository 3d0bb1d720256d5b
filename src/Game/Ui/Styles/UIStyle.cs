namespace Vantaro;

/// <summary>A style sheet from content/styles: looks that screens give their widgets by name.</summary>
public sealed record UIStyle
{
    public required ImmutableArray<StyleClass> Styles { get; init; }

    /// <summary>The first class of that name.</summary>
    public StyleClass? GetStyle(string? styleName) => Styles.FindBy(style => style.StyleName, styleName);

    /// <summary>-1 for a name that no class has.</summary>
    public int GetStyleIndex(string? styleName) => GetStyle(styleName) is { } style ? Styles.IndexOf(style) : -1;

    public sealed record StyleClass
    {
        public required string StyleName { get; init; }
        public required ImmutableArray<StyleProperty> Properties { get; init; }

        public void ApplyTo(Widget widget)
        {
            foreach (var property in Properties)
                property.ApplyTo(widget);
        }
    }
}
