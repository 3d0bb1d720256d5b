namespace Vantaro;

/// <summary>The skill points of a shot, shrinking beside the place of the hit.</summary>
public sealed class PointsLabel() : FloatingLabel(textSize: 40)
{
    private const float Aside = 0.5f;
    private const float Lift = 0.3f;

    /// <summary>Clear of racket, ball and table: outwards from the hitter, lower at the near end and higher at the far one.</summary>
    public static Vector3 PlaceBeside(Vector3 contact, TableTennisPlayerBase hitter)
        => contact + new Vector3(Aside * MathEx.Sign(contact.X - hitter.PlayerPosition.X), Lift * hitter.TableSide, 0);

    /// <summary>A shot that earns nothing gets no number.</summary>
    public void SetPoints(int points, Vector3 worldPosition, Color color)
    {
        if (points > 0)
            Show($"{points}", color, worldPosition, Config.LabelSeconds);
    }

    protected override void Shape() => Label.Scale = MathEx.Lerp(1.5f, 0.5f, Age / Config.LabelSeconds);
}
