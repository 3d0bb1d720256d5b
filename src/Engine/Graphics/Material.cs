namespace Vantaro.Engine;

/// <summary>
/// How a mesh looks: the name of a surface in content/shaders, and values for that shader's uniforms. One never set is 0.
/// </summary>
public sealed class Material(string surface, Blending blending = Blending.Opaque) : INamedValues
{
    private readonly Dictionary<string, Vector4> values = [];
    private readonly Dictionary<string, Texture> textures = [];

    public string Surface { get; } = surface;
    public Blending Blending { get; } = blending;
    public bool IsTwoSided { get; init; }
    public bool CastsShadow { get; init; } = blending is Blending.Opaque or Blending.SeeThrough;

    /// <summary>Among materials that blend alike, a higher one is drawn later. A floor drawn last is shaded only where it shows.</summary>
    public int Order { get; init; }

    public Dictionary<string, Texture>.ValueCollection Textures => textures.Values;

    public Material Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));

    public Material Set(string name, Vector3 value) => Set(name, new Vector4(value, 0));

    /// <summary>The shader gets the colour as linear light, with its alpha.</summary>
    public Material Set(string name, Color color) => Set(name, new Vector4(color.Linear, color.A));

    public Material Set(string name, Vector4 value)
    {
        values[name] = value;
        return this;
    }

    public Material Set(string name, Texture? texture)
    {
        if (texture is null)
            textures.Remove(name);
        else
            textures[name] = texture;
        return this;
    }

    public Vector4 GetValue(string name) => values.TryGetValue(name, out var value) ? value : default;

    public Texture? GetTexture(string name) => textures.TryGetValue(name, out var texture) ? texture : null;

    void INamedValues.SetNumber(string name, float value) => Set(name, value);

    void INamedValues.SetColor(string name, Color color) => Set(name, color);

    void INamedValues.SetTexture(string name, Texture? texture) => Set(name, texture);
}

public enum Blending
{
    Opaque,

    /// <summary>Solid within an outline that its alpha gives; where edges are smoothed, so is the outline.</summary>
    Cutout,

    /// <summary>Laid over what is behind it.</summary>
    Alpha,

    /// <summary>Light that adds to what is behind it.</summary>
    Additive,

    /// <summary>Seen only where a skinned mesh stands in front of it.</summary>
    ShineThrough,

    /// <summary>Solid but where its alpha lets the finished picture behind it show. Its own far side never does.</summary>
    SeeThrough,
}

/// <summary>Something whose look data files can set, value by value.</summary>
public interface INamedValues
{
    void SetNumber(string name, float value);

    void SetColor(string name, Color color);

    void SetTexture(string name, Texture? texture);
}
