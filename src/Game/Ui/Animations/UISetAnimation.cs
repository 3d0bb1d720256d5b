namespace Vantaro;

/// <summary>Puts a widget at an offset, and is over at once.</summary>
public sealed class UISetAnimation(Widget target, Vector2 position) : UIAnimationElement
{
    protected override IEnumerator<Wait> Steps() => UIAnimTools.DoMoveFromTo(target, position, position, 0);
}
