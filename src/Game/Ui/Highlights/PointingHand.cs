namespace Vantaro;

/// <summary>A hand that is placed by its fingertip.</summary>
public sealed class PointingHand : Sprite
{
    public PointingHand() : base("hand") => (Size, Pivot, Rotation) = (new Vector2(84), new Vector2(0.43f, 0.03f), -0.5f);
}
