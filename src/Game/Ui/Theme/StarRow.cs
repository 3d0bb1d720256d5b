namespace Vantaro;

/// <summary>The three stars of a result. Those not won are dark hollows, so that the gap can be seen.</summary>
public sealed class StarRow : Row
{
    public const int Length = 3;

    private readonly Sprite[] gold = new Sprite[Length];

    /// <param name="middleScale">Above 1, the middle star is larger and stands a little higher.</param>
    public StarRow(float size, float middleScale = 1) : base(0)
    {
        for (var index = 0; index < Length; index++)
        {
            var scale = index == 1 ? middleScale : 1;
            gold[index] = Star("Star.Active").Hidden();
            var hollow = Star("Star.NotActive").With(gold[index]).Sized(size * scale);
            hollow.Offset = new Vector2(0, (1 - scale) * size / 2);
            Add(hollow);
        }
    }

    public int Count
    {
        get;
        set
        {
            field = value;
            for (var index = 0; index < Length; index++)
                gold[index].IsVisible = index < value;
        }
    }

    /// <summary>Lights the stars up to one, and gives that one to be animated.</summary>
    public Widget Light(int index)
    {
        Count = index + 1;
        return gold[index];
    }

    private static Sprite Star(string styleName) => [new UIStyledItem(styleName)];
}
