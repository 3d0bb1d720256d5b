namespace Vantaro;

/// <summary>A hollow star that fills with gold from the left. Until it is full the gold is dim, so that nobody takes it for won.</summary>
public sealed class FillingStar : Sprite
{
    private const float Side = 56;
    private const float UnwonAlpha = 0.55f;

    private readonly Widget window = new() { Clips = true };

    public FillingStar() : base("star_black")
    {
        Size = new Vector2(Side);
        Add(window.With(new Sprite("star_gold").At(0, 0, Side, Side, Hang.TopLeft)));
        Fill = 0;
    }

    public float Fill
    {
        get;
        set
        {
            field = value;
            window.At(0, 0, Side * value, Side, Hang.TopLeft);
            window.IsVisible = value > 0;
            window.Alpha = value < 1 ? UnwonAlpha : 1;
        }
    }
}
