namespace Vantaro;

/// <summary>Whether the game was got in a store's "free app of the day" promotion. Each platform answers for itself.</summary>
public class FreeAppOfTheDay
{
    public virtual bool IsPromoUser => false;
}

/// <summary>The desktop game costs nobody anything.</summary>
public sealed class FreeAppOfTheDayDesktop : FreeAppOfTheDay
{
    public override bool IsPromoUser => true;
}

public partial class Game
{
    public FreeAppOfTheDay FreeAppOfTheDay => field ??= new FreeAppOfTheDayDesktop();
}
