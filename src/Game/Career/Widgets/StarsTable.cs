namespace Vantaro;

/// <summary>A row of gold stars without hollows: their number is a level.</summary>
public sealed class StarsTable(float starSize = 24, Align justify = Align.Center) : Row(2, justify)
{
    public int NumStars { get; private set; }

    /// <summary>Where a new star flies to.</summary>
    public Widget? LastStar => NumStars > 0 ? Children[NumStars - 1] : null;

    public void InitWithStars(int numStars)
    {
        NumStars = numStars;
        while (Children.Count < numStars)
            Add(new Sprite("star_gold").Sized(starSize));
        for (var index = 0; index < Children.Count; index++)
            Children[index].IsVisible = index < numStars;
    }
}
