namespace Vantaro;

/// <summary>Lets the player press one control and nothing else, for a guided tour.</summary>
public sealed class HighlightLayer(Game game)
{
    /// <param name="highlightWidget">The part of the control that the hand points at.</param>
    public void ShowHighlight(Control highlightItem, Widget highlightWidget)
    {
        var display = game.Navigation.Layer<HighlightDisplayObject>();
        display.ItemToHighlight = highlightItem;
        display.PointsAt = highlightWidget;
        game.Navigation.PushModal(display);
        highlightItem.Focus();
    }

    /// <summary>For the control to call before it opens a screen. Without a highlight it does nothing.</summary>
    public void Hide() => game.Navigation.GetObject<HighlightDisplayObject>()?.Close();
}
