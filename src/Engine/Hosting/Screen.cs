namespace Vantaro.Engine;

/// <summary>The size of the picture in pixels, counted from its top left corner.</summary>
public readonly record struct Screen(int Width, int Height)
{
    /// <summary>The size that screens are laid out for.</summary>
    public static Screen Design => new(1280, 720);

    public Vector2 Size => new(Width, Height);

    public float Aspect => (float)Width / Height;

    /// <summary>Pixels for each layout unit, chosen so that every window holds at least 1280 x 720 units.</summary>
    public float Scale => MathF.Min((float)Width / Design.Width, (float)Height / Design.Height);

    public Vector2 SizeInUnits => Size / Scale;
}
