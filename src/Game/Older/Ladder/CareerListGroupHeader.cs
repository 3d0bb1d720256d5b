/*
 * Shows a group's name and star count, which stay empty until Init fills them.
 */
using static Vantaro.CareerSettings;

namespace Vantaro;

/// <summary>A group's name, and its stars out of all that it has.</summary>
public sealed class CareerListGroupHeader : Widget
{
    private readonly ScreenHeader title = new();
    private readonly Pill starsCollected = new("star_gold", "", height: 44);

    public CareerListGroupHeader() => this.With(title, new Row(0, Align.End) { starsCollected }.At(1056, 26, 200, 44, Hang.TopRight));

    /// <summary>
    /// Copies the values once, so it has to be called again after the stars or the group change.
    /// </summary>
    public void Init(OlderLadder ladder, CareerGroup group)
    {
        title.Title = group.GroupName.ToUpperInvariant();
        starsCollected.Label.Text = $"{ladder.CollectedStarCount(group)}/{group.TotalStarCount}";
    }
}
