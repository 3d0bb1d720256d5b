namespace Vantaro;

/// <summary>Moves a grid that begins at its panel's middle a quarter of the panel to the left.</summary>
public sealed class FitGridInPanel(Widget panel, bool doCentre = true) : WidgetBehaviour
{
    private Vector2? initPosition;

    protected override void Step(float seconds)
    {
        initPosition ??= Target.Offset;
        if (doCentre)
            Target.Offset = initPosition.Value - new Vector2(panel.Bounds.Width / 4, 0);
    }
}
