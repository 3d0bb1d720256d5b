namespace Vantaro;

/// <summary>The skill points of a shot, shrinking at the place of the hit.</summary>
public sealed class PointsLabel() : FloatingLabel(textSize: 40)
{
    public void SetPoints(int points, Vector3 worldPosition, Color color) => Show($"{points}", color, worldPosition, Config.LabelSeconds);

    protected override void Shape() => Label.Scale = MathEx.Lerp(1.5f, 0.5f, Age / Config.LabelSeconds);
}
