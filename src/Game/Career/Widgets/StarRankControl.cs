/*
 * Shows the career's current level, read afresh from Game.Career at each UpdateDisplay. That
 * happens when the control is enabled and when a resolved conflict is announced; after other
 * changes, the caller has to call UpdateDisplay itself.
 */
namespace Vantaro;

/// <summary>The player's level on a plate of 318 x 64: its number and name, and the stars on the way to the next.</summary>
public sealed class StarRankControl : GameComponent
{
    private readonly Label levelIndex = new("", TextStyles.Outlined(36));
    private readonly Label levelName = new("", TextStyles.Display(23), Align.Start);
    private readonly Label starsCount = new("", TextStyles.Display(21).Colored(Color.Hex(0xFFF0C0)));
    private readonly Bar levelSlider = new(Boxes.GoldFill);

    public StarRankControl() => Plate = new Panel
    {
        new Box(Boxes.Violet.Lined(Color.White.Faded(0.7f), 3)) { levelIndex }.At(6, 6, 52, 52),
        new Row(4) { levelName.Growing(), new Sprite("star_gold").Sized(22), starsCount }.At(70, 7, 234, 28),
        levelSlider.At(70, 39, 234, 13),
    };

    /// <summary>For the screen to place.</summary>
    public Widget Plate { get; }

    public void UpdateDisplay()
    {
        var (index, level, progress, stars) = Game.Career.CurrentPlayerLevel;
        levelIndex.Text = $"{LevelSystem.DisplayLevel(index)}";
        levelName.Text = level.LevelName;
        // With TotalStars at 20 and 10 more needed, a player with 25 stars reads 25/30.
        starsCount.Text = $"{stars}/{level.TotalStars + level.StarsNeededToNextLevel}";
        levelSlider.Fill = progress;
    }

    protected override void OnEnable()
    {
        // Messages are not heard while the control is disabled, so it catches up here.
        UpdateDisplay();
        Game.NotificationCenter.OnMessage += OnMessage;
    }

    /// <summary>
    /// Must match the subscription in OnEnable, or each new enabling would add another call per
    /// message.
    /// </summary>
    protected override void OnDisable() => Game.NotificationCenter.OnMessage -= OnMessage;

    private void OnMessage(string message)
    {
        if (message == NotificationNames.ConflictResolved)
            UpdateDisplay();
    }
}
