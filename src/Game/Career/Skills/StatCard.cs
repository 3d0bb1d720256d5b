namespace Vantaro;

/// <summary>A card of 202 x 100 with the whole level of a skill or attribute of the player, and the way to the next.</summary>
public abstract class StatCard : Card
{
    private readonly PlayerStats stats;
    private readonly TrainedStat stat;
    private readonly Label level = new("", TextStyles.Display(30).Colored(Palette.Yellow), Align.End);

    /// <param name="onPress">Null for a card that only tells.</param>
    protected StatCard(Game game, TrainedStat stat, Color color, Action? onPress) : base(onPress)
    {
        stats = game.Stats;
        this.stat = stat;
        IsEnabled = onPress is not null;
        TrainingSlider = new Bar(Boxes.GreenFill with { Top = Color.Lerp(color, Color.White, 0.3f), Bottom = color });
        this.With(
            new Sprite(stat.Icon) { Color = color }.At(14, 19, 36, 36),
            new Label(stat.Name, TextStyles.Display(23), Align.Start).At(56, 18, 100, 38),
            level.At(152, 18, 34, 38),
            TrainingSlider.At(18, 69, 166, 12));
        UpdateSlider();
    }

    public Bar TrainingSlider { get; }

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        UpdateSlider();
    }

    private void UpdateSlider()
    {
        var value = stat.ValueOf(stats);
        TrainingSlider.Fill = value % 1;
        UITools.ChangeText(level, (int)value);
    }
}
