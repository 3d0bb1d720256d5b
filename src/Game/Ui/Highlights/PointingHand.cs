namespace Vantaro;

/// <summary>A hand that is placed by its fingertip.</summary>
public sealed class PointingHand : Sprite
{
    public const float Tilt = 0.5f;

    public PointingHand() : base("hand")
    {
        Size = new Vector2(84);
        Pivot = new Vector2(0.43f, 0.03f);
        Rotation = -Tilt;
    }
}
