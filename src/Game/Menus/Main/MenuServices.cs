namespace Vantaro;

public partial class Game
{
    /// <summary>The root of the main menu; null in every other scene.</summary>
    public TableTennisMainNavigation? Menu => Navigation as TableTennisMainNavigation;
}
